import { MainApiClient as api, ask, dms, raw } from '../../api';
import type { Id } from '../../api/records/common';
import { number } from '../../components/screen/figures';
import { byKey } from '../../core/CommonUtils';
import { Toast } from '../../core/kit';
import { isAcceptedCode } from '../../core/request';

interface DirectDeliveryQuestion {
  /** 1: of an order with the maker; 2: of one at the dealers' gateway. */
  type: 1 | 2;
  /** The order's lines. */
  ids: Id[];
  /** There is a document about its fees. */
  charged: boolean;
  shop?: string;
  phone?: string;
  /** The maker's order whose sales are wanted. */
  code?: string;
}

async function feesOf({ type, ids, charged }: DirectDeliveryQuestion) {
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

async function userOf({ shop, phone }: DirectDeliveryQuestion): Promise<Id | undefined> {
  const { code, data } = await ask(
    api.orderServiceFee_queryUserByPhoneAndShopCodend_POST,
    { shopCode: shop, phone },
    raw,
  );
  return isAcceptedCode(code) && data && `${data}` !== '0' ? data : undefined;
}

async function salesOf({
  code,
}: DirectDeliveryQuestion): Promise<{ id: Id; documentNum: string }[]> {
  if (!code) return [];
  const { data } = await dms('findSalesOrderByBhoOrder', { bhoOrder: code });
  return data ?? [];
}

/** What an order's delivery to an end user's door costs, who that is, and which sales it serves. */
export async function directDelivery(asked: DirectDeliveryQuestion) {
  const [fees, userId, sales] = await Promise.all([feesOf(asked), userOf(asked), salesOf(asked)]);
  return {
    userId,
    sales,
    /** Of all lines; a text while it isn't known, and nothing where it isn't charged. */
    total: asked.charged ? (fees ? number(fees.total) : '--') : undefined,
    fee: (id?: Id): number | string =>
      fees ? (byKey(fees.items, id, 'orderItemId')?.serviceFee ?? 0) : '--',
  };
}

export type DirectDelivery = Awaited<ReturnType<typeof directDelivery>>;

/** An order between dealers, or of one of them. */
interface Brought {
  /** "04" and "08": to an end user's door. */
  deliveryMode?: string;
  storeCode?: string;
  contactInfo?: string;
}

export const goesToDoor = ({ deliveryMode = '' }: Brought) => ['04', '08'].includes(deliveryMode);

/** The same order, with what its delivery to an end user's door brings about, if it goes there. */
export async function withDelivery<Order extends Brought>(
  order: Order,
  asked: Pick<DirectDeliveryQuestion, 'ids' | 'charged'>,
): Promise<Order & { direct?: DirectDelivery }> {
  if (!goesToDoor(order)) return order;
  const { storeCode: shop, contactInfo: phone } = order;
  return { ...order, direct: await directDelivery({ ...asked, type: 2, shop, phone }) };
}
