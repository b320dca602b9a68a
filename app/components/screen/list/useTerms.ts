import { useState } from 'react';
import { type Answers, answered, initially, termsOf } from './answers';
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
    ...(tabs && { [tabs.term]: tabs.options[0]?.key }),
    ...(search?.initial && { [search.term]: search.initial }),
  });
  const terms = { ...given, ...typed, ...termsOf(criteria, answers) };
  const options = useOptions(terms);
  return {
    terms,
    answers,
    options,
    answer: (changes: Answers) => setAnswers(was => answered(criteria, was, changes)),
    type: (changes: Terms) => setTyped(was => ({ ...was, ...changes })),
    /** Choices are ready before they are opened. */
    prepare: () => options.prepare(criteria),
  };
}

export type ListTerms = ReturnType<typeof useTerms>;
