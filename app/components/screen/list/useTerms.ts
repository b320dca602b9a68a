import { useState } from 'react';
import { type Answers, answered, emptied, initially, termsOf } from './answers';
import type { Criterion, Quick, Terms } from './criteria';
import type { SearchOf } from './SearchBox';
import type { TabsOf } from './Tabs';
import { useOptions } from './useOptions';

export interface Narrowing {
  /** Terms that the list always starts from; new ones ask it anew. */
  terms?: Terms;
  tabs?: TabsOf;
  search?: SearchOf;
  /** What is asked right above the list. */
  bar?: Quick[];
  /** Everything that can narrow the list, behind "筛选". */
  drawer?: Criterion[];
}

/** What a list is asked with: its tab, its search and its criteria, as the user has left them. */
export function useTerms({ terms: given, tabs, search, bar = [], drawer = [] }: Narrowing) {
  const criteria = [...bar, ...drawer];
  const [answers, setAnswers] = useState(() => initially(criteria));
  const [typed, setTyped] = useState<Terms>({
    ...(tabs && { [tabs.term]: tabs.initial ?? tabs.options[0]?.key }),
    ...(search?.initial && { [search.term]: search.initial }),
  });
  const terms = { ...given, ...typed, ...termsOf(criteria, answers) };
  const options = useOptions(terms);
  const isAsked =
    (now: Terms) =>
    ({ when }: Criterion | Quick) =>
      !when || when({ ...given, ...now });

  function type(changes: Terms) {
    const now = { ...typed, ...changes };
    const ended = criteria.filter(criterion => !isAsked(now)(criterion));
    setTyped(now);
    setAnswers(was => answered(criteria, was, emptied(ended)));
  }
  return {
    terms,
    answers,
    options,
    /** What is asked now. */
    bar: bar.filter(isAsked(typed)),
    drawer: drawer.filter(isAsked(typed)),
    answer: (changes: Answers) => setAnswers(was => answered(criteria, was, changes)),
    type,
    /** Choices are ready before they are opened. */
    prepare: () => options.prepare(criteria),
  };
}

export type ListTerms = ReturnType<typeof useTerms>;
