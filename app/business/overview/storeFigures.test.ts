import dayjs from 'dayjs';
import { signOf, turnoverOf } from './storeFigures';

test('signOf: finds the direction of a change only by its sign', () => {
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
