import { View } from 'react-native';
import { Price } from '../../components/screen/Price';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Text } from '../../core/controls/Text';
import { ActivityIndicator } from '../../core/kit';

interface Props {
  /** Nothing while it is still asked for; null where there is none. */
  value: unknown;
  size?: number;
  short?: boolean;
}

/** What a product costs, as far as it has been told. */
export function GoodsPrice({ value, size = 20, short }: Props) {
  if (value === null)
    return <Text style={[s.fSize(14), s.lh(size + 4), s.color('#86909C')]}>暂无价格</Text>;
  if (value !== undefined) return <Price value={value} size={size} short={short} />;
  return (
    <View accessibilityLabel="价格加载中" style={[s.udr, s.uac, s.h(size + 4)]}>
      <Text style={[s.mr(6), s.fSize(Math.round(size * 0.75)), s.color('#D9161C')]}>¥</Text>
      <ActivityIndicator size="small" />
    </View>
  );
}
