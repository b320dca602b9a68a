import { useEffect, useRef, useState } from 'react';
import { Animated, type LayoutChangeEvent, type ScrollViewInstance } from 'react-native';
import { useLatest } from '../../../core/frames/useLatest';
import { isWeb } from '../../../core/PlatformFlags';
import {
  type Heights,
  type MiniPlayerState,
  nextMiniPlayer,
  offsetOf,
  type ProductSection,
  sectionAt,
} from './sections';

interface ScrollState {
  active: ProductSection;
  isScrolled: boolean;
  showsTopButton: boolean;
  mini: MiniPlayerState;
}

/** An animated scroll has ended when no event follows for this long (ms). */
const scrollEndDelay = 500;

/** State that depends on the scroll position. The page is only rendered again when this state changes. */
export function useScroll(
  tabs: ProductSection[],
  statusBar: number,
  hasVideo: boolean,
  offset: Animated.Value,
) {
  const scroll = useRef<ScrollViewInstance>(null);
  const heights = useRef<Heights>({}).current;
  const jumpTimer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const [state, setState] = useState<ScrollState>({
    active: 'product',
    isScrolled: false,
    showsTopButton: false,
    mini: 'unarmed',
  });
  const latest = useLatest({ tabs, statusBar, hasVideo });
  const change = (changes: Partial<ScrollState>) =>
    setState(previous => {
      const next = { ...previous, ...changes };
      return JSON.stringify(next) === JSON.stringify(previous) ? previous : next;
    });

  const restartJumpTimer = () => {
    clearTimeout(jumpTimer.current);
    jumpTimer.current = setTimeout(() => {
      jumpTimer.current = undefined;
    }, scrollEndDelay);
  };
  useEffect(() => () => clearTimeout(jumpTimer.current), []);

  function handleOffset(y: number) {
    const {
      tabs: latestTabs,
      statusBar: latestStatusBar,
      hasVideo: latestHasVideo,
    } = latest.current;
    if (jumpTimer.current) restartJumpTimer();
    setState(previous => {
      const active = jumpTimer.current
        ? previous.active
        : sectionAt(heights, latestTabs, y, latestStatusBar);
      const next = {
        active,
        isScrolled: y > 0,
        showsTopButton: y > 100,
        mini: nextMiniPlayer(previous.mini, y, latestHasVideo),
      };
      return JSON.stringify(next) === JSON.stringify(previous) ? previous : next;
    });
  }
  const latestHandler = useLatest(handleOffset);

  const [onScroll] = useState(() =>
    Animated.event([{ nativeEvent: { contentOffset: { y: offset } } }], {
      useNativeDriver: !isWeb,
      listener: (event: { nativeEvent: { contentOffset: { y: number } } }) =>
        latestHandler.current(event.nativeEvent.contentOffset.y),
    }),
  );

  return {
    ...state,
    scroll,
    onScroll,
    onSectionLayout: (section: ProductSection) => (event: LayoutChangeEvent) => {
      heights[section] = event.nativeEvent.layout.height;
    },
    scrollToTop: () => scroll.current?.scrollTo({ y: 0 }),
    scrollToSection(section: ProductSection) {
      restartJumpTimer();
      change({ active: section });
      scroll.current?.scrollTo({ y: offsetOf(heights, tabs, section, statusBar) });
    },
    closeMini: () => change({ mini: 'spent' }),
  };
}

export type ProductScroll = ReturnType<typeof useScroll>;
