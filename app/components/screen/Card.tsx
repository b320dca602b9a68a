import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Button } from '../../core/controls/Button';
import { Text } from '../../core/controls/Text';

interface Props {
  title?: string;
  /** At the right end of the title line: a status, a link. */
  right?: ReactNode;
  /** Of a text at the right end, where it is no warning. */
  rightColour?: string;
  /** The whole card opens something. */
  onPress?: () => unknown;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** White ground for what belongs together. */
export function Card(props: Props) {
  const { title, right, rightColour = '#D9161C', onPress, style, children } = props;
  const Ground = onPress ? Button : View;
  return (
    <Ground
      onPress={onPress}
      style={[s.mlr(12), s.mt(12), s.pa(12), s.radiusA(10), s.bgColor('#fff'), style]}
    >
      {(title || right) && (
        <View style={[s.udr, s.uac, s.ujb, s.mb(6)]}>
          <Text style={[s.uf1, s.fSize(15), s.fWeight('600'), s.color('#262626')]}>{title}</Text>
          {typeof right === 'string' ? (
            <Text style={[s.fSize(14), s.color(rightColour)]}>{right}</Text>
          ) : (
            right
          )}
        </View>
      )}
      {children}
    </Ground>
  );
}
