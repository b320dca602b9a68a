import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { useScrollTarget } from '../../components/screen/scrollToFault';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Text } from '../../core/controls/Text';
import { palette } from '../../core/palette';

interface Props {
  title: string;
  required?: boolean;
  hint?: string;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

export const Section = ({ title, required, hint, style, children }: Props) => (
  <View ref={useScrollTarget(title)} style={style}>
    <Text style={[s.mb(10), s.fSize(14), s.color(palette.ink)]}>
      {title}
      {required && <Text style={s.color(palette.alert)}> *</Text>}
      {!!hint && <Text style={[s.fSize(12), s.color(palette.muted)]}> {hint}</Text>}
    </Text>
    {children}
  </View>
);
