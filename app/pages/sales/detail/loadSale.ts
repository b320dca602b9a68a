import { dms } from '../../../api';
import type { Id } from '../../../api/records/common';
import { type Action, mustExist, NavigationService } from '../../../ComponentLibrary';

type SaleOperation = 'getSalesOrderDetail' | 'findSalesOrderDetail' | 'findSalesOrderOutDetail';

/** The codes of states in which the review is over, for answers that only contain the names. */
const statusCodes: Record<string, string> = {
  待发货: 'examined',
  部分出库: 'part_shipped',
  配送中: 'intransit',
  待收货: 'finished',
  已完成: 'operated',
  已驳回: 'disagreed',
  已取消: 'freeze',
};

/** Loads one sale. Each operation returns different fields. */
export async function loadSale(method: SaleOperation, salesOrderId: Id = '', as?: 'dealer') {
  const { data } = await dms(method, { salesOrderId }, { as });
  const order = mustExist(data);
  const { status = order.statusName ?? '', salesOrderItem = [] } = order;
  return { ...order, id: salesOrderId, status: statusCodes[status] ?? status, salesOrderItem };
}

export const progressAction: Action<{ id: Id }> = {
  label: '发货进度',
  main: true,
  run: ({ id }) => NavigationService.navigate('Retail', { id }),
};
