import { useState } from 'react';

/** State that belongs to one record: it starts again with `first` when another record is loaded. */
export function useStateOf<T>(record: unknown, first: T) {
  const [kept, keep] = useState({ record, value: first });
  const value = kept.record === record ? kept.value : first;
  return [value, (next: T) => keep({ record, value: next })] as const;
}
