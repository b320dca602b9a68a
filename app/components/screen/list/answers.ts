import type { Option } from '../../../api/options';
import type { FilterDates, NumberSpan } from '../../filter/fields';
import { isSame } from '../isSame';
import type { ChoiceCriterion, Criterion, CriterionValue, Quick, Terms } from './criteria';

type Any = Criterion | Quick;

/** Answers by the criterion's id. Criteria that were never answered are missing. */
export type CriterionValues = Record<string, CriterionValue>;

/** Criteria that fill the same term are one: the bar and the drawer show the same answer. */
export const idOf = (criterion: Any) => criterion.terms.join();

const format = { dates: 'YYYY-MM-DD', day: 'YYYY-MM-DD', month: 'YYYY-MM' };

const keys = (options: Option[] = []) =>
  options.map(option => option.key).filter(key => key !== '');

function span([from, to]: [string, string], [first = '', second]: string[]): Terms {
  if (second) return { [first]: from, [second]: to };
  return { [first]: from || to ? `${from}_${to}` : '' };
}

/** The terms that an answer fills; an answer given up leaves them empty. */
export function answerTerms(criterion: Any, answer: CriterionValue): Terms {
  if (criterion.toTerms) return criterion.toTerms(answer as never);
  const { kind, terms } = criterion;
  const [first = ''] = terms;
  switch (kind) {
    case 'choice':
    case 'pick':
      return { [first]: keys(answer as Option[])[0] ?? '' };
    case 'choices':
      return { [first]: keys(answer as Option[]).join(',') };
    case 'dates': {
      const { start, end } = (answer ?? {}) as FilterDates;
      const [from, to] = [start, end].map(date => date?.format(format.dates) ?? '');
      return span([from ?? '', to ?? ''], terms);
    }
    case 'day':
    case 'month': {
      const { start } = (answer ?? {}) as FilterDates;
      return { [first]: start?.format(format[kind]) ?? '' };
    }
    case 'numbers': {
      const { start = '', end = '' } = (answer ?? {}) as NumberSpan;
      return span([start, end], terms);
    }
    default:
      return { [first]: answer ?? '' };
  }
}

export const criteriaTerms = (criteria: Any[], answers: CriterionValues): Terms =>
  Object.assign(
    {},
    ...criteria
      .filter(criterion => idOf(criterion) in answers)
      .map(criterion => answerTerms(criterion, answers[idOf(criterion)])),
  );

/** What the criteria send while nothing is chosen. */
export const emptyTerms = (criteria: Any[]): Terms =>
  Object.assign(
    {},
    ...criteria
      .filter(({ optional }) => !optional)
      .map(criterion => answerTerms(criterion, undefined)),
  );

const standing = (criterion: Any) => 'required' in criterion && criterion.required;
const begins = (criterion: Any) =>
  standing(criterion) || ('firstByDefault' in criterion && criterion.firstByDefault);

function first(criterion: Any): CriterionValue {
  if (criterion.initial) return criterion.initial();
  const { options } = criterion as { options?: unknown };
  return begins(criterion) && Array.isArray(options) ? options.slice(0, 1) : undefined;
}

/** Which options count for a choice that the user hasn't made. */
export function impliedOptions(
  criterion: ChoiceCriterion,
  answer: CriterionValue,
): 'first' | 'every' | undefined {
  if (!answer && begins(criterion)) return 'first';
  return criterion.sendsAllKeys && isEmpty(answer) ? 'every' : undefined;
}

/** What a list is asked with before anybody has answered anything. */
export const initialAnswers = (criteria: Any[]): CriterionValues =>
  Object.fromEntries(
    criteria
      .map(criterion => [idOf(criterion), first(criterion)] as const)
      .filter(([, answer]) => answer !== undefined),
  );

/** Nothing is chosen any more. A list that begins with the last month, or one option, returns to it. */
export const emptiedCriteria = (criteria: Any[]): CriterionValues =>
  Object.fromEntries(
    criteria.map(criterion => [
      idOf(criterion),
      (criterion.kind === 'dates' && !criterion.initialOnce) || begins(criterion)
        ? first(criterion)
        : undefined,
    ]),
  );

const isEmpty = (answer: CriterionValue) => !answer || (Array.isArray(answer) && !answer.length);

/** New answers, without those that hung on an answer that has changed. */
export function withAnswers(
  criteria: Any[],
  before: CriterionValues,
  changes: CriterionValues,
): CriterionValues {
  const after = { ...before, ...changes };
  const changed = new Set(Object.keys(changes).filter(id => !isSame(changes[id], before[id])));
  for (const criterion of criteria) {
    const id = idOf(criterion);
    const hangs = [criterion.dependsOn ?? []].flat().some(other => changed.has(other));
    if (hangs && !(id in changes)) {
      if (id in after) after[id] = undefined;
      changed.add(id);
    }
    if (standing(criterion) && isEmpty(after[id])) after[id] = first(criterion);
  }
  return after;
}

const inWords = { dates: 'YYYY-MM-DD', day: 'YYYY年MM月DD日', month: 'YYYY年MM月' };

/** What a criterion shows while it narrows the list; nothing when it doesn't. */
export function shownOf({ kind }: Any, answer: CriterionValue): string {
  if (Array.isArray(answer))
    return answer
      .filter(option => option.key !== '')
      .map(option => option.name)
      .join(',');
  if (kind !== 'dates' && kind !== 'day' && kind !== 'month') return '';
  const { start, end } = (answer ?? {}) as FilterDates;
  const days = kind === 'dates' && (start || end) ? [start, end] : [start];
  return days.map(date => date?.format(inWords[kind]) ?? '').join(' ~ ');
}
