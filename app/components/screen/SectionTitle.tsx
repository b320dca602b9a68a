import type { ReactNode } from 'react';
import { View } from 'react-native';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Text } from '../../core/controls/Text';
import { palette } from '../../core/palette';

interface Props {
  /** At the right end, for instance a link to the whole list. */
  right?: ReactNode;
  children: ReactNode;
}

export const SectionTitle = ({ right, children }: Props) => (
  <View style={[s.mlr(12), s.mt(16), s.udr, s.uac, s.ujb]}>
    <Text role="heading" style={[s.fSize(14), s.lh(20), s.color(palette.body)]}>
      {children}
    </Text>
    {right}
  </View>
);
