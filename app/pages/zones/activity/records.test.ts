import type { ActivityProduct, ActivityRecord } from '../../../api/records/activities';
import { packsOf, pickedOffer } from './records';

const activity = (discountTypeName: string, products: Partial<ActivityProduct>[]) =>
  ({
    id: 7,
    activityName: '换新',
    activityType: '认购',
    discountTypeName,
    productDtoList: products.map((product, at) => ({ id: at + 1, ...product })),
  }) as ActivityRecord;

const sets = [
  { packageCode: 'B', packageNum: 2 },
  { packageCode: 'A', packageNum: 1 },
  { packageCode: 'B', packageNum: 1 },
];

const listed = (
  of: ActivityRecord,
  picked: number[],
  entered: Record<string, number> = {},
  gone: number[] = [],
) =>
  packsOf(of).map(pack =>
    pickedOffer(
      pack,
      picked,
      key => entered[key],
      id => gone.includes(Number(id)),
    )?.list.map(({ id, buyNum }) => [id, buyNum]),
  );

test.each<[string, Parameters<typeof listed>, unknown]>([
  [
    'each package by itself, by the set',
    [activity('套购', sets), [1, 3], { '7 B': 3 }],
    [
      [
        [1, 6],
        [3, 3],
      ],
      undefined,
    ],
  ],
  [
    'the same across categories',
    [activity('跨品类套购', sets), [2], { '7 A': 2 }],
    [undefined, [[2, 2]]],
  ],
  [
    'a package of which something is sold out',
    [activity('套购', sets), [1, 3], {}, [3]],
    [undefined, undefined],
  ],
  [
    'a combination as it was put together',
    [activity('组合购', [{}, {}, {}]), [1, 2, 3], { 1: 2, 3: 4 }],
    [
      [
        [1, 2],
        [3, 4],
      ],
    ],
  ],
  [
    'single products, never less than the least',
    [activity('直降', [{ purchaseMinLimitQty: 2 }, {}, {}]), [1, 2, 3], { 1: 1, 2: 5 }, [3]],
    [
      [
        [1, 2],
        [2, 5],
      ],
    ],
  ],
  ['an activity without products', [activity('直降', []), []], []],
])('%s', (_, asked, lists) => {
  expect(listed(...asked)).toEqual(lists);
});
