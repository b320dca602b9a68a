import { MainApiClient as api, ask, dms, raw } from '../../api';
import type { Id } from '../../api/records/common';
import { toNumber } from '../../components/screen/figures';
import { byKey } from '../../core/CommonUtils';
import { Toast } from '../../core/kit';
import { isAcceptedCode } from '../../core/request';

interface DirectDeliveryQuery {
  /** 1: an order to the maker; 2: an order at the dealers' gateway. */
  type: 1 | 2;
  /** Ids of the order's lines. */
  ids: Id[];
  /** Whether the delivery is charged. */
  charged: boolean;
  shop?: string;
  phone?: string;
  /** Code of the order to the maker; needed to find its sales. */
  code?: string;
}

async function loadFees({ type, ids, charged }: DirectDeliveryQuery) {
  if (!charged || !ids.length) return undefined;
  const { code, msg, data } = await ask(
    api.orderServiceFee_selectServiceFeend_POST,
    { orderType: type, orderItemIds: ids },
    raw,
  );
  if (isAcceptedCode(code)) return data ?? {};
  Toast.fail(msg || '服务费查询失败');
  return undefined;
}

async function loadUserId({ shop, phone }: DirectDeliveryQuery): Promise<Id | undefined> {
  const { code, data } = await ask(
    api.orderServiceFee_queryUserByPhoneAndShopCodend_POST,
    { shopCode: shop, phone },
    raw,
  );
  return isAcceptedCode(code) && data && `${data}` !== '0' ? data : undefined;
}

async function loadSales({
  code,
}: DirectDeliveryQuery): Promise<{ id: Id; documentNum: string }[]> {
  if (!code) return [];
  // The order must open even if the gateway finds no sales for it.
  const { data } = await dms('findSalesOrderByBhoOrder', { bhoOrder: code }, raw);
  return Array.isArray(data) ? data : [];
}

/** The delivery fees of a direct delivery, its end user, and the sales that it belongs to. */
export async function loadDirectDelivery(query: DirectDeliveryQuery) {
  const [fees, userId, sales] = await Promise.all([
    loadFees(query),
    loadUserId(query),
    loadSales(query),
  ]);
  return {
    userId,
    sales,
    /** Fees of all lines: "--" if they couldn't be loaded, undefined if there are none. */
    total: query.charged ? (fees ? toNumber(fees.total) : '--') : undefined,
    fee: (id?: Id): number | string =>
      fees ? (byKey(fees.items, id, 'orderItemId')?.serviceFee ?? 0) : '--',
  };
}

export type DirectDelivery = Awaited<ReturnType<typeof loadDirectDelivery>>;

/** An order at the dealers' gateway. */
interface GatewayOrder {
  /** "04" and "08" are direct deliveries to an end user. */
  deliveryMode?: string;
  storeCode?: string;
  contactInfo?: string;
}

export const isDirectDelivery = ({ deliveryMode = '' }: GatewayOrder) =>
  ['04', '08'].includes(deliveryMode);

/** Adds the details of a direct delivery, if the order has one. */
export async function withDirectDelivery<Order extends GatewayOrder>(
  order: Order,
  query: Pick<DirectDeliveryQuery, 'ids' | 'charged'>,
): Promise<Order & { direct?: DirectDelivery }> {
  if (!isDirectDelivery(order)) return order;
  const { storeCode: shop, contactInfo: phone } = order;
  return { ...order, direct: await loadDirectDelivery({ ...query, type: 2, shop, phone }) };
}
