import { useEffect, useRef } from 'react';
import { Animated, Easing } from 'react-native';
import { AtomicStyles as s } from '../core/AtomicStyles';
import { Image } from '../core/controls/Image';
import { isWeb } from '../core/PlatformFlags';

interface Props {
  /** URL of the picture. */
  url: string;
  width: number;
  height: number;
}

const turns = 50;

/** Turns once every 1.2 seconds, and stops after a minute. @deprecated Use `ActivityIndicator`. */
export function LoadingSpinner({ url, width, height }: Props) {
  const rotation = useRef(new Animated.Value(0)).current;
  useEffect(() => {
    const animation = Animated.timing(rotation, {
      toValue: turns,
      duration: turns * 1200,
      easing: Easing.linear,
      useNativeDriver: !isWeb,
    });
    animation.start();
    return () => animation.stop();
  }, [rotation]);
  const rotate = rotation.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '360deg'] });
  return (
    <Animated.View style={[s.w(width), s.h(height), { transform: [{ rotate }] }]}>
      <Image source={{ uri: url }} style={[s.w100, s.h100]} resizeMode="contain" />
    </Animated.View>
  );
}
