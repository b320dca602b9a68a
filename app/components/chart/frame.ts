import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { AtomicStyles as s } from '../../core/AtomicStyles';

/** A chart fills the room that it is given, unless it is told its size. */
export function frame(style: StyleProp<ViewStyle>) {
  const { width, height } = StyleSheet.flatten(style) ?? {};
  return [width === undefined && height === undefined && s.uf1, style];
}
