import { useState } from 'react';

/** State that belongs to one record. It is reset to `first` when another record is loaded. */
export function useStateOf<T>(record: unknown, first: T) {
  const [state, setState] = useState({ record, value: first });
  const value = state.record === record ? state.value : first;
  return [value, (next: T) => setState({ record, value: next })] as const;
}
