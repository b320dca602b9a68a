import type { ViewProps } from 'react-native';
import { recordTap } from './lastTap';

/** Props for the view around the app. They keep `lastTap` up to date. */
export const tapObserver: ViewProps = {
  onStartShouldSetResponderCapture({ nativeEvent: { pageX, pageY } }) {
    recordTap(pageX, pageY);
    return false;
  },
};
