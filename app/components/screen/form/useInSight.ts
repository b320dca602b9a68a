import { useEffect, useRef } from 'react';
import type { ScrollViewInstance } from 'react-native';

/** What is asked only later may come in below the edge of the screen: the page scrolls there. */
export function useInSight(asked: boolean) {
  const page = useRef<ScrollViewInstance>(null);
  const before = useRef(asked);
  useEffect(() => {
    if (asked && !before.current)
      requestAnimationFrame(() => page.current?.scrollToEnd({ animated: true }));
    before.current = asked;
  }, [asked]);
  return page;
}
