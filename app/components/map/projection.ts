import type { Position } from '../../platform/location';

export interface Pixel {
  x: number;
  y: number;
}

/** Web maps consist of square tiles of this size, in pixels. */
export const tileSize = 256;
const maxZoom = 18;

export const zoomLevelOf = (level: number) => Math.min(maxZoom, Math.max(1, Math.round(level)));

export const distanceBetween = (first: Pixel, second: Pixel) =>
  Math.hypot(first.x - second.x, first.y - second.y);

const worldSize = (zoom: number) => tileSize * 2 ** zoom;

/** The pixel of a position on the map of the whole world. */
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

/** The tiles that cover a window around the middle, with a margin for the next move. */
export function tilesAround(middle: Pixel, width: number, height: number, zoom: number): MapTile[] {
  const margin = tileSize / 2;
  const firstIndex = (centre: number, length: number) =>
    Math.floor((centre - length / 2 - margin) / tileSize);
  const lastIndex = (centre: number, length: number) =>
    Math.floor((centre + length / 2 + margin) / tileSize);
  const tilesPerSide = 2 ** zoom;
  const tiles: MapTile[] = [];
  for (
    let row = Math.max(0, firstIndex(middle.y, height));
    row <= lastIndex(middle.y, height);
    row++
  ) {
    if (row >= tilesPerSide) break;
    for (let column = firstIndex(middle.x, width); column <= lastIndex(middle.x, width); column++) {
      const wrappedColumn = ((column % tilesPerSide) + tilesPerSide) % tilesPerSide;
      tiles.push({ column: wrappedColumn, row, x: column * tileSize, y: row * tileSize });
    }
  }
  return tiles;
}
