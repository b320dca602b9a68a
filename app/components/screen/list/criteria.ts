import dayjs from 'dayjs';
import type { Option } from '../../../api/options';
import type { RangeQuestion } from '../../calendar/RangeSheet';
import type { FilterDates, FilterEntry } from '../../filter/fields';

/** The terms of a list request, with the names of the back end. */
export type Terms = Record<string, unknown>;

/** Fixed options, or a function that loads them for the current terms. */
type Options = Option[] | ((terms: Terms) => Promise<Option[]>);

/**
 * `Options`, or a shorter form: names that are also the keys, or names by key. JavaScript puts keys that
 * are whole numbers first, in ascending order.
 */
type OptionsInput = Options | string[] | Record<string, string>;

function toOptions(input: OptionsInput): Options {
  if (typeof input === 'function') return input;
  if (!Array.isArray(input)) return Object.entries(input).map(([key, name]) => ({ key, name }));
  return input.map(option => (typeof option === 'string' ? { key: option, name: option } : option));
}

export type CriterionValue = FilterEntry;

interface CriterionBase {
  /** Without a label the criterion isn't shown, and is cleared when the drawer is reset. */
  label?: string;
  /** The request fields that get the answer. A misspelt one throws in development, once it is used. */
  terms: string[];
  /** Converts the answer to terms, if a back end needs another format. */
  toTerms?: (answer: never) => Terms;
  /** Not sent before its first answer, even with `sendsEmpty`. */
  optional?: boolean;
  initial?: () => CriterionValue;
  /**
   * Whether the criterion is shown, depending on the other terms. It is cleared when a tab or a search
   * hides it.
   */
  when?: (terms: Terms) => unknown;
  /** Why it can't be changed now. A press in the bar shows this. */
  refusal?: string;
  /** Terms of other criteria. When one changes, this answer is cleared and its options are loaded again. */
  dependsOn?: string | string[];
}
export interface ChoiceCriterion extends CriterionBase {
  kind: 'choice' | 'choices';
  options: Options;
  /** Tapping the chosen option selects all again. */
  toggle?: boolean;
  /** One option is always chosen. There is no "全部", and a reset restores the initial choice. */
  required?: boolean;
  /** The first option is chosen initially, instead of "全部". */
  firstByDefault?: boolean;
  /** "全部" sends the keys of all options. */
  sendsAllKeys?: boolean;
}
/** A choice in any sheet or page. */
interface PickCriterion extends CriterionBase {
  kind: 'pick';
  /** Returns undefined if the user cancels. */
  pick: (terms: Terms) => Promise<Option | undefined>;
}
interface TextCriterion extends CriterionBase {
  kind: 'text' | 'search';
  placeholder?: string;
  suggest?: (text: string) => Promise<string[]>;
}
interface WithCalendar extends CriterionBase {
  /** Options of the calendar: limits, presets and checks. */
  calendar?: () => Omit<RangeQuestion, 'title' | 'start' | 'end'>;
}
interface DatesCriterion extends WithCalendar {
  kind: 'dates' | 'month';
  /** Default: "开始日期" and "结束日期". */
  placeholders?: [from: string, to: string];
  /** Adds presets such as "the last month" above the two dates. */
  presets?: boolean;
  /** The initial dates don't come back after a reset. */
  initialOnce?: boolean;
}
interface DayCriterion extends WithCalendar {
  kind: 'day';
}
interface SimpleCriterion<Kind extends string> extends CriterionBase {
  kind: Kind;
}
/** A filter of a list. */
export type Criterion =
  ChoiceCriterion | TextCriterion | DatesCriterion | SimpleCriterion<'numbers' | 'switch'>;

/** A filter that can be shown above the rows. */
export type BarCriterion =
  ChoiceCriterion | PickCriterion | DatesCriterion | DayCriterion | SimpleCriterion<'switch'>;

/** The option for all. It is chosen while no other is. */
export const allOptions: Option = { key: '', name: '全部' };

type Extra<C> = Partial<Omit<C, 'label' | 'terms' | 'kind'>>;

export const choice = (
  label: string,
  term: string,
  options: OptionsInput,
  extra?: Extra<ChoiceCriterion>,
): ChoiceCriterion => ({
  label,
  terms: [term],
  kind: 'choice',
  options: toOptions(options),
  ...extra,
});

/** Several at once; the term holds their keys joined by ",". */
export const choices = (
  label: string,
  term: string,
  options: OptionsInput,
  extra?: Extra<ChoiceCriterion>,
): ChoiceCriterion => ({
  label,
  terms: [term],
  kind: 'choices',
  options: toOptions(options),
  ...extra,
});

/** A choice in any sheet or page: `pickedBy('地区', 'regionCode', askRegion)` */
export const pickedBy = (
  label: string,
  term: string,
  pick: PickCriterion['pick'],
  extra?: Extra<PickCriterion>,
): PickCriterion => ({ label, terms: [term], kind: 'pick', pick, ...extra });

export const text = (label: string, term: string, extra?: Extra<TextCriterion>): TextCriterion => ({
  label,
  terms: [term],
  kind: 'text',
  ...extra,
});

/** A text in the drawer, with suggestions. For the box above the rows, use the `search` of the list. */
export const search = (
  label: string,
  term: string,
  suggest: TextCriterion['suggest'],
  extra?: Extra<TextCriterion>,
): TextCriterion => ({ label, terms: [term], kind: 'search', suggest, ...extra });

/** Fills two terms, or one with both days joined by "_". */
export const dateRange = (
  label: string,
  from: string,
  to?: string,
  extra?: Extra<DatesCriterion>,
): DatesCriterion => ({ label, terms: to ? [from, to] : [from], kind: 'dates', ...extra });

export const month = (
  label: string,
  term: string,
  extra?: Extra<DatesCriterion>,
): DatesCriterion => ({
  label,
  terms: [term],
  kind: 'month',
  ...extra,
});

export const day = (label: string, term: string, extra?: Extra<DayCriterion>): DayCriterion => ({
  label,
  terms: [term],
  kind: 'day',
  ...extra,
});

/** Fills two terms, or one with both numbers joined by "_". */
export const numberRange = (
  label: string,
  from: string,
  to?: string,
  extra?: Extra<SimpleCriterion<'numbers'>>,
): SimpleCriterion<'numbers'> => ({
  label,
  terms: to ? [from, to] : [from],
  kind: 'numbers',
  ...extra,
});

export const onlyIf = (
  label: string,
  term: string,
  extra?: Extra<SimpleCriterion<'switch'>>,
): SimpleCriterion<'switch'> => ({
  label,
  terms: [term],
  kind: 'switch',
  ...extra,
});

/** A hidden filter, for which the list was opened: `openedFor('taskId', id)` */
export const openedFor = (term: string, value: string): TextCriterion => ({
  terms: [term],
  kind: 'text',
  initial: () => value,
});

/** Initial dates for lists that would be too long without. */
export const lastMonth = (): FilterDates => ({ start: dayjs().subtract(1, 'month'), end: dayjs() });
