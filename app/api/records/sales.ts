import type { Id, RegionFields } from './common';
import type { Lading, Shipment } from './orders';

/** A coupon's code, by the names under which it is looked up and sent. */
export interface CouponCode {
  /** As the line shows it. */
  couponName: string;
  /** What it is worth. */
  couponTitle?: string;
  /** Of the maker's own card: what the product costs without it, and with it. */
  retailPrice?: Id;
  finalPrice?: Id;
  certificateId?: Id;
  couponId?: string;
  promotionId?: Id;
  recycleOrderNum?: string;
  baseSpartId?: Id;
}

/** A coupon for an old machine, by the terminal platform's names. */
export interface RecyclingCoupon {
  /** 1: already used; 2: expired. */
  useStatus?: Id;
  promotionName?: string;
  promotionId?: Id;
  couponCode: string;
  /** In cents. */
  discountFee?: Id;
  spartId?: Id;
  recycleOrder?: string;
}

/** A coupon that was redeemed. */
interface RedeemedCoupon {
  /** Who issued it. */
  source: string;
  couponTitle?: string | number;
  /** Taken off each piece. */
  couponPrice?: number;
  couponCode?: string;
  certificateId?: string;
  retailPrice?: number;
  finalPrice?: number;
}

/** Pieces reserved for a line, and their warehouse. */
interface ReservedPieces {
  wmrWarehouseName?: string;
  qty?: Id;
  material?: string;
  invStatusName?: string;
  invStatusTypeName?: string;
}

/** A line of what the dealer sold. */
export interface SalesOrderLine extends Lading {
  itemId: Id;
  productCode: Id;
  productName?: string;
  model: string;
  zzprdmodel?: string;
  materialGroupCode?: Id;
  materialGroupName?: string;
  spart?: string;
  /** Orders from outside name some of these otherwise. */
  brand?: string;
  brandName?: string;
  colour?: string;
  color?: string;
  volume?: number;
  productLabel?: string;
  /** As ordered, and as confirmed: quantity, price of one and amount. */
  borderedQty?: number;
  bprice?: Id;
  backnowledgedPrice: number;
  backnowledgedQty: number;
  acknowledgedAmount?: number;
  shippedBqty?: number;
  cancelQty?: number;
  /** The most that can leave, where it is limited. */
  returnQty?: number;
  retainer?: number;
  /** From where it leaves, and as what. */
  warehouseId?: Id;
  warehouseName?: string;
  wmrOutWarehouseType?: Id;
  invStatusId?: Id;
  invStatusName?: string;
  invStatusType?: Id;
  invStatusTypeName?: string;
  notReleaseds?: ReservedPieces[];
  /** What has left for it already. */
  outItems?: { bactualQty?: number }[];
  /** The shipment that it left with. */
  stvId?: Id;
  /** Under which the fees of some know it. */
  sourceItemId?: Id;
  installFlag?: string;
  repairFlag?: string;
  productGroup?: string;
  productGroupRemark?: string;
  packageRateNum?: number;
  /** Coupons; the one for an old machine has fields of its own. */
  orderItemCouponList?: RedeemedCoupon[];
  itemCouponModelList?: { source?: string }[];
  couponId?: Id;
  couponName?: string;
  couponAmount?: Id;
  recycleOrderNum?: string;
  baseSpartId?: Id;
}

/** A row of the dealer's sales: to an end user ("retail") or to a distributor ("normal"). */
export interface SalesOrder {
  id: Id;
  documentNum: string;
  documentType: string;
  documentTypeName?: string;
  /** The distributor's number for it; empty if the dealer entered the order for it. */
  purchaseNum?: string;
  /** The order to which the parts of a package belong. */
  packageMainNum?: string;
  /** Models that a distributor puts on display. */
  isProtoType?: boolean | string;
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
  provinceId?: string;
  city?: string;
  cityId?: string;
  county?: string;
  countyId?: string;
  town?: string;
  townId?: string;
  addressDesc?: string;
  storeName?: string;
  storeCode?: string;
  warehouseName?: string;
  /** Its pieces are scanned one by one, in another program. */
  isScan?: boolean | string;
  salesOrderItem: SalesOrderLine[];
}

/** A dealer that could supply what the reviewing one lacks. */
interface ServingAgent {
  code: string;
  kdvCode: string;
  dealerName: string;
  orgId: Id;
  orgName: string;
}

interface BackDocument {
  orderId: Id;
  documentNum: string;
}

/** One of them. What only some kinds of sales have is missing in the others. */
export interface SalesOrderDetail extends Omit<SalesOrder, 'statusCode' | 'omsOrderStatusItem'> {
  statusName?: string;
  /** The last one is where its goods are now. */
  omsOrderStatusItem?: { orderStatus: string }[];
  dataSourceValue?: string;
  orgCode?: string;
  orgName?: string;
  supplierName?: string;
  /** By which the maker knows the distributor. */
  kdvCode?: string;
  dealerCode?: string;
  message?: string;
  /** What it costs, before coupons. */
  netAmount?: number;
  deliveryMode?: string;
  deliveryModeName?: string;
  deliveryTypeTitleValue?: string;
  /** Who sends the lorries. */
  excuteOrg?: string;
  /** Who takes the goods, and by which phone. */
  contact?: string;
  contactInfo?: string;
  address?: string;
  /** When it shall leave, and from where. */
  edt?: string;
  warehouseId?: Id;
  sellerCode?: string;
  sellerName?: string;
  attachmentList?: { fileMapperPath: string }[];
  /** For a project, or by an activity. */
  engineeringCode?: string;
  engineeringUnit?: string;
  activityNum?: string;
  userActivityCode?: string;
  /** "0" and "1"; missing for other orders. */
  isCountrySubsidy?: string;
  customizedCreator?: string;
  acknowledgmentUser?: string;
  acknowledgmentAccount?: string;
  billToName?: string;
  returnOrderList?: BackDocument[];
  imperfectReturnOrderList?: BackDocument[];
  /** The distributor's store that shows its samples. */
  yjStoreName?: string;
  yjStoreCode?: string;
  /** Of one from outside the dealer's stores. */
  skuOrderId?: Id;
  retailType?: string;
  agentDealers?: ServingAgent[];
  /** The old machine that is given away for it. */
  recycleWay?: Id;
  recycleOrderNum?: string;
  isOldNew?: Id;
  isCompleteOld?: Id;
  oldMachCategory?: string;
  oldMachCategoryName?: string;
}

/** An order from outside the dealer's stores, until it is reviewed. */
export type OrderedItem = Pick<SalesOrderLine, 'productCode' | 'model'> & Partial<SalesOrderLine>;

export interface OutsideOrder extends Partial<Omit<SalesOrderDetail, 'salesOrderItem'>> {
  salesOrderItem?: OrderedItem[];
}

/** A store that sells, and where it is. */
export interface SellingStore extends RegionFields {
  name: string;
  address?: string;
  countyCode?: string;
  countyName?: string;
  /** "1", or "T" where the order names it: the maker's own, with limits to what one may buy. */
  isSpeclalShop?: string;
}
