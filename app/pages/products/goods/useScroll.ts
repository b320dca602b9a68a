import { useEffect, useRef, useState } from 'react';
import { Animated, type LayoutChangeEvent, type ScrollViewInstance } from 'react-native';
import { useLatest } from '../../../core/frames/useLatest';
import { isWeb } from '../../../core/PlatformFlags';
import {
  type Heights,
  type Mini,
  miniAt,
  offsetOf,
  type ProductSection,
  sectionAt,
} from './sections';

interface Scrolled {
  active: ProductSection;
  /** At all, and far enough to want back. */
  moved: boolean;
  far: boolean;
  mini: Mini;
}

/** An animated scroll has come to rest when this long no event follows. */
const rest = 500;

/** What the page's scrolling changes. It is drawn anew only when one of these does. */
export function useScroll(
  tabs: ProductSection[],
  statusBar: number,
  hasVideo: boolean,
  offset: Animated.Value,
) {
  const scroll = useRef<ScrollViewInstance>(null);
  const heights = useRef<Heights>({}).current;
  const jumping = useRef<ReturnType<typeof setTimeout>>(undefined);
  const [state, setState] = useState<Scrolled>({
    active: 'product',
    moved: false,
    far: false,
    mini: 'unarmed',
  });
  const now = useLatest({ tabs, statusBar, hasVideo });
  const change = (changes: Partial<Scrolled>) =>
    setState(was => {
      const next = { ...was, ...changes };
      return JSON.stringify(next) === JSON.stringify(was) ? was : next;
    });

  const jump = () => {
    clearTimeout(jumping.current);
    jumping.current = setTimeout(() => {
      jumping.current = undefined;
    }, rest);
  };
  useEffect(() => () => clearTimeout(jumping.current), []);

  function follow(y: number) {
    const { tabs: shown, statusBar: top, hasVideo: plays } = now.current;
    if (jumping.current) jump();
    setState(was => {
      const active = jumping.current ? was.active : sectionAt(heights, shown, y, top);
      const next = { active, moved: y > 0, far: y > 100, mini: miniAt(was.mini, y, plays) };
      return JSON.stringify(next) === JSON.stringify(was) ? was : next;
    });
  }
  const follower = useLatest(follow);

  const [onScroll] = useState(() =>
    Animated.event([{ nativeEvent: { contentOffset: { y: offset } } }], {
      useNativeDriver: !isWeb,
      listener: (event: { nativeEvent: { contentOffset: { y: number } } }) =>
        follower.current(event.nativeEvent.contentOffset.y),
    }),
  );

  return {
    ...state,
    scroll,
    onScroll,
    heightOf: (section: ProductSection) => (event: LayoutChangeEvent) => {
      heights[section] = event.nativeEvent.layout.height;
    },
    toTop: () => scroll.current?.scrollTo({ y: 0 }),
    toSection(section: ProductSection) {
      jump();
      change({ active: section });
      scroll.current?.scrollTo({ y: offsetOf(heights, tabs, section, statusBar) });
    },
    closeMini: () => change({ mini: 'spent' }),
  };
}

export type ProductScroll = ReturnType<typeof useScroll>;
