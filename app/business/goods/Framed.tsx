import { View } from 'react-native';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Text } from '../../core/controls/Text';
import { palette } from '../../core/palette';

interface Props {
  text?: string;
  colour?: string;
  /** White on its colour. */
  filled?: boolean;
}

/** A small label in a frame of its colour; nothing without a text. */
export function Framed({ text, colour = palette.accent, filled }: Props) {
  if (!text) return null;
  const ground = [s.bdColor(colour), filled && s.bgColor(colour)];
  return (
    <View style={[{ flexShrink: 1 }, s.h(16), s.plr(4), s.radiusA(3), s.ba(0.5), s.ujc, ground]}>
      <Text numberOfLines={1} style={[s.fSize(10), s.lh(14), s.color(filled ? '#fff' : colour)]}>
        {text}
      </Text>
    </View>
  );
}
