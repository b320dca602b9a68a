import { dms } from '../../../api';
import type { Id } from '../../../api/records/common';
import type { SalesOrderLine } from '../../../api/records/sales';
import { endClaimedOrder } from '../../../ComponentLibrary';
import { loadSale } from '../detail/loadSale';

interface RejectedOrder {
  id: Id;
  activityName?: string;
  userActivityCode?: string;
  purchaseNum?: string;
  salesOrderItem: Pick<SalesOrderLine, 'productCode' | 'backnowledgedQty'>[];
}

/** Rejects a distributor's order. Goods that were claimed in an activity can then be ordered again. */
export async function rejectOrder(order: RejectedOrder) {
  const { id, activityName, userActivityCode, purchaseNum, salesOrderItem } = order;
  const request = dms('rejectPurchaseOrder', { salesOrderId: id, _loading: true }, { ok: [0] });
  if (!activityName) return request;
  await endClaimedOrder(request, {
    loadOrder: () => loadSale('findSalesOrderDetail', id, 'dealer'),
    endedStates: ['refused', 'disagreed'],
    ended: '订单已驳回',
    lookAt: '分销的认购',
    userActivityCode,
    activityName,
    dmsOrderCode: purchaseNum,
    type: 'FX',
    lines: salesOrderItem.map(({ productCode, backnowledgedQty: quantity }) => ({
      productCode,
      quantity,
    })),
  });
}
