import type { Option } from '../../../api';
import type { Id } from '../../../api/records/common';
import type { Balance, ZoneGoods } from '../../../api/records/orderForms';
import type { MakerOrderFields } from '../../../business/order/maker';
import type { Order, OrderLine } from '../../../business/order/order';
import type { Fact } from '../../../ComponentLibrary';

export interface Params {
  /** Of which zone: special offers, building sites, packages. */
  type: 'tehui' | 'gongcheng' | 'taogou';
  /** What was picked there, written as a list. */
  shopSelected: string;
  /** The offer is asked for as a whole. */
  useMainId?: unknown;
}

export interface SpecialLine extends OrderLine {
  goods: ZoneGoods;
}

/** An order from one of the purchase tab's zones, before it is placed. */
export interface SpecialOrder extends Order<SpecialLine>, MakerOrderFields {
  /** The offer, the project or the package. */
  id: Id;
  about: Fact[];
  goods: ZoneGoods[];
  /** Of each product, in m³. */
  volumes: (number | undefined)[];
  /** How many packages. */
  sets: number;
  /** Some of it isn't sold any more. */
  isGone: boolean;
  balance: Balance;
  /** Until when it is to be delivered, and until when it can be. */
  endDate: string;
  latest: string;
  /** What is done at the end user's home. */
  services?: Option[];
  /** Of an order for a building site. */
  salesType?: Option;
  project?: { profit?: number; sapRebateAccount?: number; projectApplyCode?: string };
}

type WantedGoods = Pick<SpecialOrder, 'goods' | 'volumes' | 'sets' | 'project'>;

const billed = ({ billPriceShow, billPrice }: ZoneGoods) => billPriceShow ?? billPrice;

/**
 * Each zone has names of its own for the same; a package's products come with it. For a building
 * site counts what was agreed for that.
 */
export const specialLines = ({ goods, volumes, sets, project }: WantedGoods): SpecialLine[] =>
  goods.map((one, at) => ({
    id: one.id,
    productId: one.productId ?? one.id,
    name: one.productModel ?? one.zzprdmodel ?? one.productName ?? '',
    price: Number((project && one.singlePrice) ?? billed(one) ?? one.singlePrice) || 0,
    quantity: one.qty === undefined ? Number(one.counts) || 0 : Number(one.qty) * sets,
    loadVolume: volumes[at],
    goods: one,
  }));
