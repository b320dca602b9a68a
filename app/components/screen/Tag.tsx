import { View } from 'react-native';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Text } from '../../core/controls/Text';
import { palette } from '../../core/palette';

interface Props {
  text?: string;
  colour?: string;
  /** White text on a coloured background. */
  filled?: boolean;
}

/** A small label in a coloured frame; nothing without a text. */
export function Tag({ text, colour = palette.accent, filled }: Props) {
  if (!text) return null;
  const background = [s.bdColor(colour), filled && s.bgColor(colour)];
  // Beside a long name, a state of a few letters would shrink to a stub.
  const shrinks = { flexShrink: text.length > 8 ? 1 : 0 };
  return (
    <View style={[shrinks, s.h(16), s.plr(4), s.radiusA(3), s.ba(0.5), s.ujc, background]}>
      <Text numberOfLines={1} style={[s.fSize(10), s.lh(14), s.color(filled ? '#fff' : colour)]}>
        {text}
      </Text>
    </View>
  );
}
