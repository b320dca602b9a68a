import type { GestureResponderEvent } from 'react-native';

/** How far two fingers are from each other; 0 while there are fewer. */
export const fingerDistance = ({ nativeEvent: { touches } }: GestureResponderEvent) => {
  const [one, two] = touches;
  return one && two ? Math.hypot(one.pageX - two.pageX, one.pageY - two.pageY) : 0;
};
