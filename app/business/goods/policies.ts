import type { PricePolicy } from '../../api/records/products';
import { joined, phrase } from '../../components/screen/phrases';
import { formatPrice } from '../../core/CommonUtils';

/** A policy as chosen, with what one costs under it. */
export interface ChosenPolicy extends PricePolicy {
  policyPrice?: number;
}

/** What a line of a cart or an order keeps of its policy. */
export interface PolicyOfLine {
  /** Its place among the product's policies; -1 for none. */
  select: number;
  policy?: ChosenPolicy;
  canQuantity?: number;
  remain?: number;
  fixedDiscount?: number;
  /** Sent with the order. */
  zhenceid?: PricePolicy['id'];
}

const cents = (amount: number) => Math.round((amount + Number.EPSILON) * 100) / 100;

/** What one costs, to fractions of a cent: amounts are rounded once, for all that is bought. */
export function policyPrice({ price, fixedDiscount }: PricePolicy): number {
  const invoiced = cents(Number(price));
  return invoiced - (invoiced * (Number(fixedDiscount) || 0)) / 100;
}

/** All of a line's policy fields for a choice, so that none is left of the one before. */
export function policyOfLine(chosen?: PricePolicy, select = -1): PolicyOfLine {
  if (!chosen) {
    const none = undefined;
    return {
      select: -1,
      policy: none,
      canQuantity: none,
      remain: none,
      fixedDiscount: none,
      zhenceid: none,
    };
  }
  return {
    select,
    policy: { ...chosen, policyPrice: policyPrice(chosen) },
    canQuantity: chosen.canQuantity,
    remain: chosen.remain,
    fixedDiscount: Number(chosen.fixedDiscount),
    zhenceid: chosen.id,
  };
}

export const policyName = ({ policyName, versionCode }: PricePolicy) =>
  `${policyName ?? ''}${phrase`[${versionCode}]`}`;

export const policyTerms = ({ discount, reduce, price }: PricePolicy) =>
  `折扣 ${formatPrice(discount)}%，直扣 ￥${formatPrice(reduce)}，开票价 ￥${formatPrice(price)}`;

export const policyRoom = ({ total, canQuantity, remain }: PricePolicy) =>
  joined(
    '，',
    phrase`总数量 ${total}`,
    phrase`可购数量 ${canQuantity}`,
    phrase`已购数量 ${remain}`,
  );
