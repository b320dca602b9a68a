/*
 * Declares what a distributor sends to order goods from an agent, follow the order and take the
 * goods into stock. The strings name the fields of an operation, `takes` adds those that hold
 * records or lists, and `gives` types the answer. `takes` gets no argument, so those types don't
 * exist at run time and check nothing there. `itemIds` and `itemsIds` are two different fields:
 * the first is a list of records for the contract, the second belongs to the fee count.
 */
import { listOperation, operation, type Plain } from '../operations';
import type { Id, Listing } from '../records/common';
import type { FeeCount } from '../records/fees';
import type { AgreedProduct, PurchasePlaced } from '../records/orderForms';
import type { AgentOrder, AgentOrderDetail, SigningContract } from '../records/orders';
import type { Purchase } from '../records/purchases';
import type { ChannelProgress } from '../records/shipping';

/**
 * One line of an order, nested in `purchaseOrderItem`. Its names therefore needn't be in the list
 * in entrance.ts, which covers the outermost fields.
 */
export type PurchaseItem =
  Plain<'orgCode productCode productName model colour price orderedQty amount priceId invStatusId invStatusType salePrice cartId packageNum packageRateNum retainer rebateMoney productGroup productGroupRemark'>;

/**
 * The head of an order without its lines, exported apart from `PurchaseItem` so that each can be
 * used alone.
 */
export type PurchaseFields =
  Plain<'vexaFlag deliveryMode haveDeliveryFee address kdvAddressId warehouseId contact contactInfo documentDate edt message orgCode provinceId cityId countryId townId supplierCode totalAmount totalOrderedQty userId orderType customerLabels sourceId gender storeCode validTown isCountrySubsidy skuOrderId saleOrderId engineeringCode engineeringUnit discountType discountTypeName packageCode packageMainNum custTag activityNum activityName quantityControl userActivityCode'>;

/** An order to an agent. */
interface PurchaseOrder extends PurchaseFields {
  purchaseOrderItem: PurchaseItem[];
}

/** An order of display samples to an agent. */
interface SamplePurchase
  extends Plain<'yjStoreCode orgCode contact contactInfo supplierCode kdvAddressId address userId warehouseId totalAmount totalOrderedQty deliveryMode message edt isProtoType validTown'> {
  /**
   * These lines aren't `PurchaseItem`: they have a `version`, and they lack the fields for stock
   * status, rebates and packages.
   */
  purchaseOrderItem: Plain<'productCode model orderedQty price amount version'>[];
}

/**
 * Sent as `data` by `purchaseOrderIn`, not as `purchaseOrder`. The batch receipt sends no such
 * record, just the numbers of the purchases.
 */
interface ReceivedPurchase extends Plain<'isFinished purchaseOrderId'> {
  /**
   * The names are sent as they are spelt here, including the lower-case start of
   * `waitshippedBqty`.
   */
  purchaseOrderItem: Plain<'productCode model colour price invStatusId orderedQty outQty priceGroupName warehouseId shippedBqty waitshippedBqty'>[];
}

/**
 * Shared by both batch operations, so a change to its fields or answer affects orders for stock
 * and those to end users alike.
 */
const placeOrder = operation().takes<{ purchaseOrder: PurchaseOrder }>().gives<PurchasePlaced>();

/** A distributor's purchases from its agent, and the receipt of purchased goods. */
export const purchaseOperations = {
  submitBatchPurchaseOrder: placeOrder,
  /** Directly to an end user. */
  submitBatchPurchaseOrder2c: placeOrder,
  submitPurchaseOrder: operation()
    .takes<{ purchaseOrder: SamplePurchase }>()
    .gives<PurchasePlaced>(),
  cancelPurchaseOrderByDistributor: operation('purchaseOrderId* userAccount'),
  findDistributorPurchaseOrderList: listOperation(
    'documentNum ladingItemStatus link supplierCode startDocumentDate endDocumentDate status outBoundStatus materialGroupCode toSignLading',
  ).gives<Listing<AgentOrder>>(),
  getPurchaseOrderDetail: operation('purchaseOrderId*').gives<{ data?: AgentOrderDetail }>(),
  getPurchaseOrderProcess: operation('purchaseOrderId*').gives<{ data: ChannelProgress }>(),
  findSalesOrderByBhoOrder: operation('bhoOrder*').gives<{
    /**
     * A list, because the type allows several orders for one `bhoOrder`; it can also be absent.
     */
    data?: { id: Id; documentNum: string }[];
  }>(),
  createLadingContract: operation('carName* carId* carPhone* carNumber* orderFrom*')
    .takes<{ itemIds: { itemId?: unknown }[] }>()
    .gives<SigningContract>(),
  findFeeOrderCountByItem: operation('itemsIds*').gives<{ data?: FeeCount[] }>(),
  findProductListByEngineeringCode: operation('engineeringCode*').gives<{
    data?: AgreedProduct[];
  }>(),

  findPurchaseOrderList: listOperation(
    'documentNum supplierCode maters startDocumentDate endDocumentDate deliveryTypeCode userName',
  ).gives<Listing<Purchase>>(),
  findSupplierByDealer: operation(),
  findMaterialGroupBySupplier: operation('supplierCode* orgId*'),
  purchaseOrderBatchIn: operation('warehouseId* purchaseOrderIds* storeCode* userAccount'),
  purchaseOrderIn: operation('userAccount').takes<{ data: ReceivedPurchase }>(),
};
