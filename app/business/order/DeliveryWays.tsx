import { View } from 'react-native';
import { ChipRow } from '../../components/screen/form/ChipRow';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Button } from '../../core/controls/Button';
import { Text } from '../../core/controls/Text';
import { palette } from '../../core/palette';
import type { DeliveryInfo } from './useDelivery';
import type { Method } from './ways';

interface Props {
  methods: Method[];
  method?: Method;
  arrival?: DeliveryInfo['arrival'];
  onPick: (method: Method) => unknown;
  onRetry?: () => unknown;
}

const told = [s.plr(12), s.ptb(10), s.fSize(12), s.lh(18)];

/** How an order can be delivered, and when it then comes. */
export const DeliveryWays = ({ methods, method, arrival, onPick, onRetry }: Props) => (
  <>
    <View style={[s.plr(12), s.pt(6), s.pb(12)]}>
      <ChipRow
        label="配送方式"
        options={methods.map(one => ({ ...one, key: one.id }))}
        chosen={method?.id}
        onPick={onPick}
      />
    </View>
    {!methods.length && (
      <Button disabled={!onRetry} onPress={onRetry}>
        <Text style={[told, s.color(palette.muted)]}>
          {onRetry ? '未获取到配送方式，点击重试' : '暂无可选的配送方式'}
        </Text>
      </Button>
    )}
    {!!method?.msg && <Text style={[told, s.color(palette.alert)]}>{method.msg}</Text>}
    {arrival && (
      <Text style={[told, s.color('#B06D1F'), s.bgColor('#FFF7E8')]}>
        今日{arrival.until}前下单，预计{arrival.day}送达
      </Text>
    )}
  </>
);
