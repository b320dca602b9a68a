import { useMemo, useState } from 'react';
import { type GestureResponderEvent, PanResponder, View, type ViewStyle } from 'react-native';
import { AtomicStyles as s } from '../core/AtomicStyles';
import { Text } from '../core/controls/Text';
import { useLatest } from '../core/frames/useLatest';
import { isWeb } from '../core/PlatformFlags';
import { palette } from '../core/palette';

interface Props {
  /** The name for screen readers. */
  label?: string;
  min?: number;
  max?: number;
  defaultValue?: number;
  /** Despite its name, true lets the user move the thumb: screens pass whether their form is open. */
  disabled?: boolean;
  onChange?: (value: number) => void;
  onStart?: () => void;
  onEnd?: () => void;
  /** A text in the thumb, which gets wider. */
  cirText?: string;
  cirTextColor?: string;
  cirBdColor?: string;
}

/** Vertical swipes scroll the page. */
const horizontalOnly = isWeb && ({ touchAction: 'pan-y' } as ViewStyle);

/** Shorter movements count as taps. */
const maxTapDistance = 6;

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
  const latest = useLatest({ ...props, value, width });

  const { drag, tap } = useMemo(() => {
    let start = 0;
    const moveTo = (x: number) => {
      const {
        width: trackWidth,
        disabled: movable,
        onChange,
        value: currentValue,
      } = latest.current;
      const share = Math.min(Math.max(x, 0), trackWidth) / (trackWidth || 1);
      const newValue = Math.round(min + share * (max - min));
      if (!movable || newValue === currentValue) return;
      latest.current.value = newValue;
      setValue(newValue);
      onChange?.(newValue);
    };
    function begin({ nativeEvent }: GestureResponderEvent) {
      latest.current.onStart?.();
      start = nativeEvent.locationX;
      moveTo(start);
    }
    const end = () => latest.current.onEnd?.();
    return {
      drag: PanResponder.create({
        onMoveShouldSetPanResponderCapture: (_, { dx, dy }) =>
          Math.abs(dx) > Math.max(Math.abs(dy), maxTapDistance),
        // The page must not take over the gesture to scroll.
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
          if (Math.hypot(dx, dy) > maxTapDistance) return;
          begin(event);
          end();
        },
      }).panHandlers,
    };
  }, [min, max, latest]);

  const share = (value - min) / (max - min);
  const thumb = cirText ? s.w(60) : s.w(22);
  const travel = width - thumb.width;
  return (
    <View
      {...drag}
      role="slider"
      aria-label={props.label}
      aria-valuemin={min}
      aria-valuemax={max}
      aria-valuenow={value}
      aria-disabled={!props.disabled}
      style={horizontalOnly}
      onLayout={event => setWidth(event.nativeEvent.layout.width)}
    >
      <View {...tap} style={[s.h(40), s.ujc]}>
        <View pointerEvents="none" style={[s.h(16), s.radiusA(8), s.bgColor('#EEEEEE'), s.uof]}>
          <View
            style={[
              s.h100,
              s.radiusA(8),
              s.bgColor(cirBdColor),
              { width: share && share * travel + thumb.width / 2 },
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
              { transform: [{ translateX: share * travel }] },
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
