import { useRef, useState } from 'react';
import { today } from '../../dayOf';
import { isSame } from '../isSame';
import {
  answersAfterReset,
  answerTerms,
  answerText,
  type CriterionValues,
  criteriaTerms,
  emptyTerms,
  idOf,
  impliedOptions,
  initialAnswers,
  withAnswers,
} from './answers';
import type { BarCriterion, Criterion, Terms } from './criteria';
import type { SearchOptions } from './SearchBox';
import type { TabsOptions } from './Tabs';
import { isChoice, useOptions } from './useOptions';

const noDefaults = { answers: {} as CriterionValues, terms: {} as Terms };

export interface FilterOptions {
  /** Fixed terms. The list is loaded again when they change. */
  terms?: Terms;
  tabs?: TabsOptions;
  search?: SearchOptions;
  /** Filters in the bar above the list. */
  bar?: BarCriterion[];
  /** Filters in the drawer, which "筛选" opens. */
  drawer?: Criterion[];
  /** Also sends the terms of criteria without an answer, because some back ends need them. */
  sendsEmpty?: boolean;
}

/** The terms of a list: its tab, its search text and its filters. */
export function useTerms(filters: FilterOptions) {
  const { terms: fixedTerms, tabs, search, bar = [], drawer = [], sendsEmpty } = filters;
  const criteria = [...(search?.filter ? [search.filter] : []), ...bar, ...drawer];
  const [answers, setAnswers] = useState(() => initialAnswers(criteria));
  const [tabAndSearch, setTabAndSearch] = useState<Terms>({
    ...(tabs && { [tabs.term]: tabs.initial ?? tabs.options[0]?.key }),
    ...(search?.initial && { [search.term]: search.initial }),
  });
  const initial = useRef({ day: today(), answers });
  const terms = { ...fixedTerms, ...tabAndSearch, ...criteriaTerms(criteria, answers) };
  /** Options that apply because the user has chosen none, by the terms for which they were loaded. */
  const [defaultsFor, setDefaultsFor] = useState<Record<string, typeof noDefaults>>({});
  const termsText = JSON.stringify(terms);
  const defaults = defaultsFor[termsText] ?? noDefaults;
  const options = useOptions({ ...terms, ...defaults.terms });
  const isShownFor =
    (otherTerms: Terms) =>
    ({ when }: Criterion | BarCriterion) =>
      !when || when(otherTerms);

  function changeTerms(changes: Terms) {
    const hiddenCriteria = criteria.filter(
      criterion => !isShownFor({ ...terms, ...changes })(criterion),
    );
    setTabAndSearch({ ...tabAndSearch, ...changes });
    changeAnswers(answersAfterReset(hiddenCriteria));
  }
  const changeAnswers = (changes: CriterionValues) =>
    setAnswers(previous => withAnswers(criteria, previous, changes));
  /** Updates initial dates like "the last month" on a new day, unless the user has changed them. */
  function updateDates() {
    const { day, answers: previous } = initial.current;
    if (day === today()) return;
    const next = initialAnswers(criteria);
    initial.current = { day: today(), answers: next };
    const untouched = criteria.filter(
      criterion =>
        idOf(criterion) in next &&
        isSame(
          answerTerms(criterion, answers[idOf(criterion)]),
          answerTerms(criterion, previous[idOf(criterion)]),
        ),
    );
    setAnswers({
      ...answers,
      ...Object.fromEntries(untouched.map(criterion => [idOf(criterion), next[idOf(criterion)]])),
    });
  }
  /** Adds the terms of choices that apply by default. Waits until their options are loaded. */
  async function addDefaults(requestedTerms: Terms): Promise<Terms> {
    const newDefaults: typeof noDefaults = { answers: {}, terms: {} };
    for (const choice of criteria.filter(isShownFor(terms)).filter(isChoice)) {
      const optionsByDefault = impliedOptions(choice, answers[idOf(choice)]);
      if (!optionsByDefault) continue;
      const loadedOptions = await options.load(choice, { ...requestedTerms, ...newDefaults.terms });
      const applied = optionsByDefault === 'first' ? loadedOptions.slice(0, 1) : loadedOptions;
      if (optionsByDefault === 'first') newDefaults.answers[idOf(choice)] = applied;
      Object.assign(newDefaults.terms, answerTerms(choice, applied));
    }
    if (!isSame(newDefaults, defaults))
      setDefaultsFor(previous => ({ ...previous, [termsText]: newDefaults }));
    return { ...requestedTerms, ...newDefaults.terms };
  }
  return {
    terms,
    /** The terms of criteria without an answer. */
    emptyTerms: sendsEmpty ? emptyTerms(criteria) : {},
    answers: { ...answers, ...defaults.answers },
    options,
    /** The answers as texts, by the ids of their criteria. */
    answerTexts: () =>
      Object.fromEntries(
        criteria.map(criterion => [
          idOf(criterion),
          answerText(criterion, defaults.answers[idOf(criterion)] ?? answers[idOf(criterion)]),
        ]),
      ),
    bar: bar.filter(isShownFor(terms)),
    drawer: drawer.filter(isShownFor(terms)),
    changeAnswers,
    addDefaults,
    updateDates,
    changeTerms,
    /** Loads all options in advance. */
    prepare: (changes?: Terms) => options.prepare(criteria, changes),
  };
}

export type ListTerms = ReturnType<typeof useTerms>;
