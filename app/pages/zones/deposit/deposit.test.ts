import type { ActivityLine } from '../../../api/records/activities';
import { depositLines, depositSums } from './deposit';

const line = (fields: Partial<ActivityLine>) => fields as ActivityLine;

test.each<[string, Partial<ActivityLine>[], object]>([
  [
    "rounds each product's deposit before adding them",
    [
      { deposit: 12.5, buyQty: 2, volume: 0.5 },
      { deposit: 3.333, buyQty: 3, volume: 1 },
    ],
    { amount: 35, quantity: 5, volume: 4 },
  ],
  [
    'counts missing deposits and volumes as 0',
    [{ buyQty: 2 }, { deposit: 100, buyQty: 0 }],
    { amount: 0, quantity: 2, volume: 0 },
  ],
])('depositSums: %s', (_, lines, totals) => {
  expect(depositSums(lines.map(line))).toEqual(totals);
});

test('depositLines: multiplies the pieces of a package by the number of sets', () => {
  const lines = [
    { packageNum: 2, deposit: 10 },
    { packageNum: '1', deposit: 20 },
  ].map(line);
  expect(depositSums(depositLines(lines, 3))).toMatchObject({ amount: 120, quantity: 9 });
});
