import { refuse } from '../kit';
import type { Product } from './products';

/** Rounded to cents, as on invoices. */
export const toCents = (amount: number) => Math.round((amount + Number.EPSILON) * 100) / 100;

/** Without the tiny faults of binary fractions. */
export const roundedSum = (amounts: number[]) =>
  toCents(amounts.reduce((total, amount) => total + amount, 0));

/** The discount in percent that every dealer gets on the list price. */
export const fixedDiscount = 3;

/** The maker's price per piece for dealers, with or without a policy; -1: no price yet. */
export function makerPrice(product: Product, policyId?: unknown): number {
  if (product.unpriced) return -1;
  const policy = product.policies.find(({ id }) => `${id}` === `${policyId}`);
  if (!policy) return toCents(product.price * (1 - fixedDiscount / 100));
  return toCents(policy.price * (1 - policy.fixedDiscount / 100));
}

/** A product's policies with their prices, in which the discount is already included. */
export const netPolicies = (product: Product) =>
  product.policies.map(policy => ({
    ...policy,
    price: makerPrice(product, policy.id),
    fixedDiscount: 0,
  }));

/** An agent's price per piece for distributors. */
export const agentPrice = ({ price, unpriced }: Product) =>
  unpriced ? -1 : Math.round(price * 1.04);

/** The range of retail prices that dealers are allowed to ask. A few products have none. */
export function retailRule({ retailPrice, modelId }: Product) {
  if (modelId % 9 === 8) return { type: 0 };
  const [lowest, highest] = [0.9, 1.2];
  return {
    type: 1,
    money: retailPrice,
    min: toCents(retailPrice * lowest),
    max: toCents(retailPrice * highest),
    haveRetailL: 1,
    bei: `${lowest}-${highest}`,
  };
}

/** Refuses retail prices outside the allowed range. */
export function checkRetailPrice(product: Product, retailPrice: unknown) {
  const rule = retailRule(product);
  const price = Number(retailPrice);
  if (!retailPrice) refuse(`【${product.model}】缺少零售价格`);
  if (rule.type && !(price >= Number(rule.min) && price <= Number(rule.max)))
    refuse(`【${product.model}】的零售价格不在允许范围内`);
}

/** The rebate per piece, which is paid later. */
export const rebate = ({ price, modelId }: Product) =>
  modelId % 3 === 1 ? Math.round(price * 0.03) : 0;
