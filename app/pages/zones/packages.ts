import type { Id } from '../../api/records/common';

interface PackageLine {
  id: Id;
  productId: Id;
  productName: string;
  productLabel?: string;
  brandName?: string;
  color?: string;
  loadVolume?: number;
  batch?: string;
  /** What is taken off for one, and what one costs in the package and without it. */
  deductShow?: number;
  billPriceShow: number;
  price?: number;
  /** How many of it make one set. */
  qty: number;
}

/** Products that the maker sells together, by the set. */
export interface Package {
  id: Id;
  packageCode: string;
  packageName: string;
  /** "init", "begin" or "end". */
  statusName?: string;
  fwOrgName?: string;
  startDate?: string;
  endDate?: string;
  /** How many sets were sold. */
  total?: number;
  /** What one set costs. */
  amount?: number;
  packageProduct?: string;
  /** How many models it has, and how many pieces one set. */
  productNum?: number;
  productQty?: number;
  productList?: PackageLine[];
  /** How many sets are wanted. */
  buyQty?: number;
}
