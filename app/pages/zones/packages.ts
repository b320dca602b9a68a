import type { GoodsPackage } from '../../api/records/zones';

/** A package in a list, with how many sets of it are wanted. */
export interface ProductPackage extends GoodsPackage {
  buyQty?: number;
}
