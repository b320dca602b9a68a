/*
 * Checks how the slider's bounds, shares and values are worked out, including bad bounds and
 * positions outside the bar.
 */
import { boundsOf, shareOf, valueAt } from './slider';

test('boundsOf: defaults to 0–100 unless the maximum is above the minimum', () => {
  expect([boundsOf(), boundsOf(50, 20), boundsOf(0, 200)]).toEqual([
    { min: 0, max: 100 },
    { min: 0, max: 100 },
    { min: 0, max: 200 },
  ]);
  expect(shareOf(100, boundsOf(0, 200))).toBe(0.5);
});

test('valueAt: clamps positions outside the bar', () => {
  // On a bar 148 wide, 74 is half way: 10 + 0.5 * 10 = 15.
  expect([-20, 74, 900].map(position => valueAt(position, 148, { min: 10, max: 20 }))).toEqual([
    10, 15, 20,
  ]);
});
