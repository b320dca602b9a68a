import { useState } from 'react';
import { useLatest } from './useLatest';

// biome-ignore lint/suspicious/noExplicitAny: handlers may have any parameters
type Handlers = Record<string, (...args: any[]) => unknown>;

/** Returns functions that stay the same at each render, but call the latest handlers. For memoised rows. */
export function useStableHandlers<H extends Handlers>(handlers: H): H {
  const latest = useLatest(handlers);
  const [stableHandlers] = useState(() =>
    Object.fromEntries(
      Object.keys(handlers).map(name => [
        name,
        (...args: unknown[]) => latest.current[name]?.(...args),
      ]),
    ),
  );
  return stableHandlers as H;
}
