import { arcPath, asSent, leadingNumber, trendBy, withDecimals } from './figures';

test.each([
  [1234.5, 0, '1235'],
  [0.5, 0, '1'],
  [2.5, 0, '3'],
  [-0.25, 1, '-0.3'],
  [-0.04, 1, '0.0'],
  [1.005, 2, '1.00'],
  [1.335, 2, '1.33'],
  [12, 1, '12.0'],
  ['12.5', 2, '12.50'],
  [undefined, 1, '0.0'],
  ['n/a', 1, '0.0'],
])('withDecimals: formats %s with %s decimals', (value, decimals, text) => {
  expect(withDecimals(value, decimals)).toBe(text);
});

test('asSent, leadingNumber: read missing values as 0', () => {
  expect(['12.5%', 7.25, 0, '', null, undefined, Number.NaN].map(asSent)).toEqual([
    '12.5%',
    '7.25',
    ...Array(5).fill('0'),
  ]);
  expect(['85.2%', '3场', '', undefined, 'n/a'].map(leadingNumber)).toEqual([85.2, 3, 0, 0, 0]);
});

test.each([
  ['number', [-3.46, 0, undefined, '2'], ['decline', undefined, undefined, 'rise']],
  [
    'flag',
    [1, '1', 0, '0', '', 2, null, undefined],
    ['rise', 'rise', 'decline', 'decline', 'decline', undefined, undefined, undefined],
  ],
  ['flagOrDecline', ['1', 0, undefined], ['rise', 'decline', 'decline']],
  ['sign', ['+6.2%', '-1%', '3%', undefined], ['rise', 'decline', 'decline', 'decline']],
] as const)('trendBy.%s: recognizes rises and declines', (rule, values, trends) => {
  expect(values.map(trendBy[rule])).toEqual(trends);
});

test.each([
  [50, 'M -200.0000 900.0000 A 700.0000 700.0000 0 0 1 500.0000 200.0000'],
  [0, 'M -200.0000 900.0000 A 700.0000 700.0000 0 0 1 -200.0000 900.0000'],
  ['130', 'M -200.0000 900.0000 A 700.0000 700.0000 0 0 1 1200.0000 900.0000'],
  ['完成', ''],
])('arcPath: draws the half ring up to %s percent', (percentage, path) => {
  expect(arcPath(percentage, 'arc')).toBe(path);
});

test('arcPath: puts the dot at the end of the arc', () => {
  const top = '500.0000 200.0000';
  expect(arcPath(50, 'dot')).toBe(`M ${top} A 700.0000 700.0000 0 0 1 ${top}`);
});
