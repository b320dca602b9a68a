import type { Position } from '../../platform/location';

export interface Pixel {
  x: number;
  y: number;
}

/** Side of the square pictures that every web map is cut into. */
export const tileSize = 256;
const furthest = 18;

export const zoomLevelOf = (wanted: number) => Math.min(furthest, Math.max(1, Math.round(wanted)));

export const distanceBetween = (first: Pixel, second: Pixel) =>
  Math.hypot(first.x - second.x, first.y - second.y);

const worldSize = (zoom: number) => tileSize * 2 ** zoom;

/** Where a place lies on the drawn map of the whole world. */
export function pixelOf({ longitude, latitude }: Position, zoom: number): Pixel {
  const sine = Math.sin((latitude * Math.PI) / 180);
  const size = worldSize(zoom);
  return {
    x: (longitude / 360 + 0.5) * size,
    y: (0.5 - Math.log((1 + sine) / (1 - sine)) / (4 * Math.PI)) * size,
  };
}

export function positionAt({ x, y }: Pixel, zoom: number): Position {
  const size = worldSize(zoom);
  const north = Math.PI * (1 - (2 * y) / size);
  return {
    longitude: (x / size - 0.5) * 360,
    latitude: (Math.atan(Math.sinh(north)) * 180) / Math.PI,
  };
}

export interface MapTile extends Pixel {
  column: number;
  row: number;
}

/** The pictures that cover a window around the middle, with a rim for the next move of a finger. */
export function tilesAround(middle: Pixel, width: number, height: number, zoom: number): MapTile[] {
  const rim = tileSize / 2;
  const from = (centre: number, length: number) =>
    Math.floor((centre - length / 2 - rim) / tileSize);
  const to = (centre: number, length: number) => Math.floor((centre + length / 2 + rim) / tileSize);
  const count = 2 ** zoom;
  const tiles: MapTile[] = [];
  for (let row = Math.max(0, from(middle.y, height)); row <= to(middle.y, height); row++) {
    if (row >= count) break;
    for (let column = from(middle.x, width); column <= to(middle.x, width); column++) {
      const around = ((column % count) + count) % count;
      tiles.push({ column: around, row, x: column * tileSize, y: row * tileSize });
    }
  }
  return tiles;
}
