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

/** A text that users must read before they write a complaint, if `outType` is 1. */
export interface AdviceTip {
  outType?: number | string;
  outMessage?: string;
  outPhone?: string;
}

/** A line that was shipped from a dealer's warehouse. All lines of a document repeat its fields. */
export interface OutboundLine {
  documentNum?: string;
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

/** The delivery of a distributor's order by its agent. */
export interface ChannelProgress {
  documentNum: string;
  status: string;
  statusValue: string;
  saleNum: string;
  examBy?: string;
  examTime?: string;
  /** Display models are tracked with another order's number: `soNum`. */
  isProtoType?: boolean;
  soNum?: string;
  wmrOutWarehouseType?: string | number;
  deliveryMode?: string;
  isCreateDocumentSelf?: boolean | number | string;
  outBoundItem?: ChannelOutboundLine[];
}

/** The delivery of a dealer's sale. */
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
  /** The tracking number; missing until the parcel is sent. */
  shipmentSerialNo?: string;
  outBoundItem?: (OutboundLine & { stvId?: Id })[];
}

export interface OutboundStation {
  orderStatusName?: string;
  extendCode1?: string;
  createDate?: string;
}

/** A line of a delivery from the maker. */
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

/** The status of each part of an order in the maker's back end. */
export interface InErp {
  /** Only the keys are used: the numbers of the order's parts. */
  nowStatuses?: ByNumber<unknown>;
  erpList?: { id: Id; sapOrderCode?: string; orgCode?: string; statusCode?: string }[];
  sapOrderItems?: ByNumber<ErpLine[]>;
  logisticsStatus?: ByNumber<MakerStation[]>;
}
