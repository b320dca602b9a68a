import { listOperation, operation, type Paged, type Plain } from '../operations';
import type { Id, Listing, MessageAnswer } from '../records/common';
import type { DealerStock } from '../records/products';
import type { CountedMachine, StockCount, StockReservation, StockRow } from '../records/stock';
import type {
  StockAdjustment,
  StockTransfer,
  StockTransferDetail,
} from '../records/stockDocuments';
import type {
  SharedStockBalance,
  SharedStockMovement,
  StockMovement,
} from '../records/stockMovements';

const listStock = listOperation(
  'code model zzprdmodel isFuzzy colour warehouseId invStatusId isLock dealerMaterialGroupFlag materialGroupCode materialGroupName wmrWarehouseType invStatusType invType bigQtyMin orgId wmrInvStatus selectBom materialCode bigQtyLockMin storeCode isProductQuery isO2OProductQuery ownerNumber invStatusName warehous',
).gives<Listing<StockRow>>();

type MovedItem = Plain<'productCode productName bdemandQty invStatus invStatusType price'>;

/** The dealer's stock: look-ups, transfers, adjustments, counts and ledgers. */
export const stockOperations = {
  findMaterialInventoryList: listStock,
  findMobileSingleMaterialInvList: listStock,
  findSampleNoPage: listStock,
  findMaterialInventoryPage: listStock,
  findInventoryProductList: listStock,
  findSingleMaterialInvList: listStock,
  findProductListLikeCode: operation('productCode orgId').takes<Paged>().gives<Listing<StockRow>>(),
  hasProductInventory: operation('supplierCode productCodes*').gives<{
    code?: string;
    msg?: string;
    data?: DealerStock[];
  }>(),
  hasProInv: operation('supplierCode* productCodes*').gives<{ data?: DealerStock[] }>(),
  getInvQty: operation('productCode* warehouseId* invStatusId* invStatusType* invBatchId*').gives<{
    isShare?: Id;
    bavailqty?: Id;
    bigQtyLock?: Id;
  }>(),
  getInvBatch: operation('productCode* warehouseId*'),
  getInvStatus: operation('productCode* havePrototype'),
  getInvStatusBatch: operation('productCodes*'),
  salesOrderInventoryFast: operation(
    '',
    'borderedQty code zzprdmodel model wmrWarehouseType wmrInvStatus invType isFuzzy orgCode customerCode isEngineering',
  ).gives<{ data?: StockRow }>(),
  getWarehouseList: operation('warehouseType* orgId warehouseCode dealerCode'),
  findWarehouseRdcAndAddress: operation('orgIds*').gives<{ data?: { warehouseCode?: string } }>(),

  getWmrStockTransBaseInfo: operation('orgId'),
  wmrStockTransDetailList: listOperation(
    'documentNum documentDateFrom documentDateTo status wmrOutWarehouse wmrInWarehouse invStatusId productModel productColor invStatusTypeId ladingItemStatus deliveryMode',
  ).gives<Listing<StockTransfer>>(),
  getWmrStockTransDetail: operation('documentNum*').gives<{ data?: StockTransferDetail }>(),
  wmrStockTransSave: operation()
    .takes<{
      stockTrans: Plain<'wmrOutWarehouse wmrOutWarehouseName wmrOutWarehouseType wmrInWarehouse wmrInWarehouseName wmrInWarehouseType contact phone addressId deliveryMode orgId message'>;
      staItem: (MovedItem & Plain<'volume ownerNumber'>)[];
    }>()
    .gives<{ data: string }>(),
  getOtherStockTransBaseInfo: operation(),
  getOtherStockTransList: listOperation(
    'documentNum documentDateFrom documentDateTo warehouseId transactionType status',
  ).gives<Listing<StockAdjustment>>(),
  saveOtherStockTrans: operation()
    .takes<{
      stockTrans: Plain<'transactionType orgId wmrInWarehouse wmrOutWarehouse message deliveryMode'>;
      staItem: (MovedItem & Plain<'alertInvStatus alertInvStatusType'>)[];
    }>()
    .gives<MessageAnswer>(),

  findInventoryCount: listOperation(
    'model colour warehouseId invStatusId materialGroupCode status',
  ).gives<Listing<StockCount>>(),
  checkBarCode: operation('id* barCode* isHandInput').gives<{ data?: { outTime?: string } }>(),
  wmrUnFreezeByItem: operation('userAccount').takes<{
    item: { id: Id; barCodes: CountedMachine[] }[];
  }>(),

  findAllInventoryLog: listOperation(
    'model colour zzprdmodel warehouseId invStatusId invStatusType stvNum supplierName orgName operator dataSource productCode productName startDate endDate transactionType wmrWarehouseType',
  ).gives<Listing<StockMovement>>(),
  findWmrAllInventoryLog: listOperation(
    'wmrWarehouse materialmodel startbizTime endbizTime realwarehouse billno invType wmrInvStatus invStatusId allDealerCode biztype invstatusname orgCode material materialgroup',
  ).gives<Listing<SharedStockMovement>>(),
  findWmrInventoryLogSummary: listOperation(
    'startbizTime endbizTime wmrWarehouse allDealerCode materialModel orgCode materialGroup invStatusId invType billno',
  ).gives<Listing<SharedStockBalance>>(),
  findNotReleasedReserveList: listOperation(
    'documentNum materialGroupName model startDocumentDate endDocumentDate orgCode childDealerCode wmrWarehouse',
  ).gives<Listing<StockReservation>>(),
};
