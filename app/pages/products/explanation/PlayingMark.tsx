/*
 * Draws three bars whose heights all follow one animated value, which runs from 0 to 1 in 900 ms
 * and repeats. The effect starts the loop when the page is in front, and its cleanup stops it.
 */
import { useEffect, useRef } from 'react';
import { Animated, View } from 'react-native';
import { palette, AtomicStyles as s, useInFront } from '../../../ComponentLibrary';
import { isWeb } from '../../../core/PlatformFlags';

/**
 * Shifts each bar's peak: 0, 0.35 and 0.7 peak at 0.1, 0.275 and 0.45 of a round. The values are
 * also keys, so they must differ, and they must stay below 1 to keep the input range rising.
 */
const bars = [0, 0.35, 0.7];

/** Moving equalizer bars. They stop while another page covers this one. */
export function PlayingMark() {
  const progress = useRef(new Animated.Value(0)).current;
  const isInFront = useInFront();
  useEffect(() => {
    if (!isInFront) return;
    const animation = Animated.loop(
      Animated.timing(progress, { toValue: 1, duration: 900, useNativeDriver: !isWeb }),
    );
    animation.start();
    return () => animation.stop();
  }, [progress, isInFront]);
  return (
    <View style={[s.udr, s.uac, s.h(14), { gap: 2 }]}>
      {bars.map(delay => (
        <Animated.View
          key={delay}
          style={[
            s.w(2),
            s.h(14),
            s.bgColor(palette.accent),
            {
              transform: [
                {
                  scaleY: progress.interpolate({
                    inputRange: [0, delay * 0.5 + 0.1, delay * 0.5 + 0.5, 1],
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
