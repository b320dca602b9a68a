import { useRef, useState } from 'react';
import { useCurrent } from '../../../core/frames/useCurrent';
import { type Choice, type Criterion, idOf, type Option, type Terms } from './criteria';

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

  function load(criterion: Choice): Promise<Option[]> {
    const { options, after } = criterion;
    if (Array.isArray(options)) return Promise.resolve(options);
    const id = idOf(criterion);
    const hangsOn = after && now.current[after];
    const known = asked.current.get(id);
    if (known && known.after === hangsOn) return known.options;

    const mine: Asked = { after: hangsOn, options: options(now.current) };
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

  return {
    load,
    loadAll: (criteria: Criterion[]) => Promise.all(criteria.filter(isChoice).map(load)),
    of: (criterion: Choice): Option[] =>
      Array.isArray(criterion.options) ? criterion.options : (loaded[idOf(criterion)] ?? []),
  };
}

export type LoadedOptions = ReturnType<typeof useOptions>;
