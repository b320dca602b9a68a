import dayjs from 'dayjs';
import { ledgerPeriod, signedQuantity } from './ledger';

test.each([
  [0, '+0'],
  [2.6, '+3'],
  [-2.5, '-3'],
  ['-3', '-3'],
  [undefined, '+0'],
])('signedQuantity: returns %s as %s', (quantity, text) => {
  expect(signedQuantity(quantity)).toBe(text);
});

test.each([
  ['2024-01-31', '2024-04-30', undefined],
  ['2024-01-31', '2024-05-01', '查询范围不能超过3个月，请重新选择'],
  ['2024-01-15', '2024-04-15', undefined],
  ['2024-01-15', '2024-04-16', '查询范围不能超过3个月，请重新选择'],
])('ledgerPeriod: from %s until %s, the message is %s', (start, end, refusal) => {
  const { refuse } = ledgerPeriod('日期').calendar?.() ?? {};
  expect(refuse?.({ start: dayjs(start), end: dayjs(end) })).toBe(refusal);
});
