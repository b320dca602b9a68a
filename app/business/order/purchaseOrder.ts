import { dms } from '../../api';
import type { PurchaseFields, PurchaseItem, purchaseOperations } from '../../api/gateway/purchases';
import type { OnlyDeclared } from '../../api/onlyDeclared';
import type { FieldsFor } from '../../api/operations';
import type { Id } from '../../api/records/common';
import { today } from '../../components/dayOf';
import { roundToCents } from '../../components/screen/figures';
import { ShownError } from '../../core/ShownError';
import { session } from '../../core/store';
import { goodsTotals, type Order, type OrderLine, regionCodes } from './order';
import type { PlacedOrder } from './spec';

/** The fields of an order to an agent, without its goods. */
export interface AgentChannel {
  /** Dealer code of the buyer. */
  kdvCode?: string;
  orgCode?: Id;
  supplierCode?: Id;
  /** The employee who enters the purchase. */
  userId?: Id;
  /** Products of the premium series go to a pilot region. */
  vexaFlag: boolean;
  /** Additional fields of this kind of order. */
  more?: PurchaseFields;
}

export interface ChannelItem extends OrderLine {
  orgCode?: Id;
  /** The full name; `name` is only the model. */
  productName?: string;
  model?: string;
  colour?: string;
  priceId?: Id;
  more?: PurchaseItem;
}

const itemOf = ({ more, ...line }: ChannelItem) => ({
  orgCode: line.orgCode,
  productCode: line.productId,
  productName: line.productName,
  model: line.model,
  colour: line.colour,
  price: line.price,
  orderedQty: line.quantity,
  amount: roundToCents(line.price * line.quantity),
  priceId: line.priceId ?? '',
  invStatusId: '',
  invStatusType: '',
  salePrice: line.retailPrice ?? '',
  ...more,
});

/** The order in the format of the dealers' gateway. */
export function purchaseOrder(order: Order, items: ChannelItem[], channel: AgentChannel) {
  const { method, chosen, source, addedTown, subsidy } = order;
  // A region may have been selected before the goods were sent to a warehouse instead.
  const { province, city, district, town } = regionCodes(method?.toUser ? order : { regions: {} });
  const { amount, quantity } = goodsTotals(items);
  const [ifEndUser, ifDealer] = method?.endUser
    ? [<T>(value: T) => value ?? '', () => '']
    : [() => '', <T>(value: T) => value ?? ''];
  return {
    vexaFlag: channel.vexaFlag,
    deliveryMode: method?.code ?? '',
    haveDeliveryFee: method?.haveDeliveryFee ?? 0,
    address: method?.toUser ? order.street : chosen.address?.name,
    kdvAddressId: ifDealer(chosen.address?.key),
    warehouseId: ifDealer(chosen.warehouse?.key),
    contact: order.contact,
    contactInfo: order.phone,
    documentDate: today(),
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
    customerLabels: ifEndUser(order.labels.map(({ id }) => id).join(',')),
    sourceId: ifEndUser(source?.id),
    gender: ifEndUser(order.gender),
    storeCode: ifEndUser(chosen.store?.kdvCode),
    validTown: method?.shipToCheck ? addedTown?.key : '',
    isCountrySubsidy: ifEndUser(subsidy),
    ...channel.more,
  };
}

type PurchaseOperation =
  'submitPurchaseOrder' | 'submitBatchPurchaseOrder' | 'submitBatchPurchaseOrder2c';
type OrderFor<Name extends PurchaseOperation> = FieldsFor<
  (typeof purchaseOperations)[Name]
>['purchaseOrder'];

/** Sends an order to the dealers' gateway. Any refusal is thrown with its reason. */
export async function submitPurchase<Name extends PurchaseOperation, Sent>(
  operation: Name,
  order: OnlyDeclared<Sent, OrderFor<Name>>,
  kdvCode = session().kdvCode,
): Promise<PlacedOrder> {
  // The compiler can only check a call if its operation isn't a type parameter.
  const method: PurchaseOperation = operation;
  const purchaseOrder: OrderFor<PurchaseOperation> = order;
  const { code, msg, deliveryOrderNum } = await dms(
    method,
    { account: kdvCode, kdvCode, _ignoreToast: true, _loading: true, purchaseOrder },
    { ok: ({ code: answerCode }) => answerCode !== undefined },
  );
  if (`${code}` !== '0') throw new ShownError(msg || '系统错误');
  return { orderCode: msg ?? '', feeCode: deliveryOrderNum };
}

/** Orders goods from an agent. */
export const sendPurchaseOrder = (order: Order, items: ChannelItem[], channel: AgentChannel) =>
  submitPurchase(
    order.method?.endUser ? 'submitBatchPurchaseOrder2c' : 'submitBatchPurchaseOrder',
    purchaseOrder(order, items, channel),
    channel.kdvCode,
  );
