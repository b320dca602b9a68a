import type { Id } from './common';

/** A power of attorney for picking goods up: "1" being signed, "2" signed. */
export interface Lading {
  link?: string;
  ladingStatus?: string;
}

/** A line of an order placed with the maker. */
export interface MakerOrderLine {
  id?: Id;
  productId: Id;
  productName?: string;
  b2bName?: string;
  defaultImg?: string;
  productSellingPoint?: string;
  productLabel?: string;
  /** 1: travels free of freight. */
  freeDelivery?: number;
  billPrice: number;
  basePrice?: number;
  qty: number;
  brand?: string;
  color?: string;
  loadVolume?: number;
  priceGroup?: string;
  priceGroupName?: string;
  deposit?: number;
  depositSum?: number;
  rebateMoney?: number;
  actRebateMoney?: number;
  /** Quantities by state. */
  erpQty?: number;
  sapErpQty?: number;
  haveCheckQty?: number;
  shQty?: number;
  waitSendQty?: number;
  outboundQty?: number;
  signQty?: number;
  cancelQty?: number;
  timeoutQty?: number;
  rejectQuantity?: number;
  lostQuantity?: number;
  canCancel?: 'Y' | 'N';
  evaluation?: number;
  /** In a combination: its key, its caption and this group's quantity in one package. */
  productGroup?: string;
  productGroupRemark?: string;
  packageNum?: number;
  sapOrderList?: (Lading & { sapOrderCode?: string })[];
}

/** A row of the orders placed with the maker. */
export interface MakerOrder {
  id: Id;
  orderCode: string;
  orderStatus: string;
  orderStatusCode: string;
  latestTransferStatus?: string;
  orgId: Id;
  orgCode: string;
  orgName: string;
  orderType: string;
  orderTypeName: string;
  transName?: string;
  shareFlagName?: string;
  shareWarehouseName?: string;
  matklName?: string;
  discountTypeName?: string;
  agentName?: string;
  agentCode?: string;
  orderAccount?: string;
  customerName?: string;
  orderDate?: string;
  activityName?: string;
  productGroupFlag?: string;
  items: MakerOrderLine[];
  logisticsStatus?: { statusName?: string; remark?: string; erpHeaderId?: Id };
  signDate?: string;
  canCancel?: string;
  orderServiceFeeList?: { feeCode: string; createdDateEnd?: string }[];
  onlinePayExpireDate?: string;
  evaluation?: number;
  evaluated?: number;
  appendEvaluation?: number;
}

/** One order placed with the maker. */
export interface MakerOrderDetail {
  orderHeader: {
    orderCode: string;
    orderTypeCode: string;
    orderStatusCode: string;
    deliveryTypeId?: Id;
    serviceFeeCode?: string;
    shopCode?: string;
    contactPhone?: string;
    orgId: Id;
    productGroupFlag?: string;
    packageQty?: number;
    activityName?: string;
  };
  orderLines: MakerOrderLine[];
  statusInfos?: { status: string }[];
  dispatchCenter?: string;
}

interface Shipment {
  orderStatusName?: string;
  /** The outbound document's number. */
  inOutBoundNo?: string;
  extendCode1?: string;
}

/** A line of an order placed with an agent. */
export interface AgentOrderLine extends Lading {
  itemId: Id;
  productCode: string;
  productName?: string;
  model: string;
  price: number;
  orderedQty: number;
  volume?: number;
  brand?: string;
  colour?: string;
  priceGroup?: string;
  /** The deposit. */
  retainer?: number;
  productLabel?: string;
  shippedQty?: string;
  outQty?: string;
  cancelQty?: string;
  evaluation?: number;
  productGroup?: string;
  productGroupRemark?: string;
  packageRateNum?: number;
}

/** A row of the orders that a distributor placed with its agent. */
export interface AgentOrder {
  id: Id;
  documentNum: string;
  status: string;
  statusValue?: string;
  omsOrderStatusItem?: Shipment;
  returnStatusName?: string;
  /** The agent's own order with the maker behind this one. */
  BHOnum?: string;
  isProtoType?: boolean | string;
  deliveryTypeTitleValue?: string;
  /** "90605": a combination. */
  discountType?: string;
  discountTypeName?: string;
  saleNum?: string;
  orgName?: string;
  orgCode?: string;
  supplierName?: string;
  supplierCode?: string;
  documentDate?: string;
  activityName?: string;
  activityNum?: string;
  userActivityCode?: string;
  signDate?: string;
  feeList?: string[];
  feeOverTime?: string;
  evaluation?: number;
  evaluated?: number;
  appendEvaluation?: number;
  purchaseOrderItem: AgentOrderLine[];
}

/** A line of what the dealer sold. */
export interface SalesOrderLine extends Lading {
  itemId: Id;
  productCode: string;
  model: string;
  spart?: string;
  brand?: string;
  colour?: string;
  volume?: number;
  productLabel?: string;
  /** As confirmed: price of one, quantity and amount. */
  backnowledgedPrice: number;
  backnowledgedQty: number;
  acknowledgedAmount?: number;
  shippedBqty?: number;
  cancelQty?: number;
  retainer?: number;
  invStatusName?: string;
  invStatusTypeName?: string;
  installFlag?: string;
  repairFlag?: string;
}

/** A row of the dealer's sales: to an end user ("retail") or to a distributor ("normal"). */
export interface SalesOrder {
  id: Id;
  documentNum: string;
  documentType: string;
  documentTypeName?: string;
  statusCode: string;
  status: string;
  omsOrderStatusItem?: Shipment;
  returnStatusName?: string;
  BHOnum?: string;
  orderLabels?: string;
  dataSource?: string;
  deliveryModelName?: string;
  isSpeclalShop?: string;
  discountTypeName?: string;
  isSampleToSales?: string;
  customerCode?: string;
  customerName?: string;
  documentDate?: string;
  activityName?: string;
  retainer?: number;
  orgId?: Id;
  supplierCode?: string;
  feeList?: string[];
  feeOverTime?: string;
  isCanInstall?: string;
  canReleaseReserve?: string;
  phone?: string;
  province?: string;
  provinceId?: Id;
  city?: string;
  cityId?: Id;
  county?: string;
  countyId?: Id;
  town?: string;
  townId?: Id;
  addressDesc?: string;
  storeName?: string;
  storeCode?: string;
  salesOrderItem: SalesOrderLine[];
}
