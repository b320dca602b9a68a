import { useState } from 'react';

/** What the user chose within a record: it begins anew as soon as another one was loaded. */
export function useStateOf<T>(record: unknown, first: T) {
  const [kept, keep] = useState({ record, value: first });
  const value = kept.record === record ? kept.value : first;
  return [value, (next: T) => keep({ record, value: next })] as const;
}
