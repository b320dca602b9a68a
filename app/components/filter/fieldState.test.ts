import dayjs from 'dayjs';
import { columns } from './columns';
import {
  chosenOptions,
  datePresets,
  deselectHidden,
  filterEntry,
  filterResult,
  initialFields,
  isPicked,
  plainRules,
  resetFields,
  toggleOption,
  withEntry,
} from './fieldState';
import type { FilterField } from './fields';
import { withPurchaseType } from './purchaseType';

const today = dayjs('2024-05-17 10:30');
const options = (...names: string[]) => names.map(name => ({ key: name, name }));
const field = (type: FilterField['type'], changes: Partial<FilterField> = {}): FilterField => ({
  name: '条件',
  key: 'it',
  type,
  ...changes,
});
const day = (date: unknown) => date && dayjs(date as Date).format('YYYY-MM-DD');
const answer = (input: FilterField, rules?: typeof plainRules) => {
  const { it } = filterResult(initialFields([input], rules, today), rules);
  if (!it || typeof it !== 'object' || Array.isArray(it)) return it;
  return [day(it.start), day(it.end)];
};

test.each<[string, FilterField, unknown]>([
  ['the last month by default', field('orderDate'), ['2024-04-17', '2024-05-17']],
  ['no dates', field('orderDate', { notDefault: true }), [undefined, undefined]],
  ['a given start', field('orderDate', { start: '2024-01-02' }), ['2024-01-02', '2024-05-17']],
  ['a given range', field('dateRange', { start: '2024-01-02' }), ['2024-01-02', undefined]],
  ['an empty text', field('input'), ''],
  ['a typed text', field('searchInput', { value: 'BCD' }), 'BCD'],
  ['an unchecked checkbox', field('havePrice', { value: true }), false],
  ['nothing for an untouched switch', field('switch'), undefined],
  ['nothing for a custom field', field(undefined, { render: () => null }), undefined],
  [
    'options that the screen has chosen',
    field('check', { data: [{ key: 1, name: 'A', value: true }, ...options('B')] }),
    [{ key: 1, name: 'A', value: true }],
  ],
])('build: the initial answer is %s', (_, input, expected) => {
  expect(answer(input)).toEqual(expected);
});

test("plainRules: ignore text that wasn't chosen from suggestions, and initial dates", () => {
  expect(answer(field('searchInput', { value: 'BCD' }), plainRules)).toBe('');
  expect(answer(field('dateRange', { start: '2024-01-02' }), plainRules)).toEqual([
    undefined,
    undefined,
  ]);
  expect(
    filterResult(initialFields([field('switch', { value: true })], plainRules), plainRules),
  ).toEqual({});
});

test('toggle: deselects a chosen option, and allows several only in "check" fields', () => {
  const taps = (type: FilterField['type'], ...names: string[]) =>
    chosenOptions(
      names.reduce(
        (now, name) => toggleOption(now, { key: name, name }),
        field(type, { data: options('A', 'B', 'C') }),
      ),
    ).map(option => option.name);
  expect(taps('radio', 'A', 'B')).toEqual(['B']);
  expect(taps('radio', 'A', 'A')).toEqual([]);
  expect(taps('check', 'A', 'B', 'A', 'C')).toEqual(['B', 'C']);
});

test("reset: clears all answers, but doesn't open or close groups", () => {
  const fields = initialFields(
    [
      field('radio', { data: [{ key: 1, name: 'A', value: true }] }),
      field('orderDate', { key: 'day', start: '2020-01-01' }),
      field('numRange', { key: 'price' }),
    ],
    undefined,
    today,
  ).map(item => ({ ...item, open: false, end: item.type === 'numRange' ? '9' : item.end }));
  const cleared = resetFields(fields, undefined, today);
  expect(cleared.every(item => !item.open)).toBe(true);
  expect(filterResult(cleared)).toMatchObject({ it: [], price: { start: '', end: '' } });
  expect(day(cleared[1]?.start)).toBe('2024-04-17');
});

test('isPicked: finds the preset with the chosen dates', () => {
  const chosenPreset = (start?: string, end?: string) =>
    datePresets(today).find(preset => isPicked(field('orderDate', { start, end }), preset))?.name;
  expect(chosenPreset()).toBe('全部日期');
  expect(chosenPreset('2024-05-10', '2024-05-17')).toBe('最近一周');
  expect(chosenPreset('2024-05-10', '2024-05-16')).toBeUndefined();
});

test('hide: deselects options of hidden fields', () => {
  const fields = initialFields([field('check', { data: [{ key: 1, name: 'A', value: true }] })]);
  expect(filterResult(deselectHidden(fields, ['it']))).toEqual({ it: [] });
  expect(deselectHidden(fields, ['other'])).toBe(fields);
});

test('withEntry: selects the options of an answer', () => {
  const group = field('check', { data: [{ key: 1, name: 'A', value: 'code' }, ...options('B')] });
  expect(chosenOptions(withEntry(group, options('B'))).map(option => option.name)).toEqual(['B']);
  expect(chosenOptions(withEntry(group, undefined))).toEqual([]);
});

test('withEntry: accepts null, which links of designed pages may contain', () => {
  expect(filterEntry(withEntry(field('input'), null as never))).toBe('');
});

test('withEntry: takes only the days of a named range', () => {
  const lastWeek = { key: '最近一周', name: '最近一周', start: '2024-05-10', end: '2024-05-17' };
  const { key, name, start } = withEntry(field('dateRange'), lastWeek);
  expect([key, name, start]).toEqual(['it', '条件', '2024-05-10']);
});

test.each<[string[], number]>([
  [['A', 'B', ''], 6],
  [['一二三四五六七八', 'A'], 2],
  [['一二三四五六七八九十一二三'], 1],
  [['abcdefghij', '一二三四五六'], 3],
])('columns: %j fit into %i columns', (names, expected) => {
  expect(columns(options(...names))).toBe(expected);
});

test('withPurchaseType: removes "采购类型" if the names of all chosen suppliers contain a "-"', () => {
  const supplier = field('check', { key: 'orgId', data: options('甲-1', '乙-2', '丙') });
  const fieldNames = (fields: FilterField[], name: string) =>
    withPurchaseType(fields, fields[0] as FilterField, { key: name, name }).map(item => item.name);
  const withType = withPurchaseType([supplier], supplier, { key: '丙', name: '丙' });
  expect(withType.map(item => item.name)).toEqual(['条件', '采购类型']);
  expect(fieldNames(withType, '甲-1')).toEqual(['条件']);
  expect(fieldNames([{ ...supplier, key: 'size' }], '201-300L')).toHaveLength(2);
  expect(fieldNames([toggleOption(supplier, { key: '甲-1', name: '甲-1' })], '甲-1')).toHaveLength(
    2,
  );
});
