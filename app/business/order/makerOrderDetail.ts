import { MainApiClient as api, ask } from '../../api';
import type { Id } from '../../api/records/common';
import type { MakerOrderDetail } from '../../api/records/orders';

export async function loadMakerOrderDetail(query: {
  id?: Id;
  orderCode?: string;
}): Promise<MakerOrderDetail> {
  const order = await ask(api.order_orderLinend_GET, { ...query, _loading: true });
  const { orderHeader, orderLines = [] } = order;
  return { ...order, id: query.id ?? orderHeader?.orderId, orderLines };
}
