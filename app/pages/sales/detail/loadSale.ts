import { dms } from '../../../api';
import type { Id } from '../../../api/records/common';
import { type Action, mustExist, NavigationService } from '../../../ComponentLibrary';

type SaleOperation = 'getSalesOrderDetail' | 'findSalesOrderDetail' | 'findSalesOrderOutDetail';

/** Loads one sale. Each operation returns different fields. */
export async function loadSale(method: SaleOperation, salesOrderId: Id = '', as?: 'dealer') {
  const { data } = await dms(method, { salesOrderId }, { as });
  const order = mustExist(data);
  return { ...order, id: salesOrderId, salesOrderItem: order.salesOrderItem ?? [] };
}

export const progressAction: Action<{ id: Id }> = {
  label: '发货进度',
  main: true,
  run: ({ id }) => NavigationService.navigate('Retail', { id }),
};
