import { MainApiClient as api, ask, dms } from '../../../api';
import type { AgentOrder } from '../../../api/records/orders';
import { type Action, confirm, notice } from '../../../ComponentLibrary';
import { messageOf } from '../../../core/Refused';
import { Refusal } from '../../../core/request';

type Cancelled = Pick<
  AgentOrder,
  | 'id'
  | 'documentNum'
  | 'status'
  | 'statusValue'
  | 'BHOnum'
  | 'activityNum'
  | 'userActivityCode'
  | 'purchaseOrderItem'
>;

/**
 * Gives an activity its pieces back. Without them the dealer couldn't order them again, so that a refusal
 * can be tried anew; but what may have arrived isn't sent twice.
 */
async function giveBack(order: Cancelled): Promise<void> {
  const { userActivityCode = '', documentNum: dmsOrderCode, purchaseOrderItem: lines } = order;
  try {
    await ask(api.marketActivity_changeTransFlagnd_POST, {
      ...{ userActivityCode, dmsOrderCode },
      qtys: lines.map(({ orderedQty }) => -orderedQty).join(','),
      productIds: lines.map(({ productCode }) => productCode).join(','),
    });
  } catch (failure) {
    if (failure instanceof Refusal) {
      const told = `订单已取消，活动数量未退回：${messageOf(failure)}`;
      if (await confirm(told, { ok: '重新退回', cancel: '暂不处理' })) await giveBack(order);
    } else await notice('订单已取消，活动数量的退回结果未知，请到“认购结果”确认');
  }
}

/** Calls off an order that the agent hasn't taken up. */
export async function cancelAgentOrder(order: Cancelled): Promise<void> {
  await dms('cancelPurchaseOrderByDistributor', { purchaseOrderId: order.id }, { ok: [0] });
  if (order.activityNum) await giveBack(order);
}

export const cancellation: Action<Cancelled> = {
  label: '取消订单',
  when: ({ status, statusValue, BHOnum }) =>
    status === 'unpay_delivery' || (statusValue === '待代理商审核' && !BHOnum),
  confirm: { content: '您确定取消订单？', cancel: '我再想想' },
  run: cancelAgentOrder,
  done: '取消成功',
};
