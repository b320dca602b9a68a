import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef } from 'react';
import { useCurrent } from '../../core/frames/useCurrent';

/** Runs when the user comes back to the page, not when it is first shown. */
export function useReturn(run?: () => unknown) {
  const now = useCurrent(run);
  const shown = useRef(false);
  useFocusEffect(
    useCallback(() => {
      if (shown.current) now.current?.();
      shown.current = true;
    }, [now]),
  );
}
