import { View } from 'react-native';
import { RetryButton } from '../../components/screen/FiguresOf';
import { Price } from '../../components/screen/Price';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Text } from '../../core/controls/Text';
import { ActivityIndicator } from '../../core/kit';
import { palette } from '../../core/palette';

interface Props {
  /** Undefined while it is loading; null if there is none. */
  value: unknown;
  size?: number;
  hidesZeroCents?: boolean;
  /** Loads the price again after a failure. */
  onRetry?: () => unknown;
}

/** The price of a product, which may still be loading. The height is always the same. */
export function GoodsPrice({ value, size = 20, hidesZeroCents, onRetry }: Props) {
  const priceStyle = [s.fSize(Math.round(size * 0.75)), s.color(palette.alert)];
  return (
    <View style={[s.udr, s.uac, s.h(size + 6)]}>
      {value === null && <Text style={[s.fSize(14), s.color(palette.muted)]}>暂无价格</Text>}
      {value !== undefined && value !== null && (
        <Price value={value} size={size} hidesZeroCents={hidesZeroCents} />
      )}
      {value === undefined && !onRetry && (
        <View accessibilityLabel="价格加载中" style={[s.udr, s.uac]}>
          <Text style={[priceStyle, s.mr(6)]}>¥</Text>
          <ActivityIndicator size="small" />
        </View>
      )}
      {value === undefined && onRetry && (
        <>
          <Text style={priceStyle}>¥--</Text>
          <RetryButton failure="价格加载失败" onPress={onRetry} style={s.h(size + 6)} />
        </>
      )}
    </View>
  );
}
