import { useRef, useState } from 'react';
import type { Option } from '../../../api/options';
import { useCurrent } from '../../../core/frames/useCurrent';
import { type Answers, type Choice, type Criterion, idOf, type Terms, termsOf } from './criteria';

export const isChoice = (criterion: Criterion): criterion is Choice => 'options' in criterion;

interface Asked {
  /** The answer that these options hang on. */
  after: unknown;
  options: Promise<Option[]>;
}

/** The options of a screen's choices: each asked once, and again when what they hang on changes. */
export function useOptions(terms: Terms) {
  const asked = useRef(new Map<string, Asked>());
  const now = useCurrent(terms);
  const [loaded, setLoaded] = useState<Record<string, Option[]>>({});

  function load(criterion: Choice, chosen: Terms = now.current): Promise<Option[]> {
    const { options, after } = criterion;
    if (Array.isArray(options)) return Promise.resolve(options);
    const id = idOf(criterion);
    const hangsOn = after && chosen[after];
    const known = asked.current.get(id);
    if (known && known.after === hangsOn) return known.options;

    const mine: Asked = { after: hangsOn, options: options(chosen) };
    asked.current.set(id, mine);
    mine.options.then(
      list => {
        if (asked.current.get(id) === mine) setLoaded(was => ({ ...was, [id]: list }));
      },
      () => {
        // A failed question is asked again when the choice is next opened.
        if (asked.current.get(id) === mine) asked.current.delete(id);
      },
    );
    return mine.options;
  }
  const loadAll = (criteria: Criterion[], chosen?: Terms) =>
    Promise.all(criteria.filter(isChoice).map(criterion => load(criterion, chosen)));

  return {
    load,
    loadAll,
    loaded,
    /** Asks anew for what hangs on answers that are not yet the list's own. */
    follow(criteria: Criterion[], answers: Answers) {
      const hanging = criteria.filter(criterion => isChoice(criterion) && criterion.after);
      loadAll(hanging, { ...now.current, ...termsOf(criteria, answers) }).catch(() => {});
    },
    of: (criterion: Choice): Option[] =>
      Array.isArray(criterion.options) ? criterion.options : (loaded[idOf(criterion)] ?? []),
  };
}

export type LoadedOptions = ReturnType<typeof useOptions>;
