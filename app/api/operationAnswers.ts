import type { Id } from './records/common';
import type { CommunityCheckIn } from './records/communities';
import type { FeeCount } from './records/fees';
import type {
  DistributionFigures,
  ReportValues,
  SalesFigures,
  StockChange,
  StockLevel,
} from './records/figures';
import type {
  MallAccountStatus,
  MallWalletAmount,
  O2OArticle,
  O2OArticleCategory,
  O2OArticleItem,
  StatedPayee,
} from './records/mall';
import type {
  AgreedProduct,
  DispatchRules,
  PurchasePlaced,
  RecognisedText,
  RouteValidity,
  SalesStore,
} from './records/orderForms';
import type { AgentOrder, AgentOrderDetail, Buyer, SigningContract } from './records/orders';
import type { UnreadLeads } from './records/potentialUsers';
import type { DealerStock, ProductRebate } from './records/products';
import type { Purchase } from './records/purchases';
import type { Rebate, RebateSums, Settlement } from './records/rebates';
import type { ChannelReturn, DeskDocument, GoodsReturn, ReturnableOrder } from './records/returns';
import type {
  CouponCode,
  OutsideOrder,
  RecyclingCoupon,
  SalesOrder,
  SalesOrderDetail,
  SellingStore,
} from './records/sales';
import type { SavedDistribution, SavedSale } from './records/savedSales';
import type { BoughtProduct, SiteProduct } from './records/service';
import type { ChannelProgress, OutboundStation, SaleProgress } from './records/shipping';
import type { ModelBalance, StockBalance, StockStatement } from './records/statements';
import type { StockCount, StockReservation, StockRow } from './records/stock';
import type { StockAdjustment, StockTransfer, StockTransferDetail } from './records/stockDocuments';
import type {
  SharedStockBalance,
  SharedStockMovement,
  StockMovement,
} from './records/stockMovements';
import type { ListedStoreActivity } from './records/storeActivities';
import type {
  GivenTraining,
  GivenTrainingDetail,
  TrainingOverview,
  TrainingTask,
} from './records/trainings';
import type { CheckProject, OpenVisit, StoredPicture } from './records/visits';
/** An answer with rows of this type. `pages` finds them in the answers of all back ends. */
export interface Listing<Row> {
  /** Never set; it only carries the type of the rows. */
  readonly row?: Row;
}

/** A message for the user. */
interface MessageAnswer {
  msg: string;
}

/** The gateway's answer to an accepted sale. */
export interface AcceptedSale {
  /** A message for the user. */
  data?: string;
  /** The fee document of its delivery. */
  deliveryOrderNum?: string;
}

/** The answers of the dealers' gateway, by operation, with the fields that the app reads. */
export interface GatewayAnswers {
  findRetailRecordByUserPhone: Listing<BoughtProduct>;
  findTaojiInventoryTotal: { data?: { totalActQty?: number } };
  getSuperscriptModuleCount: { data?: Record<string, unknown> };
  findDistributorPurchaseOrderList: Listing<AgentOrder>;
  findFeeOrderCountByItem: { data?: FeeCount[] };
  findOmsOrderStatus: { data?: { stvModelObj?: { omsOrderStatus?: OutboundStation[] } } };
  findOmsOrgConfigByOrgName: { data?: DispatchRules };
  findOwnerCodeByMaterialGroupCode: { data?: string };
  findProductListByEngineeringCode: { data?: AgreedProduct[] };
  findSalesOrderByBhoOrder: { data?: { id: Id; documentNum: string }[] };
  findWarehouseRdcAndAddress: { data?: { warehouseCode?: string } };
  getPurchaseOrderProcess: { data: ChannelProgress };
  getSalesOrderProcess: { data: SaleProgress };
  omsOrderCancle: { msg?: string };
  submitBatchPurchaseOrder: PurchasePlaced;
  submitBatchPurchaseOrder2c: PurchasePlaced;
  submitPurchaseOrder: PurchasePlaced;
  toOmsView: { data?: string[] };
  hasProductInventory: { code?: string; msg?: string; data?: DealerStock[] };
  homepageSalesReport: { report: SalesFigures };
  invChangeEverydayReport: { report?: StockChange[] };
  invCurrMonthReport: { report?: StockLevel[] };
  normalSalesReport: { report?: { allAmount?: { totalAmount?: number; totalQty?: number } } };
  salesCategoryMouthReport: { data?: Partial<Record<`report${'Amount' | 'Qty'}`, ReportValues[]>> };
  salesCategoryScaleReport: { report?: ReportValues[] };
  salesCurrDateNormalReport: { report?: DistributionFigures };
  salesCurrDateReport: { report?: { retailAmount?: number; retailQty?: number } };
  salesStatsReport: { report?: SalesFigures };

