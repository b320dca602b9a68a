import dayjs from 'dayjs';
import { signOf, turnoverOf } from './storeFigures';

test('signOf: returns undefined for a change without a sign', () => {
  expect(['-2.6%', '+4%', '4%', ''].map(signOf)).toEqual(['decline', 'rise', undefined, undefined]);
});

test("turnoverOf: returns yesterday's value", () => {
  const yesterday = dayjs().subtract(1, 'day').format('YYYYMMDD');
  expect(
    turnoverOf([
      { dayDt: '20200101', dayQty: 9 },
      { dayDt: yesterday, dayQty: 31 },
    ]),
  ).toBe(31);
  expect(turnoverOf([{ dayDt: '20200101', dayQty: 9 }])).toBeUndefined();
  expect(turnoverOf([])).toBe(0);
});
