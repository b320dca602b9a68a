import type { Id } from '../../api/records/common';
import type { Product } from '../../api/records/products';

let last: Product | undefined;

/** Keeps what a list knows of the product that is being opened, so that its page begins with it. */
export function glanceAt(product: Product) {
  last = product;
}

export const glanced = (productId?: Id, orgId?: Id) =>
  last && `${last.id}` === `${productId}` && `${last.orgId}` === `${orgId}` ? last : undefined;
