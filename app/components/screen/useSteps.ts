import { useRef } from 'react';
import { confirm } from '../../core/popups/dialogs';
import { ShownError } from '../../core/ShownError';
import { isSame } from './isSame';

/**
 * For what takes several steps on the server: after a failure the same handler runs again, and goes
 * on from the step that failed. What was changed since is sent anew, or, where it can go out only
 * `once`, the user is asked with these words whether to go on with what was sent.
 * `await step('stock in', goods, takeIn)`
 */
export function useSteps() {
  const taken = useRef(new Map<string, { sent: unknown; answer: unknown }>()).current;
  return async function step<Sent, T>(
    name: string,
    sent: Sent,
    run: (sent: Sent) => Promise<T>,
    once?: string,
  ): Promise<T> {
    const before = taken.get(name);
    const changed = before && !isSame(before.sent, sent);
    if (changed && once && !(await confirm(once))) throw new ShownError('', 'silent');
    if (before && (!changed || once)) return before.answer as T;
    const answer = await run(sent);
    taken.set(name, { sent, answer });
    return answer;
  };
}
