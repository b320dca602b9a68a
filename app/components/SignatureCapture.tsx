import { type Ref, useEffect, useImperativeHandle, useMemo, useRef, useState } from 'react';
import {
  type GestureResponderEvent,
  PanResponder,
  type StyleProp,
  View,
  type ViewStyle,
} from 'react-native';
import { AtomicStyles as s } from '../core/AtomicStyles';
import { useLatest } from '../core/frames/useLatest';
import { isWeb } from '../core/PlatformFlags';
import { palette } from '../core/palette';
import { Handwriting, type HandwritingRef } from '../platform/Handwriting';

export interface SignatureRef {
  /** The signature as a data URL of a picture. */
  getDataURL: () => Promise<string>;
  clear: () => void;
}

interface Props {
  /** Called at first with false, and whenever the number of lines changes. */
  onChange?: (signed: boolean) => void;
  penMaxWidth?: number;
  style?: StyleProp<ViewStyle>;
  ref?: Ref<SignatureRef>;
}

const noScrolling = isWeb && ({ touchAction: 'none' } as ViewStyle);

const pointOf = ({ nativeEvent: { locationX, locationY } }: GestureResponderEvent) =>
  `${Math.round(locationX)} ${Math.round(locationY)}`;

export function SignatureCapture({ onChange, penMaxWidth = 4, style, ref }: Props) {
  const [lines, setLines] = useState<string[]>([]);
  const handwriting = useRef<HandwritingRef>(null);
  const latestOnChange = useLatest(onChange);

  const { panHandlers } = useMemo(
    () =>
      PanResponder.create({
        onStartShouldSetPanResponder: () => true,
        onMoveShouldSetPanResponder: () => true,
        // A page that scrolls must not interrupt the line.
        onPanResponderTerminationRequest: () => false,
        // A line without length, so that a tap leaves a dot.
        onPanResponderGrant: event => {
          const start = pointOf(event);
          setLines(previous => [...previous, `M${start}L${start}`]);
        },
        onPanResponderMove: event => {
          const next = pointOf(event);
          setLines(previous => [...previous.slice(0, -1), `${previous.at(-1)}L${next}`]);
        },
      }),
    [],
  );
  useEffect(() => {
    latestOnChange.current?.(lines.length > 0);
  }, [lines.length, latestOnChange]);
  useImperativeHandle(ref, () => ({
    getDataURL: async () => (await handwriting.current?.toDataURL()) ?? '',
    clear: () => setLines([]),
  }));

  return (
    <View
      {...panHandlers}
      accessibilityLabel="签名区"
      style={[s.h(160), s.radiusA(8), s.bgColor(palette.panel), noScrolling, style]}
    >
      <View pointerEvents="none" style={s.uf1}>
        <Handwriting ref={handwriting} lines={lines} penWidth={penMaxWidth} />
      </View>
    </View>
  );
}
