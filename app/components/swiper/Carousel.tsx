import { Children, type ReactNode, useEffect, useRef, useState } from 'react';
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  type ScrollViewInstance,
  type StyleProp,
  View,
  type ViewStyle,
} from 'react-native';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { useLatest } from '../../core/frames/useLatest';
import { useOnChange } from '../../core/frames/useOnChange';
import { useInFront } from '../../core/inFront';
import { palette } from '../../core/palette';
import { itemAt } from './ring';

interface Props {
  autoplay?: boolean;
  /** In milliseconds. */
  autoplayInterval?: number;
  dots?: boolean;
  infinite?: boolean;
  vertical?: boolean;
  afterChange?: (index: number) => void;
  onMomentumScrollEnd?: (event: NativeSyntheticEvent<NativeScrollEvent>) => void;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

const Dots = ({ count, shown, vertical }: { count: number; shown: number; vertical?: boolean }) => (
  <View
    pointerEvents="none"
    style={[
      s.upa,
      s.ujc,
      { gap: 6 },
      vertical ? [s.right(8), s.top(0), s.bottom(0)] : [s.udr, s.bottom(8), s.left(0), s.right(0)],
    ]}
  >
    {Array.from({ length: count }, (_, index) => (
      <View
        key={index}
        style={[
          s.w(6),
          s.h(6),
          s.radiusA(3),
          s.bgColor(index === shown ? palette.accent : palette.idle),
        ]}
      />
    ))}
  </View>
);

/** Shows one page at a time. With `autoplay` it moves on while the screen is in front. */
export function Carousel(props: Props) {
  const { autoplayInterval = 3000, dots, infinite, vertical, style } = props;
  const autoplay = useInFront() && props.autoplay;
  const pages = Children.toArray(props.children);
  const count = pages.length;
  const loops = !!infinite && count > 1;
  const scroll = useRef<ScrollViewInstance>(null);
  const [size, setSize] = useState({ width: 0, height: 0 });
  const [currentPage, setCurrentPage] = useState(0);
  const pageLength = vertical ? size.height : size.width;

  /** A looping carousel has a copy of its last page before the first, and of its first at the end. */
  const offsetOf = (index: number) => (loops ? index + 1 : index) * pageLength;
  const scrollTo = (index: number, animated: boolean) =>
    scroll.current?.scrollTo({ [vertical ? 'y' : 'x']: offsetOf(index), animated });
  const latest = useLatest({
    scrollTo,
    currentPage,
    afterChange: props.afterChange,
  });

  // A new size needs a new scroll position.
  useOnChange([pageLength], () => {
    latest.current.scrollTo(latest.current.currentPage, false);
  });
  useEffect(() => {
    const isLast = currentPage === count - 1;
    if (!autoplay || count < 2 || !pageLength || (isLast && !loops)) return;
    const timer = setTimeout(
      () => latest.current.scrollTo(currentPage + 1, true),
      autoplayInterval,
    );
    return () => clearTimeout(timer);
  }, [autoplay, autoplayInterval, count, pageLength, loops, latest, currentPage]);

  function onScroll({ nativeEvent: { contentOffset } }: NativeSyntheticEvent<NativeScrollEvent>) {
    const position = (vertical ? contentOffset.y : contentOffset.x) / pageLength;
    // Ignores positions between two pages, except for rounding errors.
    if (!pageLength || Math.abs(position - Math.round(position)) * pageLength > 1) return;
    const index = Math.round(position) - (loops ? 1 : 0);
    const page = itemAt(index, count);
    if (page !== index) scrollTo(page, false);
    if (page === currentPage) return;
    setCurrentPage(page);
    props.afterChange?.(page);
  }

  const slides = loops ? [pages[count - 1], ...pages, pages[0]] : pages;
  return (
    <View
      style={style}
      onLayout={({ nativeEvent: { layout } }) =>
        // Rounded, because otherwise a thin line of the next page is visible.
        setSize({ width: Math.floor(layout.width), height: Math.floor(layout.height) })
      }
    >
      <ScrollView
        ref={scroll}
        horizontal={!vertical}
        pagingEnabled
        nestedScrollEnabled
        showsHorizontalScrollIndicator={false}
        showsVerticalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={onScroll}
        onMomentumScrollEnd={props.onMomentumScrollEnd}
        style={pageLength > 0 && [vertical ? s.h_(pageLength) : s.w_(pageLength), { flexGrow: 0 }]}
      >
        {(size.width ? slides : []).map((page, index) => (
          <View key={index} style={[s.w_(size.width), vertical && s.h_(size.height)]}>
            {page}
          </View>
        ))}
      </ScrollView>
      {dots && count > 1 && <Dots count={count} shown={currentPage} vertical={vertical} />}
    </View>
  );
}
