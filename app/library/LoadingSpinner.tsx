import { useEffect, useRef } from 'react';
import { Animated, Easing } from 'react-native';
import { AtomicStyles as s } from '../core/AtomicStyles';
import { Image } from '../core/controls/Image';
import { isWeb } from '../core/PlatformFlags';

interface Props {
  /** Address of the picture that turns. */
  url: string;
  width: number;
  height: number;
}

const turns = 50;

/** Turns once every 1.2 seconds, and stops after a minute. @deprecated Use `ActivityIndicator`. */
export function LoadingSpinner({ url, width, height }: Props) {
  const turned = useRef(new Animated.Value(0)).current;
  useEffect(() => {
    const turning = Animated.timing(turned, {
      toValue: turns,
      duration: turns * 1200,
      easing: Easing.linear,
      useNativeDriver: !isWeb,
    });
    turning.start();
    return () => turning.stop();
  }, [turned]);
  const rotate = turned.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '360deg'] });
  return (
    <Animated.View style={[s.w(width), s.h(height), { transform: [{ rotate }] }]}>
      <Image source={{ uri: url }} style={[s.w100, s.h100]} resizeMode="contain" />
    </Animated.View>
  );
}
