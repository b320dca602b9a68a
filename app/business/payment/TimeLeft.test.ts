import dayjs from 'dayjs';
import { timeLeft } from './TimeLeft';

test.each([
  ['2024-03-01 13:05:00', '01:05'],
  ['2024-03-01 12:00:30', '00:00'],
  ['2024-03-02 13:05:00', '1天01:05'],
  ['2024-03-01 11:59:59', ''],
  [undefined, ''],
])('timeLeft: until %s returns "%s"', (expiryDate, expected) => {
  expect(timeLeft(expiryDate, dayjs('2024-03-01 12:00:00'))).toBe(expected);
});