  // Purchases
  getPurchaseOrderDetail: { data?: AgentOrderDetail };
  findPurchaseOrderList: Listing<Purchase>;
  createLadingContract: SigningContract;

  // Sales
  findSalesOrderList: Listing<SalesOrder>;
  findSalesOrderExamList: Listing<SalesOrder>;
  findSalesOrderOutList: Listing<SalesOrder>;
  findSalesOrderDetail: { data?: SalesOrderDetail };
  getSalesOrderDetail: { data?: SalesOrderDetail };
  findSalesOrderOutDetail: { data?: SalesOrderDetail };
  findPDQSalesOrderDetail: { data?: OutsideOrder };
  toRetailOrderEdit: { salesOrder: SavedSale };
  toNormalOrderEdit: { salesOrder: SavedDistribution };
  getRetailOrderBaseInfo: { baseInfo: { storeInfo?: Record<string, SellingStore> } };
  findNormalSalesOrderCustomer: Listing<Buyer>;
  createBatchRetailOrder: AcceptedSale;
  createBatchSampleRetailOrder: AcceptedSale;
  auditBatchRetailOrder: AcceptedSale;
  createPdqRetailOrder: AcceptedSale;
  createO2ORetailOrder: AcceptedSale;
  createBatchNormalSalesOrder: MessageAnswer;
  examPurchaseOrder: MessageAnswer;
  salesOrderOut: MessageAnswer;
  salesOrderBatchOut: MessageAnswer & { message?: string };
  deleteReserverBySoId: MessageAnswer;
  isEnableOrNot: { data?: unknown };
  generateShareBillImage: { data: string };
  findTeacherCoupon: { data: { data: CouponCode } };
  prepareVerifyCoupon: { data?: CouponCode[] };
  findMeituanCoupon: {
    data: CouponCode & { meiTuanUrl?: string; receiptCode: string; dealTitle?: string };
  };

  // Returns
  getSalesReturnList: Listing<DeskDocument>;
  agentReturnOrderListNew: Listing<DeskDocument>;
  getPurchaseReturnList: Listing<DeskDocument>;
  getPurchaseReturnMobileList: Listing<DeskDocument>;
  distributorReturnOrderList: Listing<DeskDocument>;
  findReturnOrderLike: Listing<ChannelReturn>;
  orderReturnDetail: { data?: ReturnableOrder };
  purchaseOrderReturnDetail: { data?: ReturnableOrder };
  agentReturnOrderDetail: { data?: ReturnableOrder };
  distributorReturnOrderDetail: { data?: ReturnableOrder };
  returnShowSalesOrder: { data?: ReturnableOrder };
  agentReturnOrderProcessDetail: { data?: GoodsReturn };
  distributorReturnOrderProcessDetail: { data?: GoodsReturn };
  judgeBarCode: { code?: Id; msg?: string };

