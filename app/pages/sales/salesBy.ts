import { dms, pages } from '../../api';

type List = 'findSalesOrderList' | 'findSalesOrderExamList' | 'findSalesOrderOutList';

/** A page of the dealer's sales, by whichever operation knows those that are wanted. */
export async function salesBy(
  method: List,
  terms: object,
  pageNo: number,
  how?: { as?: 'dealer' },
) {
  const page = { pageNo, pageSize: 10 };
  const { list, ...rest } = await pages(dms(method, { terms, page, _loading: true }, how));
  // Some have no goods.
  return {
    ...rest,
    list: list.map(order => ({ ...order, salesOrderItem: order.salesOrderItem ?? [] })),
  };
}
