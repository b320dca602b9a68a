import dayjs from 'dayjs';
import { calendarTitle, cells } from './cells';

const enabledLabels = (...month: Parameters<typeof cells>) =>
  cells(...month)
    .filter(cell => !cell.disabled)
    .map(cell => cell.label);

test.each([
  ['2026-02', 28, '1', '28'],
  ['2024-05', 35, '28', '1'],
  ['2023-12', 42, '26', '6'],
])('cells: the page of %s has %i days', (month, length, first, last) => {
  const page = cells('day', dayjs(month));
  expect(page).toHaveLength(length);
  expect([page[0]?.label, page.at(-1)?.label]).toEqual([first, last]);
});

test('cells: disables days outside the limits or the month', () => {
  const limits = { min: '2024-05-10 18:00', max: dayjs('2024-05-12 01:00') };
  expect(enabledLabels('day', dayjs('2024-05-31'), limits)).toEqual(['10', '11', '12']);
  expect(enabledLabels('day', dayjs('2024-06-01'), limits)).toEqual([]);
});

test('cells: another month keeps the selected day, or its last day if it is shorter', () => {
  const [, february] = cells('month', dayjs('2024-03-31'));
  expect(february?.date.format('YYYY-MM-DD')).toBe('2024-02-29');
  expect(enabledLabels('month', dayjs('2024-03-31'), { max: '2024-02' })).toEqual(['1月', '2月']);
});

test('cells: a page of years shows a decade and two more years', () => {
  const years = enabledLabels('year', dayjs('2024-05'), { min: 2022, max: '2023-01-01' });
  expect(years).toEqual(['2022年', '2023年']);
  expect(calendarTitle('year', dayjs('2024-05'))).toBe('2020年-2029年');
  expect(cells('year', dayjs('2024-05')).at(-1)?.label).toBe('2031年');
});
