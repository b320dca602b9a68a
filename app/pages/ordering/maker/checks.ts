import { MainApiClient as api, ask } from '../../../api';
import { type Check, notice } from '../../../components';
import { covers } from '../../../components/order/account';
import {
  deliveryArea,
  Instead,
  lacks,
  lacksContact,
  lacksLabels,
  lacksMethod,
  lacksPhone,
  lacksSource,
  lacksStore,
  lacksStreet,
  lacksSubsidy,
  lacksTown,
  methodRefused,
  retailPrices,
  shipTo,
  toUser,
  when,
} from '../../../components/order/checks';
import { asksUser, type MakerOrder } from './order';

const isRoutine = ({ purchaseType }: MakerOrder) => purchaseType === 2;

/** Routine orders have quantities of their own; the maker's words about them are long. */
async function routineQuantities({ lines }: MakerOrder) {
  const answer = await ask(
    api.cart_checkChangGuiQtyAppnd_GET,
    {
      pids: lines.map(({ productId }) => productId).join(','),
      qtys: lines.map(({ quantity }) => quantity).join(','),
      orgId: lines.at(-1)?.orgId ?? '',
    },
    { ok: () => true, pick: '' },
  );
  if (`${answer.success}` !== '0') throw new Instead(() => notice(answer.msg));
}

/** What an order from the maker must have, in the order in which the dealer is told. */
export const makerChecks: Check<MakerOrder>[] = [
  ...when(({ isEcologyGoods }: MakerOrder) => !isEcologyGoods, lacks('billTo', '请选择开票户头')),
  lacks('address', order => `请选择${order.shared ? '统仓地址' : '仓库地址'}`),
  ...when(order => order.shared, lacks('office', '请选择澜岳办事处')),
  ...when(isRoutine, [order => !covers(order.balance, order.byWeek), '账户余额不足!']),
  lacksMethod,
  methodRefused,
  ...when(toUser, lacksSubsidy, lacksTown),
  shipTo,
  ...when(
    asksUser,
    deliveryArea('1', ({ orgId, matklId }) => [{ orgId, matklId }]),
  ),
  ...when(toUser, lacksStreet),
  lacksContact,
  lacksPhone,
  [
    order => order.needsRemark && !order.remark,
    '订单备注必填，请填写财务中台收款认领通知号后10位。',
  ],
  ...when(asksUser, lacksStore, lacksSource, lacksLabels, retailPrices),
  ...when(isRoutine, [routineQuantities, '']),
];
