import { NavigationRouteContext, useFocusEffect } from '@react-navigation/native';
import { use, useCallback, useRef } from 'react';
import { useLatest } from '../../core/frames/useLatest';
import { isInFront } from '../../core/inFront';
import { TabShown } from './KeptTab';

/** The callbacks of the page in front. */
const callbacks = new Set<() => unknown>();

/** Runs when the user comes back to the page, or to its tab, not when it is first shown. */
export function useOnReturn(run?: () => unknown) {
  const latestRun = useLatest(run);
  const wasShown = useRef(false);
  const isTabShown = use(TabShown);
  useFocusEffect(
    useCallback(() => {
      if (!isTabShown) return;
      const callback = () => latestRun.current?.();
      if (wasShown.current) callback();
      wasShown.current = true;
      callbacks.add(callback);
      return () => {
        callbacks.delete(callback);
      };
    }, [latestRun, isTabShown]),
  );
}

/**
 * Returns a function to call after a change. If the user has meanwhile opened another page, it reloads that
 * page.
 */
export function useReloadInFront() {
  const page = use(NavigationRouteContext)?.key;
  return () => {
    if (!isInFront(page)) for (const callback of callbacks) callback();
  };
}
