/*
 * Puts a small muted title above a white box with 12 of padding, which wide children undo with a
 * margin of -12.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { palette, AtomicStyles as s, Text } from '../../../ComponentLibrary';

export const Section = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={s.mt(12)}>
    <Text style={[s.mb(6), s.fSize(12), s.color(palette.muted)]}>{title}</Text>
    <View style={[s.pa(12), s.radiusA(10), s.bgColor('#fff')]}>{children}</View>
  </View>
);
