import { useMemo, useState } from 'react';
import { type GestureResponderEvent, PanResponder, View, type ViewStyle } from 'react-native';
import { AtomicStyles as s } from '../core/AtomicStyles';
import { Text } from '../core/controls/Text';
import { useCurrent } from '../core/frames/useCurrent';
import { isWeb } from '../core/PlatformFlags';
import { palette } from '../core/palette';

interface Props {
  /** What it sets, for those who can't see it. */
  label?: string;
  min?: number;
  max?: number;
  defaultValue?: number;
  /** True lets the user move it: screens hand over whether their form is still open. */
  disabled?: boolean;
  onChange?: (value: number) => void;
  onStart?: () => void;
  onEnd?: () => void;
  /** Stands in a wider thumb. */
  cirText?: string;
  cirTextColor?: string;
  cirBdColor?: string;
}

/** A swipe up or down is the page's. */
const sideways = isWeb && ({ touchAction: 'pan-y' } as ViewStyle);

/** A finger that taps moves so many points at most. */
const slip = 6;

const boundsOf = ({ min = 0, max = 0 }: Props): [number, number] => {
  const [low, high] = [min || 0, max || 100];
  return high > low ? [low, high] : [0, 100];
};

/** Picks a whole number by a tap on a track, or by dragging its thumb. */
export function Slider(props: Props) {
  const { cirText, cirTextColor = palette.accent, cirBdColor = palette.accent } = props;
  const [[min, max]] = useState(() => boundsOf(props));
  const [value, setValue] = useState(props.defaultValue ?? min);
  const [width, setWidth] = useState(0);
  const now = useCurrent({ ...props, value, width });

  const { drag, tap } = useMemo(() => {
    let start = 0;
    const moveTo = (x: number) => {
      const { width: whole, disabled: movable, onChange, value: before } = now.current;
      const part = Math.min(Math.max(x, 0), whole) / (whole || 1);
      const next = Math.round(min + part * (max - min));
      if (!movable || next === before) return;
      now.current.value = next;
      setValue(next);
      onChange?.(next);
    };
    function begin({ nativeEvent }: GestureResponderEvent) {
      now.current.onStart?.();
      start = nativeEvent.locationX;
      moveTo(start);
    }
    const end = () => now.current.onEnd?.();
    return {
      drag: PanResponder.create({
        onMoveShouldSetPanResponderCapture: (_, { dx, dy }) =>
          Math.abs(dx) > Math.max(Math.abs(dy), slip),
        // From here on the page must not take the finger away and scroll.
        onPanResponderTerminationRequest: () => false,
        onPanResponderGrant: begin,
        onPanResponderMove: (_, { dx }) => moveTo(start + dx),
        onPanResponderRelease: end,
        onPanResponderTerminate: end,
      }).panHandlers,
      tap: PanResponder.create({
        onStartShouldSetPanResponder: () => true,
        onShouldBlockNativeResponder: () => false,
        onPanResponderRelease(event, { dx, dy }) {
          if (Math.hypot(dx, dy) > slip) return;
          begin(event);
          end();
        },
      }).panHandlers,
    };
  }, [min, max, now]);

  const part = (value - min) / (max - min);
  const thumb = cirText ? s.w(60) : s.w(22);
  const room = width - thumb.width;
  return (
    <View
      {...drag}
      role="slider"
      aria-label={props.label}
      aria-valuemin={min}
      aria-valuemax={max}
      aria-valuenow={value}
      aria-disabled={!props.disabled}
      style={sideways}
      onLayout={event => setWidth(event.nativeEvent.layout.width)}
    >
      <View {...tap} style={[s.h(40), s.ujc]}>
        <View pointerEvents="none" style={[s.h(16), s.radiusA(8), s.bgColor('#EEEEEE'), s.uof]}>
          <View
            style={[
              s.h100,
              s.radiusA(8),
              s.bgColor(cirBdColor),
              { width: part && part * room + thumb.width / 2 },
            ]}
          />
        </View>
        {width > 0 && (
          <View
            pointerEvents="none"
            style={[
              s.upa,
              s.left(0),
              s.uac,
              s.ujc,
              s.ba(4),
              s.bdColor(cirBdColor),
              s.bgColor('#fff'),
              thumb,
              cirText ? [s.h(24), s.radiusA(12)] : [s.h(22), s.radiusA(11)],
              { transform: [{ translateX: part * room }] },
            ]}
          >
            {!!cirText && (
              <Text numberOfLines={1} style={[s.fSize(10), s.color(cirTextColor)]}>
                {cirText}
              </Text>
            )}
          </View>
        )}
      </View>
    </View>
  );
}
