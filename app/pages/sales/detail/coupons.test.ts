import type { SalesOrderLine } from '../../../api/records/sales';
import { paidAmountOf, redeemedCoupons } from './coupons';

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
const makerCoupon = (couponPrice: number) => ({
  source: '澜岳栖屿',
  couponTitle: '家装券',
  couponPrice,
});
const redeemedTradeIn = { code: 'H1', discount: 50, kind: '以旧换新' };

test.each([
  ['no coupons', line({}), undefined, []],
  ['a trade-in coupon', line(tradeIn), 900, [redeemedTradeIn]],
  [
    'two coupons of the maker',
    line({ orderItemCouponList: [makerCoupon(30), makerCoupon(100)] }),
    940,
    [],
  ],
  [
    'coupons of all kinds',
    line({
      ...tradeIn,
      orderItemCouponList: [
        makerCoupon(30),
        { source: 'TEACHER', couponCode: 'L1', retailPrice: 500, finalPrice: 460 },
        { source: 'MEITUAN', couponCode: 'M1', certificateId: 'M2', couponTitle: '满减' },
        { source: '抖音', couponCode: 'D1', certificateId: '', couponTitle: '9折' },
      ],
    }),
    840,
    [
      { code: 'L1', discount: 80, kind: '蓝笺卡' },
      { code: 'M2', discount: '满减', kind: '美团到店' },
      { code: 'D1', discount: '9折', kind: '抖音' },
      redeemedTradeIn,
    ],
  ],
])('paidAmountOf, redeemedCoupons: read a line with %s', (_, orderLine, paid, redeemed) => {
  expect(paidAmountOf(orderLine)).toBe(paid);
  expect(redeemedCoupons(orderLine)).toEqual(redeemed);
});
