import { type EffectCallback, useEffect } from 'react';

/** Runs after the first render, and whenever one of these values has changed. */
export function useOnChange(values: unknown[], run: EffectCallback) {
  // biome-ignore lint/correctness/useExhaustiveDependencies: the caller names the values that count
  useEffect(run, values);
}
