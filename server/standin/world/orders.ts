import { after, time } from '../dates';
import type { World } from './';
import { isDirect } from './trade';

/** The types of the maker's orders; most of them have no offer. */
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
  /** Added by buying at once, with the policy chosen then. */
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
  /** Of a combination: the part's name, and the pieces in one package. */
  part?: { name: string; each: number };
  /** Cancelled pieces, pieces in the buyer's stock, and returned ones. */
  cancelled: number;
  received: number;
  returned: number;
}

/**
 * Any order between two parties. Both see the same record: it is the purchase of the one and the sale of
 * the other.
 */
export interface Order {
  id: number;
  code: string;
  /** The dealer that buys; missing for an end user. */
  customerId?: number;
  /** The dealer that sells; missing for the maker. */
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
  /** The town's code, if it goes to an end user, and the store that sold it. */
  town?: string;
  storeId?: number;
  created: string;
  /** Saved as a draft: the order isn't placed yet. */
  draft?: boolean;
  /** When each step was done. The maker's own steps follow from the order's age. */
  done: Partial<Record<'approved' | 'rejected' | 'shipped' | 'signed' | 'cancelled', string>>;
  feeCode: string;
  /** Set if the pieces are paid online. */
  paidOnline?: boolean;
  /** Where a sale comes from, if it wasn't entered at the dealer: its guides, the mall, the user. */
  dataSource?: 'job' | 'O2O' | 'user';
  /** The activity in which a distributor claimed it, with the gateway's field names. */
  activity?: Partial<
    Record<
      'activityName' | 'activityNum' | 'userActivityCode' | 'discountType' | 'discountTypeName',
      string
    >
  >;
  /** The community task to which it belongs. */
  taskId?: number;
  /** The dealer's rebates are used to pay it. */
  setsOff?: boolean;
}

/** The fee for a delivery to an end user's door; it can be paid once. */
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
  /** Charged after the delivery: the first document, and the reason. */
  added?: { to: string; reason: string };
}

export const purchasesOf = (world: World, dealer: number) =>
  world.orders.filter(({ customerId }) => customerId === dealer);

/** All sales of a dealer: to others, and goods that it bought for an end user's address. */
export const salesOf = (world: World, dealer: number) =>
  world.orders.filter(
    ({ customerId, sellerId, deliveryCode }) =>
      sellerId === dealer || (customerId === dealer && isDirect(deliveryCode)),
  );

/** The price for one piece that a dealer asked, also for goods bought for an end user's address. */
export const salePrice = (
  { sellerId }: Order,
  { price, retailPrice }: OrderLine,
  dealer: number,
) => (sellerId === dealer ? price : (retailPrice ?? 0));

export const isLate = (world: { ahead: number }, { expires, paid }: FeeDocument) =>
  !paid && expires < time(world);

/** The deadline for paying goods online. */
export const payableUntil = ({ created }: Order) => after(created, 24);

export const isOverdue = (world: { ahead: number }, order: Order) =>
  order.paidOnline === false && payableUntil(order) < time(world);

/** The document for taking the goods out of the seller's warehouse. */
export const outboundNum = ({ id }: Order) => `CK${id}`;

/** The seller's number for an order from another dealer, or the dealer's own. */
export const saleNum = ({ code }: Order) => code.replace(/^[A-Z]+/, 'XSDD');
