import { MainApiClient as api, ask, raw } from '../../../api';
import { coversOrder } from '../../../business/order/balance';
import { UserActionNeeded, when } from '../../../business/order/checks';
import { makerChecks } from '../../../business/order/makerChecks';
import { type Check, notice } from '../../../ComponentLibrary';
import { asksUser, isRoutine, type OrderFromMaker } from './order';

/** Routine orders have their own limits. The maker's message is long, so it is shown in a dialog. */
async function checkRoutineQuantities({ lines }: OrderFromMaker) {
  const answer = await ask(
    api.cart_checkChangGuiQtyAppnd_GET,
    {
      pids: lines.map(({ productId }) => productId).join(','),
      qtys: lines.map(({ quantity }) => quantity).join(','),
      orgId: lines.at(-1)?.orgId ?? '',
    },
    raw,
  );
  if (`${answer.success}` !== '0') throw new UserActionNeeded(() => notice(answer.msg ?? ''));
}

export const cartChecks: Check<OrderFromMaker>[] = [
  ...makerChecks<OrderFromMaker>({
    money: when(isRoutine, [order => !coversOrder(order.balance, order.byWeek), '账户余额不足!']),
    asksUser,
  }),
  ...when(isRoutine, [checkRoutineQuantities, '']),
];
