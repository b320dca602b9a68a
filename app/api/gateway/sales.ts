/*
 * Declares the agent's side of an order: finding it, approving or rejecting it, shipping it and
 * cancelling it. The three lists have the same type of row but different filters, so a filter of
 * one may not compile for another. Approval sends a few fields of each line, whereas shipping
 * sends whole lines back.
 */
import { listOperation, operation, type Plain } from '../operations';
import type { Listing, MessageAnswer } from '../records/common';
import type { SalesOrder, SalesOrderDetail, SalesOrderLine } from '../records/sales';
import type { SaleProgress } from '../records/shipping';

/** A line with all its fields, and what is shipped of it. */
interface ShippedItem
  extends SalesOrderLine,
    Plain<'invStatus invQty bavailQty invBatchId iceBoxNum'> {
  /**
   * Required, whereas `invet` may be left out.
   */
  ckc: Plain<'code title'>;
  invet?: Plain<'key name'>;
  /**
   * Required too, so a line without chosen codes needs an empty list.
   */
  selectedBarCodeArr: string[];
}

/**
 * Sent as `data` by `salesOrderOut`, with the order's number inside it. `salesOrderBatchOut` sends
 * just `salesOrderIds` and can't state anything about single lines.
 */
interface ShippedOrder extends Plain<'isFinished salesOrderId'> {
  salesOrderItem: ShippedItem[];
}

/**
 * Sent in a list as `orderItem`, right beside `salesOrderId` and without a record for the order
 * around it. `backnowledgedQty` is the quantity for the line, and the names must keep this
 * spelling because they are sent as they stand.
 */
type ApprovedItem =
  Plain<'productCode backnowledgedQty wmrOutWarehouse invStatus invStatusType materialCode priceGroupNumber ownerNumber'>;

/** Sales to end users and to distributors: lists, the agent's review, and shipping from stock. */
export const salesOperations = {
  findSalesOrderList: listOperation(
    'documentNum purchaseNum customerName model phone startDate endDate status sellerCode documentType isSpeclalShop returnStatus customerCode warehouseCode warehouseName sellerName isCrossCategory ladingItemStatus link activityName userActivityCode taskName toSignLading start end',
  ).gives<Listing<SalesOrder>>(),
  findSalesOrderDetail: operation('salesOrderId*').gives<{ data?: SalesOrderDetail }>(),
  getSalesOrderDetail: operation('salesOrderId*').gives<{ data?: SalesOrderDetail }>(),
  getSalesOrderProcess: operation('salesOrderId*').gives<{ data: SaleProgress }>(),
  generateShareBillImage: operation('documentNum*').gives<{ data: string }>(),
  cancelSalesOrder: operation('salesOrderId* userAccount').gives<MessageAnswer>(),
  deleteSalesOrder: operation('salesOrderId* userAccount').gives<MessageAnswer>(),
  deleteReserverBySoId: operation('salesOrderId* userAccount').gives<MessageAnswer>(),
  cancelRetailOrder: operation('orderIds*'),

  findSalesOrderExamList: listOperation(
    'documentNum purchaseNum customerName startDate endDate sellerName',
  ).gives<Listing<SalesOrder>>(),
  isEnableOrNot: operation('orgCode*').gives<{ data?: unknown }>(),
  examPurchaseOrder: operation('salesOrderId* userAccount')
    .takes<{ orderItem: ApprovedItem[] }>()
    .gives<MessageAnswer>(),
  rejectPurchaseOrder: operation('salesOrderId* userAccount'),

  findSalesOrderOutList: listOperation(
    'documentNum customerCode customerName warehouseCode warehouseName startDate endDate sellerName status documentType',
  ).gives<Listing<SalesOrder>>(),
  findSalesOrderOutDetail: operation('salesOrderId*').gives<{ data?: SalesOrderDetail }>(),
  salesOrderOut: operation('userAccount').takes<{ data: ShippedOrder }>().gives<MessageAnswer>(),
  salesOrderBatchOut: operation('salesOrderIds* userAccount').gives<
    MessageAnswer & { message?: string }
  >(),
};
