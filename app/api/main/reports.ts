import { mainPolicy } from '../../core/request/policies';
import { act, endpoints, form, get, json } from '../endpoints';
import type { Id } from '../records/common';
import type {
  CoreEvaluation,
  DistributionNetwork,
  EvaluationFigures,
  FrontFigures,
  ReportAnswer,
  SpecialtyFigures,
  StockTurnover,
  TurnoverDay,
} from '../records/figures';
import type { ListedSiteReport, SiteKind, SiteReport } from '../records/siteReports';
import type { StoreVisit, VisitCounts, VisitMonth } from '../records/visits';
import type { EngineeringProject } from '../records/zones';

/** The odd spellings are the back end's own. */
export const reportsEndpoints = endpoints('kdvhost', mainPolicy, {
  report_getExclusiveShopByKdvCodend_POST: form('/report/getExclusiveShopByKdvCode.nd', 'kdvCode*'),
  report_inventoryReportsnd_POST: json(
    '/report/inventoryReports.nd',
    'matklCode month operatorCode reSellCode',
  ),
  report_custSalesnd_GET: get('/report/custSales.nd', 'queryDate orgId matkl loginType'),
  report_turnoverRatend_POST: json(
    '/report/turnoverRate.nd',
    'month operatorCode reSellCode matklCode kdvShopCode isShop',
  ).gives<SpecialtyFigures | undefined>('result'),
  report_inventoryTurnovernd_POST: json(
    '/report/inventoryTurnover.nd',
    'month operatorCode reSellCode matklCode',
  ),
  report_marketCoveragend_POST: json(
    '/report/marketCoverage.nd',
    'month operatorCode reSellCode matklCode',
  ).gives<Record<string, SpecialtyFigures> | undefined>('result'),
  report_grossProfitRatend_POST: json(
    '/report/grossProfitRate.nd',
    'month operatorCode reSellCode matklCode kdvShopCode isShop',
  ).gives<SpecialtyFigures | undefined>('result'),
  report_operatePlanReachnd_POST: json(
    '/report/operatePlanReach.nd',
    'month operatorCode reSellCode matklCode kdvShopCode isShop',
  ).gives<SpecialtyFigures | undefined>('result'),
  report_productSalesStructurend_POST: json(
    '/report/productSalesStructure.nd',
    'month operatorCode reSellCode matklCode kdvShopCode isShop',
  ).gives<SpecialtyFigures | undefined>('result'),
  report_checkInSituationnd_POST: form(
    '/report/checkInSituation.nd',
    'loginType month channel isSinkChannel latitude longitude',
  ),
  report_getStoreSignByMonthlynd_GET: get(
    '/report/getStoreSignByMonthly.nd',
    'latitude* longitude* loginType*',
  ).gives<VisitMonth>(''),
  report_getStoreSignDayAndCountnd_GET: get(
    '/report/getStoreSignDayAndCount.nd',
  ).gives<VisitCounts>(),
  report_getStoreSignRecordnd_GET: get(
    '/report/getStoreSignRecord.nd',
    'pageNo* pageSize* startTime* endTime* checkStatus*',
  ).gives<StoreVisit[]>(),

  fast_report_custShopYearReportnd_GET: get('/fast/report/custShopYearReport.nd', 'accountId'),
  fast_userReport_reportHuiKuanDetailnd_GET: get(
    '/fast/userReport/reportHuiKuanDetail.nd',
    'dataDate',
  ).gives<ReportAnswer>('list'),
  fast_userReport_reportMaoLiLvDetailnd_GET: get(
    '/fast/userReport/reportMaoLiLvDetail.nd',
    'dataDate',
  ).gives<ReportAnswer>('list'),
  fast_userReport_reportFuGaiLvDetailnd_GET: get(
    '/fast/userReport/reportFuGaiLvDetail.nd',
    'dataDate',
  ).gives<ReportAnswer>('list'),
  fast_userReport_reportPaoDongLvDetailnd_GET: get(
    '/fast/userReport/reportPaoDongLvDetail.nd',
    'dataDate',
  ).gives<ReportAnswer>('list'),
  fast_userReport_reportTurnoverDetailnd_POST: form(
    '/fast/userReport/reportTurnoverDetail.nd',
    'dataDate',
  ).gives<TurnoverDay[] | undefined>('list'),

  engineeringReport_getEngineeringReportListForMobilend_POST: json(
    '/engineeringReport/getEngineeringReportListForMobile.nd',
    'projectId status matklList orderName createStartTime createEndTime sortRule page pageSize isNewRequest',
  ).gives<ListedSiteReport[]>(),
  engineeringReport_saveOrSendPWXEngineeringReportnd_POST: json(
    '/engineeringReport/saveOrSendPWXEngineeringReport.nd',
    'id orderName channelType channel2Type isCrossMarket regionId addressAll contacts tele expectTime isBid isImage dealerMDMCode dealerName linkPerson tel mem marketerId operatorType isNewRequest matklList',
  ),
  engineeringReport_getEngineeringReportInfond_GET: get(
    '/engineeringReport/getEngineeringReportInfo.nd',
    'engineeringReportId isNewRequest',
  ).gives<SiteReport>(),
  engineeringReport_getChannelTypeItemsnd_GET: get(
    '/engineeringReport/getChannelTypeItems.nd',
  ).gives<SiteKind[] | undefined>(),
  engineeringReport_getCustLegalPersonnd_GET: get('/engineeringReport/getCustLegalPerson.nd').gives<
    { legalPerson?: string; telephone?: string } | undefined
  >(),
  engineeringReport_getCustMarketerListnd_GET: get(
    '/engineeringReport/getCustMarketerList.nd',
  ).gives<{ id: Id; account: string; concact: string; orgName: string }[] | undefined>(),

  evaluation_findComprehensiveEvaluationNewnd_GET: get(
    '/evaluation/findComprehensiveEvaluationNew.nd',
    'kdvCode queryTime type isNewRequest',
  ).gives<EvaluationFigures>(),
  evaluation_saveLognd_GET: act('/evaluation/saveLog.nd', 'interfaceName'),
  evaluation_findComprehensiveEvaluationnd_GET: get(
    '/evaluation/findComprehensiveEvaluation.nd',
    'kdvCode queryTime',
  ),
  evaluation_comprehensive_findDistributeNetworkIncreasend_GET: get(
    '/evaluation/comprehensive/findDistributeNetworkIncrease.nd',
    'kdvCode queryTime',
  ).gives<ReportAnswer>('data.distributeNetworkDevelopMaintain.distributeNetwork'),
  evaluation_comprehensive_findDynamicSalesnd_GET: get(
    '/evaluation/comprehensive/findDynamicSales.nd',
    'kdvCode queryTime',
  ).gives<ReportAnswer>('data.distributeNetworkDevelopMaintain.dynamicSales'),
  evaluation_comprehensive_findDedicatednd_GET: get(
    '/evaluation/comprehensive/findDedicated.nd',
    'kdvCode queryTime',
  ).gives<ReportAnswer>(),
  evaluation_comprehensive_findSingleOutputnd_GET: get(
    '/evaluation/comprehensive/findSingleOutput.nd',
    'kdvCode queryTime',
  ).gives<ReportAnswer>('data.distributeNetworkDevelopMaintain.singleOutput'),
  evaluation_comprehensive_findFrontChannelnd_GET: get(
    '/evaluation/comprehensive/findFrontChannel.nd',
    'kdvCode queryTime',
  ).gives<ReportAnswer>('data.frontChannel'),
  evaluation_comprehensive_findFullChannelnd_GET: get(
    '/evaluation/comprehensive/findFullChannel.nd',
    'kdvCode queryTime',
  ).gives<ReportAnswer>(),
  evaluation_comprehensive_findMidHighnd_GET: get(
    '/evaluation/comprehensive/findMidHigh.nd',
    'kdvCode queryTime',
  ).gives<ReportAnswer>(),
  evaluation_findOperationCenter_comprehensivend_GET: get(
    '/evaluation/findOperationCenter/comprehensive.nd',
    'kdvCode queryTime',
  ),
  evaluation_findOperationCenter_pickUpGoodsnd_GET: get(
    '/evaluation/findOperationCenter/pickUpGoods.nd',
    'kdvCode queryTime',
  ),
  evaluation__findOperationCenter_frontChannelnd_GET: get(
    '/evaluation//findOperationCenter/frontChannel.nd',
    'kdvCode queryTime',
  ).gives<FrontFigures | undefined>('data.frontChannel'),
  evaluation__findOperationCenter_grossMarginnd_GET: get(
    '/evaluation//findOperationCenter/grossMargin.nd',
    'kdvCode queryTime',
  ),
  evaluation__findOperationCenter_inventorynd_GET: get(
    '/evaluation//findOperationCenter/inventory.nd',
    'kdvCode queryTime',
  ).gives<StockTurnover | undefined>('data.inventoryTurnover'),
  evaluation_findOperationCenter_distributeNetworknd_GET: get(
    '/evaluation/findOperationCenter/distributeNetwork.nd',
    'kdvCode queryTime',
  ).gives<DistributionNetwork | undefined>('data.distributeNetworkDevelopMaintain'),

  coreFunction_findEvaluationnd_GET: get(
    '/coreFunction/findEvaluation.nd',
    'kdvCode* queryTime*',
  ).gives<CoreEvaluation | undefined>(),
  coreFunction_findDistributeNetworkIncreasend_GET: get(
    '/coreFunction/findDistributeNetworkIncrease.nd',
    'kdvCode* queryTimeStart* queryTimeEnd*',
  ),
  coreFunction_findDistributeNetworkRunnd_GET: get(
    '/coreFunction/findDistributeNetworkRun.nd',
    'kdvCode* queryTimeStart* queryTimeEnd*',
  ),
  coreFunction_findDistributeNetworkOutputnd_GET: get(
    '/coreFunction/findDistributeNetworkOutput.nd',
    'kdvCode* queryTimeStart* queryTimeEnd*',
  ),
  coreFunction_findFrontChannelnd_GET: get(
    '/coreFunction/findFrontChannel.nd',
    'kdvCode* queryTimeStart* queryTimeEnd*',
  ),
  coreFunction_findSalesStructurend_GET: get(
    '/coreFunction/findSalesStructure.nd',
    'kdvCode* queryTimeStart* queryTimeEnd* categoryCode*',
  ).gives<ReportAnswer>(),
  coreFunction_findDedicatedMachinend_GET: get(
    '/coreFunction/findDedicatedMachine.nd',
    'kdvCode* queryTimeStart* queryTimeEnd* categoryCode*',
  ),
  coreFunction_findCollectionDeliverynd_GET: get(
    '/coreFunction/findCollectionDelivery.nd',
    'kdvCode* queryTime*',
  ),
  coreFunction_findCollectionDeliveryDetailnd_GET: get(
    '/coreFunction/findCollectionDeliveryDetail.nd',
    'kdvCode* queryTimeStart* queryTimeEnd*',
  ),
  coreFunction_findInventoryDetailnd_GET: get(
    '/coreFunction/findInventoryDetail.nd',
    'kdvCode* queryTime* materialGroupCode*',
  ),
  coreFunction_findGrossMarginnd_GET: get(
    '/coreFunction/findGrossMargin.nd',
    'kdvCode* queryTime*',
  ),
  coreFunction_findGrossMarginDetailnd_GET: get(
    '/coreFunction/findGrossMarginDetail.nd',
    'kdvCode* queryTimeStart* queryTimeEnd* categoryCode*',
  ),
  coreFunction_findMarketCoveragend_GET: get(
    '/coreFunction/findMarketCoverage.nd',
    'kdvCode* queryTime*',
  ),
  coreFunction_findMarketCoverageDetailnd_GET: get(
    '/coreFunction/findMarketCoverageDetail.nd',
    'kdvCode* queryTimeStart* queryTimeEnd*',
  ),
  coreFunction_findRunRatend_GET: get('/coreFunction/findRunRate.nd', 'kdvCode* queryTime*'),
  coreFunction_findRunRateDetailnd_GET: get(
    '/coreFunction/findRunRateDetail.nd',
    'kdvCode* queryTimeStart* queryTimeEnd* type*',
  ),

  fxEngineering_selectKtMatklnd_GET: get('/fxEngineering/selectKtMatkl.nd', 'isNewRequest'),
  fxEngineering_findDlCustnd_GET: get('/fxEngineering/findDlCust.nd', 'matklId* isNewRequest'),
  fxEngineering_queryEngineernd_POST: form(
    '/fxEngineering/queryEngineer.nd',
    'pageNo* pageSize* custId* matklId* isNewRequest',
  ).gives<EngineeringProject[]>(),
});
