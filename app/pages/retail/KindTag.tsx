import { View } from 'react-native';
import { palette, AtomicStyles as s, Text } from '../../ComponentLibrary';

/** The kind of stock: "套机", "单机" or "样机". */
export const KindTag = ({ name }: { name: string }) => (
  <View style={[s.plr(6), s.h(18), s.radiusA(3), s.ujc, s.bgColor('#ECF8F8')]}>
    <Text style={[s.fSize(11), s.color(palette.accent)]}>{name}</Text>
  </View>
);
