import { useEffect, useRef } from 'react';
import { BackHandler, type View } from 'react-native';

/** The back key closes the uppermost popup, and never leaves the page under it. */
export function useDismissal(onClose?: () => void) {
  const close = useRef(onClose);
  close.current = onClose;
  useEffect(() => {
    const subscription = BackHandler.addEventListener('hardwareBackPress', () => {
      close.current?.();
      return true;
    });
    return () => subscription.remove();
  }, []);
  return useRef<View>(null);
}
