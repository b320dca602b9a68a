import type { Id } from '../../api/records/common';
import type { Product } from '../../api/records/products';
import { session } from '../../core/store';

/** Prices differ by account. */
const currentAccount = () => session().account?.account;

let latest: { product: Product; seenBy?: string } | undefined;

/** Stores what a list has loaded of a product, so that the product's page can show it at once. */
export function setProductPreview(product: Product) {
  latest = { product, seenBy: currentAccount() };
}

export function productPreview(productId?: Id, orgId?: Id): Product | undefined {
  const { product, seenBy } = latest ?? {};
  const isSameProduct = `${product?.id}` === `${productId}` && `${product?.orgId}` === `${orgId}`;
  return isSameProduct && seenBy === currentAccount() ? product : undefined;
}
