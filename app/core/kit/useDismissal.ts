import { useRef } from 'react';
import type { ViewInstance } from 'react-native';
import type { PopupKind } from './popups';
import { useBack } from './useBack';

/** The back key closes the uppermost popup, and never leaves the page under it. */
export function useDismissal(onClose?: () => void, kind: PopupKind = 'menu') {
  return { popup: useBack(onClose, kind), dialog: useRef<ViewInstance>(null) };
}
