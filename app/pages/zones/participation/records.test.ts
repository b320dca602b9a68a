import dayjs from 'dayjs';
import type { Participation } from '../../../api/records/activities';
import { claimCounts, claimedLines, claimState, piecesLeft } from './records';

const now = dayjs('2026-03-10 12:00:00');
const subscription = { activityType: '认购', transferExpireDateDesc: '2026-03-20 23:59:59' };
const record = (fields: object) =>
  ({
    actPro: subscription,
    transFlag: 0,
    status: 0,
    statusName: '已付款',
    ...fields,
  }) as Participation;
const unpaid = (deadline: string) => ({
  statusName: '待付款',
  transFlag: 3,
  purchasePaymentTimeLimitStr: deadline,
});

test.each<[string, object, string[]]>([
  ['paid', {}, ['orderable']],
  ['ordered in part', { transFlag: 11 }, ['orderable']],
  ['all ordered', { transFlag: 1 }, []],
  ['being ordered', { transFlag: 2 }, []],
  ['no longer valid', { status: 1 }, []],
  ['a snap-up', { actPro: { activityType: '抢购' } }, []],
  ['expired', { actPro: { ...subscription, transferExpireDateDesc: '2026-03-10' } }, ['expired']],
  ['expired, but ordered in part', { transFlag: 11, actPro: { activityType: '认购' } }, []],
  ['unpaid', unpaid('2026-03-10 12:00:01'), ['payable', 'due']],
  ['overdue', unpaid('2026-03-10 12:00:00'), ['late']],
])('claimState: returns what can be done with a claim that is %s', (_, fields, expected) => {
  const states = Object.entries(claimState(record(fields), now));
  expect(states.filter(([, value]) => value).map(([name]) => name)).toEqual(expected);
});

const line = (productGroup: string, buyNum: number, transNum = 0) => ({
  productGroup,
  buyNum,
  transNum,
  packageNum: productGroup === 'B' ? 1 : 2,
  actPro: {},
});

test.each<[string, object, boolean, [number, number]]>([
  ['pieces of separate products', { discountTypeName: '直降', buyNum: 4 }, false, [4, 0]],
  [
    'sets of a package',
    { discountTypeName: '套购', buyNum: 6, packageNum: 2, slaveList: [line('', 6, 2)] },
    false,
    [3, 1],
  ],
  [
    'all pieces of a combination',
    { discountTypeName: '组合购', slaveList: [line('A', 4), line('A', 2, 2), line('B', 3, 1)] },
    false,
    [9, 3],
  ],
  [
    'sets of a combination for agents',
    { discountTypeName: '组合购', slaveList: [line('2', 5), line('1', 4), line('1', 2, 2)] },
    true,
    [3, 1],
  ],
])('claimCounts: counts %s', (_, fields, asAgent, counts) => {
  expect(claimCounts(record(fields), asAgent)).toEqual(counts);
});

test('piecesLeft: adds up all products of a combination', () => {
  const slaveList = [line('A', 2, 2), line('A', 1), line('B', 2, 1)];
  const combination = { discountTypeName: '组合购', buyNum: 2, transNum: 2, slaveList };
  expect(piecesLeft(record(combination))).toBe(2);
});

test.each([undefined, [], [line('', 1)]])(
  'claimedLines: reads a separate product from the claim itself if `slaveList` is %j',
  slaveList => {
    const actPro = { productCode: 'A1', rebateMoney: 5 };
    const claim = record({ buyNum: 3, billPrice: 90, actPro, slaveList });
    expect(claimedLines(claim)).toMatchObject([
      { productCode: 'A1', buyQty: 3, billPrice: 90, rebateMoney: 5 },
    ]);
  },
);
