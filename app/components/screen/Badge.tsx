import { type StyleProp, View, type ViewStyle } from 'react-native';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Text } from '../../core/controls/Text';

interface Props {
  count: unknown;
  showsZero?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** A small red number, for instance of unread messages. */
export function Badge({ count, showsZero, style }: Props) {
  const number = Number(count) || 0;
  if (number <= 0 && !showsZero) return null;
  return (
    <View
      style={[
        s.h(16),
        s.minw(16),
        s.plr(4),
        s.radiusA(8),
        s.ujc,
        s.uac,
        s.bgColor('#F53F3F'),
        style,
      ]}
    >
      <Text style={[s.fSize(11), s.lh(16), s.fWeight('500'), s.color('#fff')]}>
        {number > 99 ? '99+' : number}
      </Text>
    </View>
  );
}
