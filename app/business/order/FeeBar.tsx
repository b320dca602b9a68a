import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Button } from '../../core/controls/Button';
import { Text } from '../../core/controls/Text';
import type { DeliveryInfo } from './useDeliveryInfo';

const textStyle = [s.fSize(12), s.color('#B06D1F')];

/** The total delivery fee. If it couldn't be loaded, a press tries again. */
export const FeeBar = ({ charged, fee, total }: DeliveryInfo) =>
  charged && (
    <Button
      disabled={!fee.failure}
      onPress={fee.reload}
      style={[s.udr, s.ujb, s.plr(12), s.ptb(8), s.bgColor('#FFF7E8')]}
    >
      <Text style={textStyle}>{fee.failure ? '服务费计算失败，点击重试' : '服务费'}</Text>
      <Text style={textStyle}>{total}</Text>
    </Button>
  );
