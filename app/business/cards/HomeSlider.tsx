import { useNavigation } from '@react-navigation/native';
import { useEffect, useMemo, useRef, useState } from 'react';
import { Animated, type LayoutChangeEvent, PanResponder, View } from 'react-native';
import { Known } from '../../components/screen/FiguresOf';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Text } from '../../core/controls/Text';
import { useCurrent } from '../../core/frames/useCurrent';
import { palette } from '../../core/palette';
import { type Bounds, boundsOf, shareOf, valueAt } from './slider';

interface Props {
  min?: number;
  max?: number;
  defaultValue?: number;
  /** True lets the finger move the bar, whatever the name says; without it the bar only shows. */
  disabled?: boolean;
  /** Rides on the bar in a bubble, in place of the knob. */
  cirText?: string;
  cirTextColor?: string;
  cirBdColor?: string;
  /** Neither bubble nor knob. */
  notShow?: boolean;
  margin?: number;
  onStart?: () => void;
  onEnd?: () => void;
  onChange?: (value: number) => void;
}

const widthOf = ({ nativeEvent }: LayoutChangeEvent) => nativeEvent.layout.width;

/** The finger covers the knob, which stands this far before it. */
const reach = s.w(22).width as number;

/** Takes the finger's way along the bar. */
function useTouch(props: Props, bounds: Bounds, width: number, show: (value: number) => void) {
  const now = useCurrent({ ...props, bounds, width, show });
  const left = useRef(0);
  return useMemo(() => {
    const move = (position: number) => {
      const { disabled, bounds, width, show } = now.current;
      if (disabled) show(valueAt(position, width, bounds));
    };
    const end = () => now.current.onEnd?.();
    return PanResponder.create({
      onStartShouldSetPanResponderCapture: () => true,
      onMoveShouldSetPanResponderCapture: () => true,
      onPanResponderGrant({ nativeEvent }) {
        now.current.onStart?.();
        left.current = nativeEvent.pageX - nativeEvent.locationX;
        move(nativeEvent.locationX);
      },
      onPanResponderMove: ({ nativeEvent }) => move(nativeEvent.pageX - left.current + reach),
      onPanResponderRelease: end,
      onPanResponderTerminate: end,
    }).panHandlers;
  }, [now]);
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
  const [rider, setRider] = useState(0);
  const share = useRef(new Animated.Value(0)).current;
  const shown = useRef<number>(undefined);
  const navigation = useNavigation();

  function show(value: number) {
    if (value === shown.current) return;
    shown.current = value;
    share.setValue(shareOf(value, bounds));
    props.onChange?.(value);
  }
  /** Wherever the finger left the bar, it comes back to what it stands for. */
  const settle = useCurrent(() => show(Math.min(defaultValue, 100)));
  useEffect(() => settle.current());
  useEffect(() => navigation.addListener('focus', () => settle.current()), [navigation, settle]);

  const handlers = useTouch(props, bounds, width, show);
  const along = (from: number, to: number) => [
    {
      translateX: share.interpolate({
        inputRange: [0, 1],
        outputRange: [from, to],
        extrapolate: 'clamp',
      }),
    },
  ];
  const touched = disabled || onStart || onEnd;

  return (
    <View
      {...(touched ? handlers : undefined)}
      onLayout={event => setWidth(widthOf(event))}
      style={[s.h(12), s.ujc, s.mt(margin || 20), s.mb(margin || 5)]}
    >
      <View style={[s.h(12), s.radiusA(8), s.uof, s.bgColor('#EEEEEE')]}>
        {width > 0 && (
          <Animated.View
            style={[s.h100, s.w100, s.bgColor(cirBdColor), { transform: along(-width, 0) }]}
          />
        )}
      </View>
      {width > 0 && (cirText || !notShow) && (
        <Animated.View
          onLayout={event => setRider(widthOf(event))}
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
            { transform: along(0, width - rider) },
          ]}
        >
          {!!cirText && (
            <Text style={[s.fSize(12), s.fWeight('500'), s.color(cirTextColor)]}>
              <Known>{cirText}</Known>
            </Text>
          )}
        </Animated.View>
      )}
    </View>
  );
}
