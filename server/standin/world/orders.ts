import { hoursAfter, timeIn } from '../dates';
import type { World } from './';
import { isDirect } from './delivery';

export const orderTypes = {
  common: ['8301', '应急订单'],
  routine: ['8302', '常规订单'],
  project: ['8303', '工程订单'],
  level: ['8304', '特惠订单'],
  activity: ['8305', '活动订单'],
  combined: ['8306', '套购订单'],
  sample: ['8320', '样机订单'],
} as const;

export interface CartLine {
  id: number;
  customerId: number;
  productId: number;
  quantity: number;
  /** Set if the user chose to buy at once, with the policy that was chosen. */
  boughtNow?: boolean;
  policyId?: string;
}

export interface OrderLine {
  id: number;
  productId: number;
  quantity: number;
  price: number;
  policyId?: string;
  retailPrice?: number;
  /** An end user's coupons, with the gateway's field names. */
  coupons?: object;
  /** For combinations: the part's name, and its pieces in one package. */
  part?: { name: string; each: number };
  /** The number of pieces that were cancelled, received by the buyer, and returned. */
  cancelled: number;
  received: number;
  returned: number;
}

/**
 * An order between any two parties. Both use the same record, which is a purchase for one and a sale for the
 * other.
 */
export interface Order {
  id: number;
  code: string;
  /** The dealer that buys; undefined for end users. */
  customerId?: number;
  /** The dealer that sells; undefined for the maker. */
  sellerId?: number;
  orgAndGroup: string;
  type?: keyof typeof orderTypes;
  lines: OrderLine[];
  total: number;
  deliveryCode: string;
  /** Contact, address and remark as they were submitted. */
  contact: string;
  phone: string;
  address: string;
  remark: string;
  /** For deliveries to end users: the town's code, and the store that has sold it. */
  town?: string;
  storeId?: number;
  created: string;
  /** A draft, which isn't placed yet. */
  draft?: boolean;
  /** The times at which steps were done. The maker's own steps are derived from the order's age. */
  done: Partial<Record<'approved' | 'rejected' | 'shipped' | 'signed' | 'cancelled', string>>;
  feeCode: string;
  /** Whether the order is paid already; undefined if it isn't paid separately. */
  paidOnline?: boolean;
  /** The source of sales that weren't entered by the dealer: shop guides ("job"), the mall, or the end user. */
  dataSource?: 'job' | 'O2O' | 'user';
  /** The activity in which a distributor has claimed the goods, with the gateway's field names. */
  activity?: Partial<
    Record<
      'activityName' | 'activityNum' | 'userActivityCode' | 'discountType' | 'discountTypeName',
      string
    >
  >;
  /** The community task to which it belongs. */
  taskId?: number;
  /** The dealer's rebates are used for the payment. */
  setsOff?: boolean;
}

/** The fee for a delivery to an end user. */
export interface FeeDocument {
  code: string;
  customerId: number;
  orderCode: string;
  orderId: number;
  items: { productId: number; quantity: number; fee: number }[];
  amount: number;
  created: string;
  expires: string;
  paid?: { at: string; how: '余额支付' | '在线支付'; invoiceType: string };
  /** Set if it was charged after the delivery: the code of the first document, and the reason. */
  added?: { to: string; reason: string };
}

export const purchasesOf = (world: World, dealer: number) =>
  world.orders.filter(({ customerId }) => customerId === dealer);

/** All sales of a dealer, including goods that it has bought for delivery to an end user. */
export const salesOf = (world: World, dealer: number) =>
  world.orders.filter(
    ({ customerId, sellerId, deliveryCode }) =>
      sellerId === dealer || (customerId === dealer && isDirect(deliveryCode)),
  );

/** The dealer's selling price per piece, also for goods that it has bought for delivery to an end user. */
export const salePrice = (
  { sellerId }: Order,
  { price, retailPrice }: OrderLine,
  dealer: number,
) => (sellerId === dealer ? price : (retailPrice ?? 0));

export const isFeeOverdue = (world: { ahead: number }, { expires, paid }: FeeDocument) =>
  !paid && expires < timeIn(world);

/** The deadline for online payments. */
export const payableUntil = ({ created }: Order) => hoursAfter(created, 24);

export const isPaymentOverdue = (world: { ahead: number }, order: Order) =>
  order.paidOnline === false && payableUntil(order) < timeIn(world);

/** The number of the seller's outbound document. */
export const outboundNum = ({ id }: Order) => `CK${id}`;

/** The seller's number for an order. */
export const saleNum = ({ code }: Order) => code.replace(/^[A-Z]+/, 'XSDD');
