import type { Balance } from '../../api/records/orderForms';
import { Card } from '../../components/screen/Card';
import { type Fact, Facts } from '../../components/screen/Facts';
import { money } from '../../components/screen/figures';
import { Price } from '../../components/screen/Price';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { accessibleName } from '../../core/controls/accessibleName';
import { Button } from '../../core/controls/Button';
import { IconSvg } from '../../core/controls/IconSvg';
import { Text } from '../../core/controls/Text';
import { palette } from '../../core/palette';
import { showHeldOrders } from './HeldOrders';
import type { MakerOrderFields } from './maker';
import type { ChosenOptions } from './order';

/** An order that is paid from the dealer's account with one of the maker's organisations. */
interface PaidOrder extends Pick<MakerOrderFields, 'orgId' | 'matklId'> {
  balance: Balance;
  chosen: ChosenOptions;
  purchaseType?: number;
}

/** The balance that an order is paid from, and the amount that other orders have reserved. */
export function AccountCard({ order }: { order: PaidOrder }) {
  const { orgId, matklId, chosen, purchaseType } = order;
  const account = {
    orgIdParam: orgId,
    matklIdParam: matklId,
    purchaseType,
    weekName: chosen.week?.name,
  };
  const { balanceAccount, waitMoney, canUseMoney = balanceAccount, rebate } = order.balance;
  const reservedAmount = waitMoney === undefined ? undefined : `￥${money(waitMoney)}`;
  const reservedButton = (
    <Button
      {...accessibleName('预占用明细', reservedAmount)}
      onPress={() => void showHeldOrders(account, 0)}
      style={[s.uSelfEnd, s.udr, s.uac, s.pl(16), s.ptb(10), s.mtb(-10)]}
    >
      <Text style={[s.fSize(14), s.color(palette.ink)]}>{reservedAmount ?? '查看'}</Text>
      <IconSvg type="iconjinru1" width={16} height={16} newfill={palette.faint} />
    </Button>
  );
  const rows: Fact[] = [
    ['账户余额', `￥${money(balanceAccount)}`, { when: balanceAccount !== undefined }],
    ['预占用金额', reservedButton],
    ['可用返利', `￥${money(rebate)}`, { when: Number(rebate) }],
  ];
  return (
    <Card
      title="账户资金"
      right={canUseMoney !== undefined && <Price value={canUseMoney} size={18} />}
    >
      <Facts rows={rows} />
    </Card>
  );
}
