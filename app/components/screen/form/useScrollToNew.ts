import { useEffect, useRef } from 'react';
import type { ScrollViewInstance } from 'react-native';

/** Fields that appear later may stand below the edge of the screen: the page scrolls to them. */
export function useScrollToNew(asked: boolean) {
  const page = useRef<ScrollViewInstance>(null);
  const before = useRef(asked);
  useEffect(() => {
    if (asked && !before.current)
      requestAnimationFrame(() => page.current?.scrollToEnd({ animated: true }));
    before.current = asked;
  }, [asked]);
  return page;
}
