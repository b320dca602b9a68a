import { useCallback, useRef, useState } from 'react';

/** A record that is drawn at every change, and whose newest state can be read before that. */
export function useRecord<T extends object>(first: T) {
  const [drawn, draw] = useState(first);
  const now = useRef(drawn);
  const change = useCallback((changes: Partial<T>) => {
    now.current = { ...now.current, ...changes };
    draw(now.current);
  }, []);
  return { drawn, now, change };
}
