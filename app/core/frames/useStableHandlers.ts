import { useState } from 'react';
import { useLatest } from './useLatest';

// biome-ignore lint/suspicious/noExplicitAny: each handler takes what it takes
type Handlers = Record<string, (...args: any[]) => unknown>;

/** The same functions at every draw, each doing what its newest version does: for memoised rows. */
export function useStableHandlers<H extends Handlers>(handlers: H): H {
  const now = useLatest(handlers);
  const [steady] = useState(() =>
    Object.fromEntries(
      Object.keys(handlers).map(name => [
        name,
        (...args: unknown[]) => now.current[name]?.(...args),
      ]),
    ),
  );
  return steady as H;
}
