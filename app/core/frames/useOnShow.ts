import { NavigationContext } from '@react-navigation/native';
import { use, useEffect } from 'react';

/** Runs whenever the page is shown, including the first time. Outside of pages it runs once. */
export function useOnShow(run: () => void) {
  const page = use(NavigationContext);
  useEffect(() => {
    let isShown = page?.isFocused() ?? true;
    if (isShown) run();
    const removeListeners = [
      page?.addListener('focus', () => {
        // A page that was just opened gets this event, too.
        if (!isShown) run();
        isShown = true;
      }),
      page?.addListener('blur', () => {
        isShown = false;
      }),
    ];
    return () => {
      for (const stop of removeListeners) stop?.();
    };
  }, [page, run]);
}
