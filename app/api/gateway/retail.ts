/*
 * Declares how sales are entered, reopened for editing and supported by lookups of customers,
 * products and coupons. Both kinds of sale are sent in `salesOrder` with lines in
 * `salesOrderItem`, but heads and lines have different fields, so the operation decides which
 * shape is right. The two edit operations return a saved order in `salesOrder` too, in types of
 * their own that differ from what is sent.
 */
import { operation, type Paged, type Plain } from '../operations';
import type { Listing, MessageAnswer } from '../records/common';
import type { Buyer } from '../records/orders';
import type { CouponCode, OutsideOrder, SellingStore } from '../records/sales';
import type { SavedDistribution, SavedSale } from '../records/savedSales';
import type { BoughtProduct } from '../records/service';

/** The gateway's answer to an accepted sale. */
export interface AcceptedSale {
  /** A message for the user. */
  data?: string;
  /** Number of the delivery fee, if one must be paid. */
  deliveryOrderNum?: string;
}

/**
 * One sold product. Unlike a distribution line, it has no `warehouseId` or `standardPrice`, but it
 * can name a coupon, an old-goods order and a work order.
 */
interface RetailOrderItem
  extends Plain<'itemId bigUom productCode productName model colour borderedQty bdemandQty bprice amount invStatus invStatusType materialCode orgCode ownerNumber wmrWarehouse zoneB2cService priceGroupNumber couponId couponName couponAmount recycleOrderNum baseSpartId alertInvStatus alertInvStatusType isSampleToSales storeCode upWorkOrderDetailNo machineSn'> {
  /**
   * Comes in addition to the single `couponId`, `couponName` and `couponAmount` above. Each entry
   * must say its `source`, which `CouponCode` is extended with here.
   */
  couponList?: (CouponCode & { source: string })[];
}

/** A sale to an end user. */
interface RetailOrder
  extends Plain<'vexaFlag sXFlag id documentNum gender sourceId customerLabels documentDate edt isOutbound customerName phone billFromId sellerCode storeCode provinceId cityId countryId townId fullAddress deliveryMode haveDeliveryFee isGroup recycleWay retailType isOldNew isCompleteOld oldMachCategory oldMachCategoryName oldMachTreatWay oldMachTreatWayName payAmount totalAmount discountAmount message taskName taskId specialActivityId isCountrySubsidy attachmentIds couponType'> {
  /**
   * Required, so an order without this list doesn't compile; an empty list does.
   */
  salesOrderItem: RetailOrderItem[];
}

/** An order that a dealer enters for a distributor. */
interface DistributionOrder
  extends Plain<'id edt customerCode customerName billToId billFromId addressId deliveryMode inWarehouseId retailType sellerCode sellerName message totalAmount'> {
  /**
   * Stock is chosen for each line by `warehouseId`, while the head has its own `inWarehouseId`.
   */
  salesOrderItem: Plain<'itemId orgId warehouseId productCode model borderedQty bdemandQty bprice amount invStatus invStatusType materialCode standardPrice'>[];
}

/**
 * Five operations share this declaration, so a new field reaches them all. `status` stands beside
 * `salesOrder`, not in it, and is required. `userAccount` may be left out, because the user's
 * account is filled in then.
 */
const submitRetailOrder = operation('status* userAccount')
  .takes<{ salesOrder: RetailOrder }>()
  .gives<AcceptedSale>();

/** The entry of sales to end users ("retail") and to distributors ("normal"). */
export const retailOperations = {
  createBatchRetailOrder: submitRetailOrder,
  createBatchSampleRetailOrder: submitRetailOrder,
  auditBatchRetailOrder: submitRetailOrder,
  createO2ORetailOrder: submitRetailOrder,
  createPdqRetailOrder: submitRetailOrder,
  createBatchNormalSalesOrder: operation('status* userAccount')
    .takes<{ salesOrder: DistributionOrder }>()
    .gives<MessageAnswer>(),
  toRetailOrderEdit: operation('salesOrderId*').gives<{ salesOrder: SavedSale }>(),
  toNormalOrderEdit: operation('salesOrderId*').gives<{ salesOrder: SavedDistribution }>(),
  findPDQSalesOrderDetail: operation('salesOrderId*').gives<{ data?: OutsideOrder }>(),

  getRetailOrderBaseInfo: operation('orgId* userAccount').gives<{
    /**
     * `baseInfo` is declared as present, but `storeInfo` may be missing, and a key that isn't in
     * it yields undefined despite the type.
     */
    baseInfo: { storeInfo?: Record<string, SellingStore> };
  }>(),
  findNormalSalesOrderCustomer: operation('filterStr*').takes<Paged>().gives<Listing<Buyer>>(),
  normalSalesOrderCustomerInfo: operation('customerCode* userAccount'),
  findMaterialByCustomer: operation('customerCode* orgId'),
  findMaterialByStore: operation('storeCode*'),
  findOwners: operation(),
  findRetailRecordByUserPhone: operation('phone* storeCode*').gives<Listing<BoughtProduct>>(),

  findTeacherCoupon: operation('packageCode* modelCode*').gives<{ data: { data: CouponCode } }>(),
  prepareVerifyCoupon: operation('storeCode* qrCodeUrl code').gives<{ data?: CouponCode[] }>(),
  findMeituanCoupon: operation('receiptCode* storeCode*').gives<{
    /**
     * One coupon directly in `data`. `findTeacherCoupon` nests it a level deeper, in `data.data`,
     * and `prepareVerifyCoupon` gives a list that may be absent.
     */
    data: CouponCode & { meiTuanUrl?: string; receiptCode: string; dealTitle?: string };
  }>(),
};
