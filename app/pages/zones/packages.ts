import type { GoodsPackage } from '../../api/records/zones';

/** A package in a list, with the chosen number of sets. */
export interface ProductPackage extends GoodsPackage {
  buyQty?: number;
}