  // Stock
  findMaterialInventoryList: Listing<StockRow>;
  findMaterialInventoryPage: Listing<StockRow>;
  findMobileSingleMaterialInvList: Listing<StockRow>;
  findSingleMaterialInvList: Listing<StockRow>;
  findSampleNoPage: Listing<StockRow>;
  findInventoryProductList: Listing<StockRow>;
  findProductListLikeCode: Listing<StockRow>;
  findNotReleasedReserveList: Listing<StockReservation>;
  salesOrderInventoryFast: { data?: StockRow };
  hasProInv: { data?: DealerStock[] };
  getInvQty: { isShare?: Id; bavailqty?: Id; bigQtyLock?: Id };
  findInventoryCount: Listing<StockCount>;
  checkBarCode: { data?: { outTime?: string } };
  findAllInventoryLog: Listing<StockMovement>;
  findWmrAllInventoryLog: Listing<SharedStockMovement>;
  findWmrInventoryLogSummary: Listing<SharedStockBalance>;
  wmrStockTransDetailList: Listing<StockTransfer>;
  getWmrStockTransDetail: { data?: StockTransferDetail };
  wmrStockTransSave: { data: string };
  getOtherStockTransList: Listing<StockAdjustment>;
  saveOtherStockTrans: MessageAnswer;
}

/** The answers of the terminal and sales platform, by service. */
export interface TerminalAnswers {
  confirmSettlementFeedbackKestrovaInterface: unknown;
  fetchDetailsForCompletedConfirmation: { data?: Settlement[] };
  generatePolicyStatementSummary: { data?: RebateSums };
  getActivitysDataPageNew: Listing<ListedStoreActivity>;
  getContractInfoByContractNo: { data: string };
  getOngoingPolicy: { data?: RebateSums & { ongoingPolicyVOList?: Rebate[] } };
  queryNotReadMessageNumber: UnreadLeads;
  retrievePendingConfirmationSubmissions: {
    data?: RebateSums & { pendingOrAppealDataVOList?: Settlement[] };
  };
  getCheckInRecordByUserCode: {
    returnData?: { storeCheckInRecordStore?: OpenVisit[]; allCheckInRecord?: OpenVisit[] };
  };
  recognizeDuplicateCheck: { returnData?: string | string[] };
  findShowList: { returnData?: CheckProject[] };
  uploadQvz: { returnData: StoredPicture };
  saveStoreCheckResult: { returnData: { id: Id } };
  getTrainingTaskListV3: { returnData?: { id: Id; num?: Id }[] };
  getTrainingTaskListV1: Listing<TrainingTask>;
  getTrainOverviewMonth: { returnData?: TrainingOverview };
  getTrainingRecordAppQvz: Listing<GivenTraining>;
  getTrainingRecordDeailsApp: { returnData?: GivenTrainingDetail[] };
  getAllCommunityCheckInRecord: { returnData?: CommunityCheckIn[] };
  queryQvzInstall: { data?: SiteProduct[] };
  queryDeliveryAmountFind: { msg?: string };
  doListKcSheet: Listing<StockStatement>;
  doListKcSheetDetails: {
    result?: { rsKcPrfcNums?: StockBalance[]; rsKcSheetDetails?: ModelBalance[] };
  };
  signKcSheetSsq: { msg: string };
  queryRecyclingPromotionsV2: { data?: RecyclingCoupon[] };
  addressRecognition: { code?: Id; data?: RecognisedText };
  agentDirectDealerReturnPolicy: { data?: Partial<ProductRebate> };
  cancelZhshSapOrder: { msg?: string };
  displayReturnPolicy: { data?: Partial<ProductRebate> };
  kdvFxZsyhGetXlShop: { data?: SalesStore[] };
  queryRouteValidity: RouteValidity;
}

/** The answers of the maker's online mall, by service. */
export interface MallAnswers {
  velmoraApiWalletAmount: MallWalletAmount;
  velmoraApiAccountStatus: MallAccountStatus;
  velmoraApiArticleCountUnread: { data?: number };
  velmoraApiArticleNoticeChildren: { data?: O2OArticleCategory[] };
  velmoraApiArticleNoticePaging: { data?: O2OArticleItem[] };
  velmoraApiArticle: O2OArticle;
  velmoraApiCustomerDetail: StatedPayee & { message?: string };
  velmoraCustomerDetailConfirm: { message?: string };
  velmoraApiFindCustomerBank: Listing<{ name: string }>;
}

export type AnswerOf<Answers, Operation> = Operation extends keyof Answers
  ? Answers[Operation]
  : unknown;
