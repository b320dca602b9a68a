import { useRef } from 'react';
import type { ViewInstance } from 'react-native';
import { useBack } from './useBack';

/** The back key closes the uppermost popup, and never leaves the page under it. */
export function useDismissal(onClose?: () => void) {
  useBack(onClose);
  return useRef<ViewInstance>(null);
}
