import type { Option } from '../../../api';
import type { Id } from '../../../api/records/common';
import type { Balance, ZoneGoods } from '../../../api/records/orderForms';
import type { MakerOrderFields } from '../../../business/order/maker';
import type { Order, OrderLine } from '../../../business/order/order';
import type { Fact } from '../../../ComponentLibrary';

export interface Params {
  /** The zone: special offers, building sites or packages. */
  type: 'tehui' | 'gongcheng' | 'taogou';
  /** A JSON list of the selected products. */
  shopSelected: string;
  /** If set, the whole offer is loaded. */
  useMainId?: unknown;
}

export interface SpecialLine extends OrderLine {
  goods: ZoneGoods;
}

/** An order from one of the purchase tab's zones. */
export interface SpecialOrder extends Order<SpecialLine>, MakerOrderFields {
  /** Id of the offer, the building site or the package. */
  id: Id;
  about: Fact[];
  goods: ZoneGoods[];
  /** Volume of one piece of each product in m³. */
  volumes: (number | undefined)[];
  /** The number of packages. */
  sets: number;
  /** Some of the goods are no longer sold. */
  isGone: boolean;
  balance: Balance;
  /** The requested delivery date, and the latest possible one. */
  endDate: string;
  latest: string;
  /** Services at the end user's home. */
  services?: Option[];
  /** Only for building sites. */
  salesType?: Option;
  project?: { profit?: number; sapRebateAccount?: number; projectApplyCode?: string };
}

type WantedGoods = Pick<SpecialOrder, 'goods' | 'volumes' | 'sets' | 'project'>;

const billPriceOf = ({ billPriceShow, billPrice }: ZoneGoods) => billPriceShow ?? billPrice;

/**
 * The zones have different names for the same fields. Quantities in packages are per set, and
 * building sites have agreed prices.
 */
export const specialLines = ({ goods, volumes, sets, project }: WantedGoods): SpecialLine[] =>
  goods.map((product, index) => ({
    id: product.id,
    productId: product.productId ?? product.id,
    name: product.productModel ?? product.zzprdmodel ?? product.productName ?? '',
    price:
      Number((project && product.singlePrice) ?? billPriceOf(product) ?? product.singlePrice) || 0,
    quantity: product.qty === undefined ? Number(product.counts) || 0 : Number(product.qty) * sets,
    loadVolume: volumes[index],
    goods: product,
  }));
