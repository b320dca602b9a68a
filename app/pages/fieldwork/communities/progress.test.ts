/*
 * Checks how `progressOf` adds figures that come as numbers, strings, "-" or not at all: 1.5 and
 * '2' become "3.50".
 */
import { progressOf } from './progress';

test.each([
  [
    'an overview with guides',
    { haveGuide: 1, guestNum: 12, guestNumXTY: 3, salesNum: 1.5, salesNumXTY: '2', scaleSales: 35 },
    { total: '15', shares: '导购(3) 商家(12)' },
    { total: '3.50', shares: '导购(2) 商家(1.5)', percent: 35 },
  ],
  [
    'a task without guides',
    { haveGuide: '0', finishGuestNum: 8, guestNumXTY: 4, targetGuestNum: 20, guestNumRate: 40 },
    { total: '8', shares: undefined, target: 20, percent: 40 },
    { total: '0.00' },
  ],
  ['missing figures', { finishGuestNum: '-', haveGuide: 1 }, { total: '0' }, { total: '0.00' }],
])('progressOf: adds up %s', (_, figures, guests, sales) => {
  // Compares only the fields that a row names, so a row can leave out those it isn't about.
  expect(progressOf(figures)).toMatchObject({ guests, sales });
});
