import { MainApiClient as api, ask } from '../../api';
import type { Id } from '../../api/records/common';
import type { MakerOrderDetail } from '../../api/records/orders';

/** One order from the maker, by its id or its number. */
export async function makerOrder(asked: {
  id?: Id;
  orderCode?: string;
}): Promise<MakerOrderDetail> {
  const order = await ask(api.order_orderLinend_GET, { ...asked, _loading: true });
  const { orderHeader, orderLines = [] } = order;
  return { ...order, id: asked.id ?? orderHeader?.orderId, orderLines };
}
