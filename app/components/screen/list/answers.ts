import type { Option } from '../../../api/options';
import type { FilterDates, NumberSpan } from '../../filter/fields';
import { isSame } from '../isSame';
import type { BarCriterion, ChoiceCriterion, Criterion, CriterionValue, Terms } from './criteria';

type AnyCriterion = Criterion | BarCriterion;

/** Answers by the id of the criterion. Criteria that were never answered are missing. */
export type CriterionValues = Record<string, CriterionValue>;

/** Criteria with the same terms share one answer: the bar and the drawer then show the same. */
export const idOf = (criterion: AnyCriterion) => criterion.terms.join();

const termFormats = { dates: 'YYYY-MM-DD', day: 'YYYY-MM-DD', month: 'YYYY-MM' };

const keysOf = (options: Option[] = []) =>
  options.map(option => option.key).filter(key => key !== '');

function rangeTerms([from, to]: [string, string], [first = '', second]: string[]): Terms {
  if (second) return { [first]: from, [second]: to };
  return { [first]: from || to ? `${from}_${to}` : '' };
}

/** The request terms for an answer. They are empty for a cleared answer. */
export function answerTerms(criterion: AnyCriterion, answer: CriterionValue): Terms {
  if (criterion.toTerms) return criterion.toTerms(answer as never);
  const { kind, terms } = criterion;
  const [first = ''] = terms;
  switch (kind) {
    case 'choice':
    case 'pick':
      return { [first]: keysOf(answer as Option[])[0] ?? '' };
    case 'choices':
      return { [first]: keysOf(answer as Option[]).join(',') };
    case 'dates': {
      const { start, end } = (answer ?? {}) as FilterDates;
      const [from, to] = [start, end].map(date => date?.format(termFormats.dates) ?? '');
      return rangeTerms([from ?? '', to ?? ''], terms);
    }
    case 'day':
    case 'month': {
      const { start } = (answer ?? {}) as FilterDates;
      return { [first]: start?.format(termFormats[kind]) ?? '' };
    }
    case 'numbers': {
      const { start = '', end = '' } = (answer ?? {}) as NumberSpan;
      return rangeTerms([start, end], terms);
    }
    default:
      return { [first]: answer ?? '' };
  }
}

export const criteriaTerms = (criteria: AnyCriterion[], answers: CriterionValues): Terms =>
  Object.assign(
    {},
    ...criteria
      .filter(criterion => idOf(criterion) in answers)
      // Until the first option applies, there is no term. An empty one means that all were chosen.
      .filter(criterion => answers[idOf(criterion)] || !startsWithFirst(criterion))
      .map(criterion => answerTerms(criterion, answers[idOf(criterion)])),
  );

/** The terms that are sent for criteria without an answer. */
export const emptyTerms = (criteria: AnyCriterion[]): Terms =>
  Object.assign(
    {},
    ...criteria
      .filter(({ optional }) => !optional)
      .map(criterion => answerTerms(criterion, undefined)),
  );

const isRequired = (criterion: AnyCriterion) => 'required' in criterion && criterion.required;
const startsWithFirst = (criterion: AnyCriterion) =>
  isRequired(criterion) || ('firstByDefault' in criterion && criterion.firstByDefault);

function initialAnswer(criterion: AnyCriterion): CriterionValue {
  if (criterion.initial) return criterion.initial();
  const { options } = criterion as { options?: unknown };
  return startsWithFirst(criterion) && Array.isArray(options) ? options.slice(0, 1) : undefined;
}

/** Which options apply if the user hasn't chosen any. */
export function impliedOptions(
  criterion: ChoiceCriterion,
  answer: CriterionValue,
): 'first' | 'every' | undefined {
  if (!answer && startsWithFirst(criterion)) return 'first';
  return criterion.sendsAllKeys && isEmpty(answer) ? 'every' : undefined;
}

export const initialAnswers = (criteria: AnyCriterion[]): CriterionValues =>
  Object.fromEntries(
    criteria
      .map(criterion => [idOf(criterion), initialAnswer(criterion)] as const)
      .filter(([, answer]) => answer !== undefined),
  );

/** The answers after a reset. Initial dates and default choices come back, everything else is empty. */
export const answersAfterReset = (criteria: AnyCriterion[]): CriterionValues =>
  Object.fromEntries(
    criteria.map(criterion => [
      idOf(criterion),
      (criterion.kind === 'dates' && !criterion.initialOnce) || startsWithFirst(criterion)
        ? initialAnswer(criterion)
        : undefined,
    ]),
  );

const isEmpty = (answer: CriterionValue) => !answer || (Array.isArray(answer) && !answer.length);

/** Merges changed answers, and clears those that depend on them. */
export function withAnswers(
  criteria: AnyCriterion[],
  previous: CriterionValues,
  changes: CriterionValues,
): CriterionValues {
  const next = { ...previous, ...changes };
  const changed = new Set(Object.keys(changes).filter(id => !isSame(changes[id], previous[id])));
  for (const criterion of criteria) {
    const id = idOf(criterion);
    const isDependent = [criterion.dependsOn ?? []].flat().some(other => changed.has(other));
    if (isDependent && !(id in changes)) {
      if (id in next) next[id] = undefined;
      changed.add(id);
    }
    if (isRequired(criterion) && isEmpty(next[id])) next[id] = initialAnswer(criterion);
  }
  return next;
}

const textFormats = { dates: 'YYYY-MM-DD', day: 'YYYY年MM月DD日', month: 'YYYY年MM月' };

/** An answer as text; empty if it filters nothing. */
export function answerText(criterion: AnyCriterion, answer: CriterionValue): string {
  if (Array.isArray(answer))
    return answer
      .filter(option => option.key !== '')
      .map(option => option.name)
      .join(',');
  const { kind } = criterion;
  if (kind !== 'dates' && kind !== 'day' && kind !== 'month') return '';
  // Some back ends can't filter by an end without a start.
  if (!Object.values(answerTerms(criterion, answer)).some(Boolean)) return '';
  const { start, end } = (answer ?? {}) as FilterDates;
  const days = kind === 'dates' && (start || end) ? [start, end] : [start];
  return days.map(date => date?.format(textFormats[kind]) ?? '').join(' ~ ');
}
