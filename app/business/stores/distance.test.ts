import { distanceText, kilometres } from './distance';

const qingdao = { longitude: 120.38, latitude: 36.06 };

test.each<[number, number, number]>([
  [0, 0, 0],
  [0.01, 0, 0.8999],
  [0, 1, 111.3195],
])('kilometres: a point %f° east and %f° north is %f km away', (east, north, expected) => {
  const position = { longitude: 120.38 + east, latitude: 36.06 + north };
  expect(kilometres(qingdao, position)).toBeCloseTo(expected, 3);
});

test.each<[unknown, string]>([
  [0.25, '250.0m'],
  ['1', '1.0km'],
  [12.345, '12.3km'],
  [0, '0.0m'],
  [undefined, ''],
  ['', ''],
  ['null', ''],
])('distanceText: formats %p as %p', (km, text) => expect(distanceText(km)).toBe(text));
