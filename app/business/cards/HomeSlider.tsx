import { useNavigation } from '@react-navigation/native';
import { useEffect, useMemo, useRef, useState } from 'react';
import { Animated, type LayoutChangeEvent, PanResponder, View } from 'react-native';
import { LoadedFigure } from '../../components/screen/FiguresOf';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Text } from '../../core/controls/Text';
import { useLatest } from '../../core/frames/useLatest';
import { palette } from '../../core/palette';
import { type Bounds, boundsOf, shareOf, valueAt } from './slider';

interface Props {
  min?: number;
  max?: number;
  defaultValue?: number;
  /** Despite its name, `true` lets users drag the bar. Otherwise it is read-only. */
  disabled?: boolean;
  /** Text of a bubble that moves along the bar and replaces the knob. */
  cirText?: string;
  cirTextColor?: string;
  cirBdColor?: string;
  /** Hides the knob, if there is no bubble. */
  notShow?: boolean;
  margin?: number;
  onStart?: () => void;
  onEnd?: () => void;
  onChange?: (value: number) => void;
}

const widthOf = ({ nativeEvent }: LayoutChangeEvent) => nativeEvent.layout.width;

/** While users drag, the knob is this far ahead of the finger, which would cover it. */
const knobOffset = s.w(22).width as number;

/** Changes the value while users drag along the bar. */
function useDragging(props: Props, bounds: Bounds, width: number, show: (value: number) => void) {
  const latest = useLatest({ ...props, bounds, width, show });
  const barLeft = useRef(0);
  return useMemo(() => {
    const move = (position: number) => {
      const { disabled, bounds, width, show } = latest.current;
      if (disabled) show(valueAt(position, width, bounds));
    };
    const end = () => latest.current.onEnd?.();
    return PanResponder.create({
      onStartShouldSetPanResponderCapture: () => true,
      onMoveShouldSetPanResponderCapture: () => true,
      onPanResponderGrant({ nativeEvent }) {
        latest.current.onStart?.();
        barLeft.current = nativeEvent.pageX - nativeEvent.locationX;
        move(nativeEvent.locationX);
      },
      onPanResponderMove: ({ nativeEvent }) =>
        move(nativeEvent.pageX - barLeft.current + knobOffset),
      onPanResponderRelease: end,
      onPanResponderTerminate: end,
    }).panHandlers;
  }, [latest]);
}

/** A percentage as a filled bar. */
export function HomeSlider(props: Props) {
  const {
    defaultValue = 0,
    cirText,
    cirTextColor = palette.accent,
    cirBdColor = palette.accent,
  } = props;
  const { notShow, margin, disabled, onStart, onEnd } = props;
  const [bounds] = useState(() => boundsOf(props.min, props.max));
  const [width, setWidth] = useState(0);
  const [knobWidth, setKnobWidth] = useState(0);
  const share = useRef(new Animated.Value(0)).current;
  const shownValue = useRef<number>(undefined);
  const navigation = useNavigation();

  function show(value: number) {
    if (value === shownValue.current) return;
    shownValue.current = value;
    share.setValue(shareOf(value, bounds));
    props.onChange?.(value);
  }
  /** After each render, and whenever the page is shown again, the bar returns to its value. */
  const showDefault = useLatest(() => show(Math.min(defaultValue, 100)));
  useEffect(() => showDefault.current());
  useEffect(
    () => navigation.addListener('focus', () => showDefault.current()),
    [navigation, showDefault],
  );

  const handlers = useDragging(props, bounds, width, show);
  const moveX = (from: number, to: number) => [
    {
      translateX: share.interpolate({
        inputRange: [0, 1],
        outputRange: [from, to],
        extrapolate: 'clamp',
      }),
    },
  ];
  const isInteractive = disabled || onStart || onEnd;

  return (
    <View
      {...(isInteractive ? handlers : undefined)}
      onLayout={event => setWidth(widthOf(event))}
      style={[s.h(12), s.ujc, s.mt(margin || 20), s.mb(margin || 5)]}
    >
      <View style={[s.h(12), s.radiusA(8), s.uof, s.bgColor('#EEEEEE')]}>
        {width > 0 && (
          <Animated.View
            style={[s.h100, s.w100, s.bgColor(cirBdColor), { transform: moveX(-width, 0) }]}
          />
        )}
      </View>
      {width > 0 && (cirText || !notShow) && (
        <Animated.View
          onLayout={event => setKnobWidth(widthOf(event))}
          style={[
            s.upa,
            s.left(0),
            s.uac,
            s.ujc,
            s.bgColor('#fff'),
            s.bdColor(cirBdColor),
            cirText
              ? [s.h(20), s.plr(4), s.radiusA(10), s.ba(1)]
              : [s.w(22), s.h(22), s.radiusA(11), s.ba(4)],
            { transform: moveX(0, width - knobWidth) },
          ]}
        >
          {!!cirText && (
            <Text style={[s.fSize(12), s.fWeight('500'), s.color(cirTextColor)]}>
              <LoadedFigure>{cirText}</LoadedFigure>
            </Text>
          )}
        </Animated.View>
      )}
    </View>
  );
}
