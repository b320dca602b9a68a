import { useFocusEffect } from '@react-navigation/native';
import { use, useCallback, useRef } from 'react';
import { useCurrent } from '../../core/frames/useCurrent';
import { InSight } from './Kept';

/** Runs when the user comes back to the page, or to its tab, not when it is first shown. */
export function useReturn(run?: () => unknown) {
  const now = useCurrent(run);
  const shown = useRef(false);
  const inSight = use(InSight);
  useFocusEffect(
    useCallback(() => {
      if (!inSight) return;
      if (shown.current) now.current?.();
      shown.current = true;
    }, [now, inSight]),
  );
}
