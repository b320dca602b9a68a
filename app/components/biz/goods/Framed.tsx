import { View } from 'react-native';
import { AtomicStyles as s } from '../../../core/AtomicStyles';
import { Text } from '../../../core/controls/Text';

/** A small label in a frame of its colour. */
export const Framed = ({ text, colour }: { text: string; colour: string }) => (
  <View style={[s.h(16), s.plr(4), s.radiusA(3), s.ba(0.5), s.ujc, s.bdColor(colour)]}>
    <Text numberOfLines={1} style={[s.fSize(10), s.lh(14), s.color(colour)]}>
      {text}
    </Text>
  </View>
);
