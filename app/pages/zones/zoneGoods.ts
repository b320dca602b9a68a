import type { Id } from '../../api/records/common';
import { roundToCents } from '../../ComponentLibrary';

export type Zone = 'gongcheng' | 'tehui' | 'taogou';

/** Goods of an order from one of the purchase tab's zones. Each zone has its own field names. */
export interface ChosenZoneGoods {
  id: Id;
  productId?: Id;
  productLabel?: string;
  /** The chosen quantity, and the pieces in one set of a package. */
  counts?: number;
  qty?: number;
  loadVolume?: number;
  billPrice?: number;
  standardPrice?: number;

  /** Only for building sites. */
  zzprdmodel?: string;
  singlePrice?: number;
  diffentPrice?: number;
  amount?: number;
  finishOrder?: number;

  /** Only for special offers. */
  productModel?: string;
  matklName?: string;
  batch?: string;
  count?: number;
  buyCount?: number;

  /** Only for packages. */
  productName?: string;
  billPriceShow?: number;
  price?: number;
  deductShow?: number;
}

interface ZoneData {
  /** Number of packages. */
  sets?: number;
  /** The rebate for the whole site. */
  rebatePrice?: number;
  /** In the same order as the goods. */
  loadVolumeList?: { loadVolume?: number }[];
}

/** The agreed, the ordered and the remaining quantity of a product. */
export function agreedQuantities({ amount, finishOrder, count, buyCount }: ChosenZoneGoods) {
  const [agreed, ordered] = [Number(count ?? amount) || 0, Number(buyCount ?? finishOrder) || 0];
  return { agreed, ordered, left: agreed - ordered };
}

/** Totals of the goods, as the order form expects them. */
export function zoneTotals(zone: Zone, goods: ChosenZoneGoods[], data: ZoneData) {
  const { sets = 0, rebatePrice = 0, loadVolumeList = [] } = data;
  const isPackage = zone === 'taogou';
  const sum = (figureOf: (item: ChosenZoneGoods, index: number) => number | undefined) =>
    goods.reduce((total, item, index) => {
      const quantity = isPackage ? Number(item.qty) * sets : Number(item.counts);
      return total + (quantity || 0) * (Number(figureOf(item, index)) || 0);
    }, 0);
  const prices = { taogou: 'billPriceShow', tehui: 'billPrice', gongcheng: 'singlePrice' } as const;
  const rebateShare = (item: ChosenZoneGoods) =>
    agreedQuantities(item).left > 0 ? rebatePrice / agreedQuantities(item).left : 0;
  return {
    price: roundToCents(sum(item => item[prices[zone]])),
    count: isPackage ? sets : sum(() => 1),
    rebate: (zone === 'gongcheng' ? sum(rebateShare) : 0).toFixed(2),
    volume: sum((item, index) =>
      zone === 'gongcheng' ? item.loadVolume : loadVolumeList[index]?.loadVolume,
    ),
  };
}
