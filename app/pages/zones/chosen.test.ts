import { type ChosenZoneGoods, zoneTotals } from './chosen';

const goods = (...list: Partial<ChosenZoneGoods>[]) => list as ChosenZoneGoods[];

test.each<[string, Parameters<typeof zoneTotals>, object]>([
  [
    'a package is counted by the set; what has no volume takes no room',
    [
      'taogou',
      goods({ qty: 2, billPriceShow: 100 }, { qty: 1, billPriceShow: 50 }),
      { sets: 3, loadVolumeList: [{ loadVolume: 0.5 }] },
    ],
    { price: 750, count: 3, rebate: '0.00', volume: 3 },
  ],
  [
    'an offer by the piece',
    [
      'tehui',
      goods({ counts: 2, billPrice: 10.1 }, { counts: 0, billPrice: 99 }, { counts: 1 }),
      { loadVolumeList: [{ loadVolume: 1 }] },
    ],
    { price: 20.2, count: 3, rebate: '0.00', volume: 2 },
  ],
  [
    'a building site with its share of the rebate',
    [
      'gongcheng',
      goods({ counts: 4, singlePrice: 100, loadVolume: 0.3, amount: 10, finishOrder: 2 }),
      { rebatePrice: 90 },
    ],
    { price: 400, count: 4, rebate: '45.00', volume: 1.2 },
  ],
  [
    'nothing is left of it, and nothing of the rebate',
    [
      'gongcheng',
      goods({ counts: 1, singlePrice: 5, amount: 2, finishOrder: 2 }),
      { rebatePrice: 9 },
    ],
    { price: 5, count: 1, rebate: '0.00', volume: 0 },
  ],
])('%s', (_, asked, sums) => {
  expect(zoneTotals(...asked)).toEqual(sums);
});
