import { dms } from '../../../api';
import type { Id } from '../../../api/records/common';
import { type Action, mustExist, NavigationService } from '../../../ComponentLibrary';

type Detail = 'getSalesOrderDetail' | 'findSalesOrderDetail' | 'findSalesOrderOutDetail';

/** One sale, by whichever operation knows what its page shows. */
export async function saleBy(method: Detail, salesOrderId: Id = '', as?: 'dealer') {
  const { data } = await dms(method, { salesOrderId }, { as });
  const order = mustExist(data);
  return { ...order, id: salesOrderId, salesOrderItem: order.salesOrderItem ?? [] };
}

/** Leads to where its goods are. */
export const progress: Action<{ id: Id }> = {
  label: '发货进度',
  main: true,
  run: ({ id }) => NavigationService.navigate('Retail', { id }),
};
