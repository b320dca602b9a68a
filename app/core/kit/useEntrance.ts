import { useEffect, useRef } from 'react';
import { Animated, Easing } from 'react-native';
import { isWeb } from '../PlatformFlags';

/** An animated value that goes from 0 to 1 when something appears. */
export function useEntrance(animated = true) {
  const progress = useRef(new Animated.Value(animated ? 0 : 1)).current;
  useEffect(() => {
    Animated.timing(progress, {
      toValue: 1,
      duration: 200,
      easing: Easing.out(Easing.cubic),
      useNativeDriver: !isWeb,
    }).start();
  }, [progress]);
  return progress;
}
