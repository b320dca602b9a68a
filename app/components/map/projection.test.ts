import { pixelOf, positionAt, tilesAround } from './projection';

const qingdao = { longitude: 120.4682, latitude: 36.1073 };

test('positionAt: reverses pixelOf', () => {
  const position = positionAt(pixelOf(qingdao, 13), 13);
  expect(position.longitude).toBeCloseTo(qingdao.longitude, 6);
  expect(position.latitude).toBeCloseTo(qingdao.latitude, 6);
  expect(pixelOf({ longitude: 0, latitude: 0 }, 1)).toEqual({ x: 256, y: 256 });
});

test('tilesAround: covers the window, but has no rows beyond the edge of the map', () => {
  const tiles = tilesAround(pixelOf(qingdao, 13), 375, 400, 13);
  const middle = pixelOf(qingdao, 13);
  expect(Math.min(...tiles.map(tile => tile.x))).toBeLessThan(middle.x - 375 / 2);
  expect(Math.max(...tiles.map(tile => tile.x + 256))).toBeGreaterThan(middle.x + 375 / 2);
  const worldTiles = tilesAround({ x: 256, y: 256 }, 900, 2000, 1);
  expect(new Set(worldTiles.map(tile => tile.row))).toEqual(new Set([0, 1]));
  expect(new Set(worldTiles.map(tile => tile.column))).toEqual(new Set([0, 1]));
});
