import type { Id } from './common';
import type { Lading } from './orders';

/** A line of a document that moves stock, or changes its grade. */
export interface StockDocumentLine extends Lading {
  productCode: Id;
  model: string;
  colour?: string;
  /** The grade; which field contains it depends on the list. */
  invStatus?: string;
  invStatusName?: string;
  invStatusTypeName?: string;
  /** Its new grade. */
  alertInvStatusName?: string;
  alertInvStatusTypeName?: string;
  bdemandQty?: Id;
  bDemandQty?: Id;
  statusName?: string;
  /** The number of pieces that the warehouse has confirmed. */
  erpQty?: Id;
}

/** A change of the dealer's stock that is neither purchase nor sale, for example a new grade or a gift. */
export interface StockAdjustment {
  documentNum: string;
  transactionType: string;
  transactionTypeName?: string;
  statusName: string;
  wmrInWarehouseName?: string;
  documentDate: string;
  /** "04": delivered to a person who has signed for it. */
  deliveryMode?: string;
  staItems?: StockDocumentLine[];
}

/** Goods on their way from one of the dealer's warehouses to another. */
export interface StockTransfer {
  documentNum: string;
  orderCode: string;
  statusName: string;
  wmrOutWarehouseName: string;
  wmrInWarehouseName: string;
  documentDate: string;
  /** When the transfer was completed. */
  inDate?: string;
  message?: string;
  staItems?: StockDocumentLine[];
}

/** A transfer with its receiver, and where the goods are. */
export interface StockTransferDetail extends StockTransfer {
  orgName?: string;
  address?: string;
  deliveryModeName?: string;
  contact?: string;
  phone?: string;
  omsOrderStatus?: { orderStatusName: string; wmrInWarehouseName: string; createDate: string }[];
}
