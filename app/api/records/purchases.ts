import type { Id } from './common';

export interface PurchaseLine {
  productCode: Id;
  model: string;
  colour?: string;
  price?: number;
  /** Quantities: ordered, received, sent, and still to be received. */
  orderedQty: number;
  shippedQty: number;
  outQty?: number;
  waitStockBQty: number;
  materialGroupName?: string;
}

/** A purchase that the dealer receives into its stock. */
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
  /** The order's number in the maker's back end. Missing for goods from an agent's own stock. */
  b2bOrderNumber?: string;
  purchaseOrderItem?: PurchaseLine[];
}
