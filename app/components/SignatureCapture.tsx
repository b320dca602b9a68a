import { type Ref, useEffect, useImperativeHandle, useMemo, useRef, useState } from 'react';
import {
  type GestureResponderEvent,
  PanResponder,
  type StyleProp,
  View,
  type ViewStyle,
} from 'react-native';
import { AtomicStyles as s } from '../core/AtomicStyles';
import { useCurrent } from '../core/frames/useCurrent';
import { isWeb } from '../core/PlatformFlags';
import { palette } from '../core/palette';
import { Handwriting, type HandwritingRef } from '../platform/Handwriting';

export interface SignatureRef {
  /** The drawing as a picture in a data address. */
  getDataURL: () => Promise<string>;
  clear: () => void;
}

interface Props {
  /** Another line was drawn, or all were taken back; told once when the pad is there, still blank. */
  onChange?: (signed: boolean) => void;
  penMaxWidth?: number;
  style?: StyleProp<ViewStyle>;
  ref?: Ref<SignatureRef>;
}

const still = isWeb && ({ touchAction: 'none' } as ViewStyle);

const point = ({ nativeEvent: { locationX, locationY } }: GestureResponderEvent) =>
  `${Math.round(locationX)} ${Math.round(locationY)}`;

/** A pad to sign on with a finger. */
export function SignatureCapture({ onChange, penMaxWidth = 4, style, ref }: Props) {
  const [lines, setLines] = useState<string[]>([]);
  const ink = useRef<HandwritingRef>(null);
  const change = useCurrent(onChange);

  const { panHandlers } = useMemo(
    () =>
      PanResponder.create({
        onStartShouldSetPanResponder: () => true,
        onMoveShouldSetPanResponder: () => true,
        // A page that scrolls must not take the pen away.
        onPanResponderTerminationRequest: () => false,
        // A line to its own beginning: a tap leaves a dot.
        onPanResponderGrant: event => {
          const start = point(event);
          setLines(drawn => [...drawn, `M${start}L${start}`]);
        },
        onPanResponderMove: event => {
          const next = point(event);
          setLines(drawn => [...drawn.slice(0, -1), `${drawn.at(-1)}L${next}`]);
        },
      }),
    [],
  );
  useEffect(() => {
    change.current?.(lines.length > 0);
  }, [lines.length, change]);
  useImperativeHandle(ref, () => ({
    getDataURL: async () => (await ink.current?.toDataURL()) ?? '',
    clear: () => setLines([]),
  }));

  return (
    <View
      {...panHandlers}
      accessibilityLabel="签名区"
      style={[s.h(160), s.radiusA(8), s.bgColor(palette.panel), still, style]}
    >
      <View pointerEvents="none" style={s.uf1}>
        <Handwriting ref={ink} lines={lines} penWidth={penMaxWidth} />
      </View>
    </View>
  );
}
