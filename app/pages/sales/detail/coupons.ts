import type { SalesOrderLine } from '../../../api/records/orders';
import { cents, number } from '../../../ComponentLibrary';

interface Coupon {
  /** Who issued it. */
  source: string;
  couponTitle?: string | number;
  /** Taken off each piece. */
  couponPrice?: number;
  couponCode?: string;
  certificateId?: string;
  retailPrice?: number;
  finalPrice?: number;
}

/** A line on which coupons were redeemed; a trade-in stands in fields of its own. */
export interface CouponLine extends SalesOrderLine {
  couponName?: string;
  couponAmount?: number;
  couponId?: string;
  orderItemCouponList?: Coupon[];
}

const maker = '澜岳栖屿';
const kinds: Record<string, string> = { TEACHER: '蓝笺卡', MEITUAN: '美团到店' };

/** The maker's own coupon. Of several only the first one counts. */
export const makerCoupon = ({ orderItemCouponList = [] }: CouponLine) =>
  orderItemCouponList.find(({ source }) => source === maker);

/** What the trade-in and the maker's coupon take off a line. */
export function offOf(line: CouponLine): number {
  const tradeIn = line.couponName ? number(line.couponAmount) : 0;
  return cents(number(line.backnowledgedQty) * (tradeIn + number(makerCoupon(line)?.couponPrice)));
}

/** What a line cost its buyer after that; nothing when it had neither. */
export const paidFor = (line: CouponLine): number | undefined =>
  line.couponName || makerCoupon(line)
    ? cents(number(line.acknowledgedAmount) - offOf(line))
    : undefined;

export interface Redeemed {
  code?: string;
  /** What it was worth. */
  worth?: string | number;
  kind: string;
}

/** The coupons of others that were redeemed on a line, the trade-in last. */
export function redeemedOn(line: CouponLine): Redeemed[] {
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
