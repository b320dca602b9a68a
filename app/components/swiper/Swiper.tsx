import { type ReactNode, type RefObject, useMemo, useRef, useState } from 'react';
import { Animated, Easing, PanResponder, type StyleProp, View, type ViewStyle } from 'react-native';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { useLatest } from '../../core/frames/useLatest';
import { useOnChange } from '../../core/frames/useOnChange';
import { useInFront } from '../../core/inFront';
import { isWeb } from '../../core/PlatformFlags';
import { itemAt, slotOffsets, slotsFor } from './ring';

interface Props<Item> {
  data: Item[];
  renderItem: (item: Item, index: number) => ReactNode;
  /** Called with the index of the visible item after every move. */
  onChange: (index: number) => void;
  /** The surrounding scroll view, which is locked while the user swipes. */
  scrollRef?: RefObject<{ setNativeProps?(props: object): void } | null>;
  style?: StyleProp<ViewStyle>;
}

const interval = 3000;
/** After shorter swipes, the same item stays. */
const minSwipe = 50;
/** Browsers handle vertical swipes themselves. */
const horizontalOnly = isWeb && ({ touchAction: 'pan-y' } as ViewStyle);

/** Moves a position from item to item, automatically and with the finger. */
function useRing(
  width: number,
  onSettled: (steps: number) => void,
  setLocked: (on: boolean) => void,
) {
  const position = useRef(new Animated.Value(0)).current;
  const latest = useLatest({ width, onSettled, setLocked });
  const inFront = useInFront();

  const ring = useMemo(() => {
    let steps = 0;
    /** How far the finger had moved when the swipe was recognised. */
    let startOffset = 0;
    let timer: ReturnType<typeof setInterval> | undefined;
    const pause = () => clearInterval(timer);
    const resume = () => {
      pause();
      if (latest.current.width) timer = setInterval(() => move(steps + 1), interval);
    };
    const move = (newSteps: number, onEnd = () => {}) => {
      steps = newSteps;
      Animated.timing(position, {
        toValue: newSteps * latest.current.width,
        duration: 200,
        easing: Easing.linear,
        useNativeDriver: !isWeb,
      }).start(({ finished }) => {
        if (!finished) return;
        latest.current.onSettled(newSteps);
        onEnd();
      });
    };
    const finish = (newSteps: number) => {
      latest.current.setLocked(false);
      move(newSteps, resume);
    };
    const { panHandlers } = PanResponder.create({
      // Items handle taps, and the page handles vertical swipes.
      onMoveShouldSetPanResponder(_, { dx, dy }) {
        startOffset = dx;
        return Math.abs(dx) > 4 && Math.abs(dx) > Math.abs(dy);
      },
      onPanResponderGrant() {
        pause();
        position.stopAnimation();
        latest.current.setLocked(true);
      },
      onPanResponderMove: (_, { dx }) =>
        position.setValue(steps * latest.current.width - startOffset - dx),
      onPanResponderRelease: (_, { dx }) =>
        finish(Math.abs(startOffset + dx) > minSwipe ? steps - Math.sign(startOffset + dx) : steps),
      onPanResponderTerminate: () => finish(steps),
    });
    const start = () => {
      position.setValue(steps * latest.current.width);
      resume();
      return pause;
    };
    return {
      start,
      handlers: { ...panHandlers, onTouchStart: pause, onTouchEnd: resume, onTouchCancel: resume },
    };
  }, [latest, position]);

  // A new width restarts the carousel.
  useOnChange([ring, width, inFront], () => (inFront ? ring.start() : undefined));
  return { position, handlers: ring.handlers };
}

/** An endless carousel that shows one item at a time. */
export function Swiper<Item>({ data, renderItem, onChange, scrollRef, style }: Props<Item>) {
  const [width, setWidth] = useState(0);
  const { position, handlers } = useRing(
    width,
    steps => onChange(itemAt(steps, data.length)),
    locked => scrollRef?.current?.setNativeProps?.({ scrollEnabled: !locked }),
  );
  // biome-ignore lint/correctness/useExhaustiveDependencies: moves don't render the items again
  const slots = useMemo(() => {
    if (!width || !data.length) return null;
    const count = slotsFor(data.length);
    const wrappedPosition = Animated.modulo(position, count * width);
    return Array.from({ length: count }, (_, slot) => {
      const index = slot % data.length;
      const translateX = wrappedPosition.interpolate(slotOffsets(slot, count, width));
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
      style={[s.udr, s.uof, horizontalOnly, style]}
      // One point more than measured, because otherwise a thin line of the next item is visible.
      onLayout={event => setWidth(Math.floor(event.nativeEvent.layout.width) + 1)}
    >
      {slots}
    </View>
  );
}
