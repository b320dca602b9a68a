import { type ReactNode, type RefObject, useMemo, useRef, useState } from 'react';
import { Animated, Easing, PanResponder, type StyleProp, View, type ViewStyle } from 'react-native';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { useCurrent } from '../../core/frames/useCurrent';
import { useOnChange } from '../../core/frames/useOnChange';
import { useInFront } from '../../core/inFront';
import { isWeb } from '../../core/PlatformFlags';
import { course, itemAt, slotsFor } from './ring';

interface Props<Item> {
  data: Item[];
  renderItem: (item: Item, index: number) => ReactNode;
  /** An item has come to rest in view. */
  onChange: (index: number) => void;
  /** The scroll view around it, which stands still while the user swipes here. */
  scrollRef?: RefObject<{ setNativeProps?(props: object): void } | null>;
  style?: StyleProp<ViewStyle>;
}

const interval = 3000;
/** A swipe of this many points moves on; a shorter one goes back. */
const enough = 50;
/** Browsers leave sideways swipes to the carousel and scroll the page by themselves. */
const sideways = isWeb && ({ touchAction: 'pan-y' } as ViewStyle);

/** Moves a position from item to item, by itself and with the finger. */
function useRing(width: number, settled: (steps: number) => void, lock: (on: boolean) => void) {
  const position = useRef(new Animated.Value(0)).current;
  const now = useCurrent({ width, settled, lock });
  const inFront = useInFront();

  const ring = useMemo(() => {
    let steps = 0;
    /** How far the finger had gone when the swipe was recognised. */
    let before = 0;
    let timer: ReturnType<typeof setInterval> | undefined;
    const pause = () => clearInterval(timer);
    const resume = () => {
      pause();
      if (now.current.width) timer = setInterval(() => move(steps + 1), interval);
    };
    const move = (to: number, after = () => {}) => {
      steps = to;
      Animated.timing(position, {
        toValue: to * now.current.width,
        duration: 200,
        easing: Easing.linear,
        useNativeDriver: !isWeb,
      }).start(({ finished }) => {
        if (!finished) return;
        now.current.settled(to);
        after();
      });
    };
    const release = (to: number) => {
      now.current.lock(false);
      move(to, resume);
    };
    const { panHandlers } = PanResponder.create({
      // Taps belong to the items, and swipes up or down to the page.
      onMoveShouldSetPanResponder(_, { dx, dy }) {
        before = dx;
        return Math.abs(dx) > 4 && Math.abs(dx) > Math.abs(dy);
      },
      onPanResponderGrant() {
        pause();
        position.stopAnimation();
        now.current.lock(true);
      },
      onPanResponderMove: (_, { dx }) => position.setValue(steps * now.current.width - before - dx),
      onPanResponderRelease: (_, { dx }) =>
        release(Math.abs(before + dx) > enough ? steps - Math.sign(before + dx) : steps),
      onPanResponderTerminate: () => release(steps),
    });
    const start = () => {
      position.setValue(steps * now.current.width);
      resume();
      return pause;
    };
    return { start, handlers: { ...panHandlers, onTouchStart: pause, onTouchEnd: resume } };
  }, [now, position]);

  // A new width starts it anew
  useOnChange([ring, width, inFront], () => (inFront ? ring.start() : undefined));
  return { position, handlers: ring.handlers };
}

/** Pictures that follow each other without end, one at a time. */
export function Swiper<Item>({ data, renderItem, onChange, scrollRef, style }: Props<Item>) {
  const [width, setWidth] = useState(0);
  const { position, handlers } = useRing(
    width,
    steps => onChange(itemAt(steps, data.length)),
    locked => scrollRef?.current?.setNativeProps?.({ scrollEnabled: !locked }),
  );
  // biome-ignore lint/correctness/useExhaustiveDependencies: a step never draws the items again
  const slots = useMemo(() => {
    if (!width || !data.length) return null;
    const count = slotsFor(data.length);
    const turn = Animated.modulo(position, count * width);
    return Array.from({ length: count }, (_, slot) => {
      const index = slot % data.length;
      const translateX = turn.interpolate(course(slot, count, width));
      return (
        <Animated.View
          key={slot}
          style={[s.upa, s.top(0), s.left(0), s.h100, s.w_(width), { transform: [{ translateX }] }]}
        >
          {renderItem(data[index] as Item, index)}
        </Animated.View>
      );
    });
  }, [data, width]);

  return (
    <View
      {...handlers}
      style={[s.udr, s.uof, sideways, style]}
      // A point more than measured: else a hair of the next item shows at the edge.
      onLayout={event => setWidth(Math.floor(event.nativeEvent.layout.width) + 1)}
    >
      {slots}
    </View>
  );
}
