import type { Id } from './common';

export interface OnlineOrderLine {
  productId?: Id;
  productModel?: string;
  productPriceSale?: Id;
  productItemNum: Id;
  /** Missing for other makers' products. */
  productInfo?: { productModel?: string; color?: string; brandName?: string; loadVolume?: Id };
}

export interface OnlineDelivery {
  /** The service company that delivers it, if it isn't sent by express. */
  serviceCompanyCode?: string;
  deliveryCompanyName?: string;
  /** The tracking numbers, joined by ",". */
  deliveryExpressNbr?: string;
}

/** An end user's order from one of the dealer's online shops. */
export interface OnlineOrder {
  orderCode: string;
  orderStatus: string;
  sysSource?: string;
  merchantName?: string;
  goodReceiverMobile?: string;
  goodReceiverName?: string;
  orderCreateTime?: string;
  /** The order's number in the service department. */
  outOrderCode?: string;
  quorinOrder?: Id;
  products?: OnlineOrderLine[];
}

export interface OnlineOrderDetail extends Partial<OnlineOrder>, OnlineDelivery {
  goodReceiverAddress?: string;
  totalAmount?: number;
}

export interface OnlineInvoice {
  invoiceNo?: string;
  invoiceType?: string;
  invoiceDate?: string | number;
  /** A picture of the invoice, if there is one. */
  qrCodeUrl?: string;
  pdfUrl?: string;
}

/** A part of an online order that is delivered by a service provider. */
export interface OnlineShipment {
  sapSoCode: string;
  doCode?: string;
  status?: string;
  orderCreateTime?: string;
  products?: OnlineOrderLine[];
}

/** A delivery or installation for an end user who ordered online. */
export interface ServiceWorkOrder {
  Customer_Name?: string;
  mobile?: string;
  dealStatusCode?: string | number;
  dealStatus?: string;
  address?: string;
  /** Missing until the work order has been created. */
  crmOrderNo?: string;
  product_name?: string;
  brand?: string;
  appointmenttime?: string;
  purchaseMarket?: string;
  /** The service station; missing until one is assigned. */
  Station_name?: string;
}
