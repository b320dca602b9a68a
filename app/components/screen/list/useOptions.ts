import { useRef, useState } from 'react';
import type { Option } from '../../../api/options';
import { useLatest } from '../../../core/frames/useLatest';
import { messageOf } from '../../../core/ShownError';
import { idOf } from './answers';
import type { BarCriterion, ChoiceCriterion, Criterion, Terms } from './criteria';

export const isChoice = (criterion: Criterion | BarCriterion): criterion is ChoiceCriterion =>
  'options' in criterion;

interface PendingOptions {
  /** The terms that these options depend on, as JSON. */
  dependencies: string;
  options: Promise<Option[]>;
}

/** Loaded options, or why loading failed. Both are missing while they load. */
interface State {
  options?: Option[];
  failure?: string;
}

/**
 * The options of all choices on a screen. They are loaded once, and again if terms change that they depend
 * on.
 */
export function useOptions(terms: Terms) {
  const requests = useRef(new Map<string, PendingOptions>());
  const latestTerms = useLatest(terms);
  const [states, setStates] = useState<Record<string, State>>({});

  function load(
    criterion: ChoiceCriterion,
    chosenTerms: Terms = latestTerms.current,
  ): Promise<Option[]> {
    const { options, dependsOn } = criterion;
    if (Array.isArray(options)) return Promise.resolve(options);
    const id = idOf(criterion);
    const dependencies = JSON.stringify([dependsOn ?? []].flat().map(term => chosenTerms[term]));
    const previousRequest = requests.current.get(id);
    if (previousRequest && previousRequest.dependencies === dependencies)
      return previousRequest.options;

    const request: PendingOptions = { dependencies, options: options(chosenTerms) };
    requests.current.set(id, request);
    const update = (state: State) =>
      requests.current.get(id) === request && setStates(all => ({ ...all, [id]: state }));
    update({});
    request.options.then(
      list => update({ options: list }),
      error => {
        update({ failure: messageOf(error, '加载失败') });
        // The options are loaded again when the user opens the choice.
        if (requests.current.get(id) === request) requests.current.delete(id);
      },
    );
    return request.options;
  }

  return {
    load,
    states,
    /** Loads the options of these criteria. Failures are shown where the user opens the choice. */
    prepare(criteria: (Criterion | BarCriterion)[], changes?: Terms) {
      const chosenTerms = { ...latestTerms.current, ...changes };
      for (const criterion of criteria.filter(isChoice))
        load(criterion, chosenTerms).catch(() => {});
    },
    of: (criterion: ChoiceCriterion): State =>
      Array.isArray(criterion.options)
        ? { options: criterion.options }
        : (states[idOf(criterion)] ?? {}),
  };
}

export type LoadedOptions = ReturnType<typeof useOptions>;
