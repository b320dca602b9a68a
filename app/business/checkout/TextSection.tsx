import type { ReactNode } from 'react';
import { View } from 'react-native';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Text } from '../../core/controls/Text';
import { palette } from '../../core/palette';

export const textStyle = [s.fSize(13), s.lh(20), s.color(palette.body)];

/** A heading above a grey box of text, as in the sheets about logistics. */
export const TextSection = ({ title, children }: { title?: string; children?: ReactNode }) => (
  <View style={s.mt(12)}>
    <Text style={[s.mb(8), s.fSize(15), s.fWeight('600'), s.color(palette.ink)]}>{title}</Text>
    <View style={[s.pa(12), s.radiusA(8), s.bgColor(palette.panel)]}>
      {typeof children === 'string' ? <Text style={textStyle}>{children}</Text> : children}
    </View>
  </View>
);
