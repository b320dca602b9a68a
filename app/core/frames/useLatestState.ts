import { useCallback, useRef, useState } from 'react';

/** State with a ref to its latest value: `latest.current` changes at once, before the next render. */
export function useLatestState<T extends object>(initial: T) {
  const [state, draw] = useState(initial);
  const latest = useRef(state);
  const change = useCallback((changes: Partial<T>) => {
    latest.current = { ...latest.current, ...changes };
    draw(latest.current);
  }, []);
  return { state, latest, change };
}
