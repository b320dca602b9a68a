import type { GestureResponderEvent } from 'react-native';

/** The distance between two fingers, or 0 if there are fewer. */
export const fingerDistance = ({ nativeEvent: { touches } }: GestureResponderEvent) => {
  const [first, second] = touches;
  return first && second ? Math.hypot(first.pageX - second.pageX, first.pageY - second.pageY) : 0;
};
