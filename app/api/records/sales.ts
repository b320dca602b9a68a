import type { Id, RegionFields } from './common';
import type { Lading, Shipment } from './orders';

/** A coupon's code, by the names under which it is looked up and sent. */
export interface CouponCode {
  /** The name that the line shows. */
  couponName: string;
  /** The coupon's value. */
  couponTitle?: string;
  /** For the maker's own card: the product's price without and with it. */
  retailPrice?: Id;
  finalPrice?: Id;
  certificateId?: Id;
  couponId?: string;
  promotionId?: Id;
  recycleOrderNum?: string;
  baseSpartId?: Id;
}

/** A coupon for an old machine, with the terminal system's names. */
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

interface RedeemedCoupon {
  /** The issuer. */
  source: string;
  couponTitle?: string | number;
  /** The discount per piece. */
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

export interface SalesOrderLine extends Lading {
  itemId: Id;
  productCode: Id;
  productName?: string;
  model: string;
  zzprdmodel?: string;
  materialGroupCode?: Id;
  materialGroupName?: string;
  spart?: string;
  /** Orders from outside the dealer's stores have other names for some of these fields. */
  brand?: string;
  brandName?: string;
  colour?: string;
  color?: string;
  volume?: number;
  productLabel?: string;
  /** Quantity, unit price and amount: as ordered, and as confirmed. */
  borderedQty?: number;
  bprice?: Id;
  backnowledgedPrice: number;
  backnowledgedQty: number;
  acknowledgedAmount?: number;
  shippedBqty?: number;
  cancelQty?: number;
  /** The maximum quantity that can be shipped, if there is a limit. */
  returnQty?: number;
  retainer?: number;
  /** The warehouse of the goods, and their grade. */
  warehouseId?: Id;
  warehouseName?: string;
  wmrOutWarehouseType?: Id;
  invStatusId?: Id;
  invStatusName?: string;
  invStatusType?: Id;
  invStatusTypeName?: string;
  notReleaseds?: ReservedPieces[];
  /** The pieces that have already been sent. */
  outItems?: { bactualQty?: number }[];
  /** The line's id in delivery fees, if it isn't `itemId`. */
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
  /** The distributor's order number; empty if the dealer has entered the order for the distributor. */
  purchaseNum?: string;
  /** The order to which the parts of a package belong. */
  packageMainNum?: string;
  /** Whether it contains display samples for a distributor. */
  isProtoType?: boolean | string;
  statusCode: string;
  status: string;
  omsOrderStatusItem?: Shipment;
  returnStatusName?: string;
  BHOnum?: string;
  orderLabels?: string;
  dataSource?: string;
  deliveryModelName?: string;
  /** The same in a sale's details, and in the list of orders to review. */
  deliveryModeName?: string;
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
  /** Whether each piece must be scanned, which another program does. */
  isScan?: boolean | string;
  salesOrderItem: SalesOrderLine[];
}

/** A dealer that can supply goods that the reviewing dealer doesn't have. */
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

/** A sale with all its fields. Fields that don't apply to its kind are missing. */
export interface SalesOrderDetail extends Omit<SalesOrder, 'statusCode' | 'omsOrderStatusItem'> {
  statusName?: string;
  /** The last one is the current station of the goods. */
  omsOrderStatusItem?: { orderStatus: string }[];
  dataSourceValue?: string;
  orgCode?: string;
  orgName?: string;
  supplierName?: string;
  /** The distributor's code at the maker. */
  kdvCode?: string;
  dealerCode?: string;
  message?: string;
  /** The amount before coupons. */
  netAmount?: number;
  deliveryMode?: string;
  deliveryTypeTitleValue?: string;
  /** The organisation that dispatches the goods. */
  excuteOrg?: string;
  /** The receiver and the receiver's phone. */
  contact?: string;
  contactInfo?: string;
  address?: string;
  /** The planned day of dispatch, and the warehouse. */
  edt?: string;
  warehouseId?: Id;
  sellerCode?: string;
  sellerName?: string;
  attachmentList?: { fileMapperPath: string }[];
  /** The project or the activity of the order. */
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
  /** The distributor's store that displays the samples. */
  yjStoreName?: string;
  yjStoreCode?: string;
  /** For orders from outside the dealer's stores. */
  skuOrderId?: Id;
  retailType?: string;
  agentDealers?: ServingAgent[];
  /** The old machine that the customer trades in, and how it is disposed of. */
  recycleWay?: Id;
  recycleOrderNum?: string;
  isOldNew?: Id;
  isCompleteOld?: Id;
  oldMachCategory?: string;
  oldMachCategoryName?: string;
}

/** A line of an order from outside the dealer's stores that isn't reviewed yet. */
export type OrderedItem = Pick<SalesOrderLine, 'productCode' | 'model'> & Partial<SalesOrderLine>;

export interface OutsideOrder extends Partial<Omit<SalesOrderDetail, 'salesOrderItem'>> {
  salesOrderItem?: OrderedItem[];
}

export interface SellingStore extends RegionFields {
  name: string;
  address?: string;
  countyCode?: string;
  countyName?: string;
  /** "1" (in orders "T"): one of the maker's specialty stores, where purchases are limited. */
  isSpeclalShop?: string;
}
