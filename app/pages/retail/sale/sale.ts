import type { Option } from '../../../api';
import type { Id } from '../../../api/records/common';
import type { DeliveryFee, RetailRule } from '../../../api/records/orderForms';
import type {
  CouponCode,
  OrderedItem,
  OutsideOrder,
  SellingStore,
} from '../../../api/records/sales';
import type { StockRow } from '../../../api/records/stock';
import type { DeliveryMethod } from '../../../business/order/deliveryMethods';
import { type EndUser, newUser } from '../../../business/order/endUser';
import { loadRetailRule } from '../../../business/order/retail';
import { listOfSamples } from '../../../business/stock/loadStock';
import type { Pledge, Stocked, StockLine, UploadItem } from '../../../ComponentLibrary';
import { sum } from '../../../ComponentLibrary';
import type { CodeType } from './findCoupons';

export const saleKinds: Option[] = [
  { key: 'retail', name: '零售' },
  { key: 'engineering', name: '工程' },
];

export type SaleStore = Option & SellingStore;

/** The product and coupon of a line that an end user ordered, before the dealer picks stock for it. */
interface OrderedProduct {
  productCode: Id;
  model: string;
  productLabel?: string;
  quantity?: number;
  couponId?: Id;
  couponName?: string;
  couponAmount?: Id;
  recycleOrderNum?: string;
  baseSpartId?: Id;
}

export interface SaleLine extends Stocked {
  quantity: number;
  /** The unit price, as typed or suggested. */
  price: string;
  rule?: RetailRule;
  codes: CouponCode[];
  /** Only set for lines of a saved sale. */
  itemId?: Id;
  ordered?: OrderedProduct;
  /** The same product as the end user's order contains it. */
  item?: OrderedItem;
}

/** `display`: the method was selected because commercial displays need it. */
export type SaleMethod = DeliveryMethod & { display?: boolean };

/**
 * A sale to an end user from the dealer's stock. A new field also belongs in `fields.tsx`, which shows
 * it, in `salePayload.ts`, which sends it, in `RetailOrder` at `api/gateway/retail.ts`, which declares it for the
 * gateway, and in `savedSale.ts`, which fills it in when a saved sale is opened again.
 */
export interface RetailSale extends EndUser, Pledge {
  /** Only set for a saved sale. */
  id?: Id;
  documentNum?: string;
  reviewed?: OutsideOrder;
  /** The ordered product with its portions, in reviews of a single product. `lines` are derived from it. */
  outboundLines?: StockLine[];
  /** The price of that product isn't loaded yet. */
  unpriced?: boolean;
  choices: { stores: SaleStore[]; billFroms: Option[]; sellers: Option[] };
  store?: SaleStore;
  billFrom?: Option;
  seller?: Option;
  kind: Option;
  lines: SaleLine[];
  /** The highest quantity per model and in total, in specialty stores; 0: unlimited. */
  limits: { limitSingleQuantity: number; limitTotal: number };
  couponType?: Option & { key: CodeType };
  methods: SaleMethod[];
  method?: SaleMethod;
  /** Code of the method that the user picked. It stays selected as long as it is available. */
  pickedMethod?: string;
  /** The delivery fee, if there is one. Until it is known, the text that is shown instead. */
  fee?: DeliveryFee | string;
  /** Set by the checks: premium goods go to a pilot region. */
  vexaFlag?: boolean;
  /** The customer trades in an old machine. The next three fields describe it. */
  tradeIn?: boolean;
  isOldComplete?: boolean;
  oldKind?: Option;
  oldDisposal?: Option;
  /** How the maker's recycling programme gets the old machine. */
  recycleWay?: Id;
  day: string;
  remark: string;
  files: UploadItem[];
  /** The address of the community in which the sale is made. It is replaced once the customer's is known. */
  communityAddress?: Pick<EndUser, 'regions' | 'street'>;
  /** The community task during which the sale was made. */
  task?: { taskName?: string; taskId?: Id; specialActivityId?: Id };
}

export const newSale: Omit<RetailSale, 'pledged' | 'agreed'> = {
  ...newUser,
  gender: '',
  choices: { stores: [], billFroms: [], sellers: [] },
  kind: saleKinds[0] as Option,
  lines: [],
  limits: { limitSingleQuantity: 0, limitTotal: 0 },
  methods: [],
  tradeIn: false,
  isOldComplete: false,
  day: '',
  remark: '',
  files: [],
};

export const isSample = ({ stock }: Stocked) => stock?.defaultUrl === listOfSamples;
export const loadLineRule = (line: SaleLine) =>
  loadRetailRule(line.stock?.productCode ?? '', isSample(line) ? '1' : '0');
export const isRetail = ({ kind }: RetailSale) => kind.key === 'retail';
export const isSpecialty = ({ isSpeclalShop = '' }: Partial<SaleStore> = {}) =>
  ['1', 'T'].includes(`${isSpeclalShop}`);

/** The stock of all lines that have some. */
export const stockIn = ({ lines }: Pick<RetailSale, 'lines'>): StockRow[] =>
  lines.flatMap(({ stock }) => stock ?? []);

/** The maker's card, if the line has one. It determines the price. */
export const cardOf = (sale: RetailSale, { codes }: SaleLine): CouponCode | undefined =>
  isRetail(sale) && sale.couponType?.key === '1' ? codes[0] : undefined;

/** The unit price that the customer pays. */
export const customerPrice = (sale: RetailSale, line: SaleLine): number =>
  Number(cardOf(sale, line)?.finalPrice ?? line.price) || 0;

/** The amount of a line after the discount of its ordered coupon; never negative. */
export const saleLineAmount = (sale: RetailSale, line: SaleLine): number =>
  Math.max(
    0,
    (customerPrice(sale, line) - (Number(line.ordered?.couponAmount) || 0)) * line.quantity,
  );

export const saleTotals = (sale: RetailSale) => ({
  // The back end deducts trade-in coupons itself, once the sale is booked.
  of: sale.couponType?.key === '3' && sale.lines.some(({ codes }) => codes.length) ? '优惠前' : '',
  quantity: sum(sale.lines, ({ quantity }) => quantity),
  volume: sum(sale.lines, ({ quantity, stock }) => quantity * Number(stock?.volume)),
  amount: sum(sale.lines, line => saleLineAmount(sale, line)),
});
