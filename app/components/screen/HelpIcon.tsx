import type { StyleProp, ViewStyle } from 'react-native';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Button } from '../../core/controls/Button';
import { IconSvg } from '../../core/controls/IconSvg';
import { palette } from '../../core/palette';

interface Props {
  type: string;
  /** What the icon explains, for screen readers. */
  label: string;
  size?: number;
  colour?: string;
  style?: StyleProp<ViewStyle>;
  iconStyle?: StyleProp<ViewStyle>;
  onPress: () => unknown;
}

/** A small icon that explains the text beside it. It can be tapped well around its picture. */
export const HelpIcon = (props: Props) => {
  const { type, label, size = 12, colour = palette.accent, style, iconStyle, onPress } = props;
  return (
    <Button
      accessibilityLabel={label}
      // `void`: an open explanation doesn't keep the icon busy.
      onPress={() => void onPress()}
      style={[s.pa(14), s.ma(-14), style]}
    >
      <IconSvg type={type} width={size} height={size} newfill={colour} style={iconStyle} />
    </Button>
  );
};
