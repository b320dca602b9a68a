import { dms, pages } from '../../api';
import type { SalesOrder } from '../../api/records/orders';

type List = 'findSalesOrderList' | 'findSalesOrderExamList' | 'findSalesOrderOutList';

/** A page of the dealer's sales, by whichever operation knows those that are wanted. */
export async function salesBy<Order extends SalesOrder>(
  method: List,
  terms: object,
  pageNo: number,
  how?: { as?: 'dealer' },
) {
  const page = { pageNo, pageSize: 10 };
  const { list, ...rest } = await pages<Order>(dms(method, { terms, page, _loading: true }, how));
  // Some have no goods.
  return {
    ...rest,
    list: list.map(order => ({ ...order, salesOrderItem: order.salesOrderItem ?? [] })),
  };
}
