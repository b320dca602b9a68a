import type { Id } from './common';

export interface PurchaseLine {
  productCode: Id;
  model: string;
  colour?: string;
  price?: number;
  /** Ordered, taken in, sent, and still to be taken in. */
  orderedQty: number;
  shippedQty: number;
  outQty?: number;
  waitStockBQty: number;
  materialGroupName?: string;
}

/** What the dealer has bought, and takes into its stock. */
export interface Purchase {
  id: Id;
  documentNum: string;
  statusValue: string;
  orgName?: string;
  orgCode?: string;
  supplierCode?: string;
  supplierName?: string;
  deliveryTypeCode: string;
  deliveryTypeTitleValue?: string;
  soNum?: string;
  documentDate: string;
  /** By which the maker's back end knows it. */
  b2bOrderNumber: string;
  purchaseOrderItem?: PurchaseLine[];
}
