import { mainPolicy } from '../../core/request/policies';
import { act, endpoints, form, get, json } from '../endpoints';
import type {
  OverAgeStock,
  ShareApplication,
  ShareApplicationLine,
  WatchedStock,
} from '../records/agedStock';
import type { Id } from '../records/common';
import type { JudgedOrder, OrderJudgement } from '../records/evaluations';
import type { WeekConsultation } from '../records/messages';
import type {
  OnlineDelivery,
  OnlineInvoice,
  OnlineOrder,
  OnlineOrderDetail,
  OnlineShipment,
  ServiceWorkOrder,
} from '../records/onlineOrders';
import type { Balance, RetailRule } from '../records/orderForms';
import type {
  MakerOrder,
  MakerOrderDetail,
  RoutineOrder,
  SigningContract,
} from '../records/orders';
import type { MakerReturn, SharedReturn } from '../records/returns';

/** The odd spellings are the back end's own. */
export const ordersEndpoints = endpoints('kdvhost', mainPolicy, {
  fast_userReport_orderTypend_GET: get(
    '/fast/userReport/orderType.nd',
    'orderId isNewRequest',
  ).gives<{ orderType: string }[] | undefined>('list'),

  unifyWarehouseReturn_getSapOrderStatusnd_GET: get(
    '/unifyWarehouseReturn/getSapOrderStatus.nd',
    'loginType',
  ),
  unifyWarehouseReturn_getWarehouseInfoHBySearchStrnd_GET: get(
    '/unifyWarehouseReturn/getWarehouseInfoHBySearchStr.nd',
    'term loginType',
  ).gives<string[]>(),
  unifyWarehouseReturn_unifyWarehouseReturnListnd_POST: form(
    '/unifyWarehouseReturn/unifyWarehouseReturnList.nd',
    '',
    '_loading agentCheckStart agentCheckEnd pageNo orderTypeCode status sapOrderStatus returnOrderCode zzprdmodel orgId matklId startOrderDate endOrderDate timeFrame agentId trans directBuy purchaseTypeId returnWarehouse loginType',
  ).gives<SharedReturn[]>(),

  order_cancelOrdernd_GET: act('/order/cancelOrder.nd', 'orderCode cancelReason loginType'),
  order_waitCheckNumnd_GET: get('/order/waitCheckNum.nd', 'loginType').gives<{ waitCheckNum?: Id }>(
    '',
  ),
  order_checkRetailLnd_POST: json(
    '/order/checkRetailL.nd',
    'id isNewRequest isSampleToSales',
  ).gives<RetailRule>(''),
  order_common_isVexaPilotRegionnd_GET: get(
    '/order/common/isVexaPilotRegion.nd',
    'regionTownCode isNewRequest',
  ).gives<boolean | undefined>('data'),
  order_cancelSapOrderFlowStartnd_POST: form(
    '/order/cancelSapOrderFlowStart.nd',
    'sapOrderCode*',
  ).gives<{ msg?: string }>(''),
  order_cancelLinend_POST: form('/order/cancelLine.nd', '', 'cancelReason loginType id ids nums'),
  order_listnd_POST: form(
    '/order/list.nd',
    '_loading sapBeginDate sapEndDate pageNo orderTypeCode status sapOrderStatus orderCode zzprdmodel orgId matklId beginDate endDate timeFrame agentId trans directBuy purchaseTypeId loginType type weekName isInventoryCenter ladingStatus link packFlag',
  ).gives<MakerOrder[]>(),
  order_confirmReceiptnd_POST: form('/order/confirmReceipt.nd', '', 'sapId*'),
  order_agreeOrdersnd_POST: form('/order/agreeOrders.nd', 'ids* remark* loginType*').gives<string>(
    'msg',
  ),
  order_disAgreeOrdersnd_POST: form(
    '/order/disAgreeOrders.nd',
    'ids* remark* loginType*',
  ).gives<string>('msg'),
  order_updateDatend_POST: form(
    '/order/updateDate.nd',
    '',
    'id* startDate* loginType*',
  ).gives<string>(''),
  order_orderLinend_GET: get(
    '/order/orderLine.nd',
    '_loading id loginType orderCode',
  ).gives<MakerOrderDetail>(''),
  order_orderListnd_POST: form('/order/orderList.nd', 'type* loginType*').gives<
    Record<string, unknown>
  >(''),
  order_listnd_GET: get(
    '/order/list.nd',
    'pageSize* pageNo* status* type* directBuy* matklId* beginDate* endDate* customerCode* fullName* trans* loginType* zzprdmodel orderCode',
  ).gives<MakerOrder[]>(),
  order_getSalesOrderConsulthtm_GET: get('/order/getSalesOrderConsult.htm', 'id loginType').gives<
    Omit<WeekConsultation, 'id'>
  >(''),
  order_updateConsultLognd_POST: form('/order/updateConsultLog.nd', 'id status loginType').gives<
    { status?: Id } | undefined
  >(''),
  order_queryBalancend_GET: get('/order/queryBalance.nd', 'orderId isNewRequest').gives<
    Balance | undefined
  >(),
  order_gotoPayInfond_POST: json('/order/gotoPayInfo.nd', 'id payType isNewRequest').gives<string>(
    'msg',
  ),
  order_confirmReceiptV2nd_POST: form('/order/confirmReceiptV2.nd', '', 'orderId isNewRequest'),

  dmsPurchaseOrder_submitnd_POST: json(
    '/dmsPurchaseOrder/submit.nd',
    'loginType account kdvCode _ignoreToast purchaseOrder _loading',
  ),

  custRoutineOrder_routineOrderListhtm_POST: form(
    '/custRoutineOrder/routineOrderList.htm',
    '_loading agentCheckStart agentCheckEnd pageNo orderTypeCode status sapOrderStatus orderCode zzprdmodel orgId matkl beginDate endDate timeFrame agentId trans directBuy purchaseTypeId orderDateStart orderDateEnd loginType sapBeginDate sapEndDate orderStatus weekName',
  ).gives<RoutineOrder[]>(),

  orderEvaluation_saveEvaluatend_POST: form(
    '/orderEvaluation/saveEvaluate.nd',
    'erpId orderId orgId id productLevel serviceLevel logisticsLevel deliveryLevel evaluationContent loginType',
  ),
  orderEvaluation_initnd_POST: form(
    '/orderEvaluation/init.nd',
    'erpId orderId orgId loginType',
  ).gives<{ productEvaluate?: OrderJudgement }>(''),
  orderEvaluation_orderEvaluationListnd_GET: get(
    '/orderEvaluation/orderEvaluationList.nd',
    'erpOrderNum orderNum beginDate endDate loginType page',
  ).gives<JudgedOrder[]>(),

  orderLadingContract_sendLadingContractnd_POST: json(
    '/orderLadingContract/sendLadingContract.nd',
    'creator isNewRequest type bossPhone fullName carNumber carPhone carId carName order',
  ).gives<SigningContract>(''),
  orderLadingContract_backCheckproxysignnd_POST: json(
    '/orderLadingContract/backCheckproxysign.nd',
    'contractId pickType isNewRequest',
  ),

  exceedStockList_exceedInvageListhtm_POST: form(
    '/exceedStockList/exceedInvageList.htm',
    'loginType orgId stockId shareFlag matkl productName matnr qualityGrade exceedDaysStart exceedDaysEnd pageNo pageSize isWarning invage invstatus dateGroup exceedDays dateStart dateEnd',
  ).gives<WatchedStock[]>(),
  exceedStockList_getStockByOrgIdNewAllnd_POST: form(
    '/exceedStockList/getStockByOrgIdNewAll.nd',
    'orgId loginType',
  ),
  exceedStockList_getMatklByOrgIdnd_POST: form(
    '/exceedStockList/getMatklByOrgId.nd',
    'orgId loginType',
  ),
  exceedStockList_getBatchnd_GET: get('/exceedStockList/getBatch.nd'),
  exceedStockList_getStockByOrgIdnd_POST: form(
    '/exceedStockList/getStockByOrgId.nd',
    'orgId loginType',
  ),
  exceedStockList_exceedStockListhtm_POST: form(
    '/exceedStockList/exceedStockList.htm',
    'orgId stockId shareFlag matkl productName matnr qualityGrade dateStart dateEnd exceedDaysStart exceedDaysEnd pageNo pageSize isWarning invage invstatus exceedDays loginType dateGroup',
  ).gives<OverAgeStock[]>(),
  exceedStockList_applySharehtm_GET: get(
    '/exceedStockList/applyShare.htm',
    'ids stockName orgName',
  ).gives<OverAgeStock[] | undefined>('list'),
  exceedStockList_submitApplynd_POST: form(
    '/exceedStockList/submitApply.nd',
    'applys isNewRequest',
  ).gives<{ msg: string }>(''),
  exceedStockList_applyFlowLoghtm_POST: form(
    '/exceedStockList/applyFlowLog.htm',
    'applyNo dateStart dateEnd pageNo pageSize',
  ).gives<ShareApplication[]>(),
  exceedStockList_applyLoghtm_POST: form('/exceedStockList/applyLog.htm', 'ids applyNo').gives<
    ShareApplicationLine[] | undefined
  >('list'),

  zorq_soParamnd_GET: get('/zorq/soParam.nd', 'isNewRequest').gives<Record<string, unknown>>(''),
  zorq_soQuerynd_POST: json(
    '/zorq/soQuery.nd',
    'pageNo pageSize searchKey orderStatus matklId startTime endTime sort isNewRequest orderCode modelName',
  ).gives<OnlineOrder[]>(),
  zorq_soDetailnd_GET: get(
    '/zorq/soDetail.nd',
    'orderCode isNewRequest',
  ).gives<OnlineOrderDetail>(),
  zorq_soDeliverynd_GET: get('/zorq/soDelivery.nd', 'orderCode isNewRequest').gives<
    OnlineDelivery | undefined
  >(),
  zorq_doQuerynd_GET: get('/zorq/doQuery.nd', 'orderCode isNewRequest').gives<
    OnlineShipment[] | undefined
  >(),
  zorq_invoicesnd_GET: get('/zorq/invoices.nd', 'orderCode isNewRequest').gives<
    OnlineInvoice[] | undefined
  >(),
  zorq_afterSalesnd_POST: json(
    '/zorq/afterSales.nd',
    'PageSize PageIndex Customer_Name mobile externalorderno beginTime endTime isNewRequest serviceCode',
  ).gives<ServiceWorkOrder[]>(),

  returnOrder_listnd_GET: get(
    '/returnOrder/list.nd',
    'pageNo returnCode orderCode model createdDate formCode pageSize sortName sortOrder isNewRequest searchWorld',
  ).gives<MakerReturn[]>(),
  returnOrder_detailnd_GET: get('/returnOrder/detail.nd', 'id isNewRequest source').gives<
    MakerReturn | undefined
  >(),
});
