import type { Id } from './common';

/** A fee or a refund for the delivery of orders: a row of their list. */
export interface FeeDocumentRow {
  feeCode: string;
  /** "补交": charged later; "退费": paid back. */
  label?: string;
  status: number | string;
  statusName: string;
  creator?: string;
  createdDateStr?: string;
  /** The time until which it can be paid. */
  createdDateEndStr?: string;
  totalAmount: number;
  refundMoney?: number | string;
}

/** A fee document with all fields. */
export interface FeeDocumentRecord extends Omit<FeeDocumentRow, 'createdDateEndStr'> {
  documentTypeName?: string;
  documentSourceName?: string;
  relationOrderCode?: string;
  relationOrderId?: Id;
  volumeAll?: number | string;
  invoiceTypeName?: string;
  invoiceStatusName?: string;
  parentFeeCode?: string;
  payTypeName?: string;
  payTime?: string;
  refundType?: string;
  refundTime?: string;
  invoiceUrl?: string;
}

/** A product whose delivery is charged. */
interface ChargedProduct {
  productId: Id;
  freeShipFlag?: number | string;
  volume?: number | string;
  qty?: number | string;
  reason?: string;
  serviceFee?: number;
}

/** The product as the fee document names it. */
export interface ChargedLine extends ChargedProduct {
  /** The model. */
  zzprdmodel: string;
  price?: number;
  /** The ids of the order line: in the maker's back end, and in the dealers' gateway. */
  salesOrderItemId?: Id;
  dmsIdS?: Id;
}

/** The amount due for one or several documents, with their orders. */
export interface FeePayment {
  amount: number;
  /** The time until which it can be paid. */
  expireDate?: string;
  /** The name on the invoice. */
  invoiceTitle?: string;
}

export interface SingleFeePayment extends FeePayment {
  orderCodeList?: string;
  orderId?: Id;
  amountDetails?: (ChargedProduct & {
    productName: string;
    productPrice?: number;
    orderItemId?: Id;
    dmsId?: Id;
  })[];
  other: {
    /** 1: charged after the delivery. */
    afterPay?: number;
    serviceFeeCode: string;
    documentType?: string;
    status?: string;
    documentSource?: string;
    creator?: string;
    createdDate?: string;
    /** The number of the document from which it was created. */
    parentCode?: string;
  };
}

export interface JointFeePayment extends FeePayment {
  serviceFeeCode?: string[];
  orderCodeList?: string[];
}

/**
 * The quantities of a charged line by status. The maker and the dealers' gateway have their own names for
 * them; only the gateway has the ordered and confirmed ones, and the order.
 */
export interface FeeCount {
  itemId?: Id;
  dmsIdS?: Id;
  dmsIds?: Id;
  rejectquantity?: number | string;
  rejectQty?: number | string;
  signQty?: number | string;
  cancelQty?: number | string;
  qty?: number | string;
  orderedQty?: number | string;
  backnowledgePrice?: number;
  documentNum?: string;
  documentId?: Id;
  documentType?: string;
}

export interface LineFees {
  items?: { orderItemId: Id; serviceFee?: number }[];
  total?: number | string;
}
