import { LinearGradient } from 'expo-linear-gradient';
import { Animated, type StyleProp, View, type ViewStyle } from 'react-native';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { palette } from '../../core/palette';

interface Props {
  /** How far along it stands, from 0 to 1. */
  share: number | Animated.AnimatedInterpolation<number>;
  /** Stands on a picture, whatever its colours. */
  light?: boolean;
  style?: StyleProp<ViewStyle>;
}

const way = s.w(10).width as number;

/** Tells that there is more to the side, and how far one has come. */
export const Thumb = ({ share, light, style }: Props) => (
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
      style={[s.w(12), s.h(4), { transform: [{ translateX: Animated.multiply(share, way) }] }]}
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
