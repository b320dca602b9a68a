import { LinearGradient } from 'expo-linear-gradient';
import { Animated, type StyleProp, View, type ViewStyle } from 'react-native';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { palette } from '../../core/palette';

interface Props {
  /** The scroll position, from 0 to 1. */
  position: number | Animated.AnimatedInterpolation<number>;
  /** Suits pictures of any colour. */
  light?: boolean;
  style?: StyleProp<ViewStyle>;
}

const maxOffset = s.w(10).width as number;

/** A small scroll bar below a row that scrolls sideways. */
export const Thumb = ({ position, light, style }: Props) => (
  <View
    style={[
      s.w(22),
      s.h(4),
      s.radiusA(2),
      s.uof,
      s.bgColor(light ? 'rgba(0,0,0,.25)' : '#E8E8E8'),
      style,
    ]}
  >
    <Animated.View
      style={[
        s.w(12),
        s.h(4),
        { transform: [{ translateX: Animated.multiply(position, maxOffset) }] },
      ]}
    >
      <LinearGradient
        colors={light ? ['#fff', '#fff'] : ['#54D6D2', palette.accent]}
        start={{ x: 0, y: 0 }}
        end={{ x: 1, y: 0 }}
        style={[s.uf1, s.radiusA(2)]}
      />
    </Animated.View>
  </View>
);
