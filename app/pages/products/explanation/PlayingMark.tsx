import { useEffect, useRef } from 'react';
import { Animated, View } from 'react-native';
import { palette, AtomicStyles as s, useInFront } from '../../../ComponentLibrary';
import { isWeb } from '../../../core/PlatformFlags';

const bars = [0, 0.35, 0.7];

/** Bars that move like those of a sound. They rest under another page. */
export function PlayingMark() {
  const turn = useRef(new Animated.Value(0)).current;
  const inFront = useInFront();
  useEffect(() => {
    if (!inFront) return;
    const moving = Animated.loop(
      Animated.timing(turn, { toValue: 1, duration: 900, useNativeDriver: !isWeb }),
    );
    moving.start();
    return () => moving.stop();
  }, [turn, inFront]);
  return (
    <View style={[s.udr, s.uac, s.h(14), { gap: 2 }]}>
      {bars.map(late => (
        <Animated.View
          key={late}
          style={[
            s.w(2),
            s.h(14),
            s.bgColor(palette.accent),
            {
              transform: [
                {
                  scaleY: turn.interpolate({
                    inputRange: [0, late * 0.5 + 0.1, late * 0.5 + 0.5, 1],
                    outputRange: [0.4, 1, 0.3, 0.4],
                  }),
                },
              ],
            },
          ]}
        />
      ))}
    </View>
  );
}
