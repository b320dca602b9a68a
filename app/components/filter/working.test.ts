import dayjs from 'dayjs';
import { columns } from './columns';
import type { FilterField } from './fields';
import { withPurchaseType } from './purchaseType';
import {
  build,
  chosen,
  hide,
  isPicked,
  plainRules,
  presets,
  reset,
  result,
  toggle,
  withEntry,
} from './working';

const now = dayjs('2024-05-17 10:30');
const options = (...names: string[]) => names.map(name => ({ key: name, name }));
const field = (type: FilterField['type'], more: Partial<FilterField> = {}): FilterField => ({
  name: '条件',
  key: 'it',
  type,
  ...more,
});
const day = (date: unknown) => date && dayjs(date as Date).format('YYYY-MM-DD');
const answer = (given: FilterField, rules?: typeof plainRules) => {
  const { it } = result(build([given], rules, now), rules);
  if (!it || typeof it !== 'object' || Array.isArray(it)) return it;
  return [day(it.start), day(it.end)];
};

test.each<[string, FilterField, unknown]>([
  ['the last month unless told otherwise', field('orderDate'), ['2024-04-17', '2024-05-17']],
  ['no dates', field('orderDate', { notDefault: true }), [undefined, undefined]],
  ['a start of its own', field('orderDate', { start: '2024-01-02' }), ['2024-01-02', '2024-05-17']],
  ['a given range', field('dateRange', { start: '2024-01-02' }), ['2024-01-02', undefined]],
  ['an empty text', field('input'), ''],
  ['a text that was typed', field('searchInput', { value: 'BCD' }), 'BCD'],
  ['a checkbox that starts empty', field('havePrice', { value: true }), false],
  ['a switch nobody touched', field('switch'), undefined],
  ['a body without options', field(undefined, { render: () => null }), undefined],
  [
    'what the screen has chosen',
    field('check', { data: [{ key: 1, name: 'A', value: true }, ...options('B')] }),
    [{ key: 1, name: 'A', value: true }],
  ],
])('a new drawer answers %s', (_, given, expected) => {
  expect(answer(given)).toEqual(expected);
});

test('the plainer drawer counts only picked suggestions and drops given ranges', () => {
  expect(answer(field('searchInput', { value: 'BCD' }), plainRules)).toBe('');
  expect(answer(field('dateRange', { start: '2024-01-02' }), plainRules)).toEqual([
    undefined,
    undefined,
  ]);
  expect(result(build([field('switch', { value: true })], plainRules), plainRules)).toEqual({});
});

test('a second tap takes a choice back; only "check" fields hold several', () => {
  const taps = (type: FilterField['type'], ...names: string[]) =>
    chosen(
      names.reduce(
        (now, name) => toggle(now, { key: name, name }),
        field(type, { data: options('A', 'B', 'C') }),
      ),
    ).map(option => option.name);
  expect(taps('radio', 'A', 'B')).toEqual(['B']);
  expect(taps('radio', 'A', 'A')).toEqual([]);
  expect(taps('check', 'A', 'B', 'A', 'C')).toEqual(['B', 'C']);
});

test('emptying the drawer leaves open what is open and takes back every answer', () => {
  const fields = build(
    [
      field('radio', { data: [{ key: 1, name: 'A', value: true }] }),
      field('orderDate', { key: 'day', start: '2020-01-01' }),
      field('numRange', { key: 'price' }),
    ],
    undefined,
    now,
  ).map(item => ({ ...item, open: false, end: item.type === 'numRange' ? '9' : item.end }));
  const after = reset(fields, undefined, now);
  expect(after.every(item => !item.open)).toBe(true);
  expect(result(after)).toMatchObject({ it: [], price: { start: '', end: '' } });
  expect(day(after[1]?.start)).toBe('2024-04-17');
});

test('the preset with the chosen dates is marked, whoever chose them', () => {
  const marked = (start?: string, end?: string) =>
    presets(now).find(preset => isPicked(field('orderDate', { start, end }), preset))?.name;
  expect(marked()).toBe('全部日期');
  expect(marked('2024-05-10', '2024-05-17')).toBe('最近一周');
  expect(marked('2024-05-10', '2024-05-16')).toBeUndefined();
});

test('a question that is not shown has no answer', () => {
  const fields = build([field('check', { data: [{ key: 1, name: 'A', value: true }] })]);
  expect(result(hide(fields, ['it']))).toEqual({ it: [] });
  expect(hide(fields, ['other'])).toBe(fields);
});

test('an answer from outside marks the options with its keys', () => {
  const group = field('check', { data: [{ key: 1, name: 'A', value: 'code' }, ...options('B')] });
  expect(chosen(withEntry(group, options('B'))).map(option => option.name)).toEqual(['B']);
  expect(chosen(withEntry(group, undefined))).toEqual([]);
});

test.each<[string[], number]>([
  [['A', 'B', ''], 6],
  [['一二三四五六七八', 'A'], 2],
  [['一二三四五六七八九十一二三'], 1],
  [['abcdefghij', '一二三四五六'], 3],
])('%j stand in %i columns', (names, expected) => {
  expect(columns(options(...names))).toBe(expected);
});

test('the purchase type is asked unless all chosen suppliers have a "-"', () => {
  const supplier = field('check', { data: options('甲-1', '乙-2', '丙') });
  const after = (fields: FilterField[], name: string) =>
    withPurchaseType(fields, fields[0] as FilterField, { key: name, name }).map(item => item.name);
  const asked = withPurchaseType([supplier], supplier, { key: '丙', name: '丙' });
  expect(asked.map(item => item.name)).toEqual(['条件', '采购类型']);
  expect(after(asked, '甲-1')).toEqual(['条件']);
  expect(after([toggle(supplier, { key: '甲-1', name: '甲-1' })], '甲-1')).toHaveLength(2);
});
