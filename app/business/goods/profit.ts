import type { Product } from '../../api/records/products';

/** An exact half goes up, also where its binary fraction falls short of it. */
const rounded = (value: number, places: number) =>
  Math.round(Number((value * 10 ** places).toFixed(6))) / 10 ** places;

/** What a dealer may earn on one, in yuan and in percent of the retail price. */
export function profitOf(retailPrice: number, billingPrice: number) {
  if (!retailPrice || !billingPrice || retailPrice <= billingPrice) return { profit: 0, margin: 0 };
  const profit = retailPrice - billingPrice;
  return { profit: rounded(profit, 2), margin: rounded((profit / retailPrice) * 100, 0) };
}

/** What a product's price is compared with; 0 for unknown prices. */
export const compared = (product: Partial<Product>, price: unknown) => ({
  retailPrice: Number(product.retailPriceL) || 0,
  billingPrice: Number(price) || 0,
  jdProductPrice: product.jdProductPrice,
  tmProductPrice: product.tmProductPrice,
});
