import type { Id } from './common';
import type { InErp } from './shipping';

/** A power of attorney for picking goods up: "1" being signed, "2" signed. */
export interface Lading {
  link?: string;
  ladingStatus?: string;
}

/** A new power of attorney; type 0: the dealer has never signed one before. */
export interface SigningContract {
  type?: Id;
  contractId?: Id;
  data?: { type?: Id; contractId?: Id };
}

export interface MakerOrderLine {
  id?: Id;
  productId: Id;
  productName?: string;
  b2bName?: string;
  defaultImg?: string;
  productSellingPoint?: string;
  productLabel?: string;
  /** 1: delivery is free. */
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
  batch?: string;
  /** Percent. */
  fixedDiscount?: number;
  makeUpType?: string;
  /** The discount per piece. */
  deduct?: number;
  /** For projects: the amount per piece that is settled when the project is completed. */
  diffentPrice?: number;
  /** For special orders: the offer of the line. */
  code?: string;
  /** The policy for the price, with its quantities. */
  policyLatitude?: string;
  specialPriceVcode?: string;
  discount?: number;
  total?: number;
  canQuantity?: number;
  remain?: number;
  /** Quantities by state. Some answers write `outboundQty` as `outBoundQty`. */
  erpQty?: number;
  sapErpQty?: number;
  haveCheckQty?: number;
  shQty?: number;
  waitSendQty?: number;
  outboundQty?: number;
  outBoundQty?: number;
  signQty?: number;
  cancelQty?: number;
  /** For routine orders. */
  noCheckQty?: number;
  timeoutQty?: number;
  rejectQuantity?: number;
  rejectionQty?: number;
  lostQuantity?: number;
  canCancel?: 'Y' | 'N';
  /** 1: bought in an emergency; 2: as routine; 3: both. Missing if an agent sells it. */
  purchaseType?: number;
  isFenXiao?: string;
  /** The line's state, which can differ from the order's. */
  orderStatusCode?: string;
  evaluation?: number;
  /** In a combination: its key, its caption and this group's quantity in one package. */
  productGroup?: string;
  productGroupRemark?: string;
  packageNum?: number;
  sapOrderList?: (Lading & { sapOrderCode?: string })[];
}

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
  /** The customer that has ordered, and the one that is invoiced. */
  customerCode?: string;
  customerName?: string;
  fullName?: string;
  orderSource?: string | number;
  /** The delivery method's code. */
  trans?: Id;
  orderDate?: string;
  activityName?: string;
  productGroupFlag?: string;
  items?: MakerOrderLine[];
  logisticsStatus?: { statusName?: string; remark?: string; erpHeaderId?: Id };
  signDate?: string;
  canCancel?: string;
  orderServiceFeeList?: { feeCode: string; createdDateEnd?: string }[];
  onlinePayExpireDate?: string;
  evaluation?: number;
  evaluated?: number;
  appendEvaluation?: number;
}

/** An order placed with the maker. Fields that don't apply to its type or delivery are missing. */
export interface MakerOrderDetail extends InErp {
  id?: Id;
  orderHeader: {
    orderId?: Id;
    orderCode: string;
    orderStatus: string;
    orderStatusCode: string;
    orderType: string;
    /** "routine", "common", "combined", "level", "activity", "project" … */
    orderTypeCode: string;
    orderTypeId?: Id;
    orderSource?: string;
    /** The name of the combination, activity, package or project that was ordered. */
    activityName?: string;
    packageName?: string;
    reportCode?: string;
    projectName?: string;
    prototypeShopName?: string;
    orgId: Id;
    orgName?: string;
    agentName?: string;
    agentCode?: string;
    customerCode?: string;
    customerName?: string;
    /** The account that gets the invoice. */
    fullName?: string;
    payType?: string;
    isRebate?: string;
    purchaseCode?: string;
    weekName?: string;
    remark?: string;
    deliveryType?: string;
    deliveryTypeCode?: string;
    deliveryTypeId?: Id;
    address?: string;
    /** The delivery address. */
    address2?: string;
    contact?: string;
    contactPhone?: string;
    shopCode?: string;
    serviceFeeCode?: string;
    /** "Y": a combination. `packageQty` is its number of packages. */
    productGroupFlag?: string;
    /** "Y": lines of the combination can be cancelled separately. */
    groupCanCancel?: string;
    packageQty?: number;
    /** 1: a distributor bought directly from the maker. */
    distributionBuy?: number | string;
    canCancel?: string;
    orderAmt?: number;
    /** 0: a part is paid in advance. */
    isPujie?: number;
    orderAdvanceAmt?: number;
  };
  orderLines: MakerOrderLine[];
  orderStatus?: string;
  latestTransferStatus?: string;
  isAllowAdvancDeliver?: number | string;
  auditedOpinion?: string;
  expireDate?: string;
  statusInfos?: { status: string }[];
  /** The organisation that dispatches the goods. */
  dispatchCenter?: string;
}

export interface Shipment {
  orderStatusName?: string;
  /** The outbound document's number. */
  inOutBoundNo?: string;
  extendCode1?: string;
}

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
  priceGroupName?: string;
  /** The deposit. */
  retainer?: number;
  productLabel?: string;
  /** Quantities: received, sent, cancelled, and still to be received. */
  shippedQty?: Id;
  outQty?: Id;
  cancelQty?: Id;
  waitStockBQty?: Id;
  /** The grade with which it is received. */
  invStatusId?: Id;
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
  purchaseOrderItem?: AgentOrderLine[];
}

/** An order with an agent, with the stations of its delivery. */
export interface AgentOrderDetail extends Omit<AgentOrder, 'omsOrderStatusItem'> {
  /** The last one is the current station. */
  omsOrderStatusItem?: { orderStatus: string }[];
  /** "04" and "08": to an end user's door. */
  deliveryMode?: string;
  storeCode?: string;
  /** The receiver and the receiver's phone. */
  contact?: string;
  contactInfo?: string;
  address?: string;
  /** The organisation that dispatches the goods. */
  excuteOrg?: string;
  outBoundItem?: { documentNum: string }[];
}

/** An order with the maker for a later week. */
export interface RoutineOrder {
  id: Id;
  orderCode: string;
  status: string;
  /** The organisation that supplies the goods. */
  orgName?: string;
  matklName?: string;
  createdDate?: string;
  /** The delivery week. */
  weekname?: string;
  /** The amount that is expected to be paid later. */
  orderAmt?: number | string;
}

/** Another dealer that buys from this one. */
export interface Buyer {
  customerCode: string;
  customerName: string;
  legalPerson?: string;
  /** Needed to look up the dealer's own prices and addresses. */
  customerKdvCode?: string;
  address?: string;
}

/** An order for which money of an account is reserved. */
export interface HeldOrder {
  orgName?: string;
  orderCode: string;
  fkStatus?: string;
  matklName?: string;
  orderType?: string;
  status?: string;
  weekName?: string;
  createdDate?: string;
  orderAmt?: number;
  waitBalance?: number;
  productAndQtys?: string;
}
