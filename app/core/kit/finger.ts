import type { ViewProps } from 'react-native';

/** Where the user last touched the window, in points; nowhere at first. */
export const finger = { x: Number.NEGATIVE_INFINITY, y: 0 };

/** For the view around the app: keeps `finger` up to date. */
export const followFinger: ViewProps = {
  onStartShouldSetResponderCapture({ nativeEvent: { pageX: x, pageY: y } }) {
    Object.assign(finger, { x, y });
    return false;
  },
};
