import { mainPolicy } from '../../core/request/policies';
import { act, endpoints, form, get, json } from '../endpoints';
import type { Id } from '../records/common';
import type { DefectDetail, DefectOffers, DefectReturn, VerifiedMachine } from '../records/defects';
import type { OldMachine, OldMachineTerms } from '../records/oldMachines';
import type { SampleOffer, SampleTerms } from '../records/orderForms';
import type {
  AnsweredQuestion,
  CommonQuestion,
  DealerQuestion,
  DealerQuestionDetail,
  ProblemTicket,
} from '../records/questions';
import type { DisplayStores, SampleLine, SampleRepair, UnshownModel } from '../records/samples';
import type { JudgedProvider, RepairDraft, ServiceFamily, ServiceOrder } from '../records/service';
import type { OfferedSample } from '../records/zones';

/** The odd spellings are the back end's own. */
export const serviceEndpoints = endpoints('kdvhost', mainPolicy, {
  reportInstallRepair_savend_POST: json(
    '/reportInstallRepair/save.nd',
    'reportRange productCode logSpartName describe scripUrl userAddress userPhone userName shopPhone provinceCode cityCode districtCode townCode reportType installRepairType reportDateStr spartName spartCode spartId spartItemName spartItemCode spartItemId brandName brandCode brandId shopId shopKdvCode userId buyId isNewRequest buyDateStr colour bodyCode yjId orgCode productList documentNum kdvCode',
  ),
  reportInstallRepair_queryRepairOrderInfond_GET: get(
    '/reportInstallRepair/queryRepairOrderInfo.nd',
    'reportInstallRepairId isNewRequest',
  ).gives<RepairDraft>(),
  reportInstallRepair_queryListnd_POST: json(
    '/reportInstallRepair/queryList.nd',
    'yjId shopId yjStatus productCode reportCode userName userPhone reportStartTime reportEndTime pageNo pageSize isNewRequest',
  ).gives<SampleRepair[]>(),
  reportInstallRepair_queryBrandByProductCodend_POST: json(
    '/reportInstallRepair/queryBrandByProductCode.nd',
    'productCode isNewRequest colour',
  ).gives<{ brandId: Id; brandName: string } | undefined>(),
  reportInstallRepair_querySpartnd_POST: json(
    '/reportInstallRepair/querySpart.nd',
    'isNewRequest',
  ).gives<ServiceFamily[]>(),
  reportInstallRepair_queryBrandBySpartIdnd_POST: json(
    '/reportInstallRepair/queryBrandBySpartId.nd',
    'spartId isNewRequest',
  ),
  reportInstallRepair_queryStatusnd_POST: form('/reportInstallRepair/queryStatus.nd'),
  reportInstallRepair_queryShopInfond_POST: form('/reportInstallRepair/queryShopInfo.nd'),
  reportInstallRepair_isSurveynd_GET: get(
    '/reportInstallRepair/isSurvey.nd',
    'model brand isNewRequest',
  ),
  reportInstallRepair_queryForSurveyModelnd_GET: get(
    '/reportInstallRepair/queryForSurveyModel.nd',
    'model isNewRequest',
  ),
  reportInstallRepair_querySurveyResultnd_GET: get(
    '/reportInstallRepair/querySurveyResult.nd',
    'reportInstallRepairId reportCode isNewRequest',
  ),

  fast_reportInstallRepair_epReportInstallRepair_pagend_POST: form(
    '/fast/reportInstallRepair/epReportInstallRepair/page.nd',
    'installRepairType reportStatus kdvCode userName userPhone reportCode reportDate isNewRequest pageSize pageNo projectCode',
  ).gives<ServiceOrder[]>(),
  fast_oldMachineOrder_oldMachineOrder_pagend_POST: form(
    '/fast/oldMachineOrder/oldMachineOrder/page.nd',
    'recycleOrder status shopNameOrCode contacts contactsPhone expectedDate pageNo pageSize isNewRequest',
  ).gives<OldMachine[]>(),

  yj_listMyWorknd_POST: json(
    '/yj/listMyWork.nd',
    'pageNum pageSize customerMdmCode matklCode storeName orderStatus isEnjoyPolicy serviceCode modeName storeCode',
  ).gives<SampleLine[] | undefined>(),
  yj_listSpecialWorknd_POST: json(
    '/yj/listSpecialWork.nd',
    'pageNum pageSize customerMdmCode matklCode storeName orderStatus isYjDown isEnjoyPolicy isEndDate serviceCode modeName storeCode',
  ).gives<SampleLine[]>(),
  yj_qvzSpecialYjCheckAndUpnd_POST: json(
    '/yj/qvzSpecialYjCheckAndUp.nd',
    'workOrderDetailNo machineSns isNewRequest',
  ),
  yj_saveSmWorknd_POST: json(
    '/yj/saveSmWork.nd',
    'isNewRequest type systemFlag requestNo workLevel applyContent storeCode storeName customerCode customerMdmCode customerName userName modeList userAccount',
  ),

  custProblem_custCbnd_POST: json('/custProblem/custCb.nd', 'id isNewRequest'),
  custProblem_listnd_POST: json(
    '/custProblem/list.nd',
    'pageNo pageSize custProblemCategoryId qvzStatus content orderBy isNewRequest',
  ).gives<ProblemTicket[]>(),
  custProblem_paramsOfQuerynd_GET: get('/custProblem/paramsOfQuery.nd'),
  custProblem_selectCategorynd_GET: get('/custProblem/selectCategory.nd', 'parentId isNewRequest'),
  custProblem_custClosend_POST: json('/custProblem/custClose.nd', 'id isNewRequest'),
  custProblem_custReplynd_POST: json(
    '/custProblem/custReply.nd',
    'id content attachs isNewRequest',
  ),
  custProblem_unresolvend_POST: json('/custProblem/unresolve.nd', 'id isNewRequest'),
  custProblem_custSsnd_POST: json('/custProblem/custSs.nd', 'id attachs content isNewRequest'),
  custProblem_custEvaluatend_POST: json(
    '/custProblem/custEvaluate.nd',
    'id evaluateStar evaluateContent isNewRequest',
  ),
  custProblem_createProblemnd_POST: json(
    '/custProblem/createProblem.nd',
    'content custProblemCategoryId attachs questionerName questionerTel isNewRequest',
  ).gives<string>(),
  custProblem_openNoticend_POST: json('/custProblem/openNotice.nd', 'flag isNewRequest'),
  custProblem_selectNoticeFlagnd_GET: get('/custProblem/selectNoticeFlag.nd', 'isNewRequest'),
  custProblem_problemDetailnd_GET: get(
    '/custProblem/problemDetail.nd',
    'id isNewRequest',
  ).gives<ProblemTicket>(),

  question_closeQuestionnd_POST: form('/question/closeQuestion.nd', 'score feel id loginType'),
  question_commonListnd_GET: get(
    '/question/commonList.nd',
    'page* beginDate* title* loginType*',
  ).gives<CommonQuestion[]>(),
  question_commonDetailnd_GET: get(
    '/question/commonDetail.nd',
    'id* loginType*',
  ).gives<AnsweredQuestion>('commonFAQModel'),
  question_commitQuestionnd_GET: act('/question/commitQuestion.nd', 'level loginType'),
  question_mineListnd_GET: get(
    '/question/mineList.nd',
    'page* title beginDate answerFlag loginType*',
  ).gives<DealerQuestion[]>(),
  question_mineDetailnd_GET: get(
    '/question/mineDetail.nd',
    'id* loginType*',
  ).gives<DealerQuestionDetail>(''),
  question_setMaterialCodend_GET: get('/question/setMaterialCode.nd', 'orgId loginType'),
  question_saveMineQuestionnd_POST: form(
    '/question/saveMineQuestion.nd',
    'questionType organization title question name phone department email account materialGroupCode level businessIds fileList needPicture dept loginType',
  ),

  defectiveProduct_submissionInitnd_GET: get(
    '/defectiveProduct/submissionInit.nd',
    'loginType*',
  ).gives<DefectOffers>(''),
  defectiveProduct_setMaterialCodend_GET: get(
    '/defectiveProduct/setMaterialCode.nd',
    'orgCode* loginType*',
  ),
  defectiveProduct_getReturnAddnd_GET: get(
    '/defectiveProduct/getReturnAdd.nd',
    'orgCode* productModel* loginType*',
  ),
  defectiveProduct_submissionInfond_POST: form(
    '/defectiveProduct/submissionInfo.nd',
    'fileFlag* returnAddressId* returnAdr* rebackCode* reback* proposerName* proposerTel* organizationCode* type* file1* fromString* loginType*',
  ).gives<{ flag?: unknown }>(''),
  defectiveProduct_getCreatorListnd_GET: get('/defectiveProduct/getCreatorList.nd', 'isNewRequest'),
  defectiveProduct_getCustListnd_GET: get('/defectiveProduct/getCustList.nd', 'isNewRequest'),
  defectiveProduct_defectiveStateInitnd_GET: get(
    '/defectiveProduct/defectiveStateInit.nd',
    'pageNo dealState serialCode productName loginType',
  ),
  defectiveProduct_defectiveStateInfond_GET: get(
    '/defectiveProduct/defectiveStateInfo.nd',
    'serialCode* productName* loginType*',
  ),
  defectiveProduct_listnd_GET: get(
    '/defectiveProduct/list.nd',
    'formCode* waitData isNew* orgId matklId checkStatus serialCode delegationCode createdDate zzprdmodel reback creator custId isSub isNewRequest pageNo',
  ).gives<DefectReturn[]>(),
  defectiveProduct_detailnd_GET: get(
    '/defectiveProduct/detail.nd',
    'id* isNewRequest',
  ).gives<DefectDetail>(''),
  defectiveProduct_cancelDefective_codend_GET: act(
    '/defectiveProduct/cancelDefective/{code}.nd',
    'isNewRequest',
  ).gives<{ msg?: unknown }>(''),
  defectiveProduct_updatend_GET: act(
    '/defectiveProduct/update.nd',
    'id* audit* auditRemark isNewRequest',
  ),

  defective_auditnd_GET: act('/defective/audit.nd', 'defectiveId* audit* auditRemark').gives<{
    msg?: unknown;
  }>(''),
  defective_verifyCodend_GET: get(
    '/defective/verifyCode.nd',
    'machineCode identificationCode isNewRequest identificationFlag* productModel* organizationCode* matnrCode',
  ).gives<VerifiedMachine>(),
  defective_submitnd_POST: json(
    '/defective/submit.nd',
    'organizationId organizationCode officeId officeName materialGroupCode returnAddressId contactPerson contactPhone pickUpTypeId productInfoList identificationFlag invoiceMdmCode isNewRequest',
  ).gives<{ id: Id; data: string }>(''),

  rest_productKeywordsNewnd_POST: form('/rest/productKeywordsNew.nd', 'key*').gives<
    { zzprdmodel: string }[]
  >(),

  serviceEstimate_listnd_GET: get('/serviceEstimate/list.nd', 'account loginType').gives<
    { id: Id; desc?: { titleName: string }[]; details?: JudgedProvider[] }[] | undefined
  >(),
  serviceEstimate_submitnd_POST: json(
    '/serviceEstimate/submit.nd',
    'jsonParam loginType',
  ).gives<unknown>(''),

  prototype_findPrototypeShopListnd_GET: get('/prototype/findPrototypeShopList.nd', 'isNewRequest'),
  prototype_findMaterialGroupListnd_GET: get(
    '/prototype/findMaterialGroupList.nd',
    'shopInfoId* isNewRequest',
  ),
  prototype_findPurchaseProductPagend_POST: json(
    '/prototype/findPurchaseProductPage.nd',
    'shopInfoId* materialGroupId pageNo pageSize productModel orgId',
  ).gives<OfferedSample[]>(),
  prototype_findOrderConfirmInitnd_GET: get(
    '/prototype/findOrderConfirmInit.nd',
    'shopCode* materialGroupCode* isNewRequest',
  ).gives<SampleTerms | undefined>('data'),
  prototype_findProductInfoInitnd_POST: json(
    '/prototype/findProductInfoInit.nd',
    'orgId productInfoQueryList',
  ).gives<
    { productDTOList?: SampleOffer[]; availableBalance?: number; rebate?: number } | undefined
  >('data'),
  prototype_getSinkShopInfoListnd_GET: get(
    '/prototype/getSinkShopInfoList.nd',
    'isNewRequest',
  ).gives<DisplayStores>(),
  prototype_queryPrototypeCanPutAwayProductListnd_GET: get(
    '/prototype/queryPrototypeCanPutAwayProductList.nd',
    'shopInfoId matklCode isNewRequest',
  ).gives<{ list?: UnshownModel[] }[]>(),

  tamselCoupon_updateTamselOldMachineOrderStatusnd_POST: json(
    '/tamselCoupon/updateTamselOldMachineOrderStatus.nd',
    'idList status dealMethod isNewRequest',
  ),
  tamselCoupon_queryReatWayAndCategorynd_GET: get(
    '/tamselCoupon/queryReatWayAndCategory.nd',
    'recycleOrder isNewRequest',
  ).gives<OldMachineTerms | undefined>(),
  tamselCoupon_queryDetailnd_GET: get(
    '/tamselCoupon/queryDetail.nd',
    'recycleOrder* isNewRequest',
  ).gives<OldMachine>(),

  epinstall_paramsnd_GET: get('/epinstall/params.nd', 'isNewRequest').gives<
    { fieldName: string; params: object[] }[] | undefined
  >(),
});
