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

/** What one costs this dealer: nothing while it is unknown, null where there is no price. */
export function ownPrice({ product, price }: GoodsRecord, policy?: ChosenPolicy) {
  if (price === undefined) return undefined;
  if (price === null) return null;
  const agent = isFromAgent(product);
  const told = agent ? price.standardPrice : policy?.policyPrice || price.retailPrice;
  const without = agent ? [told] : [policy?.policyPrice, price.retailPrice];
  return without.some(isUnpriced) || !`${told ?? ''}` ? null : told;
}

/** The cart's choice, as long as the product is still offered under it: only then is it billed. */
export function policyFromCart(offered: PricePolicy[], chosen?: ChosenPolicy): PolicyOfLine {
  const at = chosen ? offered.findIndex(({ id }) => isSameKey(id, chosen.id)) : -1;
  const version = offered[at];
  if (!version) return policyOfLine();
  return policyOfLine(
    { ...version, fixedDiscount: chosen?.fixedDiscount ?? version.fixedDiscount },
    at,
  );
}

/** The colour shown. Orders open the page with a product code, which no variant has as its id. */
export const variantOf = ({ infoList, product }: GoodsRecord, id: Id): Variant =>
  byKey(infoList, id, 'id') ?? byKey(infoList, product.id, 'id') ?? { id };
