import type { Id } from './common';
import type { StockRow } from './stock';

interface SharedReturnLine {
  zzprdmodel: string;
  billPrice: string | number;
  erpQty: string | number;
}

export interface SharedReturn {
  voucher: string;
  statusName: string;
  orgName: string;
  createdDate: string;
  returnWarehouseName: string;
  itemInfoList?: SharedReturnLine[];
}

export interface MakerReturn {
  id: Id;
  returnCode: string;
  statusName: string;
  source?: string;
  /** The order in which the goods were bought. */
  orderCode?: string;
  orderTypeName?: string;
  orgName?: string;
  createdDateStr?: string;
  createUserId?: Id;
  createUserName?: string;
  reasons?: string;
  returnOrderItemList?: {
    productId?: Id;
    productModel: string;
    orderQty?: Id;
    returnQty?: Id;
    price?: number;
    brand?: string;
    productVolume?: number;
  }[];
}

/** The document for receiving returned goods in a warehouse. */
export interface ReturnReceipt {
  documentNum: string;
  statusName?: string;
  wmrInWarehouseName?: string;
  documentDate?: string;
}

export interface GoodsReturnLine {
  productCode: Id;
  model: string;
  bprice?: number;
  borderedQty?: number;
  brand?: string;
  colour?: string;
  volume?: number;
  shippedBqty?: number;
  waitStockBQty?: number;
}

/** A return at the gateway, for the buyer or the seller. */
export interface GoodsReturn {
  documentNum: string;
  statusName: string;
  documentTypeName?: string;
  itemList?: GoodsReturnLine[];
  userAccount?: string;
  userName?: string;
  documentDate?: string;
  orgName?: string;
  message?: string;
  /** The number of the sale, if the goods come back to the dealer. */
  salesNum?: string;
  afterSaleId?: Id;
  reasonTypeName?: string;
  stvList?: ReturnReceipt[];
  imageList?: string[];
  /** The number of the purchase, if the goods go back to the supplier. */
  refDocumentNum?: string;
  cancelMessage?: string;
}

/** A line with goods that can be returned. Each kind of document has only some of the quantities. */
export interface ReturnableLine extends StockRow {
  bprice?: Id;
  shippedBqty?: Id;
  borderedQty?: Id;
  waitStockBQty?: Id;
  unReturnQty?: Id;
  receivedQtyNew?: Id;
  bQty?: Id;
  inboundQty?: Id;
  breturnQty?: Id;
  /** The warehouse that has shipped the goods, and the one that receives them back. */
  wmrOutWarehouse?: Id;
  wmrOutWarehouseName?: string;
  warehouse?: { cId: Id };
  /** The portions of the line: by receiving warehouse, or by line of the stock. */
  outBoundItem?: {
    zpReturnNum?: Id;
    cctReturnNum?: Id;
    ckObj?: { cId: Id; name: string };
    outNum?: Id;
    data?: StockRow;
  }[];
}

/** An order with returnable goods, or a return. */
export interface ReturnableOrder {
  documentNum: string;
  documentType?: string;
  customerName?: string;
  supplierName?: string;
  address?: string;
  addressDesc?: string;
  refNum?: string;
  outWarehouseName?: string;
  outWarehouseList?: string;
  warehouseName?: string;
  warehouseCode?: Id;
  storeName?: string;
  documentDate?: string;
  documentDateStr?: string;
  message?: string;
  orgId?: Id;
  orgCode?: Id;
  inOrgCode?: Id;
  orgName?: string;
  isDistributorReturns?: Id;
  itemList?: ReturnableLine[];
  returnOrderItemList?: ReturnableLine[];
}

/** A row in the lists for processing returns: an order with returnable goods, or a return. */
export interface DeskDocument {
  id: Id;
  documentNum: string;
  statusName?: string;
  orgName?: string;
  documentDate?: string;
  itemList?: {
    productCode: Id;
    model: string;
    /** For orders: sold pieces. For returns: pieces that were received or sent. */
    shippedBqty?: Id;
    /** Pieces of a return. */
    borderedQty?: Id;
    purchaseQty?: number;
    /** Quantities that can still be returned, to the seller and to the maker. */
    unReturnQty?: number;
    canReturnQty?: number;
  }[];
  /** For sales. */
  returnStatusName?: string;
  documentType?: string;
  documentTypeName?: string;
  orgCode?: Id;
  customerName?: string;
  sDocumentNum?: string;
  rDocumentNum?: string;
  /** For purchases. */
  purchaseOrderId?: Id;
  returnStatusValue?: string;
  pDocumentNum?: string;
  supplierName?: string;
}

/** A sale or a purchase with a return. */
export interface ChannelReturn {
  id: Id;
  documentNum: string;
  documentType?: string;
  returnStatusName?: string;
  orgName?: string;
  customerName?: string;
  supplierName?: string;
  returnId?: Id;
  returnNum?: string;
  returnOrderStatusName?: string;
  documentDate?: string;
  totalReturnedQty?: Id;
  totalNum?: Id;
  totalOrderedQty?: Id;
  canReturnInbound?: Id;
  canReturnOutbound?: Id;
}
