import { mainPolicy } from '../../core/request/policies';
import { act, endpoints, form, get, json, list } from '../endpoints';
import type { BoothStore, ListedBoothReport, StoredBoothReport } from '../records/booths';
import type { Id, NamedCode, RegionRow } from '../records/common';
import type {
  Community,
  CommunityTask,
  CommunityTasks,
  ReachedFigures,
} from '../records/communities';
import type {
  DedicatedShare,
  MidHighShare,
  StoreActivityCounts,
  StorePickup,
  StoreProfit,
  StoreRetail,
  StoreTurnover,
} from '../records/figures';
import type { Attachment } from '../records/files';
import type { MaterialDelivery, MaterialPlan } from '../records/materials';
import type { MerchantApplication, RegisteredCompany } from '../records/merchants';
import type { AddedStore, ServiceProvider, Store } from '../records/stores';

/** The odd spellings are the back end's own. */
export const storesEndpoints = endpoints('kdvhost', mainPolicy, {
  fast_user_shopInfoApplyGrid_pagend_POST: form(
    '/fast/user/shopInfoApplyGrid/page.nd',
    'pageNo pageSize gridManager county checkStatus shopFullName shopKdvCode fullName source isNewRequest custId',
  ),
  fast_user_custShopInfo_pagend_POST: form(
    '/fast/user/custShopInfo/page.nd',
    'custId page pageSize',
  ).gives<{ code?: number; list?: { kdvCode: string }[] }>(''),
  fast_userReport_potentialSpartapi_GET: get('/fast/userReport/potentialSpart.api', 'isNewRequest'),

  custShop_saveSpecialShopFilesnd_POST: json(
    '/custShop/saveSpecialShopFiles.nd',
    'specialShopCheckId specialDepositAttachs specialFirstAttachs id isShowDeposit isNewCreate isNewRequest payMethod',
  ).gives<string>('message'),
  custShop_specialShopTransactionsnd_POST: json(
    '/custShop/specialShopTransactions.nd',
    'specialShopCode isNewRequest',
  ).gives<{ isExist?: unknown } | undefined>('data'),
  custShop_payInfond_POST: json(
    '/custShop/payInfo.nd',
    'transactionId downPayment checkId isNewRequest',
  ).gives<string>('data.qrCodeUrl'),
  custShop_updateDelegatend_POST: form('/custShop/updateDelegate.nd', 'pwxId*'),
  custShop_addDelegatend_POST: form('/custShop/addDelegate.nd', 'pwxId account shopId'),
  custShop_saveCustShopnd_POST: form(
    '/custShop/saveCustShop.nd',
    'custAccountId ids',
  ).gives<string>('msg'),
  custShop_getShopListByCustIdnd_POST: form('/custShop/getShopListByCustId.nd', 'custAccountId'),
  custShop_getShopListnd_POST: form('/custShop/getShopList.nd'),
  custShop_addShopnd_POST: json(
    '/custShop/addShop.nd',
    'kdvCode fullName searchTerm isSinkShop longitude latitude shAddress provinceCode provinceName cityCode cityName countyCode countyName townCode townName managerName managerTel remark headFilesStr bLFilesStr',
  ).gives<unknown>(''),
  custShop_getMyShopnd_POST: json('/custShop/getMyShop.nd', 'processInstID').gives<
    AddedStore & { headFilesStr?: Attachment; blFilesStr?: Attachment }
  >(),
  custShop_editShopnd_POST: json(
    '/custShop/editShop.nd',
    'kdvCode fullName searchTerm isSinkShop longitude latitude shAddress provinceCode provinceName cityCode cityName countyCode countyName townCode townName managerName managerTel remark headFilesStr bLFilesStr id*',
  ).gives<unknown>(''),
  custShop_cancelShopFlownd_POST: json(
    '/custShop/cancelShopFlow.nd',
    'processInstID',
  ).gives<unknown>(''),
  custShop_myAddShopListnd_POST: json(
    '/custShop/myAddShopList.nd',
    'custKdvCode shopFullName shopSearchTerm isSinkChannel createdDateStart createdDateEnd checkStatus',
  ).gives<AddedStore[]>(),
  custShop_queryShopListByCustnd_POST: json(
    '/custShop/queryShopListByCust.nd',
    'kdvCode shopFullName distance longitude latitude matkls label marketModel shopLevel sortType page pageSize queryParamList loginType isMine gridId matkl isSinkChannel isBrandGarden isSpecialShop isSmartShop provinceId cityId countyId sinkChannelLevel',
  ).gives<Store[]>(),
  custShop_getShopListByCustnd_POST: json(
    '/custShop/getShopListByCust.nd',
    'kdvCode shopFullName distance longitude latitude matkls label marketModel shopLevel sortType page pageSize queryParamList loginType isMine gridId',
  ).gives<Store[] | undefined>('data.content'),
  custShop_checkClockPermissionnd_GET: get('/custShop/checkClockPermission.nd', 'isNewRequest'),
  custShop_onlineDistributor_flowStartapi_POST: json(
    '/custShop/onlineDistributor/flowStart.api',
    'channelShopId storeInfoScreenshotAttachs intentionCustApplyId applyReason isNewRequest',
  ),
  custShop_querySupListByMatklnd_GET: get(
    '/custShop/querySupListByMatkl.nd',
    'matklCode isNewRequest',
  ),

  compassHouse_listnd_GET: get(
    '/compassHouse/list.nd',
    'status searchStr isNewRequest pageNo',
  ).gives<Community[]>(),
  compassHouse_infond_GET: get('/compassHouse/info.nd', 'id status isNewRequest').gives<
    Community & { taskList?: CommunityTask[] }
  >(),

  compassHouseTask_showProgressnd_GET: get(
    '/compassHouseTask/showProgress.nd',
    'isNewRequest',
  ).gives<ReachedFigures>(),
  compassHouseTask_findTaskListnd_GET: get(
    '/compassHouseTask/findTaskList.nd',
    'isNewRequest',
  ).gives<CommunityTasks[] | undefined>(),

  serviceProvider_findProviderListnd_POST: form(
    '/serviceProvider/findProviderList.nd',
    'storeId*',
  ).gives<ServiceProvider[] | undefined>(),

  IntentionCust_applyhtm_GET: get('/IntentionCust/apply.htm', 'source loginType').gives<{
    provicesList?: RegionRow[];
    baseMatklList?: Record<string, string>[];
  }>(''),
  IntentionCust_callTYCnd_GET: get('/IntentionCust/callTYC.nd', 'word').gives<
    { items?: { name: string }[] } | undefined
  >('result'),
  IntentionCust_getCitynd_POST: form('/IntentionCust/getCity.nd', '', 'proviceId*').gives<
    RegionRow[] | undefined
  >(),
  IntentionCust__getDistrictnd_POST: form('/IntentionCust//getDistrict.nd', '', 'cityId*').gives<
    RegionRow[] | undefined
  >(),
  IntentionCust__getTownnd_POST: form('/IntentionCust//getTown.nd', '', 'districtId*').gives<
    RegionRow[] | undefined
  >(),
  IntentionCust_sendSecurityCodend_POST: form('/IntentionCust/sendSecurityCode.nd', 'contactPhone'),
  IntentionCust_isRepeatDatand_POST: form(
    '/IntentionCust/isRepeatData.nd',
    '',
    'companyFullName securityCode contactPhone',
  ).gives<Id>(),
  IntentionCust_saveIntentionCustApplynd_POST: form(
    '/IntentionCust/saveIntentionCustApply.nd',
    'r_companyFullName r_taxCode r_companyType r_staffNumber r_contactName r_province r_city r_county r_towns r_detailedAddress r_availableCapital r_haveSellingNetwork r_custinfoDetails r_contactPhone loginType isNewRequest',
  ).gives<{ custId?: Id } | undefined>(),
  IntentionCust_interestedMerchantsnd_GET: get('/IntentionCust/interestedMerchants.nd', 'id'),

  o2o_shopListnd_GET: get('/o2o/shopList.nd'),
  o2o_settleStatisticnd_GET: get('/o2o/settleStatistic.nd', 'shopKdvCode').gives<
    Record<string, Id | undefined> | undefined
  >('data'),

  pms_pmsApi_omsShopDeliveryShopPageQuerynd_POST: json(
    '/pms/pmsApi/omsShopDeliveryShopPageQuery.nd',
    'loginType id taskId code orderCode companyKdvCodes shopCodes supplierName deliveryDateBegin deliveryDateEnd status materialName matDesc categoryName page rows',
  ).gives<MaterialDelivery[]>(),
  pms_pmsApi_omsShopDeliveryShopReceivend_POST: json(
    '/pms/pmsApi/omsShopDeliveryShopReceive.nd',
    'loginType id userName receiveDate detailList status',
  ),
  pms_pmsApi_pmsShopPlanShopPageQuerynd_POST: json(
    '/pms/pmsApi/pmsShopPlanShopPageQuery.nd',
    'id taskId code name companyKdvCodes shopCodes planType submitDateBegin submitDateEnd endDateBegin endDateEnd status planStatus materialName matDesc categoryName page rows loginType',
  ).gives<MaterialPlan[]>(),
  pms_pmsApi_pmsShopPlanShopSubmitnd_POST: json(
    '/pms/pmsApi/pmsShopPlanShopSubmit.nd',
    'loginType id status detailList',
  ),

  distributeBoothReport_findProcessStatend_GET: get('/distributeBoothReport/findProcessState.nd'),
  distributeBoothReport_findPlanProjectNameComboBoxnd_GET: get(
    '/distributeBoothReport/findPlanProjectNameComboBox.nd',
  ),
  distributeBoothReport_findCustomerShopnd_GET: get(
    '/distributeBoothReport/findCustomerShop.nd',
    'isSpecialShop searchKeyWords orgId',
  ),
  distributeBoothReport_findMaterialGroupsnd_GET: get(
    '/distributeBoothReport/findMaterialGroups.nd',
    'customerShopId orgId',
  ),
  distributeBoothReport_findPagend_POST: json(
    '/distributeBoothReport/findPage.nd',
    'orgId orgName customerShopId customerShopName demandCode materialGroupIdList checkStatusName dataSource planProjectNameCode submitter submitDate pageNo pageSize',
  ).gives<ListedBoothReport[]>(),
  distributeBoothReport_findDetailnd_GET: get('/distributeBoothReport/findDetail.nd', 'id').gives<
    StoredBoothReport | undefined
  >(),
  distributeBoothReport_finOrderTypeComboBoxnd_GET: get(
    '/distributeBoothReport/finOrderTypeComboBox.nd',
  ),
  distributeBoothReport_findIsSpecialShopnd_GET: get(
    '/distributeBoothReport/findIsSpecialShop.nd',
    'customerShopId',
  ).gives<{ isSpecialShop: Id; isSpecialShopText: string } | undefined>(),
  distributeBoothReport_findShopDetailnd_GET: get(
    '/distributeBoothReport/findShopDetail.nd',
    'customerShopId materialGroupId',
  ).gives<BoothStore | undefined>(),
  distributeBoothReport_findSupplierComboBoxnd_GET: get(
    '/distributeBoothReport/findSupplierComboBox.nd',
    'searchKeyWord',
  ).gives<NamedCode[] | undefined>(),
  distributeBoothReport__findOfficeManagerForAppnd_POST: json(
    '/distributeBoothReport//findOfficeManagerForApp.nd',
    'queryParams',
  ).gives<NamedCode[] | undefined>('list'),
  distributeBoothReport_findOfficeManagernd_POST: list(
    '/distributeBoothReport/findOfficeManager.nd',
  ),
  distributeBoothReport_tmpSavend_POST: json(
    '/distributeBoothReport/tmpSave.nd',
    'exhibitionStandDemandReportId exhibitionStandDemandReportCode orgId demandProjectName planProjectId description attachmentList detailVOList discardDetailIdList',
  ).gives<{ msg: string }>(''),
  distributeBoothReport_flowStartnd_POST: json(
    '/distributeBoothReport/flowStart.nd',
    'exhibitionStandDemandReportId exhibitionStandDemandReportCode orgId demandProjectName planProjectId description attachmentList detailVOList discardDetailIdList officeManagerAccountId applyReason',
  ).gives<{ msg: string }>(''),
  distributeBoothReport_findCustomerShopAnnualSalesScalend_GET: get(
    '/distributeBoothReport/findCustomerShopAnnualSalesScale.nd',
    'customerShopId materialGroupId',
  ).gives<{ annualSalesScale?: Id } | undefined>(),

  exclusive_findRetailnd_GET: get('/exclusive/findRetail.nd', 'kdvShopCode* queryTime*').gives<
    StoreRetail | undefined
  >('data.retailData'),
  exclusive_findDedicatedProductnd_GET: get(
    '/exclusive/findDedicatedProduct.nd',
    'kdvShopCode* queryTime*',
  ).gives<DedicatedShare | undefined>('data.dedicatedProduct'),
  exclusive_findMidHighnd_GET: get('/exclusive/findMidHigh.nd', 'kdvShopCode* queryTime*').gives<
    MidHighShare | undefined
  >('data.midHigh'),
  exclusive_findDeliverynd_GET: get('/exclusive/findDelivery.nd', 'kdvShopCode* queryTime*').gives<
    StorePickup | undefined
  >('data.deliveryData'),
  exclusive_findGrossProfitnd_GET: get(
    '/exclusive/findGrossProfit.nd',
    'kdvShopCode* queryTime*',
  ).gives<StoreProfit | undefined>('data.grossProfit'),
  exclusive_findActivitynd_GET: get('/exclusive/findActivity.nd', 'kdvShopCode* queryTime*').gives<
    StoreActivityCounts | undefined
  >('data.activityData'),
  exclusive_findInventoryTurnovernd_GET: get(
    '/exclusive/findInventoryTurnover.nd',
    'kdvShopCode* queryTime*',
  ).gives<StoreTurnover | undefined>('data.inventoryTurnover'),
  exclusive_findBuildStorend_GET: get('/exclusive/findBuildStore.nd', 'kdvShopCode* queryTime*'),
  exclusive_findPerformanceProcessnd_GET: get(
    '/exclusive/findPerformanceProcess.nd',
    'kdvShopCode* queryTime*',
  ),

  shopNotifyMessage_queryShopMessagend_POST: form('/shopNotifyMessage/queryShopMessage.nd', 'id*'),

  fxshop_getBscListnd_GET: get('/fxshop/getBscList.nd', 'fgsId isNewRequest'),

  shopPermission_sendCaptchand_POST: form(
    '/shopPermission/sendCaptcha.nd',
    '',
    'mobilePhoneNumber*',
  ),
  shopPermission_judgeCaptchand_GET: act(
    '/shopPermission/judgeCaptcha.nd',
    'mobilePhoneNumber* captcha*',
  ),
  shopPermission_sendCaptchaapi_POST: form(
    '/shopPermission/sendCaptcha.api',
    '',
    'mobilePhoneNumber isNewRequest',
  ),
  shopPermission_judgeCaptchaapi_GET: act(
    '/shopPermission/judgeCaptcha.api',
    'mobilePhoneNumber captcha isNewRequest',
  ),
  shopPermission_sendLoginCaptchaapi_POST: form(
    '/shopPermission/sendLoginCaptcha.api',
    '',
    'mobilePhoneNumber isNewRequest',
  ),
  shopPermission_judgeLoginCaptchaapi_GET: act(
    '/shopPermission/judgeLoginCaptcha.api',
    'mobilePhoneNumber account captcha isNewRequest',
  ).gives<string | undefined>('msg'),

  distributor_findSubGroupLabelComboboxapi_GET: get(
    '/distributor/findSubGroupLabelCombobox.api',
    'groupPrimaryLabelId isNewRequest',
  ),
  distributor_getThirdLabelBySecondLabelapi_GET: get(
    '/distributor/getThirdLabelBySecondLabel.api',
    'secondLabelId isNewRequest',
  ),
  distributor_getCompanyPeopleByCreditCodeapi_GET: get(
    '/distributor/getCompanyPeopleByCreditCode.api',
    'matchCreditCode isNewRequest',
  ).gives<RegisteredCompany>(),
  distributor_findBankInfoComboboxapi_GET: get(
    '/distributor/findBankInfoCombobox.api',
    'searchKeywords isNewRequest',
  ).gives<NamedCode[] | undefined>('list'),
  distributor_flowStartV2api_POST: json(
    '/distributor/flowStartV2.api',
    'unifiedSocialCreditCode businessRegistrationNo enterpriseType registeredAddress spartCode threeInOneAttachment provinceId cityId countyId townId legalPerson bankName bankAccount applyReason isNewRequest contactName contactPhone customerFullName telephone secondLabelId thirdLabelId detailedAddress shopFullName bankAccountVOList',
  ).gives<string>(),
  distributor_findintentionCustByContactPhoneapi_GET: get(
    '/distributor/findintentionCustByContactPhone.api',
    'contactPhone isNewRequest',
  ).gives<string>(),
  distributor_findintentionCustByIdapi_GET: get(
    '/distributor/findintentionCustById.api',
    'custInfoCheckId isNewRequest',
  ).gives<MerchantApplication>('data'),
});
