import { useEffect } from 'react';
import { BackHandler } from 'react-native';
import { closeUppermost, type PopupKind, usePopup } from './popups';

/** While nothing is above it, the phone's back key calls this instead of leaving the page. */
export function useBack(onBack?: () => void, kind?: PopupKind) {
  const popup = usePopup(onBack, kind);
  useEffect(() => {
    // Always a new function: the same one added twice would be registered only once.
    const subscription = BackHandler.addEventListener('hardwareBackPress', () => closeUppermost());
    return () => subscription.remove();
  }, []);
  return popup;
}
