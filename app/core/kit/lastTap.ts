import type { ViewProps } from 'react-native';

/** The user's last tap: its position in points of the window, and when it was. */
export const lastTap = { x: Number.NEGATIVE_INFINITY, y: 0, time: 0 };

/** Props for the view around the app. They keep `lastTap` up to date. */
export const tapObserver: ViewProps = {
  onStartShouldSetResponderCapture({ nativeEvent: { pageX: x, pageY: y } }) {
    Object.assign(lastTap, { x, y, time: performance.now() });
    return false;
  },
};
