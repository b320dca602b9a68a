import type { Id } from '../../../api/records/common';
import type { SalesOrderLine } from '../../../api/records/sales';
import { cents, number } from '../../../ComponentLibrary';

const maker = '澜岳栖屿';
const kinds: Record<string, string> = { TEACHER: '蓝笺卡', MEITUAN: '美团到店' };

/** The maker's own coupon. Of several only the first one counts. */
export const makerCoupon = ({ orderItemCouponList = [] }: SalesOrderLine) =>
  orderItemCouponList.find(({ source }) => source === maker);

/** What the trade-in and the maker's coupon take off a line. */
export function offOf(line: SalesOrderLine): number {
  const tradeIn = line.couponName ? number(line.couponAmount) : 0;
  return cents(number(line.backnowledgedQty) * (tradeIn + number(makerCoupon(line)?.couponPrice)));
}

/** What a line cost its buyer after that; nothing when it had neither. */
export const paidFor = (line: SalesOrderLine): number | undefined =>
  line.couponName || makerCoupon(line)
    ? cents(number(line.acknowledgedAmount) - offOf(line))
    : undefined;

export interface RedeemedCoupon {
  code?: Id;
  /** What it was worth. */
  worth?: Id;
  kind: string;
}

/** The coupons of others that were redeemed on a line, the trade-in last. */
export function redeemedOn(line: SalesOrderLine): RedeemedCoupon[] {
  const { orderItemCouponList = [], couponName, couponAmount, couponId, backnowledgedQty } = line;
  const others = orderItemCouponList
    .filter(({ source }) => source !== maker)
    .map(({ source, couponTitle, couponCode, certificateId, retailPrice, finalPrice }) => ({
      code: certificateId ?? couponCode,
      worth:
        source === 'TEACHER'
          ? cents(number(backnowledgedQty) * (number(retailPrice) - number(finalPrice)))
          : couponTitle,
      kind: kinds[source] ?? source,
    }));
  const tradeIn = { code: couponId, worth: couponAmount, kind: '以旧换新' };
  return couponName ? [...others, tradeIn] : others;
}
