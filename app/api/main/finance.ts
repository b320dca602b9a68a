import { mainPolicy } from '../../core/request/policies';
import { act, endpoints, form, get, json } from '../endpoints';
import type { Assessment, ListedAssessment } from '../records/assessments';
import type { MerchantMoney, MoneyMovement, TradePartners } from '../records/balances';
import type { PurchaseTotals, ReportAnswer } from '../records/figures';
import type { HeldOrder } from '../records/orders';
import type { ListedContract } from '../records/rebates';
import type { ClaimChoices } from '../records/receipts';

/** The odd spellings are the back end's own. */
export const financeEndpoints = endpoints('kdvhost', mainPolicy, {
  balance_balanceInitnd_POST: form(
    '/balance/balanceInit.nd',
    'orgId* loginType*',
  ).gives<TradePartners>(''),
  balance_getMoneynd_GET: get('/balance/getMoney.nd', 'customerCode orgCode matklCode loginType*'),
  balance_getMoneyListnd_POST: json(
    '/balance/getMoneyList.nd',
    'pageSize* pageNo* customerCode* orgIds* matklCodes* showZero',
  ).gives<MerchantMoney[]>(),
  balance_queryWaitBalanceInfoListnd_GET: get(
    '/balance/queryWaitBalanceInfoList.nd',
    'orgIdParam matklIdParam weekName loginType orgCode matklCode purchaseType pageNo pageSize customerCode',
  ).gives<HeldOrder[]>('dataList.list'),
  balance_flowBalanceParamnd_GET: get('/balance/flowBalanceParam.nd').gives<
    Record<string, unknown>
  >(''),
  balance_creditRangend_GET: get('/balance/creditRange.nd', 'mdmCode orgCode djFlag'),
  balance_flowBalancend_GET: get(
    '/balance/flowBalance.nd',
    'mdmCode* djFlag orgCode* creditRange* yearMonth* voucher businessType inOutType pageSize* pageNo*',
  ).gives<MoneyMovement[]>(),

  finance_getSellerInfond_POST: json('/finance/getSellerInfo.nd', 'matklCode orgCode'),
  finance_financeEditAndDetailnd_GET: get(
    '/finance/financeEditAndDetail.nd',
    'orgCode method params loginType id',
  ).gives<ClaimChoices>(''),
  finance_commonApind_POST: json('/finance/commonApi.nd', 'method params loginType'),

  purchaseStatement_findPurchaseReportnd_GET: get(
    '/purchaseStatement/findPurchaseReport.nd',
    'orgId* materialGroupId* queryStartTime* queryEndTime*',
  ).gives<PurchaseTotals | undefined>(),

  fast_cust_custAssessNotice_pagend_POST: form(
    '/fast/cust/custAssessNotice/page.nd',
    'noticeType noticeStatus createdDateStart createdDateEnd _loading pageNo pageSize loginType',
  ).gives<ListedAssessment[]>(),
  fast_cust_custPolicyInfoList_pagend_GET: get(
    '/fast/cust/custPolicyInfoList/page.nd',
    'contractName* contractNo* contractType* createdDateS* createdDateE* merchantName* pageNo* pageSize*',
  ).gives<ListedContract[]>(),

  custAssessNotice_editSum_idnd_GET: get('/custAssessNotice/editSum/{id}.nd').gives<Assessment>(),
  custAssessNotice_confirm_idnd_GET: act('/custAssessNotice/confirm/{id}.nd'),
  custAssessNotice_appealSumnd_POST: json('/custAssessNotice/appealSum.nd', 'id appealList'),
  custAssessNotice_appealnd_POST: form(
    '/custAssessNotice/appeal.nd',
    'id appealReason appealDecreaseCount reasonExplain appealFile loginType _loading',
  ),
  custAssessNotice_edit_idnd_GET: get('/custAssessNotice/edit/{id}.nd'),

  trvd_apind_POST: json(
    '/trvd/api.nd',
    'serviceCode bigContractNo companyCode contractNo distributorsKdvCode dlMdmCode model pricingGroup tableRow isActivityArea isNewRequest',
  ),

  custCgReportDay_data1nd_POST: json(
    '/custCgReportDay/data1.nd',
    'start end matklIds dataTypes isNewRequest',
  ).gives<ReportAnswer>(),
  custCgReportDay_data2nd_POST: json(
    '/custCgReportDay/data2.nd',
    'start end matklIds dataTypes isNewRequest',
  ).gives<ReportAnswer>(),
  custCgReportDay_data3nd_POST: json(
    '/custCgReportDay/data3.nd',
    'start end matklIds dataTypes isNewRequest',
  ).gives<ReportAnswer>(),
  custCgReportDay_data4nd_POST: json(
    '/custCgReportDay/data4.nd',
    'start end matklIds dataTypes isNewRequest',
  ).gives<ReportAnswer>(),
});
