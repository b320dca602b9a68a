import { type EffectCallback, useEffect } from 'react';

/** Runs after the first render, and whenever one of these values has changed. */
export function useOnChange(values: unknown[], run: EffectCallback) {
  // biome-ignore lint/correctness/useExhaustiveDependencies: the caller passes the dependencies
  useEffect(run, values);
}
