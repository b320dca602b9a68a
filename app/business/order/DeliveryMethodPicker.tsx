import { View } from 'react-native';
import { ChipRow } from '../../components/screen/form/ChipRow';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Button } from '../../core/controls/Button';
import { Text } from '../../core/controls/Text';
import { palette } from '../../core/palette';
import type { DeliveryMethod } from './deliveryMethods';
import type { DeliveryInfo } from './useDeliveryInfo';

interface Props {
  methods: DeliveryMethod[];
  method?: DeliveryMethod;
  arrival?: DeliveryInfo['arrival'];
  onPick: (method: DeliveryMethod) => unknown;
  loading?: boolean;
  onRetry?: () => unknown;
}

const textStyle = [s.plr(12), s.ptb(10), s.fSize(12), s.lh(18)];

/** The delivery methods of an order, and when the selected one would arrive. */
export const DeliveryMethodPicker = ({
  methods,
  method,
  arrival,
  onPick,
  loading,
  onRetry,
}: Props) => (
  <>
    <View style={[s.plr(12), s.pt(6), s.pb(12)]}>
      <ChipRow
        label="配送方式"
        options={methods.map(option => ({ ...option, key: option.id }))}
        chosen={method?.id}
        onPick={onPick}
      />
    </View>
    {!methods.length && (
      <Button disabled={loading || !onRetry} onPress={onRetry}>
        <Text style={[textStyle, s.color(palette.muted)]}>
          {loading ? '加载中…' : onRetry ? '未获取到配送方式，点击重试' : '暂无可选的配送方式'}
        </Text>
      </Button>
    )}
    {!!method?.msg && <Text style={[textStyle, s.color(palette.alert)]}>{method.msg}</Text>}
    {arrival && (
      <Text style={[textStyle, s.color('#B06D1F'), s.bgColor('#FFF7E8')]}>
        今日{arrival.until}前下单，预计{arrival.day}送达
      </Text>
    )}
  </>
);
