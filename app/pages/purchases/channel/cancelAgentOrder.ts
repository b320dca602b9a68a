import { dms } from '../../../api';
import type { AgentOrder } from '../../../api/records/orders';
import { type Action, endClaimedOrder, mustExist, toNumber } from '../../../ComponentLibrary';

type CancellableOrder = Pick<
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

/** Cancels an order that the agent hasn't reviewed yet. */
async function cancelAgentOrder(order: CancellableOrder): Promise<unknown> {
  const query = { purchaseOrderId: order.id };
  const request = dms('cancelPurchaseOrderByDistributor', query, {
    ok: [0],
    otherwise: '取消失败',
  });
  if (!order.activityNum) return request;
  return endClaimedOrder(request, {
    loadOrder: async () => mustExist((await dms('getPurchaseOrderDetail', query)).data),
    endedStates: ['freeze'],
    ended: '订单已取消',
    lookAt: '认购结果',
    userActivityCode: order.userActivityCode,
    activityName: order.activityName,
    dmsOrderCode: order.documentNum,
    type: '',
    // Pieces that the agent has cancelled were returned at that time.
    lines: (order.purchaseOrderItem ?? []).map(({ productCode, orderedQty, cancelQty }) => ({
      productCode,
      quantity: orderedQty - toNumber(cancelQty),
    })),
  });
}

export const cancelAction: Action<CancellableOrder> = {
  label: '取消订单',
  when: ({ status, statusValue, BHOnum }) =>
    status === 'unpay_delivery' || (statusValue === '待代理商审核' && !BHOnum),
  confirm: { content: '您确定取消订单？', cancel: '我再想想' },
  send: cancelAgentOrder,
  done: '取消成功',
};
