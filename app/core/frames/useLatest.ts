import { type RefObject, useRef } from 'react';

/** The newest value, for handlers that run after later draws. */
export function useLatest<T>(value: T): RefObject<T> {
  const current = useRef(value);
  current.current = value;
  return current;
}
