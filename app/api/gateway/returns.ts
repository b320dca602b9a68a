/*
 * Declares the lists, details and bookings of returned goods. A return is looked up in a list,
 * opened with the detail operation for its kind, and then created, received, sent out or
 * cancelled. Three operations send a field called `returnOrder`, each with a different record, so
 * these types aren't interchangeable.
 */
import { listOperation, operation, type Paged, type Plain } from '../operations';
import type { Id, Listing } from '../records/common';
import type { ChannelReturn, DeskDocument, GoodsReturn, ReturnableOrder } from '../records/returns';

/** Returned pieces, undamaged and damaged. */
type ReceivedItem =
  Plain<'model productCode materialCode borderedQty bprice amount invStatusId invStatusType warehouseId imperfectQty ordinaryQty'>;

/**
 * For `createReturnOrderInbound`, which takes the goods in as it creates the return.
 */
interface ReceivedReturn extends Plain<'amount isImperfect documentNum message'> {
  returnItemList: ReceivedItem[];
}

/**
 * For `channelCreationReturn`. Its lines are in `itemList`, not in `returnItemList` as in the
 * other two records, and they name no warehouse or stock status.
 */
interface RequestedReturn extends Plain<'documentNum message amount'> {
  itemList: Plain<'model productCode borderedQty bprice amount'>[];
}

/**
 * Names the warehouse that the goods leave in `outWarehouse`; each line has a `warehouseId` as
 * well.
 */
interface PurchaseReturn extends Plain<'outWarehouse message'> {
  returnItemList: Plain<'model productCode borderedQty bprice amount invStatusId invStatusName warehouseId'>[];
}

/**
 * Five lists share these four filters and this type of row, so a filter added here is offered by
 * all of them.
 */
const listDocuments = listOperation('searchStr documentType processStatus returnStatus').gives<
  Listing<DeskDocument>
>();

/** Returned goods: from end users, and between distributors and agents. */
export const returnsOperations = {
  getSalesReturnList: listDocuments,
  agentReturnOrderListNew: listDocuments,
  getPurchaseReturnList: listDocuments,
  getPurchaseReturnMobileList: listDocuments,
  distributorReturnOrderList: listDocuments,
  findReturnOrderLike: operation('filterStr*').takes<Paged>().gives<Listing<ChannelReturn>>(),

  returnShowSalesOrder: operation('documentNum* userAccount').gives<{ data?: ReturnableOrder }>(),
  orderReturnDetail: operation('orderId* returnOrderId purchaseOrderId').gives<{
    /**
     * The detail operations differ in the number they require: `orderId` here, `purchaseOrderId`
     * or `returnOrderId` below. They share one answer type, so one screen can show them all.
     */
    data?: ReturnableOrder;
  }>(),
  purchaseOrderReturnDetail: operation('purchaseOrderId* orderId userAccount').gives<{
    data?: ReturnableOrder;
  }>(),
  agentReturnOrderDetail: operation('returnOrderId* orderId userAccount').gives<{
    data?: ReturnableOrder;
  }>(),
  distributorReturnOrderDetail: operation('returnOrderId* userAccount').gives<{
    data?: ReturnableOrder;
  }>(),
  agentReturnOrderProcessDetail: operation('returnOrderId*').gives<{ data?: GoodsReturn }>(),
  distributorReturnOrderProcessDetail: operation('returnOrderId*').gives<{ data?: GoodsReturn }>(),

  channelCreationReturn: operation().takes<{ returnOrder: RequestedReturn }>(),
  createReturnOrderInbound: operation().takes<{ returnOrder: ReceivedReturn }>(),
  agentReturnOrderInbound: operation('returnOrderId*').takes<{ returnItemList: ReceivedItem[] }>(),
  distributorReturnOrderOutbound: operation('returnOrderId*').takes<{
    /**
     * Pieces are counted in `outboundQty` here, not in `borderedQty` as on receipt.
     */
    returnItemList: Plain<'model productCode outboundQty invStatusId warehouseId'>[];
  }>(),
  createReturnOrderByPurchaseOrder: operation('purchaseOrderId*').takes<{
    /**
     * The purchase is named by `purchaseOrderId` beside this record, which has no field for it.
     */
    returnOrder: PurchaseReturn;
  }>(),
  cancelReturn: operation('documentNum* message*'),
  addImperfectReturnOrder: operation('orderId* orderNum* returnOrderId* returnOrderNum*'),
  judgeBarCode: operation('barCode* model* userAccount').gives<{ code?: Id; msg?: string }>(),
};
