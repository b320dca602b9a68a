import { NavigationRouteContext, useFocusEffect } from '@react-navigation/native';
import { use, useCallback, useRef } from 'react';
import { useLatest } from '../../core/frames/useLatest';
import { isInFront } from '../../core/inFront';
import { TabShown } from './KeptTab';

/** What the page in front does when the user comes back to it. */
const inSight = new Set<() => unknown>();

/** Runs when the user comes back to the page, or to its tab, not when it is first shown. */
export function useOnReturn(run?: () => unknown) {
  const now = useLatest(run);
  const shown = useRef(false);
  const isSeen = use(TabShown);
  useFocusEffect(
    useCallback(() => {
      if (!isSeen) return;
      const renew = () => now.current?.();
      if (shown.current) renew();
      shown.current = true;
      inSight.add(renew);
      return () => {
        inSight.delete(renew);
      };
    }, [now, isSeen]),
  );
}

/**
 * To be called after a change: if the user has meanwhile gone to another page, that one loads again, as
 * if they had just come back to it.
 */
export function useReloadInFront() {
  const page = use(NavigationRouteContext)?.key;
  return () => {
    if (!isInFront(page)) for (const renew of inSight) renew();
  };
}
