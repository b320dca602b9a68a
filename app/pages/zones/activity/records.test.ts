import type { ActivityProduct, ActivityRecord } from '../../../api/records/activities';
import { packsOf, pickedOffer } from './records';

const activity = (discountTypeName: string, products: Partial<ActivityProduct>[]) =>
  ({
    id: 7,
    activityName: '换新',
    activityType: '认购',
    discountTypeName,
    productDtoList: products.map((product, index) => ({ id: index + 1, ...product })),
  }) as ActivityRecord;

const sets = [
  { packageCode: 'B', packageNum: 2 },
  { packageCode: 'A', packageNum: 1 },
  { packageCode: 'B', packageNum: 1 },
];

const selectedQuantities = (
  record: ActivityRecord,
  selectedIds: number[],
  quantities: Record<string, number> = {},
  soldOutIds: number[] = [],
) =>
  packsOf(record).map(pack =>
    pickedOffer(
      pack,
      selectedIds,
      key => quantities[key],
      id => soldOutIds.includes(Number(id)),
    )?.list.map(({ id, buyNum }) => [id, buyNum]),
  );

test.each<[string, Parameters<typeof selectedQuantities>, unknown]>([
  [
    'multiplies the products of a package by the number of sets',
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
    'does the same for packages across categories',
    [activity('跨品类套购', sets), [2], { '7 A': 2 }],
    [undefined, [[2, 2]]],
  ],
  [
    'is undefined when a product of the package is sold out',
    [activity('套购', sets), [1, 3], {}, [3]],
    [undefined, undefined],
  ],
  [
    'uses the entered quantities of a combination',
    [activity('组合购', [{}, {}, {}]), [1, 2, 3], { 1: 2, 3: 4 }],
    [
      [
        [1, 2],
        [3, 4],
      ],
    ],
  ],
  [
    'raises separate products to their minimum, and omits those that are sold out',
    [activity('直降', [{ purchaseMinLimitQty: 2 }, {}, {}]), [1, 2, 3], { 1: 1, 2: 5 }, [3]],
    [
      [
        [1, 2],
        [2, 5],
      ],
    ],
  ],
  ['returns nothing for an activity without products', [activity('直降', []), []], []],
])('pickedOffer: %s', (_, args, expected) => {
  expect(selectedQuantities(...args)).toEqual(expected);
});
