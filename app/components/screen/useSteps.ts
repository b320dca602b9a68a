import { useRef } from 'react';
import { confirm } from '../../core/popups/dialogs';
import { ShownError } from '../../core/ShownError';
import { isSame } from './isSame';

/**
 * For changes that need several requests: `await step('stock in', goods, takeIn)`. If the same handler runs
 * again after a failure, `step` skips the requests that have succeeded, and repeats those whose values have
 * changed. A request that can't be repeated needs `once`: the question whether to go on with the values that
 * were sent.
 */
export function useSteps() {
  const steps = useRef(new Map<string, { sent: unknown; answer: unknown }>()).current;
  return async function step<Sent, T>(
    name: string,
    sentValues: Sent,
    run: (values: Sent) => Promise<T>,
    once?: string,
  ): Promise<T> {
    const previousStep = steps.get(name);
    const changed = previousStep && !isSame(previousStep.sent, sentValues);
    if (changed && once && !(await confirm(once))) throw new ShownError('', 'silent');
    if (previousStep && (!changed || once)) return previousStep.answer as T;
    const answer = await run(sentValues);
    steps.set(name, { sent: sentValues, answer });
    return answer;
  };
}
