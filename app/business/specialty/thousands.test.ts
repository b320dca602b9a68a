import { groupThousands } from './thousands';

test.each([
  [undefined, '0.0'],
  [1234, '1,234.00'],
  ['0.00', '0.00'],
  ['-1234.00', '-1,234.00'],
  ['-123456.5', '-123,456.5'],
  ['1234.567', '1,234.56'],
])('groupThousands: formats %s as %s', (amount, text) => {
  expect(groupThousands(amount)).toBe(text);
});
