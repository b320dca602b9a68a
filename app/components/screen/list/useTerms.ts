import dayjs from 'dayjs';
import { useRef, useState } from 'react';
import { isSame } from '../isSame';
import {
  answerTerms,
  type CriterionValues,
  criteriaTerms,
  emptiedCriteria,
  emptyTerms,
  idOf,
  impliedOptions,
  initialAnswers,
  shownOf,
  withAnswers,
} from './answers';
import type { Criterion, Quick, Terms } from './criteria';
import type { SearchOf } from './SearchBox';
import type { TabsOf } from './Tabs';
import { isChoice, useOptions } from './useOptions';

const today = () => dayjs().format('YYYY-MM-DD');
const nothing = { answers: {} as CriterionValues, terms: {} as Terms };

export interface Narrowing {
  /** Terms that the list always starts from; new ones ask it anew. */
  terms?: Terms;
  tabs?: TabsOf;
  search?: SearchOf;
  /** What is asked right above the list. */
  bar?: Quick[];
  /** Everything that can narrow the list, behind "筛选". */
  drawer?: Criterion[];
  /** Some back ends want the terms of all these criteria, empty where nothing is chosen. */
  sendsEmpty?: boolean;
}

/** What a list is asked with: its tab, its search and its criteria, as the user has left them. */
export function useTerms(narrowing: Narrowing) {
  const { terms: given, tabs, search, bar = [], drawer = [], sendsEmpty } = narrowing;
  const criteria = [...(search?.filter ? [search.filter] : []), ...bar, ...drawer];
  const [answers, setAnswers] = useState(() => initialAnswers(criteria));
  const [typed, setTyped] = useState<Terms>({
    ...(tabs && { [tabs.term]: tabs.initial ?? tabs.options[0]?.key }),
    ...(search?.initial && { [search.term]: search.initial }),
  });
  /** Choices made for the user, who made none: the first of options that had to be loaded. */
  const [taken, setTaken] = useState(nothing);
  const begun = useRef({ day: today(), answers });
  const turn = useRef(0);
  const terms = { ...given, ...typed, ...criteriaTerms(criteria, answers) };
  const options = useOptions({ ...terms, ...taken.terms });
  const isAsked =
    (now: Terms) =>
    ({ when }: Criterion | Quick) =>
      !when || when(now);

  function type(changes: Terms) {
    const ended = criteria.filter(criterion => !isAsked({ ...terms, ...changes })(criterion));
    setTyped({ ...typed, ...changes });
    answer(emptiedCriteria(ended));
  }
  function answer(changes: CriterionValues) {
    turn.current++;
    setTaken(nothing);
    setAnswers(was => withAnswers(criteria, was, changes));
  }
  /** "The last month until today" moves on with the day, unless the user has changed it. */
  function updateDates() {
    const { day, answers: before } = begun.current;
    if (day === today()) return;
    const now = initialAnswers(criteria);
    begun.current = { day: today(), answers: now };
    const untouched = criteria.filter(
      one =>
        idOf(one) in now &&
        isSame(answerTerms(one, answers[idOf(one)]), answerTerms(one, before[idOf(one)])),
    );
    setAnswers({
      ...answers,
      ...Object.fromEntries(untouched.map(one => [idOf(one), now[idOf(one)]])),
    });
  }
  /** Adds the terms that depend on loaded options; the list waits for those. */
  async function complete(asked: Terms): Promise<Terms> {
    const found: typeof nothing = { answers: {}, terms: {} };
    const mine = turn.current;
    for (const choice of criteria.filter(isAsked(terms)).filter(isChoice)) {
      const which = impliedOptions(choice, answers[idOf(choice)]);
      if (!which) continue;
      const offered = await options.load(choice, { ...asked, ...found.terms });
      const meant = which === 'first' ? offered.slice(0, 1) : offered;
      if (which === 'first') found.answers[idOf(choice)] = meant;
      Object.assign(found.terms, answerTerms(choice, meant));
    }
    if (mine === turn.current && !isSame(found, taken)) setTaken(found);
    return { ...asked, ...found.terms };
  }
  return {
    terms,
    /** Sent for the criteria that have no answer. */
    emptyAnswers: sendsEmpty ? emptyTerms(criteria) : {},
    answers: { ...answers, ...taken.answers },
    options,
    /** The answers in words, by their terms. */
    shown: () =>
      Object.fromEntries(
        criteria.map(one => [
          idOf(one),
          shownOf(one, taken.answers[idOf(one)] ?? answers[idOf(one)]),
        ]),
      ),
    /** What is asked now. */
    bar: bar.filter(isAsked(terms)),
    drawer: drawer.filter(isAsked(terms)),
    answer,
    complete,
    updateDates,
    type,
    /** Choices are ready before they are opened. */
    prepare: (asked?: Terms) => options.prepare(criteria, asked),
  };
}

export type ListTerms = ReturnType<typeof useTerms>;
