import dayjs from 'dayjs';
import type { Participation } from '../../../api/records/activities';
import { claimCounts, claimedLines, claimStanding, piecesLeft } from './records';

const now = dayjs('2026-03-10 12:00:00');
const secured = { activityType: '认购', transferExpireDateDesc: '2026-03-20 23:59:59' };
const record = (more: object) =>
  ({ actPro: secured, transFlag: 0, status: 0, statusName: '已付款', ...more }) as Participation;
const due = (moment: string) => ({
  statusName: '待付款',
  transFlag: 3,
  purchasePaymentTimeLimitStr: moment,
});

test.each<[string, object, string[]]>([
  ['paid', {}, ['orderable']],
  ['ordered in part', { transFlag: 11 }, ['orderable']],
  ['all ordered', { transFlag: 1 }, []],
  ['on its way into an order', { transFlag: 2 }, []],
  ['no longer valid', { status: 1 }, []],
  ['ordered at once', { actPro: { activityType: '抢购' } }, []],
  [
    'too late to order',
    { actPro: { ...secured, transferExpireDateDesc: '2026-03-10' } },
    ['expired'],
  ],
  ['too late, but ordered', { transFlag: 11, actPro: { activityType: '认购' } }, []],
  ['to be paid', due('2026-03-10 12:00:01'), ['payable', 'due']],
  ['not paid in time', due('2026-03-10 12:00:00'), ['late']],
])('%s', (_, more, standing) => {
  const found = Object.entries(claimStanding(record(more), now));
  expect(found.filter(([, is]) => is).map(([name]) => name)).toEqual(standing);
});

const line = (productGroup: string, buyNum: number, transNum = 0) => ({
  productGroup,
  buyNum,
  transNum,
  packageNum: productGroup === 'B' ? 1 : 2,
  actPro: {},
});

test.each<[string, object, boolean, [number, number]]>([
  ['pieces', { discountTypeName: '直降', buyNum: 4 }, false, [4, 0]],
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
    'its sets, as an agent counts them',
    { discountTypeName: '组合购', slaveList: [line('2', 5), line('1', 4), line('1', 2, 2)] },
    true,
    [3, 1],
  ],
])('counts %s', (_, more, asAgent, counts) => {
  expect(claimCounts(record(more), asAgent)).toEqual(counts);
});

test('something is left of a combination whose first product is all ordered', () => {
  const slaveList = [line('A', 2, 2), line('A', 1), line('B', 2, 1)];
  const combination = { discountTypeName: '组合购', buyNum: 2, transNum: 2, slaveList };
  expect(piecesLeft(record(combination))).toBe(2);
});

test.each([undefined, [], [line('', 1)]])(
  'what is sold by itself stands in the record, not in %j',
  slaveList => {
    const actPro = { productCode: 'A1', rebateMoney: 5 };
    const one = record({ buyNum: 3, billPrice: 90, actPro, slaveList });
    expect(claimedLines(one)).toMatchObject([
      { productCode: 'A1', buyQty: 3, billPrice: 90, rebateMoney: 5 },
    ]);
  },
);
