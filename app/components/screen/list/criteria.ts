import dayjs from 'dayjs';
import type { Option } from '../../../api/options';
import type { RangeQuestion } from '../../calendar/RangeSheet';
import type { FilterDates, FilterEntry } from '../../filter/fields';

/** What a list is asked with, by the back end's own names. */
export type Terms = Record<string, unknown>;

/** Choices as they are, or how to ask for them with the terms chosen so far. */
type Options = Option[] | ((terms: Terms) => Promise<Option[]>);

/**
 * The same, names that are their own keys, or a name for each key. Keys that are whole numbers then
 * stand first, and in order.
 */
type OfferedOptions = Options | string[] | Record<string, string>;

function listed(offered: OfferedOptions): Options {
  if (typeof offered === 'function') return offered;
  if (!Array.isArray(offered)) return Object.entries(offered).map(([key, name]) => ({ key, name }));
  return offered.map(one => (typeof one === 'string' ? { key: one, name: one } : one));
}

export type CriterionValue = FilterEntry;

interface Basics {
  /** Without one it isn't drawn, and ends when the drawer is reset. */
  label?: string;
  /** The request's fields that the answer fills. A misspelt one fails in development, once it is chosen. */
  terms: string[];
  /** Terms made by hand, for back ends that want them in a form of their own. */
  toTerms?: (answer: never) => Terms;
  /** Not sent before its first answer, even where the list sends empty terms. */
  optional?: boolean;
  /** What the list starts with. */
  initial?: () => CriterionValue;
  /** Asked only while the list's other terms say so. Another tab or search that ends that empties it. */
  when?: (terms: Terms) => unknown;
  /** Why it can't be answered for now, which a press above the rows tells. */
  refusal?: string;
  /** Terms of other criteria: a new answer there empties this one and asks for its options anew. */
  dependsOn?: string | string[];
}
export interface ChoiceCriterion extends Basics {
  kind: 'choice' | 'choices';
  options: Options;
  /** Tapping the chosen option returns to all. */
  toggle?: boolean;
  /** One option always stands: there is no "全部", and emptying it brings back what it began with. */
  required?: boolean;
  /** The list starts with the first option; "全部" has to be chosen. */
  firstByDefault?: boolean;
  /** "全部" names every option, for back ends that want to be told. */
  sendsAllKeys?: boolean;
}
/** One choice from a sheet or page of its own. */
interface PickCriterion extends Basics {
  kind: 'pick';
  /** Nothing when the user leaves it without a choice. */
  pick: (terms: Terms) => Promise<Option | undefined>;
}
interface Typed extends Basics {
  kind: 'text' | 'search';
  placeholder?: string;
  /** Suggestions for what has been typed. */
  suggest?: (text: string) => Promise<string[]>;
}
interface Dated extends Basics {
  /** What its calendar offers today: limits, ready-made spans, what it refuses. */
  calendar?: () => Omit<RangeQuestion, 'title' | 'start' | 'end'>;
}
interface Dates extends Dated {
  kind: 'dates' | 'month';
  /** In place of "开始日期" and "结束日期". */
  placeholders?: [from: string, to: string];
  /** Offers "the last month" and the like above the two dates. */
  presets?: boolean;
  /** What it begins with was only meant for the start: emptying it leaves nothing. */
  initialOnce?: boolean;
}
interface Day extends Dated {
  kind: 'day';
}
interface Other<Kind extends string> extends Basics {
  kind: Kind;
}
/** A question that narrows a list. */
export type Criterion = ChoiceCriterion | Typed | Dates | Other<'numbers' | 'switch'>;

/** One that can be answered right above the rows. */
export type Quick = ChoiceCriterion | PickCriterion | Dates | Day | Other<'switch'>;

/** All options together: chosen when nothing narrows the list. */
export const allOptions: Option = { key: '', name: '全部' };

type Extra<C> = Partial<Omit<C, 'label' | 'terms' | 'kind'>>;

export const choice = (
  label: string,
  term: string,
  options: OfferedOptions,
  extra?: Extra<ChoiceCriterion>,
): ChoiceCriterion => ({
  label,
  terms: [term],
  kind: 'choice',
  options: listed(options),
  ...extra,
});

/** Several at once; the term holds their keys joined by ",". */
export const choices = (
  label: string,
  term: string,
  options: OfferedOptions,
  extra?: Extra<ChoiceCriterion>,
): ChoiceCriterion => ({
  label,
  terms: [term],
  kind: 'choices',
  options: listed(options),
  ...extra,
});

/** `pickedBy('地区', 'regionCode', askRegion)` */
export const pickedBy = (
  label: string,
  term: string,
  pick: PickCriterion['pick'],
  extra?: Extra<PickCriterion>,
): PickCriterion => ({ label, terms: [term], kind: 'pick', pick, ...extra });

export const text = (label: string, term: string, extra?: Extra<Typed>): Typed => ({
  label,
  terms: [term],
  kind: 'text',
  ...extra,
});

/** Typed in the drawer, with suggestions. The box above the rows is the list's own `search`. */
export const search = (
  label: string,
  term: string,
  suggest: Typed['suggest'],
  extra?: Extra<Typed>,
): Typed => ({ label, terms: [term], kind: 'search', suggest, ...extra });

/** Two terms, or one that holds both days joined by "_". */
export const dateRange = (
  label: string,
  from: string,
  to?: string,
  extra?: Extra<Dates>,
): Dates => ({ label, terms: to ? [from, to] : [from], kind: 'dates', ...extra });

export const month = (label: string, term: string, extra?: Extra<Dates>): Dates => ({
  label,
  terms: [term],
  kind: 'month',
  ...extra,
});

export const day = (label: string, term: string, extra?: Extra<Day>): Day => ({
  label,
  terms: [term],
  kind: 'day',
  ...extra,
});

/** Two terms, or one that holds both numbers joined by "_". */
export const numberRange = (
  label: string,
  from: string,
  to?: string,
  extra?: Extra<Other<'numbers'>>,
): Other<'numbers'> => ({ label, terms: to ? [from, to] : [from], kind: 'numbers', ...extra });

export const onlyIf = (
  label: string,
  term: string,
  extra?: Extra<Other<'switch'>>,
): Other<'switch'> => ({
  label,
  terms: [term],
  kind: 'switch',
  ...extra,
});

/** What the list was opened for: `openedFor('taskId', id)` */
export const openedFor = (term: string, value: string): Typed => ({
  terms: [term],
  kind: 'text',
  initial: () => value,
});

/** For dates that are narrowed from the start, where all there ever was would be too much. */
export const lastMonth = (): FilterDates => ({ start: dayjs().subtract(1, 'month'), end: dayjs() });
