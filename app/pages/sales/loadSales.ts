import { dms, pages } from '../../api';

type SalesOperation = 'findSalesOrderList' | 'findSalesOrderExamList' | 'findSalesOrderOutList';

/** Loads a page of the dealer's sales. The operation determines which ones: all, to review, or to ship. */
export async function loadSales(
  method: SalesOperation,
  terms: object,
  pageNo: number,
  options?: { as?: 'dealer' },
) {
  const page = { pageNo, pageSize: 10 };
  const { list, ...rest } = await pages(dms(method, { terms, page, _loading: true }, options));
  // Some sales come without lines.
  return {
    ...rest,
    list: list.map(order => ({ ...order, salesOrderItem: order.salesOrderItem ?? [] })),
  };
}
