import type { Product } from '../../api/records/products';

/** Rounds halves up, even if their binary value is slightly smaller. */
const round = (value: number, places: number) =>
  Math.round(Number((value * 10 ** places).toFixed(6))) / 10 ** places;

/** What a dealer can earn with one piece, in yuan and in percent of the retail price. */
export function profitOf(retailPrice: number, billingPrice: number) {
  if (!retailPrice || !billingPrice || retailPrice <= billingPrice) return { profit: 0, margin: 0 };
  const profit = retailPrice - billingPrice;
  return { profit: round(profit, 2), margin: round((profit / retailPrice) * 100, 0) };
}

/** The prices that are compared; 0 if a price is unknown. */
export const priceComparison = (product: Partial<Product>, price: unknown) => ({
  retailPrice: Number(product.retailPriceL) || 0,
  billingPrice: Number(price) || 0,
  jdProductPrice: product.jdProductPrice,
  tmProductPrice: product.tmProductPrice,
});
