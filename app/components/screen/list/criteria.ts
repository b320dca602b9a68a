import dayjs from 'dayjs';
import type { Option } from '../../../api/options';
import type { DateSpan, FilterEntry, NumberSpan } from '../../filter/fields';
import { isSame } from '../isSame';

/** What a list is asked with, by the back end's own names. */
export type Terms = Record<string, unknown>;

/** Choices as they are, or how to ask for them with the terms chosen so far. */
export type Options = Option[] | ((terms: Terms) => Promise<Option[]>);

export type Answer = FilterEntry;

interface Basics {
  label: string;
  /** The request terms that the answer fills. */
  terms: string[];
  /** Terms made by hand, for back ends that want them in a form of their own. */
  write?: (answer: never) => Terms;
  /** What the list starts with. */
  initial?: () => Answer;
  /** Another criterion's term: a new answer there empties this one and asks for its options anew. */
  after?: string;
}
export interface Choice extends Basics {
  kind: 'choice' | 'choices';
  options: Options;
  /** Tapping the chosen option returns to all. */
  toggle?: boolean;
}
export interface Typed extends Basics {
  kind: 'text' | 'search';
  placeholder?: string;
  /** Suggestions for what has been typed. */
  suggest?: (text: string) => Promise<string[]>;
}
export interface Dates extends Basics {
  kind: 'dates' | 'month';
  /** Offers "the last month" and the like above the two dates. */
  presets?: boolean;
}
export interface Other extends Basics {
  kind: 'numbers' | 'switch';
}
/** A question that narrows a list. */
export type Criterion = Choice | Typed | Dates | Other;

/** All options together: chosen when nothing narrows the list. */
export const all: Option = { key: '', name: '全部' };

type Extra<C> = Partial<Omit<C, 'label' | 'terms' | 'kind'>>;

export const choice = (
  label: string,
  term: string,
  options: Options,
  extra?: Extra<Choice>,
): Choice => ({ label, terms: [term], kind: 'choice', options, ...extra });

/** Several at once; the term holds their keys joined by ",". */
export const choices = (
  label: string,
  term: string,
  options: Options,
  extra?: Extra<Choice>,
): Choice => ({ label, terms: [term], kind: 'choices', options, ...extra });

export const text = (label: string, term: string, extra?: Extra<Typed>): Typed => ({
  label,
  terms: [term],
  kind: 'text',
  ...extra,
});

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

/** Two terms, or one that holds both numbers joined by "_". */
export const numberRange = (
  label: string,
  from: string,
  to?: string,
  extra?: Extra<Other>,
): Other => ({ label, terms: to ? [from, to] : [from], kind: 'numbers', ...extra });

export const onlyIf = (label: string, term: string, extra?: Extra<Other>): Other => ({
  label,
  terms: [term],
  kind: 'switch',
  ...extra,
});

/** Criteria that fill the same term are one: the bar and the drawer show the same answer. */
export const idOf = (criterion: Criterion) => criterion.terms.join();

/** For dates that are narrowed from the start, where all there ever was would be too much. */
export const lastMonth = (): DateSpan => ({ start: dayjs().subtract(1, 'month'), end: dayjs() });

const day = (date: DateSpan['start']) => date?.format('YYYY-MM-DD') ?? '';
const keys = (options: Option[] = []) =>
  options.map(option => option.key).filter(key => key !== '');

function span([from, to]: [string, string], [first = '', second]: string[]): Terms {
  if (second) return { [first]: from, [second]: to };
  return { [first]: from || to ? `${from}_${to}` : '' };
}

/** The terms that an answer fills; an answer given up leaves them empty. */
export function write(criterion: Criterion, answer: Answer): Terms {
  if (criterion.write) return criterion.write(answer as never);
  const [first = ''] = criterion.terms;
  switch (criterion.kind) {
    case 'choice':
      return { [first]: keys(answer as Option[])[0] ?? '' };
    case 'choices':
      return { [first]: keys(answer as Option[]).join(',') };
    case 'dates': {
      const { start, end } = (answer ?? {}) as DateSpan;
      return span([day(start), day(end)], criterion.terms);
    }
    case 'month': {
      const { start } = (answer ?? {}) as DateSpan;
      return { [first]: start?.format('YYYY-MM') ?? '' };
    }
    case 'numbers': {
      const { start = '', end = '' } = (answer ?? {}) as NumberSpan;
      return span([start, end], criterion.terms);
    }
    default:
      return { [first]: answer ?? '' };
  }
}

/** Answers by the criterion's id. Whatever was never asked about is not there. */
export type Answers = Record<string, Answer>;

export const termsOf = (criteria: Criterion[], answers: Answers): Terms =>
  Object.assign(
    {},
    ...criteria
      .filter(criterion => idOf(criterion) in answers)
      .map(criterion => write(criterion, answers[idOf(criterion)])),
  );

/** What a list is asked with before anybody has answered anything. */
export const initially = (criteria: Criterion[]): Answers =>
  Object.fromEntries(
    criteria.flatMap(criterion =>
      criterion.initial ? [[idOf(criterion), criterion.initial()]] : [],
    ),
  );

/** New answers, without those that hung on an answer that has changed. */
export function answered(criteria: Criterion[], before: Answers, changes: Answers): Answers {
  const after = { ...before, ...changes };
  const changed = new Set(Object.keys(changes).filter(id => !isSame(changes[id], before[id])));
  for (const criterion of criteria) {
    const hangs = criterion.after && changed.has(criterion.after);
    if (!hangs || idOf(criterion) in changes || !(idOf(criterion) in after)) continue;
    after[idOf(criterion)] = undefined;
    changed.add(idOf(criterion));
  }
  return after;
}

/** What a choice shows while it narrows the list: the chosen names; nothing for all. */
export function chosenNames(answer: Answer): string {
  const options = Array.isArray(answer) ? answer : [];
  return options
    .filter(option => option.key !== '')
    .map(option => option.name)
    .join(',');
}
