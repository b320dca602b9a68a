import { after, time } from '../dates';
import type { World } from './';
import { isDirect } from './trade';

/** What the maker's orders take up: most of them nothing, some an offer. */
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
  /** Put there by buying at once, with the policy chosen then. */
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
  /** What an end user paid with besides money, by the gateway's names. */
  coupons?: object;
  /** Of a combination: what it is there, and how many make one package. */
  part?: { name: string; each: number };
  /** Pieces that were called off, that lie in the buyer's stock, that went back. */
  cancelled: number;
  received: number;
  returned: number;
}

/**
 * Whatever one party buys from another. Both see the same order: the purchase of the one is the
 * sale of the other.
 */
export interface Order {
  id: number;
  code: string;
  /** The dealer that buys; an end user is none. */
  customerId?: number;
  /** The dealer that sells; the maker is none. */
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
  /** The town's code, where it goes to an end user, and the store that sold it. */
  town?: string;
  storeId?: number;
  created: string;
  /** Kept for later by whoever enters it: nobody has placed it yet. */
  draft?: boolean;
  /** When it was done. What the maker does follows from the order's age. */
  done: Partial<Record<'approved' | 'rejected' | 'shipped' | 'signed' | 'cancelled', string>>;
  feeCode: string;
  /** Told for what is paid online, piece by piece. */
  paidOnline?: boolean;
  /** Where a sale comes from, when nobody at the dealer entered it: its guides, the mall, the user. */
  dataSource?: 'job' | 'O2O' | 'user';
  /** The activity in which a distributor claimed it, by the gateway's names. */
  activity?: Partial<
    Record<
      'activityName' | 'activityNum' | 'userActivityCode' | 'discountType' | 'discountTypeName',
      string
    >
  >;
  /** The community task that it counts for. */
  taskId?: number;
  /** The dealer's rebates are set off with it. */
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
  /** Charged after the delivery: in addition to which document, and why. */
  added?: { to: string; reason: string };
}

export const purchasesOf = (world: World, dealer: number) =>
  world.orders.filter(({ customerId }) => customerId === dealer);

/** All that a dealer sells: to others, and what it bought for an end user's door. */
export const salesOf = (world: World, dealer: number) =>
  world.orders.filter(
    ({ customerId, sellerId, deliveryCode }) =>
      sellerId === dealer || (customerId === dealer && isDirect(deliveryCode)),
  );

/** What a dealer asked for one: also for what was bought for an end user's door. */
export const salePrice = (
  { sellerId }: Order,
  { price, retailPrice }: OrderLine,
  dealer: number,
) => (sellerId === dealer ? price : (retailPrice ?? 0));

export const isLate = (world: { ahead: number }, { expires, paid }: FeeDocument) =>
  !paid && expires < time(world);

/** Until when goods can be paid online. */
export const payableUntil = ({ created }: Order) => after(created, 24);

export const isOverdue = (world: { ahead: number }, order: Order) =>
  order.paidOnline === false && payableUntil(order) < time(world);

/** The document with which its seller takes the goods out of the warehouse. */
export const outboundNum = ({ id }: Order) => `CK${id}`;

/** The number under which the seller knows an order that another dealer placed, or that it placed. */
export const saleNum = ({ code }: Order) => code.replace(/^[A-Z]+/, 'XSDD');
