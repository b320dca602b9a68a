import { useMemo, useState } from 'react';
import { PanResponder, View, type ViewStyle } from 'react-native';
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

const still = isWeb && ({ touchAction: 'none' } as ViewStyle);

const boundsOf = ({ min = 0, max = 0 }: Props): [number, number] => {
  const [low, high] = [min || 0, max || 100];
  return high > low ? [low, high] : [0, 100];
};

/** Picks a whole number by dragging a thumb along a track. */
export function Slider(props: Props) {
  const { cirText, cirTextColor = palette.accent, cirBdColor = palette.accent } = props;
  const [[min, max]] = useState(() => boundsOf(props));
  const [value, setValue] = useState(props.defaultValue ?? min);
  const [width, setWidth] = useState(0);
  const now = useCurrent({ ...props, value, width });

  const { panHandlers } = useMemo(() => {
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
    return PanResponder.create({
      onStartShouldSetPanResponderCapture: () => true,
      onMoveShouldSetPanResponderCapture: () => true,
      // The page below must not take the finger away and scroll.
      onPanResponderTerminationRequest: () => false,
      onPanResponderGrant({ nativeEvent }) {
        now.current.onStart?.();
        start = nativeEvent.locationX;
        moveTo(start);
      },
      onPanResponderMove: (_, { dx }) => moveTo(start + dx),
      onPanResponderRelease: () => now.current.onEnd?.(),
      onPanResponderTerminate: () => now.current.onEnd?.(),
    });
  }, [min, max, now]);

  const part = (value - min) / (max - min);
  const thumb = cirText ? s.w(60) : s.w(22);
  const room = width - thumb.width;
  return (
    <View
      {...panHandlers}
      role="slider"
      aria-label={props.label}
      aria-valuemin={min}
      aria-valuemax={max}
      aria-valuenow={value}
      aria-disabled={!props.disabled}
      style={[s.h(40), s.ujc, still]}
      onLayout={event => setWidth(event.nativeEvent.layout.width)}
    >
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
  );
}
