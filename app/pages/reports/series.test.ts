import { categoryOption, leftOffset, seriesOf } from './series';

test.each([
  [[], 27],
  [[12, 999.4], 27],
  [[999.5], 39],
  [[1000, 3], 39],
  [[-1234], 44],
  [[99_999_999], 64],
  [[100_000_000], 27],
])('leftOffset: leaves enough space for the labels of %j', (totals, offset) => {
  expect(leftOffset(totals)).toBe(offset);
});

test('seriesOf: leaves out categories without a column, but not those without sales', () => {
  const rows = [
    { MONTH: '2026-04', DS: '1.005', BX: 0, TOTAL: 1.005 },
    { MONTH: '2026-05', DS: null, BX: 2, TOTAL: 2 },
  ];
  const series = seriesOf(rows, category => category.toUpperCase(), 'MONTH');
  expect(series).toEqual({
    months: ['26-04', '26-05'],
    of: { ds: [1.005, 0], bx: [0, 2] },
    total: [1.005, 2],
  });
  const { legend, series: lines } = categoryOption(series, { unit: '万', line: '总额' });
  expect(legend.data).toEqual(['电视', '冰箱', '总额']);
  expect(lines.map(({ name, type }) => `${name} ${type}`)).toEqual([
    '电视 bar',
    '冰箱 bar',
    '总额 line',
  ]);
});
