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
import { useCurrent } from '../../core/frames/useCurrent';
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
  /** Gets the index of the page now shown. */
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

/** Pages one at a time: swiped, and with `autoplay` moving on by themselves while they can be seen. */
export function Carousel(props: Props) {
  const { autoplayInterval = 3000, dots, infinite, vertical, style } = props;
  const autoplay = useInFront() && props.autoplay;
  const pages = Children.toArray(props.children);
  const count = pages.length;
  const loops = !!infinite && count > 1;
  const scroll = useRef<ScrollViewInstance>(null);
  const [size, setSize] = useState({ width: 0, height: 0 });
  const [shown, setShown] = useState(0);
  const length = vertical ? size.height : size.width;

  /** A looping carousel has a copy of its last page before the first, and of its first at the end. */
  const place = (index: number) => (loops ? index + 1 : index) * length;
  const go = (index: number, animated: boolean) =>
    scroll.current?.scrollTo({ [vertical ? 'y' : 'x']: place(index), animated });
  const now = useCurrent({ go, shown, afterChange: props.afterChange });

  // Only a new size moves the pages
  useOnChange([length], () => {
    now.current.go(now.current.shown, false);
  });
  useEffect(() => {
    const last = shown === count - 1;
    if (!autoplay || count < 2 || !length || (last && !loops)) return;
    const timer = setTimeout(() => now.current.go(shown + 1, true), autoplayInterval);
    return () => clearTimeout(timer);
  }, [autoplay, autoplayInterval, count, length, loops, now, shown]);

  function onScroll({ nativeEvent: { contentOffset } }: NativeSyntheticEvent<NativeScrollEvent>) {
    const at = (vertical ? contentOffset.y : contentOffset.x) / length;
    // Only pages at rest count; a fraction of a point is rounding.
    if (!length || Math.abs(at - Math.round(at)) * length > 1) return;
    const index = Math.round(at) - (loops ? 1 : 0);
    const page = itemAt(index, count);
    if (page !== index) go(page, false);
    if (page === shown) return;
    setShown(page);
    props.afterChange?.(page);
  }

  const frames = loops ? [pages[count - 1], ...pages, pages[0]] : pages;
  return (
    <View
      style={style}
      onLayout={({ nativeEvent: { layout } }) =>
        // Whole numbers: else a hair of the next page shows at the edge.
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
        style={length > 0 && [vertical ? s.h_(length) : s.w_(length), { flexGrow: 0 }]}
      >
        {(size.width ? frames : []).map((page, index) => (
          <View key={index} style={[s.w_(size.width), vertical && s.h_(size.height)]}>
            {page}
          </View>
        ))}
      </ScrollView>
      {dots && count > 1 && <Dots count={count} shown={shown} vertical={vertical} />}
    </View>
  );
}
