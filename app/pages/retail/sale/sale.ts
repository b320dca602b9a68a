import dayjs from 'dayjs';
import type { Option } from '../../../api';
import type { Id } from '../../../api/records/common';
import type { DeliveryFee, RetailRule } from '../../../api/records/orderForms';
import type { CouponCode, OutsideOrder, SellingStore } from '../../../api/records/sales';
import type { StockRow } from '../../../api/records/stock';
import type { DeliveryMethod } from '../../../business/order/deliveryMethods';
import { type EndUser, newUser } from '../../../business/order/endUser';
import { loadRetailRule } from '../../../business/order/retail';
import type { Pledge, Stocked, StockLine, UploadItem } from '../../../ComponentLibrary';
import { sum } from '../../../ComponentLibrary';
import type { CodeType } from './codes';

export const saleKinds: Option[] = [
  { key: 'retail', name: '零售' },
  { key: 'engineering', name: '工程' },
];

export type SaleStore = Option & SellingStore;

/** What an end user ordered, until stock is found for it, and what it costs less by a coupon. */
interface Ordered {
  productCode: Id;
  model: string;
  productLabel?: string;
  quantity: number;
  couponId?: Id;
  couponName?: string;
  couponAmount?: Id;
  recycleOrderNum?: string;
  baseSpartId?: Id;
}

export interface SaleLine extends Stocked {
  quantity: number;
  /** What one costs, as typed or suggested. */
  price: string;
  rule?: RetailRule;
  codes: CouponCode[];
  /** Of an order that is changed. */
  itemId?: Id;
  ordered?: Ordered;
}

/** A way of delivery; `display`: commercial displays are only brought by it. */
export type SaleWay = DeliveryMethod & { display?: boolean };

/**
 * A sale to an end user from the dealer's own stock. A new field also belongs in `record.ts`, which sends
 * it, and in `savedSale.ts`, which fills it in when a saved sale is opened again.
 */
export interface RetailSale extends EndUser, Pledge {
  /** Of an order that is changed, or reviewed. */
  id?: Id;
  documentNum?: string;
  reviewed?: OutsideOrder;
  /** The one product that was ordered, and from where it leaves: the lines follow from that. */
  served?: StockLine[];
  /** What that costs could not be had yet. */
  unpriced?: boolean;
  /** What there is to choose from. */
  offers: { stores: SaleStore[]; billFroms: Option[]; sellers: Option[] };
  store?: SaleStore;
  billFrom?: Option;
  seller?: Option;
  kind: Option;
  lines: SaleLine[];
  /** What one may buy in a specialty store, of one model and in all; 0: as much as one likes. */
  limits: { limitSingleQuantity: number; limitTotal: number };
  /** With which kind of coupon it is paid. */
  coupons?: Option & { key: CodeType };
  methods: SaleWay[];
  method?: SaleWay;
  /** The code of the way that somebody has chosen: it stands as long as it is offered. */
  way?: string;
  /** What the delivery costs, where it is charged; a text while that isn't known. */
  fee?: DeliveryFee | string;
  /** Told by the checks: premium goods go to a pilot region. */
  vexaFlag?: boolean;
  /** An old machine is given away for it: in one piece, of which kind, and what becomes of it. */
  tradeIn?: boolean;
  whole?: boolean;
  oldKind?: Option;
  oldWay?: Option;
  /** How the maker's own recycling gets it. */
  recycleWay?: Id;
  day: string;
  remark: string;
  files: UploadItem[];
  /** The community task for which the customer was found. */
  task?: { taskName?: string; taskId?: Id; specialActivityId?: Id };
}

export const newSale: Omit<RetailSale, 'pledged' | 'agreed'> = {
  ...newUser,
  gender: '',
  offers: { stores: [], billFroms: [], sellers: [] },
  kind: saleKinds[0] as Option,
  lines: [],
  limits: { limitSingleQuantity: 0, limitTotal: 0 },
  methods: [],
  tradeIn: false,
  whole: false,
  day: '',
  remark: '',
  files: [],
};

export const isSample = ({ stock }: Stocked) => stock?.defaultUrl === 'findSampleNoPage';
/** What the maker says of its price. */
export const ruleFor = (line: SaleLine) =>
  loadRetailRule(line.stock?.productCode ?? '', isSample(line) ? '1' : '0');
export const isRetail = ({ kind }: RetailSale) => kind.key === 'retail';
export const isSpecialty = ({ isSpeclalShop = '' }: Partial<SaleStore> = {}) =>
  ['1', 'T'].includes(`${isSpeclalShop}`);

/** What is sold, without the lines that wait for stock. */
export const stockIn = ({ lines }: Pick<RetailSale, 'lines'>): StockRow[] =>
  lines.flatMap(({ stock }) => stock ?? []);

/** With the maker's own card the customer pays what the first code says. */
export const cardOf = (sale: RetailSale, { codes }: SaleLine): CouponCode | undefined =>
  isRetail(sale) && sale.coupons?.key === '1' ? codes[0] : undefined;

/** What one costs the customer. */
export const customerPrice = (sale: RetailSale, line: SaleLine): number =>
  Number(cardOf(sale, line)?.finalPrice ?? line.price) || 0;

/** What a line costs, less the coupon with which it was ordered; never less than nothing. */
export const saleLineAmount = (sale: RetailSale, line: SaleLine): number =>
  Math.max(
    0,
    (customerPrice(sale, line) - (Number(line.ordered?.couponAmount) || 0)) * line.quantity,
  );

export const saleTotals = (sale: RetailSale) => ({
  // The back end takes the coupon of a trade-in off by itself, once the sale is booked.
  of: sale.coupons?.key === '3' && sale.lines.some(({ codes }) => codes.length) ? '优惠前' : '',
  quantity: sum(sale.lines, ({ quantity }) => quantity),
  volume: sum(sale.lines, ({ quantity, stock }) => quantity * Number(stock?.volume)),
  amount: sum(sale.lines, line => saleLineAmount(sale, line)),
});

export const today = () => dayjs().format('YYYY-MM-DD');
