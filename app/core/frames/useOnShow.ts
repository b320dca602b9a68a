import { NavigationContext } from '@react-navigation/native';
import { use, useEffect } from 'react';

/** Runs whenever the page is shown, including the first time. Outside of pages it runs once. */
export function useOnShow(run: () => void) {
  const page = use(NavigationContext);
  useEffect(() => {
    let shown = page?.isFocused() ?? true;
    if (shown) run();
    const listening = [
      page?.addListener('focus', () => {
        // A page that was just opened gets this event, too.
        if (!shown) run();
        shown = true;
      }),
      page?.addListener('blur', () => {
        shown = false;
      }),
    ];
    return () => {
      for (const stop of listening) stop?.();
    };
  }, [page, run]);
}
