import { type ChosenZoneGoods, zoneTotals } from './zoneGoods';

const goods = (...list: Partial<ChosenZoneGoods>[]) => list as ChosenZoneGoods[];

test.each<[string, Parameters<typeof zoneTotals>, object]>([
  [
    'counts packages in sets, and missing volumes as 0',
    [
      'taogou',
      goods({ qty: 2, billPriceShow: 100 }, { qty: 1, billPriceShow: 50 }),
      { sets: 3, loadVolumeList: [{ loadVolume: 0.5 }] },
    ],
    { price: 750, count: 3, rebate: '0.00', volume: 3 },
  ],
  [
    'counts special offers in pieces',
    [
      'tehui',
      goods({ counts: 2, billPrice: 10.1 }, { counts: 0, billPrice: 99 }, { counts: 1 }),
      { loadVolumeList: [{ loadVolume: 1 }] },
    ],
    { price: 20.2, count: 3, rebate: '0.00', volume: 2 },
  ],
  [
    "calculates the share of a building site's rebate",
    [
      'gongcheng',
      goods({ counts: 4, singlePrice: 100, loadVolume: 0.3, amount: 10, finishOrder: 2 }),
      { rebatePrice: 90 },
    ],
    { price: 400, count: 4, rebate: '45.00', volume: 1.2 },
  ],
  [
    'gives no rebate when nothing is left of the agreed quantity',
    [
      'gongcheng',
      goods({ counts: 1, singlePrice: 5, amount: 2, finishOrder: 2 }),
      { rebatePrice: 9 },
    ],
    { price: 5, count: 1, rebate: '0.00', volume: 0 },
  ],
])('zoneTotals: %s', (_, args, totals) => {
  expect(zoneTotals(...args)).toEqual(totals);
});
