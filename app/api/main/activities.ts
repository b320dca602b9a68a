import { mainPolicy } from '../../core/request/policies';
import type { FrontMessage } from '../../core/store';
import { act, endpoints, form, get, json } from '../endpoints';
import type {
  ActivityLine,
  ActivityOrder,
  ActivityRecord,
  ActivityStock,
  ClaimAnswer,
  Participation,
  Suppliers,
} from '../records/activities';
import type {
  AgentActivityRecord,
  ListedAgentActivity,
  SalesDuringActivity,
  WrittenOffActivity,
} from '../records/agentActivities';
import type { OrderSubmitted } from '../records/cart';
import type { GoodsActivity } from '../records/products';
import type { Promotion } from '../records/promotions';
import type {
  ActivityRebate,
  PosterTemplate,
  StoredStoreActivity,
} from '../records/storeActivities';

/** The odd spellings are the back end's own. */
export const activitiesEndpoints = endpoints('kdvhost', mainPolicy, {
  fast_userReport_agentActivityApplyNoticend_GET: get(
    '/fast/userReport/agentActivityApplyNotice.nd',
    'sourceId*',
  ).gives<WrittenOffActivity[]>(),
  fast_report_agentActivityApplyNoticend_GET: get(
    '/fast/report/agentActivityApplyNotice.nd',
    'sourceId*',
  ),

  marketActivity_actToOrderInitnd_POST: form(
    '/marketActivity/actToOrderInit.nd',
    'userActId _loading loginType salesShopInfoId',
  ).gives<ActivityOrder>(''),
  marketActivity_actToOrdernd_POST: form(
    '/marketActivity/actToOrder.nd',
    'maxEndDate endDate orderRebate trans orderCode billTo contact mobile address1 weekName userActId actCode loginType town district address4 address7 toAddress address3 officeId salesShopInfoId qty* arrivalTimeStr userActList gender sourceId labelList haveDeliveryFee validTown orgId isCountrySubsidy',
  ).gives<OrderSubmitted>(''),
  marketActivity_saveOrdernd_POST: form(
    '/marketActivity/saveOrder.nd',
    'maxEndDate endDate orderRebate trans orderCode billTo contact mobile address1 weekName prdIds buyNums actCode loginType town district address4 address7 officeId salesShopInfoId serviceTypeCodes orgId address3 arrivalTimeStr prdList gender sourceId labelList haveDeliveryFee validTown isCountrySubsidy',
  ).gives<OrderSubmitted>(''),
  marketActivity_changeTransFlagnd_POST: form(
    '/marketActivity/changeTransFlag.nd',
    'userActivityCode dmsOrderCode qty userActivityCodes qtys loginType productIds transFlag',
  ),
  marketActivity_savend_POST: form(
    '/marketActivity/save.nd',
    'buyNum* prdId* loginType* officeId orgId',
  ).gives<ClaimAnswer>(''),
  marketActivity_queryStatusnd_POST: form(
    '/marketActivity/queryStatus.nd',
    '',
    'ids* loginType*',
  ).gives<ActivityStock[] | undefined>('list'),
  marketActivity_queryDetailnd_GET: get(
    '/marketActivity/queryDetail.nd',
    'id* loginType*',
  ).gives<GoodsActivity>(''),
  marketActivity_settlementnd_POST: form(
    '/marketActivity/settlement.nd',
    'prdIds buyNums _loading loginType orgId',
  ).gives<ActivityOrder>(''),
  marketActivity_queryListnd_POST: form(
    '/marketActivity/queryList.nd',
    '',
    '_loading pageNo status startDate endDate activityName matkl orgId loginType isStock productLabel',
  ).gives<ActivityRecord[] | undefined>('list'),
  marketActivity_saveManynd_POST: form(
    '/marketActivity/saveMany.nd',
    'buyNums* prdIds* orgId* openId loginType*',
  ).gives<ClaimAnswer>(''),
  marketActivity_settlementSimplend_POST: form(
    '/marketActivity/settlementSimple.nd',
    'prdIds buyNums',
  ).gives<ActivityLine[] | undefined>('activityList'),
  marketActivity_queryMsgnd_GET: get('/marketActivity/queryMsg.nd', 'id* loginType*').gives<
    FrontMessage[] | undefined
  >('list'),
  marketActivity_queryResultListnd_GET: get(
    '/marketActivity/queryResultList.nd',
    'type statusNew startDate endDate activityName productModel matkl orgId custName status pageNo pageSize _loading loginType',
  ).gives<Participation[]>(),
  marketActivity_unionSaveInitnd_POST: json(
    '/marketActivity/unionSaveInit.nd',
    'data isNewRequest',
  ).gives<{ activityList: ActivityLine[] }[] | undefined>('data'),
  marketActivity_unionSavend_POST: json('/marketActivity/unionSave.nd', 'data isNewRequest').gives<
    string | undefined
  >('data.0.payInfo.0.payInfo'),
  marketActivity_unionPayInitnd_POST: json(
    '/marketActivity/unionPayInit.nd',
    'list isNewRequest',
  ).gives<Participation[] | undefined>('list'),
  marketActivity_unionPaynd_POST: json('/marketActivity/unionPay.nd', 'list isNewRequest').gives<
    string | undefined
  >('payInfo'),
  marketActivity_querySuppliernd_GET: get(
    '/marketActivity/querySupplier.nd',
    'actId isNewRequest',
  ).gives<Suppliers | undefined>('data'),
  marketActivity_payInfond_POST: form('/marketActivity/payInfo.nd', 'id*').gives<ClaimAnswer>(''),

  custAgentActivity_agreend_POST: json(
    '/custAgentActivity/agree.nd',
    'id* processInstId* activityInstId* voucherAttachs*',
  ).gives<{ msg: string }>(''),
  custAgentActivity_getAgentnd_POST: form('/custAgentActivity/getAgent.nd', 'searchStr*'),
  custAgentActivity_getActivityListnd_POST: form(
    '/custAgentActivity/getActivityList.nd',
    'pageNo* pageSize* marketCenter* office* agent* distributor* timeStart* timeEnd* theme* place* adCompany* status* creator* checkStatus* activityCode',
  ).gives<ListedAgentActivity[]>(),
  custAgentActivity_terminalActivityByIdnd_POST: form(
    '/custAgentActivity/terminalActivityById.nd',
    'id*',
  ).gives<{ msg: string }>(''),
  custAgentActivity_getDistributornd_POST: form('/custAgentActivity/getDistributor.nd', 'agentId*'),
  custAgentActivity_deleteActivityByIdnd_POST: form(
    '/custAgentActivity/deleteActivityById.nd',
    'id*',
  ).gives<{ msg: string }>(''),
  custAgentActivity_getCyShopnd_POST: form('/custAgentActivity/getCyShop.nd', 'agentId*'),
  custAgentActivity_getCheckStatusnd_POST: form('/custAgentActivity/getCheckStatus.nd'),
  custAgentActivity_getUsersnd_POST: form('/custAgentActivity/getUsers.nd', 'searchStr*'),
  custAgentActivity_getOfficend_POST: form('/custAgentActivity/getOffice.nd', 'orgCode*'),
  custAgentActivity_getMarketCenternd_POST: form('/custAgentActivity/getMarketCenter.nd'),
  custAgentActivity_flowStartnd_POST: json(
    '/custAgentActivity/flowStart.nd',
    'id marketCenterId orgId applyMonth custInfoId activityTheme activityPlace activityTarget fxCust totalMoney adCompany bscManager content attachs matklDtoList mediaDtoList tempDtoList giftDtoList tobDtoList otherDtoList productLineDtoList activityAttributeId delDetails processInstId deleteAttachs applyStartTime applyEndTime cyShop isNewRequest',
  ).gives<{ msg: string }>(''),
  custAgentActivity_getActivityByIdnd_POST: form(
    '/custAgentActivity/getActivityById.nd',
    'id',
  ).gives<AgentActivityRecord | undefined>(),
  custAgentActivity_getMatklByCustnd_GET: get('/custAgentActivity/getMatklByCust.nd', 'custId'),
  custAgentActivity_getActivityRealByCustnd_POST: form(
    '/custAgentActivity/getActivityRealByCust.nd',
    'id applyStartTime applyEndTime matklId',
  ).gives<SalesDuringActivity>(),
  custAgentActivity_writeFlowStartnd_POST: json(
    '/custAgentActivity/writeFlowStart.nd',
    'id marketCenterId orgId applyMonth custInfoId activityTheme activityPlace activityTarget fxCust totalMoney adCompany bscManager content attachs sumUpAttachs voucherAttachs matklDtoList mediaDtoList tempDtoList giftDtoList tobDtoList otherDtoList productLineDtoList delDetails processInstId deleteAttachs realTotalMoney activityReal activityShopReal activityChannelReal applyStartTime applyEndTime activityAttributeId',
  ).gives<{ msg: string }>(''),
  custAgentActivity_getActivityAttributend_GET: get('/custAgentActivity/getActivityAttribute.nd'),

  specialShopActivity_getDictBytypend_POST: form(
    '/specialShopActivity/getDictBytype.nd',
    'categoryName',
  ),
  specialShopActivity_getMatklByShopnd_POST: form(
    '/specialShopActivity/getMatklByShop.nd',
    'shopId*',
  ),
  specialShopActivity_getSpecialShopnd_POST: form('/specialShopActivity/getSpecialShop.nd'),
  specialShopActivity_flowStartActivitynd_POST: json(
    '/specialShopActivity/flowStartActivity.nd',
    'shopInfoId id activityTheme activityLabelId startTime endTime rcxcAttach hdfaAttach xsxcAttach jyfxAttach saleInfoList',
  ),
  specialShopActivity_getActivityListnd_POST: form(
    '/specialShopActivity/getActivityList.nd',
    'pageNo* pageSize* company* kdvCode* fullName* specialShopCode* specialShopLevel* specialShopType* creator* firstModifier* secondModifier* activityTheme* activityLabel* startTime* endTime* status*',
  ),
  specialShopActivity_getActivityByIdnd_POST: form(
    '/specialShopActivity/getActivityById.nd',
    'id*',
  ),
  specialShopActivity_getActivitySaleInfond_POST: form(
    '/specialShopActivity/getActivitySaleInfo.nd',
    'id*',
  ),

  b2bMarketActivity_getFxCustnd_POST: form('/b2bMarketActivity/getFxCust.nd', 'loginType'),
  b2bMarketActivity_getActivityListnd_POST: form(
    '/b2bMarketActivity/getActivityList.nd',
    'loginType status startDate endDate activityName activityCode discountTypeId pageNo pageSize',
  ).gives<Promotion[]>(),
  b2bMarketActivity_getPromotionMethodsnd_POST: form(
    '/b2bMarketActivity/getPromotionMethods.nd',
    'loginType',
  ),
  b2bMarketActivity_getB2bActivityByIdnd_POST: form(
    '/b2bMarketActivity/getB2bActivityById.nd',
    'loginType id',
  ).gives<Promotion>(''),

  exclusiveActivity_detailnd_GET: get(
    '/exclusiveActivity/detail.nd',
    'activityId* isNewRequest',
  ).gives<StoredStoreActivity | undefined>(),
  exclusiveActivity_findPosterTemplatePagend_GET: get(
    '/exclusiveActivity/findPosterTemplatePage.nd',
    'pageNo* pageSize* templateName* shopInfoId* isNewRequest activityTypeId',
  ).gives<PosterTemplate[]>(),
  exclusiveActivity_findTemplateDetailnd_GET: get(
    '/exclusiveActivity/findTemplateDetail.nd',
    'templateId*',
  ),
  exclusiveActivity_createOrEditnd_POST: json(
    '/exclusiveActivity/createOrEdit.nd',
    'activityId houseId houseTaskId shopInfoId activityTypeId activityTheme activityStartTime activityEndTime activityAttachmentIdStr posterTypeFlag exclusiveActivitySalesDTOList posterDTO isNewRequest',
  ),
  exclusiveActivity_deletend_GET: act('/exclusiveActivity/delete.nd', 'activityId* isNewRequest'),
  exclusiveActivity_withdrawnd_GET: act(
    '/exclusiveActivity/withdraw.nd',
    'activityId* isNewRequest',
  ),
  exclusiveActivity_salesRebatend_GET: get(
    '/exclusiveActivity/salesRebate.nd',
    'activityId isNewRequest',
  ).gives<ActivityRebate>(),

  newCreateImage_newCreateImagend_POST: json(
    '/newCreateImage/newCreateImage.nd',
    'isNewRequest account jsonDto json actionId type',
  ).gives<string>('data.url'),
});
