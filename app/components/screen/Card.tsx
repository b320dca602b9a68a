import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Button } from '../../core/controls/Button';
import { IconSvg } from '../../core/controls/IconSvg';
import { Text } from '../../core/controls/Text';
import { palette } from '../../core/palette';

interface Props {
  title?: string;
  /** At the end of the title line, for instance a status. */
  right?: ReactNode;
  /** The colour of a text in `right`. Default: red. */
  rightColour?: string;
  /** Makes the whole card a button. It must not contain other buttons. */
  onPress?: () => unknown;
  /** Makes only the title a button, for cards that contain others. */
  onTitlePress?: () => unknown;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

const titleStyle = [s.fSize(15), s.fWeight('600')];

/** A white box for content that belongs together. */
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
  const Container = onPress ? Button : View;
  return (
    <Container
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
              <Text style={[titleStyle, { flexShrink: 1 }, s.color(palette.accent)]}>{title}</Text>
              <IconSvg type="iconjinru1" width={16} height={16} newfill={palette.accent} />
            </Button>
          ) : (
            <Text style={[titleStyle, s.uf1, s.color(palette.ink)]}>{title}</Text>
          )}
          {typeof right === 'string' ? (
            <Text style={[s.fSize(14), s.color(rightColour)]}>{right}</Text>
          ) : (
            right
          )}
        </View>
      )}
      {children}
    </Container>
  );
}
