import { useCallback, useRef, useState } from 'react';

/** State that is drawn at every change. `now.current` is the newest, even before it is drawn. */
export function useRecord<T extends object>(first: T) {
  const [drawn, draw] = useState(first);
  const now = useRef(drawn);
  const change = useCallback((changes: Partial<T>) => {
    now.current = { ...now.current, ...changes };
    draw(now.current);
  }, []);
  return { drawn, now, change };
}
