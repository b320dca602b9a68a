import type { Id } from '../../api/records/common';
import type { Product } from '../../api/records/products';
import { session } from '../../core/store';

/** Prices are those of one account. */
const user = () => session().account?.account;

let last: { product: Product; seenBy?: string } | undefined;

/** Keeps what a list knows of the product that is being opened, so that its page begins with it. */
export function glanceAt(product: Product) {
  last = { product, seenBy: user() };
}

export function glanced(productId?: Id, orgId?: Id): Product | undefined {
  const { product, seenBy } = last ?? {};
  const same = `${product?.id}` === `${productId}` && `${product?.orgId}` === `${orgId}`;
  return same && seenBy === user() ? product : undefined;
}
