import type { Id } from './common';
import type { CouponCode } from './sales';

export interface SavedSaleLine {
  productCode: Id;
  productName: string;
  model: string;
  colour?: string;
  bigUom?: string;
  borderedQty: Id;
  bprice: Id;
  invStatus: string;
  itemId: Id;
  /** The warehouse of the goods, if the gateway still has it. */
  orgCode?: Id;
  wmrWarehouse?: Id;
  invStatusType?: Id;
  ownerNumber?: Id;
  /** "1": it was a sample. */
  isSampleToSales?: Id;
  /** The coupons. A coupon for an old machine is in the separate fields below. */
  couponList?: CouponCode[];
  couponId?: Id;
  couponName?: string;
  couponAmount?: string;
  recycleOrderNum?: string;
  baseSpartId?: Id;
}

interface SavedOrder {
  id: Id;
  billFromId?: Id;
  billFromName?: string;
  sellerCode?: Id;
  sellerName?: string;
  retailType?: string;
  deliveryMode?: string;
  message?: string;
  salesOrderItem?: SavedSaleLine[];
}

/** A sale to an end user that was saved for later. For some fields only ids are given. */
export interface SavedSale extends SavedOrder {
  storeCode: string;
  storeName: string;
  couponType?: Id;
  customerName?: string;
  phone?: string;
  fullAddress?: string;
  province?: string;
  provinceId?: Id;
  city?: string;
  cityId?: Id;
  country?: string;
  countryId?: Id;
  town?: string;
  townId?: Id;
  gender?: string;
  isCountrySubsidy?: string;
  sourceId?: Id;
  customerLabels?: string;
  taskName?: string;
  taskId?: Id;
  specialActivityId?: Id;
  isOldNew?: Id;
  isCompleteOld?: Id;
  oldMachCategory?: string;
  oldMachCategoryName?: string;
  oldMachTreatWay?: string;
  oldMachTreatWayName?: string;
  /** The requested delivery date. */
  edt?: string;
  attachmentIds?: string;
}

/** An order that was entered for a distributor, and can still be changed. */
export interface SavedDistribution extends SavedOrder {
  customerCode: string;
  customerName: string;
  legalPerson?: string;
  addressId?: Id;
  warehouseId?: Id;
  warehouseName?: string;
}
