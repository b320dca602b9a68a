import dayjs from 'dayjs';
import { dms } from '../../api';
import type { Id } from '../../api/records/common';
import { cents } from '../../components/screen/figures';
import { ShownError } from '../../core/ShownError';
import { session } from '../../core/store';
import { codesOf, goodsTotals, type Order, type OrderLine } from './order';
import type { Placed } from './spec';

/** What an order with an agent names besides the goods. */
export interface AgentChannel {
  /** The dealer code of whoever orders. */
  kdvCode?: string;
  orgCode?: Id;
  supplierCode?: Id;
  /** Who enters the purchase. */
  userId?: Id;
  /** Products of the premium series go to a pilot region. */
  vexaFlag: boolean;
  /** What this kind of order has beyond all others. */
  more?: Record<string, unknown>;
}

interface ChannelItem extends OrderLine {
  orgCode?: Id;
  /** The product's full name, and its colour. */
  productName?: string;
  model?: string;
  colour?: string;
  priceId?: Id;
  more?: Record<string, unknown>;
}

const itemOf = ({ more, ...line }: ChannelItem) => ({
  orgCode: line.orgCode,
  productCode: line.productId,
  productName: line.productName,
  model: line.model,
  colour: line.colour,
  price: line.price,
  orderedQty: line.quantity,
  amount: cents(line.price * line.quantity),
  priceId: line.priceId ?? '',
  invStatusId: '',
  invStatusType: '',
  salePrice: line.retailPrice ?? '',
  ...more,
});

/** The whole order as the dealers' gateway takes it. */
export function purchaseOrder(order: Order, items: ChannelItem[], channel: AgentChannel) {
  const { method, chosen, source, mended, subsidy } = order;
  const { province, city, district, town } = codesOf(order);
  const { amount, quantity } = goodsTotals(items);
  const [ofUser, ofDealer] = method?.endUser
    ? [<T>(value: T) => value ?? '', () => '']
    : [() => '', <T>(value: T) => value ?? ''];
  return {
    vexaFlag: channel.vexaFlag,
    deliveryMode: method?.code ?? '',
    haveDeliveryFee: method?.haveDeliveryFee ?? 0,
    address: method?.toUser ? order.street : chosen.address?.name,
    kdvAddressId: ofDealer(chosen.address?.key),
    warehouseId: ofDealer(chosen.warehouse?.key),
    contact: order.contact,
    contactInfo: order.phone,
    documentDate: dayjs().format('YYYY-MM-DD'),
    edt: order.day,
    message: order.remark,
    orgCode: channel.orgCode,
    provinceId: province,
    cityId: city,
    countryId: district,
    townId: town,
    purchaseOrderItem: items.map(itemOf),
    supplierCode: channel.supplierCode ?? '',
    totalAmount: amount,
    totalOrderedQty: quantity,
    userId: channel.userId ?? '',
    orderType: '',
    customerLabels: ofUser(order.labels.map(({ id }) => id).join(',')),
    sourceId: ofUser(source?.id),
    gender: ofUser(order.gender),
    storeCode: ofUser(chosen.store?.kdvCode),
    validTown: method?.shipToCheck ? mended?.key : '',
    isCountrySubsidy: ofUser(subsidy),
    ...channel.more,
  };
}

type Operation = 'submitPurchaseOrder' | 'submitBatchPurchaseOrder' | 'submitBatchPurchaseOrder2c';

/** Hands an order to the dealers' gateway; what that refuses is always told. */
export async function submitPurchase(
  operation: Operation,
  purchaseOrder: object,
  kdvCode = session().kdvCode,
): Promise<Placed> {
  const { code, msg, deliveryOrderNum } = await dms(
    operation,
    { account: kdvCode, kdvCode, _ignoreToast: true, _loading: true, purchaseOrder },
    { ok: ({ code: said }) => said !== undefined },
  );
  if (`${code}` !== '0') throw new ShownError(msg || '系统错误');
  return { orderCode: msg ?? '', feeCode: deliveryOrderNum };
}

/** Orders from the agent. */
export const sendPurchaseOrder = (order: Order, items: ChannelItem[], channel: AgentChannel) =>
  submitPurchase(
    order.method?.endUser ? 'submitBatchPurchaseOrder2c' : 'submitBatchPurchaseOrder',
    purchaseOrder(order, items, channel),
    channel.kdvCode,
  );
