import dayjs, { type Dayjs, type ManipulateType } from 'dayjs';
import { type DateInput, toDate } from '../calendar/dates';
import type { FilterEntry, FilterField, FilterOption, FilterResult } from './fields';

type Change = Partial<FilterField>;

/** The initial state, the reset state and the answer of fields of one type. */
interface Kind {
  start?: (field: FilterField, now: Dayjs) => Change;
  reset: (field: FilterField, now: Dayjs) => Change;
  entry: (field: FilterField) => FilterEntry;
}

export interface Rules {
  /** Groups of options start open. */
  open: boolean;
  /** Types that the drawer doesn't show. */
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

/** Predefined ranges that end now. */
export const datePresets = (now = dayjs()): FilterOption[] =>
  spans.map(([key, name, count, unit]) => ({
    key,
    name,
    start: count && now.subtract(count, unit),
    end: count && now,
  }));

const withChosen = (options: FilterOption[] = [], isChosen: (option: FilterOption) => unknown) =>
  options.map(option => ({ ...option, value: !!isChosen(option) }));

export const chosenOptions = ({ data = [] }: FilterField) => data.filter(option => option.value);

const defaultDates = ({ notDefault }: FilterField, now: Dayjs): Change =>
  notDefault ? { start: undefined, end: undefined } : { start: now.subtract(1, 'month'), end: now };

const parsedDates = ({ start, end }: FilterField): Change => ({
  start: toDate(start),
  end: toDate(end),
});
const noDates = () => ({ start: undefined, end: undefined });
const span = ({ start, end }: FilterField) => ({ start, end }) as FilterEntry;
const textOf = ({ value }: FilterField) => String(value ?? '');

const dateKind: Kind = { start: parsedDates, reset: noDates, entry: span };

const options: Kind = {
  start: ({ data }) => (data ? { data: withChosen(data, option => option.value) } : {}),
  reset: ({ data }) => (data ? { data: withChosen(data, () => false) } : {}),
  entry: field => (field.data ? chosenOptions(field) : undefined),
};
const group: Kind = { ...options, entry: chosenOptions };

const orderDate: Kind = {
  start: (field, now) => {
    const { start, end } = defaultDates(field, now);
    return { start: toDate(field.start) ?? start, end: toDate(field.end) ?? end, open: true };
  },
  reset: defaultDates,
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
    input: { reset: () => ({ value: '' }), entry: textOf },
    searchInput: { reset: () => ({ value: '', searchValue: '' }), entry: textOf },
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

/** Deselects the options of hidden fields. */
export function deselectHidden(fields: FilterField[], keys: string[] = []): FilterField[] {
  const hasHiddenChoice = (field: FilterField) =>
    keys.includes(field.key) && chosenOptions(field).length > 0;
  if (!fields.some(hasHiddenChoice)) return fields;
  return fields.map(field =>
    hasHiddenChoice(field) ? { ...field, data: withChosen(field.data, () => false) } : field,
  );
}

/** The rules of the simpler drawer: groups start closed, and only chosen suggestions count. */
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
        data: datePresets(now).slice(1),
      }),
    },
  },
};

const kindOf = ({ type }: FilterField, { kinds }: Rules) => (type && kinds[type]) || options;

/** Copies the screen's fields, with the state that they have in a new drawer. */
export const initialFields = (
  fields: FilterField[],
  rules = filterRules,
  now = dayjs(),
): FilterField[] =>
  fields
    .filter(field => !rules.without?.includes(field.type))
    .map(field => ({
      ...field,
      open: rules.open,
      ...kindOf(field, rules).start?.(field, now),
    }));

export const resetFields = (
  fields: FilterField[],
  rules = filterRules,
  now = dayjs(),
): FilterField[] => fields.map(field => ({ ...field, ...kindOf(field, rules).reset(field, now) }));

export const filterEntry = (field: FilterField, rules = filterRules): FilterEntry =>
  kindOf(field, rules).entry(field);

export function filterResult(fields: FilterField[], rules = filterRules): FilterResult {
  const entries = fields.map(field => [field.key, filterEntry(field, rules)] as const);
  return Object.fromEntries(entries.filter(([, entry]) => entry !== undefined));
}

/** Puts an answer into a field: the reverse of `filterEntry`. */
export function withEntry(field: FilterField, entry: FilterEntry): FilterField {
  if (Array.isArray(entry) || field.type === 'check' || field.type === 'radio') {
    const keys = new Set(Array.isArray(entry) ? entry.map(option => option.key) : []);
    return { ...field, data: withChosen(field.data, option => keys.has(option.key)) };
  }
  // A named range also has a key and a name.
  return entry && typeof entry === 'object'
    ? { ...field, start: entry.start, end: entry.end }
    : { ...field, value: entry };
}

/** Selects or deselects an option. Only "check" fields allow several. */
export function toggleOption(field: FilterField, { key }: FilterOption): FilterField {
  const allowsSeveral = field.type === 'check';
  const data = withChosen(field.data, option =>
    option.key === key ? !option.value : allowsSeveral && option.value,
  );
  return { ...field, data };
}

const sameDay = (date?: DateInput, otherDate?: DateInput) => {
  const [first, second] = [toDate(date), toDate(otherDate)];
  return first && second ? first.isSame(second, 'day') : first === second;
};

export const isPicked = ({ start, end }: FilterField, preset: FilterOption) =>
  sameDay(start, preset.start as DateInput) && sameDay(end, preset.end as DateInput);
