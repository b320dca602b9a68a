import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Button } from '../../core/controls/Button';
import { IconSvg } from '../../core/controls/IconSvg';
import { Text } from '../../core/controls/Text';
import { palette } from '../../core/palette';

interface Props {
  title?: string;
  /** At the right end of the title line: a status, a link. */
  right?: ReactNode;
  /** Of a text at the right end, where it is no warning. */
  rightColour?: string;
  /** The whole card opens something, and has no button on it. */
  onPress?: () => unknown;
  /** Its title alone does, where the card holds buttons of its own. */
  onTitlePress?: () => unknown;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

const name = [s.fSize(15), s.fWeight('600')];

/** White ground for what belongs together. */
export function Card(props: Props) {
  const {
    title,
    right,
    rightColour = palette.alert,
    onPress,
    onTitlePress,
    style,
    children,
  } = props;
  const Ground = onPress ? Button : View;
  return (
    <Ground
      onPress={onPress}
      style={[s.mlr(12), s.mt(12), s.pa(12), s.radiusA(10), s.bgColor('#fff'), style]}
    >
      {!!(title || right) && (
        <View style={[s.udr, s.uac, s.ujb, s.mb(6)]}>
          {onTitlePress ? (
            <Button
              role="link"
              onPress={onTitlePress}
              style={[s.uf1, s.udr, s.uac, s.ptb(10), s.mtb(-10)]}
            >
              <Text style={[name, { flexShrink: 1 }, s.color(palette.accent)]}>{title}</Text>
              <IconSvg type="iconjinru1" width={16} height={16} newfill={palette.accent} />
            </Button>
          ) : (
            <Text style={[name, s.uf1, s.color(palette.ink)]}>{title}</Text>
          )}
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
