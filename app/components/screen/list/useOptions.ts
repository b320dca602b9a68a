import { useRef, useState } from 'react';
import type { Option } from '../../../api/options';
import { useLatest } from '../../../core/frames/useLatest';
import { messageOf } from '../../../core/ShownError';
import { idOf } from './answers';
import type { ChoiceCriterion, Criterion, Quick, Terms } from './criteria';

export const isChoice = (criterion: Criterion | Quick): criterion is ChoiceCriterion =>
  'options' in criterion;

interface PendingOptions {
  /** The answers that these options depend on. */
  after: string;
  options: Promise<Option[]>;
}

/** Options on their way, arrived, or why they did not come. */
interface State {
  options?: Option[];
  failure?: string;
}

/** The options of a screen's choices: loaded once, and again when what they depend on changes. */
export function useOptions(terms: Terms) {
  const asked = useRef(new Map<string, PendingOptions>());
  const now = useLatest(terms);
  const [states, setStates] = useState<Record<string, State>>({});

  function load(criterion: ChoiceCriterion, chosen: Terms = now.current): Promise<Option[]> {
    const { options, dependsOn } = criterion;
    if (Array.isArray(options)) return Promise.resolve(options);
    const id = idOf(criterion);
    const hangsOn = JSON.stringify([dependsOn ?? []].flat().map(term => chosen[term]));
    const known = asked.current.get(id);
    if (known && known.after === hangsOn) return known.options;

    const mine: PendingOptions = { after: hangsOn, options: options(chosen) };
    asked.current.set(id, mine);
    const tell = (state: State) =>
      asked.current.get(id) === mine && setStates(was => ({ ...was, [id]: state }));
    tell({});
    mine.options.then(
      list => tell({ options: list }),
      error => {
        tell({ failure: messageOf(error, '加载失败') });
        // A failed question is asked again when the choice is next opened.
        if (asked.current.get(id) === mine) asked.current.delete(id);
      },
    );
    return mine.options;
  }

  return {
    load,
    states,
    /** Asks for all that these criteria offer; what fails is told where it is opened. */
    prepare(criteria: (Criterion | Quick)[], changes?: Terms) {
      const chosen = { ...now.current, ...changes };
      for (const criterion of criteria.filter(isChoice)) load(criterion, chosen).catch(() => {});
    },
    of: (criterion: ChoiceCriterion): State =>
      Array.isArray(criterion.options)
        ? { options: criterion.options }
        : (states[idOf(criterion)] ?? {}),
  };
}

export type LoadedOptions = ReturnType<typeof useOptions>;
