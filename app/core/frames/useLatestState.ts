import { useCallback, useRef, useState } from 'react';

/** State that is drawn at every change. `now.current` is the newest, even before it is drawn. */
export function useLatestState<T extends object>(first: T) {
  const [state, draw] = useState(first);
  const latest = useRef(state);
  const change = useCallback((changes: Partial<T>) => {
    latest.current = { ...latest.current, ...changes };
    draw(latest.current);
  }, []);
  return { state, latest, change };
}
