import dayjs, { type Dayjs, type ManipulateType } from 'dayjs';
import { type DateInput, toDate } from '../calendar/dates';
import type { FilterEntry, FilterField, FilterOption, FilterResult } from './fields';

type Change = Partial<FilterField>;

/** What a field of one type starts with, is emptied to, and answers. */
interface Kind {
  start?: (field: FilterField, now: Dayjs) => Change;
  reset: (field: FilterField, now: Dayjs) => Change;
  entry: (field: FilterField) => FilterEntry;
}

/** How a family of drawers reads the same fields. */
export interface Rules {
  /** Groups of options start open. */
  open: boolean;
  /** Types that it doesn't ask. */
  without?: FilterField['type'][];
  kinds: Record<string, Kind>;
}

const spans: [key: string, name: string, count?: number, unit?: ManipulateType][] = [
  ['0', '全部日期'],
  ['1', '最近一周', 1, 'week'],
  ['2', '最近一个月', 1, 'month'],
  ['3', '最近三个月', 3, 'month'],
  ['4', '最近六个月', 6, 'month'],
];

/** Ready-made ranges that end now. */
export const presets = (now = dayjs()): FilterOption[] =>
  spans.map(([key, name, count, unit]) => ({
    key,
    name,
    start: count && now.subtract(count, unit),
    end: count && now,
  }));

const choose = (options: FilterOption[] = [], isChosen: (option: FilterOption) => unknown) =>
  options.map(option => ({ ...option, value: !!isChosen(option) }));

export const chosen = ({ data = [] }: FilterField) => data.filter(option => option.value);

const usual = ({ notDefault }: FilterField, now: Dayjs): Change =>
  notDefault ? { start: undefined, end: undefined } : { start: now.subtract(1, 'month'), end: now };

const dates = ({ start, end }: FilterField): Change => ({
  start: toDate(start),
  end: toDate(end),
});
const noDates = () => ({ start: undefined, end: undefined });
const span = ({ start, end }: FilterField) => ({ start, end }) as FilterEntry;
const typed = ({ value }: FilterField) => String(value ?? '');

const dateKind: Kind = { start: dates, reset: noDates, entry: span };

const options: Kind = {
  start: ({ data }) => (data ? { data: choose(data, option => option.value) } : {}),
  reset: ({ data }) => (data ? { data: choose(data, () => false) } : {}),
  entry: field => (field.data ? chosen(field) : undefined),
};
const group: Kind = { ...options, entry: chosen };

const orderDate: Kind = {
  start: (field, now) => {
    const { start, end } = usual(field, now);
    return { start: toDate(field.start) ?? start, end: toDate(field.end) ?? end, open: true };
  },
  reset: usual,
  entry: span,
};

export const filterRules: Rules = {
  open: true,
  kinds: {
    check: group,
    radio: group,
    orderDate,
    dateRange: dateKind,
    monthRange: dateKind,
    numRange: {
      start: () => ({ start: '', end: '' }),
      reset: () => ({ start: '', end: '' }),
      entry: span,
    },
    input: { reset: () => ({ value: '' }), entry: typed },
    searchInput: { reset: () => ({ value: '', searchValue: '' }), entry: typed },
    switch: {
      start: () => ({ name: '仅看有货' }),
      reset: () => ({ value: false }),
      entry: ({ value }) => value as FilterEntry,
    },
    havePrice: {
      start: () => ({ value: false }),
      reset: () => ({ value: false }),
      entry: ({ value }) => !!value,
    },
  },
};

/** What is not shown can't be chosen. */
export function hide(fields: FilterField[], keys: string[] = []): FilterField[] {
  const wrong = (field: FilterField) => keys.includes(field.key) && chosen(field).length > 0;
  if (!fields.some(wrong)) return fields;
  return fields.map(field =>
    wrong(field) ? { ...field, data: choose(field.data, () => false) } : field,
  );
}

/** The plainer drawer: groups start closed, and only a suggestion that was picked counts. */
export const plainRules: Rules = {
  open: false,
  without: ['switch', 'monthRange'],
  kinds: {
    ...filterRules.kinds,
    dateRange: { ...dateKind, start: noDates },
    searchInput: {
      reset: () => ({ value: '', searchValue: '' }),
      entry: ({ searchValue }) => searchValue ?? '',
    },
    orderDate: {
      ...orderDate,
      start: (field, now) => ({
        ...orderDate.start?.(field, now),
        open: !!field.open,
        data: presets(now).slice(1),
      }),
    },
  },
};

const kindOf = ({ type }: FilterField, { kinds }: Rules) => (type && kinds[type]) || options;

/** The drawer's own copies of the screen's fields, as they stand when it is new. */
export const build = (fields: FilterField[], rules = filterRules, now = dayjs()): FilterField[] =>
  fields
    .filter(field => !rules.without?.includes(field.type))
    .map(field => ({
      ...field,
      open: rules.open,
      ...kindOf(field, rules).start?.(field, now),
    }));

export const reset = (fields: FilterField[], rules = filterRules, now = dayjs()): FilterField[] =>
  fields.map(field => ({ ...field, ...kindOf(field, rules).reset(field, now) }));

export const filterEntry = (field: FilterField, rules = filterRules): FilterEntry =>
  kindOf(field, rules).entry(field);

export function result(fields: FilterField[], rules = filterRules): FilterResult {
  const entries = fields.map(field => [field.key, filterEntry(field, rules)] as const);
  return Object.fromEntries(entries.filter(([, entry]) => entry !== undefined));
}

/** The field with this answer: what `entryOf` would give back. */
export function withEntry(field: FilterField, entry: FilterEntry): FilterField {
  if (Array.isArray(entry) || field.type === 'check' || field.type === 'radio') {
    const keys = new Set(Array.isArray(entry) ? entry.map(option => option.key) : []);
    return { ...field, data: choose(field.data, option => keys.has(option.key)) };
  }
  return typeof entry === 'object' ? { ...field, ...entry } : { ...field, value: entry };
}

/** A tap on one option: several can be chosen in a "check" field, one or none elsewhere. */
export function toggle(field: FilterField, { key }: FilterOption): FilterField {
  const several = field.type === 'check';
  const data = choose(field.data, option =>
    option.key === key ? !option.value : several && option.value,
  );
  return { ...field, data };
}

const sameDay = (one?: DateInput, other?: DateInput) => {
  const [first, second] = [toDate(one), toDate(other)];
  return first && second ? first.isSame(second, 'day') : first === second;
};

/** The preset whose dates the field has, however they were picked. */
export const isPicked = ({ start, end }: FilterField, preset: FilterOption) =>
  sameDay(start, preset.start as DateInput) && sameDay(end, preset.end as DateInput);
