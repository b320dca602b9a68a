import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { AtomicStyles as s } from '../../core/AtomicStyles';

/** Without a width or height, the chart fills the available space. */
export function chartStyle(style: StyleProp<ViewStyle>) {
  const { width, height } = StyleSheet.flatten(style) ?? {};
  return [width === undefined && height === undefined && s.uf1, style];
}
