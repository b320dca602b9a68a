import { useRef } from 'react';

/**
 * For what takes several steps on the server: after a failure the same handler runs again, and goes
 * on from the step that failed. `await step('stock in', () => …)`
 */
export function useSteps() {
  const taken = useRef(new Map<string, unknown>()).current;
  return async function step<T>(name: string, run: () => Promise<T>): Promise<T> {
    if (!taken.has(name)) taken.set(name, await run());
    return taken.get(name) as T;
  };
}
