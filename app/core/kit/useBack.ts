import { useEffect } from 'react';
import { BackHandler } from 'react-native';
import { closeUppermost, usePopup } from './uppermost';

/** The phone's back key means this, for as long as nothing stands above it, and not the page. */
export function useBack(onBack?: () => void) {
  const popup = usePopup(onBack);
  useEffect(() => {
    // A function of its own: the same one twice counts as one.
    const subscription = BackHandler.addEventListener('hardwareBackPress', () => closeUppermost());
    return () => subscription.remove();
  }, []);
  return popup;
}
