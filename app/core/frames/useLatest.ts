import { type RefObject, useRef } from 'react';

/** A ref with the latest value, for handlers that run after further renders. */
export function useLatest<T>(value: T): RefObject<T> {
  const current = useRef(value);
  current.current = value;
  return current;
}
