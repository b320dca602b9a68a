import type { Id } from '../../api/records/common';
import { cents } from '../../ComponentLibrary';

export type Zone = 'gongcheng' | 'tehui' | 'taogou';

/** What an order from one of the purchase tab's zones holds; each zone has names of its own. */
export interface ChosenZoneGoods {
  id: Id;
  productId?: Id;
  productLabel?: string;
  /** How many are wanted; of a package, how many make one set. */
  counts?: number;
  qty?: number;
  loadVolume?: number;
  billPrice?: number;
  standardPrice?: number;

  /** For a building site. */
  zzprdmodel?: string;
  singlePrice?: number;
  diffentPrice?: number;
  amount?: number;
  finishOrder?: number;

  /** Under an offer. */
  productModel?: string;
  matklName?: string;
  batch?: string;
  count?: number;
  buyCount?: number;

  /** In a package. */
  productName?: string;
  billPriceShow?: number;
  price?: number;
  deductShow?: number;
}

interface ZoneFacts {
  /** How many packages. */
  sets?: number;
  /** Of the whole site. */
  rebatePrice?: number;
  /** In the order of the goods. */
  loadVolumeList?: { loadVolume?: number }[];
}

/** How many were agreed and ordered of a product, and how many are left. */
export function agreedOf({ amount, finishOrder, count, buyCount }: ChosenZoneGoods) {
  const [agreed, ordered] = [Number(count ?? amount) || 0, Number(buyCount ?? finishOrder) || 0];
  return { agreed, ordered, left: agreed - ordered };
}

/** What the goods come to, as the order that they are for wants to know it. */
export function zoneTotals(zone: Zone, goods: ChosenZoneGoods[], told: ZoneFacts) {
  const { sets = 0, rebatePrice = 0, loadVolumeList = [] } = told;
  const inSets = zone === 'taogou';
  const sum = (of: (one: ChosenZoneGoods, at: number) => number | undefined) =>
    goods.reduce((total, one, at) => {
      const quantity = inSets ? Number(one.qty) * sets : Number(one.counts);
      return total + (quantity || 0) * (Number(of(one, at)) || 0);
    }, 0);
  const prices = { taogou: 'billPriceShow', tehui: 'billPrice', gongcheng: 'singlePrice' } as const;
  const share = (one: ChosenZoneGoods) =>
    agreedOf(one).left > 0 ? rebatePrice / agreedOf(one).left : 0;
  return {
    price: cents(sum(one => one[prices[zone]])),
    count: inSets ? sets : sum(() => 1),
    rebate: (zone === 'gongcheng' ? sum(share) : 0).toFixed(2),
    volume: sum((one, at) =>
      zone === 'gongcheng' ? one.loadVolume : loadVolumeList[at]?.loadVolume,
    ),
  };
}
