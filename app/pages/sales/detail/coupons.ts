import type { Id } from '../../../api/records/common';
import type { SalesOrderLine } from '../../../api/records/sales';
import { roundToCents, toNumber } from '../../../ComponentLibrary';

const makerName = '澜岳栖屿';
const couponKinds: Record<string, string> = { TEACHER: '蓝笺卡', MEITUAN: '美团到店' };

/** The maker's own coupon. Of several only the first one counts. */
export const makerCoupon = ({ orderItemCouponList = [] }: SalesOrderLine) =>
  orderItemCouponList.find(({ source }) => source === makerName);

/** The discount on a line: the trade-in and the maker's coupon. */
export function discountOf(line: SalesOrderLine): number {
  const tradeIn = line.couponName ? toNumber(line.couponAmount) : 0;
  return roundToCents(
    toNumber(line.backnowledgedQty) * (tradeIn + toNumber(makerCoupon(line)?.couponPrice)),
  );
}

/** The amount that the buyer paid for a line; undefined if there was no such discount. */
export const paidAmountOf = (line: SalesOrderLine): number | undefined =>
  line.couponName || makerCoupon(line)
    ? roundToCents(toNumber(line.acknowledgedAmount) - discountOf(line))
    : undefined;

export interface RedeemedCoupon {
  code?: Id;
  /** An amount, or the coupon's title. */
  discount?: Id;
  kind: string;
}

/** All other coupons that were redeemed for a line. The trade-in is last. */
export function redeemedCoupons(line: SalesOrderLine): RedeemedCoupon[] {
  const { orderItemCouponList = [], couponName, couponAmount, couponId, backnowledgedQty } = line;
  const otherCoupons = orderItemCouponList
    .filter(({ source }) => source !== makerName)
    .map(({ source, couponTitle, couponCode, certificateId, retailPrice, finalPrice }) => ({
      code: certificateId || couponCode,
      discount:
        source === 'TEACHER'
          ? roundToCents(
              toNumber(backnowledgedQty) * (toNumber(retailPrice) - toNumber(finalPrice)),
            )
          : couponTitle,
      kind: couponKinds[source] ?? source,
    }));
  const tradeIn = { code: couponId, discount: couponAmount, kind: '以旧换新' };
  return couponName ? [...otherCoupons, tradeIn] : otherCoupons;
}
