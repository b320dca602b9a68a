import { combinationFault } from './combination';

const minimumMessage = '该组合活动的挂机和柜机的数量的起订量分别为1和2';
const ratioMessage = '该组合活动的挂机和柜机的数量要满足1:2的比例';

/** Two products of group A, and one of group B, of which a package contains twice as many. */
const lines = (quantityControl: number, [firstOfA = 0, secondOfA = 0, onlyOfB = 0]: number[]) => [
  {
    productGroup: 'A',
    productGroupRemark: '挂机',
    packageNum: 1,
    quantityControl,
    count: firstOfA,
  },
  {
    productGroup: 'B',
    productGroupRemark: '柜机',
    packageNum: '2',
    quantityControl,
    count: onlyOfB,
  },
  {
    productGroup: 'A',
    productGroupRemark: '挂机',
    packageNum: 1,
    quantityControl,
    count: secondOfA,
  },
];

test.each([
  [0, [1, 1, 4], undefined],
  [0, [2, 0, 3], ratioMessage],
  [0, [0, 0, 0], ratioMessage],
  [2, [1, 0, 1], ratioMessage],
  [1, [1, 0, 5], undefined],
  [1, [0, 0, 5], minimumMessage],
  [1, [1, 0, 1], minimumMessage],
])(
  'combinationFault: with quantityControl %s, quantities %j return %s',
  (control, counts, refusal) => {
    expect(combinationFault(lines(control, counts), ({ count }) => count)).toBe(refusal);
  },
);

test('combinationFault: a single group takes any quantity except 0', () => {
  const [only] = lines(0, [3]);
  const faultOf = (count: number) =>
    combinationFault(only ? [{ ...only, packageNum: 2, count }] : [], line => line.count);
  expect([faultOf(3), faultOf(0)]).toEqual([undefined, '该组合活动的挂机的数量要满足2的比例']);
});
