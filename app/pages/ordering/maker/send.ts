import dayjs from 'dayjs';
import { MainApiClient as api, ask, raw } from '../../../api';
import { makerFields, readPlacedOrder } from '../../../business/order/maker';
import { goodsTotals } from '../../../business/order/order';
import type { PlacedOrder } from '../../../business/order/spec';
import { session } from '../../../core/store';
import { sendWithoutCart } from '../orderWithoutCart';
import type { OrderFromMaker } from './order';

/** The fields of an order to the maker, from the cart or repeated. */
export function orderRequest(order: OrderFromMaker) {
  const { chosen, purchaseType, isEcologyGoods } = order;
  const { week } = chosen;
  const day = week && dayjs(`${week.key}`).format('YYYY-MM-DD');
  return {
    ...makerFields(order),
    orgAndGroup: order.orgAndGroup,
    versions: order.versions,
    endDate: day ?? '',
    maxEndDate: day ?? '',
    weekName: week?.name ?? '',
    purchaseType,
    isAllowAdvancdeliver: purchaseType === 2 ? Number(order.early) : '',
    payType: order.payOnline ? 'QR' : '',
    ...(isEcologyGoods && { billTo: session().customer?.id }),
  };
}

/** The ordered lines of the cart, with their retail prices. */
export const cartFieldsOf = ({ cartIds, lines }: Pick<OrderFromMaker, 'cartIds' | 'lines'>) => ({
  orderCartIds: cartIds,
  orderCartList: JSON.stringify(lines.map(({ id, retailPrice }) => ({ cartId: id, retailPrice }))),
});

export async function sendMakerOrder(order: OrderFromMaker): Promise<PlacedOrder> {
  const { lines } = order;
  const fields = orderRequest(order);
  if (order.repeats)
    return sendWithoutCart(order, {
      ...fields,
      orderId: '',
      products: lines.map(({ productId }) => productId).join(','),
      productNumbers: goodsTotals(lines).quantity,
    });
  return readPlacedOrder(
    await ask(api.cart_saveOrdernd_POST, { ...fields, ...cartFieldsOf(order) }, raw),
  );
}
