import type { SalesOrderLine } from '../../../api/records/sales';
import { paidFor, redeemedOn } from './coupons';

const line = (changes: Partial<SalesOrderLine>): SalesOrderLine => ({
  itemId: 1,
  productCode: '1',
  model: 'BCD-258',
  backnowledgedPrice: 500,
  backnowledgedQty: 2,
  acknowledgedAmount: 1000,
  ...changes,
});
const tradeIn = { couponName: '以旧换新', couponAmount: 50, couponId: 'H1' };
const own = (couponPrice: number) => ({ source: '澜岳栖屿', couponTitle: '家装券', couponPrice });
const traded = { code: 'H1', worth: 50, kind: '以旧换新' };

test.each([
  ['nothing', line({}), undefined, []],
  ['a trade-in', line(tradeIn), 900, [traded]],
  ["two of the maker's own", line({ orderItemCouponList: [own(30), own(100)] }), 940, []],
  [
    'both, beside those of others',
    line({
      ...tradeIn,
      orderItemCouponList: [
        own(30),
        { source: 'TEACHER', couponCode: 'L1', retailPrice: 500, finalPrice: 460 },
        { source: 'MEITUAN', couponCode: 'M1', certificateId: 'M2', couponTitle: '满减' },
        { source: '抖音', couponCode: 'D1', couponTitle: '9折' },
      ],
    }),
    840,
    [
      { code: 'L1', worth: 80, kind: '蓝笺卡' },
      { code: 'M2', worth: '满减', kind: '美团到店' },
      { code: 'D1', worth: '9折', kind: '抖音' },
      traded,
    ],
  ],
])('what is paid with %s', (_, sold, paid, redeemed) => {
  expect(paidFor(sold)).toBe(paid);
  expect(redeemedOn(sold)).toEqual(redeemed);
});
