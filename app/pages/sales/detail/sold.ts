import { dms } from '../../../api';
import type { Id } from '../../../api/records/common';
import type { SalesOrderDetail } from '../../../api/records/orders';
import { type Action, found, NavigationService } from '../../../ComponentLibrary';

type Detail = 'getSalesOrderDetail' | 'findSalesOrderDetail' | 'findSalesOrderOutDetail';

/** One sale, by whichever operation knows what its page shows. */
export async function saleBy<Order extends SalesOrderDetail>(
  method: Detail,
  salesOrderId?: Id,
  as?: 'dealer',
): Promise<Order> {
  const { data } = await dms<{ data?: Order }>(method, { salesOrderId }, { as });
  const order = found(data);
  return { ...order, salesOrderItem: order.salesOrderItem ?? [] };
}

/** Leads to where its goods are. */
export const progress: Action<{ id: Id }> = {
  label: '发货进度',
  main: true,
  run: ({ id }) => NavigationService.navigate('Retail', { id }),
};
