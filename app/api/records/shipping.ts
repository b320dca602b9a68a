import type { Id } from './common';

/** A question or a complaint. */
export interface Advice {
  /** "1": a question; anything else is a complaint. */
  appraiseType: string | number;
  tagNames?: string;
  createdDateStr?: string;
  remark?: string;
}

/** Opinions on an order's delivery: `type1` holds questions and complaints, `type3` ratings. */
export interface DeliveryOpinions {
  code?: Id;
  msg?: string;
  type1?: Advice[];
  type3?: { starNumber?: number | string };
}

/** A text that users must read before they write: with 1 as its `outType`. */
export interface AdviceTip {
  outType?: number | string;
  outMessage?: string;
  outPhone?: string;
}

/** A line that left a dealer's warehouse; those of one document repeat what they share. */
export interface OutboundLine {
  documentNum: string;
  productCode: Id;
  model: string;
  price?: number;
  bactualQty?: number;
  cancelQty?: number;
  brand?: string;
  colour?: string;
  volume?: number;
}

/** An outbound line for a distributor. */
export interface ChannelOutboundLine extends OutboundLine {
  status?: string;
  warehouseName?: string;
  address?: string;
  documentDate?: string;
  /** Set as soon as the delivery can be tracked. */
  lastOmsStatusName?: string;
  shippedQty?: number;
  outQty?: number;
}

/** How an agent sends what a distributor ordered from it. */
export interface ChannelProgress {
  documentNum: string;
  status: string;
  statusValue: string;
  saleNum: string;
  examBy?: string;
  examTime?: string;
  /** Models for display are followed by the order behind this one. */
  isProtoType?: boolean;
  soNum?: string;
  wmrOutWarehouseType?: string | number;
  deliveryMode?: string;
  isCreateDocumentSelf?: boolean | number | string;
  outBoundItem?: ChannelOutboundLine[];
}

/** How a dealer sends what it sold. */
export interface SaleProgress {
  id: Id;
  documentNum: string;
  documentTypeName: string;
  status: string;
  statusName: string;
  documentDate?: string | number;
  wmrOutWarehouseType?: string | number;
  deliveryMode?: string;
  isCreateDocumentSelf?: boolean | number | string;
  dataSource?: string;
  /** The parcel's number, once it is known. */
  shipmentSerialNo?: string;
  outBoundItem?: (OutboundLine & { stvId?: Id })[];
}

/** A station of an outbound document's delivery. */
export interface OutboundStation {
  orderStatusName?: string;
  extendCode1?: string;
  createDate?: string;
}

/** A line of what the maker sends together. */
export interface ErpLine {
  sapOrderCode?: string;
  statusName?: string;
  documentNum?: string;
  createdDate?: string;
  zzprdmodel: string;
  billPrice?: number;
  erpQty?: number;
  cancelQty?: number;
  priceGroup?: string;
  productInfo?: {
    productCode?: string;
    brandName?: string;
    color?: string;
    loadVolume?: number;
  };
}

/** A station of the maker's delivery. */
export interface MakerStation {
  statusName?: string;
  statusCode?: string;
  statusDate?: string;
  remark?: string;
  /** The courier, if the goods aren't sent by lorry. */
  courierCompany?: string;
  courierCode?: string;
}

type ByNumber<T> = Record<string, T | undefined>;

/** An order's status at the maker, part by part. */
export interface InErp {
  /** Only the keys are used: the numbers of the order's parts. */
  nowStatuses?: ByNumber<unknown>;
  erpList?: { id: Id; sapOrderCode?: string; orgCode?: string; statusCode?: string }[];
  sapOrderItems?: ByNumber<ErpLine[]>;
  logisticsStatus?: ByNumber<MakerStation[]>;
}
