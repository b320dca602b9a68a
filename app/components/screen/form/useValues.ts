import { useLatestState } from '../../../core/frames/useLatestState';
import { applyChange } from './applyChange';
import type { Field } from './fields';

export function useValues<V extends object>(fields: Field<V>[], initial: V) {
  const { state, latest, change } = useLatestState(initial);
  const set = (changes: Partial<V>) => applyChange(fields, () => latest.current, changes, change);
  return [state, set] as const;
}
