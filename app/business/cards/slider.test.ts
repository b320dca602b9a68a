import { boundsOf, shareOf, valueAt } from './slider';

test('a bar without room between its ends runs from 0 to 100', () => {
  expect([boundsOf(), boundsOf(50, 20), boundsOf(0, 200)]).toEqual([
    { min: 0, max: 100 },
    { min: 0, max: 100 },
    { min: 0, max: 200 },
  ]);
  expect(shareOf(100, boundsOf(0, 200))).toBe(0.5);
});

test('a finger beyond the bar stays at its end', () => {
  expect([-20, 74, 900].map(position => valueAt(position, 148, { min: 10, max: 20 }))).toEqual([
    10, 15, 20,
  ]);
});
