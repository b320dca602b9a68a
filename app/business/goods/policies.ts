import type { PricePolicy } from '../../api/records/products';
import { joined, phrase } from '../../components/screen/phrases';
import { formatPrice } from '../../core/CommonUtils';

/** A selected policy, with the price of one piece under it. */
export interface ChosenPolicy extends PricePolicy {
  policyPrice?: number;
}

export interface PolicyOfLine {
  /** Index among the product's policies; -1 for none. */
  select: number;
  policy?: ChosenPolicy;
  canQuantity?: number;
  remain?: number;
  fixedDiscount?: number;
  /** The policy's id, which is sent with the order. */
  zhenceid?: PricePolicy['id'];
}

const cents = (amount: number) => Math.round((amount + Number.EPSILON) * 100) / 100;

/** The price of one piece, not rounded to cents: only the amount of all pieces is rounded. */
export function policyPrice({ price, fixedDiscount }: PricePolicy): number {
  const invoiced = cents(Number(price));
  return invoiced - (invoiced * (Number(fixedDiscount) || 0)) / 100;
}

/**
 * All policy fields of a line. Without a policy they are undefined, so that none of the previous
 * policy stays.
 */
export function policyOfLine(policy?: PricePolicy, select = -1): PolicyOfLine {
  if (!policy) {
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
    policy: { ...policy, policyPrice: policyPrice(policy) },
    canQuantity: policy.canQuantity,
    remain: policy.remain,
    fixedDiscount: Number(policy.fixedDiscount),
    zhenceid: policy.id,
  };
}

export const policyName = ({ policyName, versionCode }: PricePolicy) =>
  `${policyName ?? ''}${phrase`[${versionCode}]`}`;

export const policyTerms = ({ discount, reduce, price }: PricePolicy) =>
  `折扣 ${formatPrice(discount)}%，直扣 ￥${formatPrice(reduce)}，开票价 ￥${formatPrice(price)}`;

export const policyQuantities = ({ total, canQuantity, remain }: PricePolicy) =>
  joined(
    '，',
    phrase`总数量 ${total}`,
    phrase`可购数量 ${canQuantity}`,
    phrase`已购数量 ${remain}`,
  );
