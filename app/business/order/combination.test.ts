import { combinationFault } from './combination';

const least = '该组合活动的挂机和柜机的数量的起订量分别为1和2';
const ratio = '该组合活动的挂机和柜机的数量要满足1:2的比例';

/** Two products of the first group, and one of the second, of which a package has twice as many. */
const lines = (quantityControl: number, [one = 0, another = 0, second = 0]: number[]) => [
  { productGroup: 'A', productGroupRemark: '挂机', packageNum: 1, quantityControl, count: one },
  {
    productGroup: 'B',
    productGroupRemark: '柜机',
    packageNum: '2',
    quantityControl,
    count: second,
  },
  { productGroup: 'A', productGroupRemark: '挂机', packageNum: 1, quantityControl, count: another },
];

test.each([
  [0, [1, 1, 4], undefined],
  [0, [2, 0, 3], ratio],
  [0, [0, 0, 0], ratio],
  [2, [1, 0, 1], ratio],
  [1, [1, 0, 5], undefined],
  [1, [0, 0, 5], least],
  [1, [1, 0, 1], least],
])('under control %s, %j pieces are refused with %s', (control, counts, refusal) => {
  expect(combinationFault(lines(control, counts), ({ count }) => count)).toBe(refusal);
});

test('a combination of one group takes any number of it, but not none', () => {
  const [only] = lines(0, [3]);
  const told = (count: number) =>
    combinationFault(only ? [{ ...only, packageNum: 2, count }] : [], line => line.count);
  expect([told(3), told(0)]).toEqual([undefined, '该组合活动的挂机的数量要满足2的比例']);
});
