import { dms } from '../../../api';
import type { AgentOrder } from '../../../api/records/orders';
import { type Action, endClaimedOrder, mustExist, toNumber } from '../../../ComponentLibrary';

type Cancelled = Pick<
  AgentOrder,
  | 'id'
  | 'documentNum'
  | 'status'
  | 'statusValue'
  | 'BHOnum'
  | 'activityNum'
  | 'activityName'
  | 'userActivityCode'
  | 'purchaseOrderItem'
>;

/** Calls off an order that the agent hasn't taken up. */
async function cancelAgentOrder(order: Cancelled): Promise<unknown> {
  const which = { purchaseOrderId: order.id };
  const asked = dms('cancelPurchaseOrderByDistributor', which, { ok: [0], otherwise: '取消失败' });
  if (!order.activityNum) return asked;
  return endClaimedOrder(asked, {
    loadOrder: async () => mustExist((await dms('getPurchaseOrderDetail', which)).data),
    endedStates: ['freeze'],
    ended: '订单已取消',
    lookAt: '认购结果',
    userActivityCode: order.userActivityCode,
    activityName: order.activityName,
    dmsOrderCode: order.documentNum,
    type: '',
    // What the agent had cut was returned then.
    lines: (order.purchaseOrderItem ?? []).map(({ productCode, orderedQty, cancelQty }) => ({
      productCode,
      quantity: orderedQty - toNumber(cancelQty),
    })),
  });
}

export const cancellation: Action<Cancelled> = {
  label: '取消订单',
  when: ({ status, statusValue, BHOnum }) =>
    status === 'unpay_delivery' || (statusValue === '待代理商审核' && !BHOnum),
  confirm: { content: '您确定取消订单？', cancel: '我再想想' },
  send: cancelAgentOrder,
  done: '取消成功',
};
