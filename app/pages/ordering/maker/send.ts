import dayjs from 'dayjs';
import { MainApiClient as api, ask, raw } from '../../../api';
import { makerFields, placedIn } from '../../../business/order/maker';
import { totalsOf } from '../../../business/order/order';
import type { Placed } from '../../../business/order/spec';
import { session } from '../../../core/store';
import { sendAnother } from '../another';
import type { MakerOrder } from './order';

/** What the maker is sent. Each of the two endpoints takes what it knows of it. */
export function fieldsOf(order: MakerOrder) {
  const { lines, chosen, purchaseType, isEcologyGoods } = order;
  const { week } = chosen;
  const day = week && dayjs(`${week.key}`).format('YYYY-MM-DD');
  return {
    ...makerFields(order),
    orgAndGroup: order.orgAndGroup,
    orderCartIds: order.cartIds,
    versions: order.versions,
    endDate: day ?? '',
    maxEndDate: day ?? '',
    weekName: week?.name ?? '',
    purchaseType,
    isAllowAdvancdeliver: purchaseType === 2 ? Number(order.early) : '',
    payType: order.payOnline ? 'QR' : '',
    ...(isEcologyGoods && { billTo: session().customer?.id }),
    orderCartList: JSON.stringify(
      lines.map(({ id, productId, retailPrice }) => ({ cartId: id || productId, retailPrice })),
    ),
    orderId: '',
    products: lines.map(({ productId }) => productId).join(','),
    productNumbers: totalsOf(lines).quantity,
  };
}

export async function sendMakerOrder(order: MakerOrder): Promise<Placed> {
  if (order.repeats) return sendAnother(order, fieldsOf(order));
  return placedIn(await ask(api.cart_saveOrdernd_POST, fieldsOf(order), raw));
}
