import dayjs from 'dayjs';
import { MainApiClient as api, ask } from '../../../api';
import type { OrderSubmitted } from '../../../api/records/cart';
import { notice, Refused } from '../../../components';
import { Instead } from '../../../components/order/checks';
import { makerFields } from '../../../components/order/makerFields';
import { totalsOf } from '../../../components/order/order';
import type { Placed } from '../../../components/order/spec';
import { session } from '../../../core/store';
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

/** What the answer says: an order that exists is one, whatever else there is to say. */
export function outcome(answer: OrderSubmitted): Placed {
  const { frontMsg, weCharUrl, serviceFeeCode, b2bOrderCode, error, msg, b2berror } = answer;
  const message = frontMsg?.msgDesc && [frontMsg.tip, frontMsg.msgDesc].filter(Boolean).join('\n');
  if (b2bOrderCode || serviceFeeCode || weCharUrl)
    return {
      orderCode: b2bOrderCode ?? '',
      feeCode: serviceFeeCode,
      payPage: weCharUrl,
      message,
    };
  if (message) throw new Instead(() => notice(message));
  const reason = error || msg || b2berror;
  // Where neither an order nor a refusal is told, the order may exist.
  throw reason ? new Refused(reason) : new Error('系统异常');
}

export async function sendMakerOrder(order: MakerOrder): Promise<Placed> {
  const save = order.repeats ? api.cart_saveAnotherOrdernd_POST : api.cart_saveOrdernd_POST;
  // The form says by itself what a missing answer means.
  const manner = { ok: () => true, pick: '', options: { quiet: true } };
  return outcome(await ask(save, fieldsOf(order), manner));
}
