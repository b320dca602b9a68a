import { useEffect, useRef } from 'react';
import type { ScrollViewInstance } from 'react-native';

/** Scrolls to fields that appear later, because they may be below the edge of the screen. */
export function useScrollToNew(hasFields: boolean) {
  const scrollView = useRef<ScrollViewInstance>(null);
  const hadFields = useRef(hasFields);
  useEffect(() => {
    if (hasFields && !hadFields.current)
      requestAnimationFrame(() => scrollView.current?.scrollToEnd({ animated: true }));
    hadFields.current = hasFields;
  }, [hasFields]);
  return scrollView;
}
