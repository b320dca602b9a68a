import { useRecord } from '../../../core/frames/useRecord';
import { applyChange } from './applyChange';
import type { Field } from './fields';

/** What a form holds, and how it changes. */
export function useValues<V extends object>(fields: Field<V>[], initial: V) {
  const { drawn, now, change } = useRecord(initial);
  const set = (changes: Partial<V>) => applyChange(fields, () => now.current, changes, change);
  return [drawn, set] as const;
}
