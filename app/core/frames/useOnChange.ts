import { type EffectCallback, useEffect } from 'react';

/** Runs when it is first drawn, and again when one of these has changed, whatever else it reads. */
export function useOnChange(values: unknown[], run: EffectCallback) {
  // biome-ignore lint/correctness/useExhaustiveDependencies: what counts is named by whoever calls it
  useEffect(run, values);
}
