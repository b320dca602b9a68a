import type { ActivityLine } from '../../../api/records/activities';
import { depositLines, depositOf } from './deposit';

const line = (more: Partial<ActivityLine>) => more as ActivityLine;

test.each<[string, Partial<ActivityLine>[], object]>([
  [
    'each product is rounded before it is added',
    [
      { deposit: 12.5, buyQty: 2, volume: 0.5 },
      { deposit: 3.333, buyQty: 3, volume: 1 },
    ],
    { amount: 35, quantity: 5, volume: 4 },
  ],
  [
    'what isn’t known costs nothing',
    [{ buyQty: 2 }, { deposit: 100, buyQty: 0 }],
    { amount: 0, quantity: 2, volume: 0 },
  ],
])('%s', (_, lines, totals) => {
  expect(depositOf(lines.map(line))).toEqual(totals);
});

test('three packages of two and one are nine pieces', () => {
  const lines = [
    { packageNum: 2, deposit: 10 },
    { packageNum: '1', deposit: 20 },
  ].map(line);
  expect(depositOf(depositLines(lines, 3))).toMatchObject({ amount: 120, quantity: 9 });
});
