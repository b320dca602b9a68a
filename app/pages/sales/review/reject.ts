import { dms } from '../../../api';
import type { Id } from '../../../api/records/common';
import type { SalesOrderLine } from '../../../api/records/sales';
import { endClaimedOrder } from '../../../ComponentLibrary';
import { saleBy } from '../detail/sold';

interface Rejected {
  id: Id;
  activityName?: string;
  userActivityCode?: string;
  purchaseNum?: string;
  salesOrderItem: Pick<SalesOrderLine, 'productCode' | 'backnowledgedQty'>[];
}

/** Turns a distributor's order down. What it had claimed of an activity can then be ordered again. */
export async function rejectOrder(order: Rejected) {
  const { id, activityName, userActivityCode, purchaseNum, salesOrderItem } = order;
  const asked = dms('rejectPurchaseOrder', { salesOrderId: id, _loading: true }, { ok: [0] });
  if (!activityName) return asked;
  await endClaimedOrder(asked, {
    loadOrder: () => saleBy('findSalesOrderDetail', id, 'dealer'),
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
