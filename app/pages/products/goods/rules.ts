import type { Id } from '../../../api/records/common';
import type { PricePolicy, Variant } from '../../../api/records/products';
import {
  type ChosenPolicy,
  type PolicyOfLine,
  policyOfLine,
} from '../../../business/goods/policies';
import { isFromAgent, isUnpriced } from '../../../business/goods/pricesAndStock';
import { byKey, isSameKey } from '../../../core/CommonUtils';
import type { GoodsRecord } from './records';

/** The price of one piece for this dealer: undefined while it is loading, null if there is none. */
export function unitPrice({ product, price, activity }: GoodsRecord, policy?: ChosenPolicy) {
  if (activity) return activity.detail.billPrice ?? null;
  if (price === undefined) return undefined;
  if (price === null) return null;
  const fromAgent = isFromAgent(product);
  const amount = fromAgent ? price.standardPrice : policy?.policyPrice || price.retailPrice;
  const relevantPrices = fromAgent ? [amount] : [policy?.policyPrice, price.retailPrice];
  return relevantPrices.some(isUnpriced) || !`${amount ?? ''}` ? null : amount;
}

/** The policy from the cart, unless it isn't offered any more: then it wouldn't be billed. */
export function policyFromCart(policies: PricePolicy[], cartPolicy?: ChosenPolicy): PolicyOfLine {
  const index = cartPolicy ? policies.findIndex(({ id }) => isSameKey(id, cartPolicy.id)) : -1;
  const version = policies[index];
  if (!version) return policyOfLine();
  return policyOfLine(
    { ...version, fixedDiscount: cartPolicy?.fixedDiscount ?? version.fixedDiscount },
    index,
  );
}

/** The selected colour. Orders open the page with a product code, which isn't a colour's id. */
export const variantOf = ({ infoList, product }: GoodsRecord, id: Id): Variant =>
  byKey(infoList, id, 'id') ?? byKey(infoList, product.id, 'id') ?? { id };
