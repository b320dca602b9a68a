import { View } from 'react-native';
import { palette, AtomicStyles as s, Text } from '../../ComponentLibrary';

interface Tag {
  name: string;
  colour?: string;
  ground?: string;
}

export const Tags = ({ tags }: { tags: Tag[] }) =>
  tags.length > 0 && (
    <View style={[s.udr, s.uWrap, s.mt(8), { gap: 6 }]}>
      {tags.map(({ name, colour = palette.body, ground = palette.chip }, index) => (
        <Text
          key={index}
          style={[
            ...[s.plr(8), s.ptb(2), s.radiusA(4), s.fSize(11), s.lh(16)],
            ...[s.color(colour), s.bgColor(ground)],
          ]}
        >
          {name}
        </Text>
      ))}
    </View>
  );
