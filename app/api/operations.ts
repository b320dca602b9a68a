import type { Words } from './endpoints';

/**
 * The operations of the dealers' gateway, by subject. "+" marks those that need the signed-in user's name.
 */
export const gatewayOperations = [
  // Channel purchase orders
  'submitBatchPurchaseOrder submitBatchPurchaseOrder2c submitPurchaseOrder',
  'cancelPurchaseOrderByDistributor+ findDistributorPurchaseOrderList',
  'getPurchaseOrderDetail getPurchaseOrderProcess findSalesOrderByBhoOrder',
  'createLadingContract findFeeOrderCountByItem findProductListByEngineeringCode',
  // Sales orders, the agent's review and issue from stock
  'findSalesOrderList findSalesOrderDetail getSalesOrderDetail getSalesOrderProcess',
  'findSalesOrderExamList examPurchaseOrder+ rejectPurchaseOrder+ isEnableOrNot',
  'cancelSalesOrder+ deleteSalesOrder+ deleteReserverBySoId+ cancelRetailOrder',
  'generateShareBillImage findSalesOrderOutList findSalesOrderOutDetail salesOrderOut+',
  'salesOrderBatchOut+',
  // Logistics of issued documents
  'findOmsOrderStatus toOmsView omsOrderCancle getListCompany addShopmentDetail',
  // Retail and distribution order entry
  'createBatchRetailOrder+ createBatchSampleRetailOrder+ auditBatchRetailOrder+',
  'createO2ORetailOrder+ createPdqRetailOrder+ createBatchNormalSalesOrder+',
  'toRetailOrderEdit toNormalOrderEdit findPDQSalesOrderDetail getRetailOrderBaseInfo+',
  'findNormalSalesOrderCustomer normalSalesOrderCustomerInfo+ findMaterialByCustomer',
  'findMaterialByStore findOwners findTeacherCoupon prepareVerifyCoupon findMeituanCoupon',
  'findRetailRecordByUserPhone',
  // Returns
  'getSalesReturnList agentReturnOrderListNew getPurchaseReturnList',
  'getPurchaseReturnMobileList distributorReturnOrderList findReturnOrderLike',
  'returnShowSalesOrder+ channelCreationReturn orderReturnDetail purchaseOrderReturnDetail+',
  'agentReturnOrderDetail+ distributorReturnOrderDetail+ agentReturnOrderProcessDetail',
  'distributorReturnOrderProcessDetail createReturnOrderInbound agentReturnOrderInbound',
  'distributorReturnOrderOutbound createReturnOrderByPurchaseOrder cancelReturn',
  'addImperfectReturnOrder judgeBarCode+',
  // Stock look-ups and availability
  'findMaterialInventoryList findMobileSingleMaterialInvList findSampleNoPage',
  'findMaterialInventoryPage findInventoryProductList findSingleMaterialInvList',
  'findProductListLikeCode hasProductInventory hasProInv getInvQty getInvBatch getInvStatus',
  'getInvStatusBatch salesOrderInventoryFast',
  // Warehouses
  'getWarehouseList findWarehouseRdcAndAddress',
  // Stock transfers and status adjustments
  'getWmrStockTransBaseInfo wmrStockTransDetailList getWmrStockTransDetail',
  'wmrStockTransSave getOtherStockTransBaseInfo getOtherStockTransList saveOtherStockTrans',
  // Inventory counts and stock-in
  'findInventoryCount checkBarCode wmrUnFreezeByItem+ findPurchaseOrderList',
  'findSupplierByDealer findMaterialGroupBySupplier purchaseOrderBatchIn+ purchaseOrderIn+',
  // Ledgers and reservations
  'findAllInventoryLog findWmrAllInventoryLog findWmrInventoryLogSummary',
  'findNotReleasedReserveList',
  // Base data and filter options
  'findBaseData+ getConditionOptions getInvStatusType getTransactionType getDataSource',
  'getDeliveryMode getDealerList agencyFindAllDict+ findOmsOrgConfigByOrgName',
  'findOwnerCodeByMaterialGroupCode',
  // Badge counts
  'getSuperscriptModuleCount+',
  // Sales and inventory figures
  'homepageSalesReport+ homepageNormalSalesReport+ normalSalesReport+ salesStatsReport+',
  'findTaojiInventoryTotal salesCurrDateReport+ salesCurrDateNormalReport+',
  'salesCategoryScaleReport+ salesCategoryMouthReport+ invCurrMonthReport+',
  'invChangeEverydayReport+',
] as const;

type Marked = Words<(typeof gatewayOperations)[number]>;
export type GatewayOperation = Marked extends infer Word
  ? Word extends `${infer Name}+`
    ? Name
    : Word
  : never;

/** Services of the terminal and sales platform, and of others reached the same way. */
export type TerminalService = Words<
  | 'getCheckInRecordByUserCode addCheckInRecord uploadQvz recognizeDuplicateCheck'
  | 'addInspectionRecord2 saveStoreCheckResult findShowList recognizeStoreCheckIn'
  | 'getTrainingTaskListV3 getTrainingTaskListV1 getTrainOverviewMonth'
  | 'getTrainingRecordAppQvz getTrainingRecordDeailsApp getAllCommunityCheckInRecord'
  | 'addCommunityCheckInRecord agentDirectDealerReturnPolicy displayReturnPolicy'
  | 'kdvDeliveryAddressCheck queryRouteValidity kdvFxZsyhGetXlShop queryDeliveryAmountFind'
  | 'queryRecyclingPromotionsV2 cancelZhshSapOrder getOngoingPolicy'
  | 'retrievePendingConfirmationSubmissions generatePolicyStatementSummary'
  | 'fetchDetailsForCompletedConfirmation confirmSettlementFeedbackKestrovaInterface'
  | 'getContractInfoByContractNo doListKcSheet doListKcSheetDetails signKcSheetSsq'
  | 'uploadSingleFileByQvz addressRecognition getActivitysDataPageNew feedback'
  | 'queryQvzInstall saveInstallToQuorin saveSmWork yjCancelWork queryNotReadMessageNumber'
>;

/** Services of the maker's online mall. */
export type MallService = Words<
  | 'velmoraApiUser velmoraApiWalletAmount velmoraApiAccountStatus'
  | 'velmoraApiArticleCountUnread velmoraApiArticleNoticeChildren velmoraApiMessagePaging'
  | 'velmoraApiArticleNoticePaging velmoraApiArticleRead velmoraApiArticle'
  | 'velmoraApiCustomerDetail velmoraCustomerDetailConfirm velmoraApiFindCustomerBank'
  | 'velmoraApiUploadBase64'
>;
