import { useEffect, useRef } from 'react';
import { BackHandler, type View } from 'react-native';
import { closeUppermost, usePopup } from './uppermost';

/** The back key closes the uppermost popup, and never leaves the page under it. */
export function useDismissal(onClose?: () => void, cover?: boolean) {
  usePopup(onClose, cover);
  useEffect(() => {
    // A function of its own: the same one twice counts as one.
    const subscription = BackHandler.addEventListener('hardwareBackPress', () => closeUppermost());
    return () => subscription.remove();
  }, []);
  return useRef<View>(null);
}
