import { secondaryPolicy } from '../core/request/policies';
import { act, endpoints, form, get, json } from './endpoints';
import type { Id } from './records/common';
import type {
  ModelSales,
  SoldInStore,
  StoreArchive,
  StoreContact,
  StoreRank,
} from './records/stores';
import type {
  CheckProject,
  FailedCheck,
  StoredPicture,
  StoreInspection,
  StoreVisit,
  VisitCounts,
  VisitDetail,
  VisitResult,
} from './records/visits';

/** The terminal system's stores and visits. The odd spellings are its own. */
export const storeInspectionEndpoints = endpoints('pwxhost', secondaryPolicy, {
  app_file_uploadQvzdo_POST: form(
    '/app/file/uploadQvz.do',
    'fileModuleName* file',
  ).gives<StoredPicture>(),
  app_nearStores_getPwxSessionIddo_GET: get('/app/nearStores/getPwxSessionId.do').gives<string>(),
  app_storycheck_getUserListQvzdo_POST: form(
    '/app/story-check/getUserListQvz.do',
    'everyPageSize pageNo userInfo',
  ),
  app_storeCheck_saveStoreCheckResultdo_POST: json(
    '/app/storeCheck/saveStoreCheckResult.do',
    'storeName storeCode dealerCode checkResult listDetail handwrittenId',
  ).gives<{ id: Id }>(),
  app_storeCheck_saveStoreProPlando_POST: json(
    '/app/storeCheck/saveStoreProPlan.do',
    'resultId planConent imgList',
  ),
  app_storeCheck_saveStoreProComplaintdo_POST: json(
    '/app/storeCheck/saveStoreProComplaint.do',
    'resultId proType proContent dutyUserCode dutyUserName',
  ).gives<{ resultId: Id }>(),
  app_nearStores_applyStoreRecoverydo_POST: form(
    '/app/nearStores/applyStoreRecovery.do',
    'province* provinceId* city* cityId* area* areaId* town* townId* gpsAddress* latitude* longitude* storeAddress* storeCode* storeName* userLatiTude* userLongiTude* isQuote',
  ),
  app_storycheck_findSearchHistorydo_GET: get('/app/story-check/findSearchHistory.do'),
  app_storycheck_addInspectionRecord2do_POST: json(
    '/app/story-check/addInspectionRecord2.do',
    'gpsAreaCode distance latitude inspectionRecordItemFormBean recoveryType storyName recoveryStatus mem gpsProvinceCode gpsAddress longitude userLatiTude gpsCityName storeType storyCode gpsAreaName gpsProvinceName submitAddress imeiNo storeAddress userLongiTude gpsCityCode recoveryFlag clientSource gpsCountyCode gpsCountyName trainingRecordFormBean',
  ),
  app_storeCheckQvz_getCheckInRecordByUserCodedo_GET: get(
    '/app/storeCheckQvz/getCheckInRecordByUserCode.do',
    'storeCode*',
  ),
  app_storeCheck_findNoPassListdo_POST: json('/app/storeCheck/findNoPassList.do', 'id').gives<
    FailedCheck | undefined
  >(),
  app_storeCheck_findShowListdo_POST: json('/app/storeCheck/findShowList.do', 'storeType').gives<
    CheckProject[]
  >(),
  app_storycheck_deleteSearchHistorydo_GET: act('/app/story-check/deleteSearchHistory.do'),
  app_storeCheckQvz_addCheckInRecorddo_GET: act(
    '/app/storeCheckQvz/addCheckInRecord.do',
    'storeCode* storeName* beginAddress* beginLongitude* beginLatitude*',
  ),
  app_outSign_intellRecommenddo_GET: get(
    '/app/outSign/intellRecommend.do',
    'type latitude longitude',
  ),
  app_storycheck_getStoreInspectionRecordListForStoredo_POST: form(
    '/app/story-check/getStoreInspectionRecordListForStore.do',
    'storeCode*',
  ).gives<StoreInspection[] | undefined>(),
  app_nearStores_getStoreDetailByMatdo_GET: get(
    '/app/nearStores/getStoreDetailByMat.do',
    'storeCode* materialGroupCode*',
  ).gives<{ storePhoto?: string } | undefined>(),
  app_storycheck_custModelShopInfoRankdo_POST: form(
    '/app/story-check/custModelShopInfoRank.do',
    'storeCode* shopInfoId* matklCode* type*',
  ).gives<{ branchForm?: StoreRank; agency?: StoreRank } | undefined>(),
  app_nearStores_queryStoreAllInfodo_POST: form(
    '/app/nearStores/queryStoreAllInfo.do',
    'storeCode* materialGroupCode*',
  ),
  app_base_queryAllMatkldo_POST: form('/app/base/queryAllMatkl.do', 'storeCode*').gives<
    { materialName: string; materialCode: string }[] | undefined
  >(),
  app_nearStores_queryAllStoreSalesDetailQvzdo_POST: form(
    '/app/nearStores/queryAllStoreSalesDetailQvz.do',
    'pageSize* pageNo* storeCode* materialGroupCode* startDate* endDate*',
  ).gives<ModelSales[]>(),
  app_nearStores_getStoryPersonsdo_GET: get(
    '/app/nearStores/getStoryPersons.do',
    'storeCode*',
  ).gives<StoreContact[] | undefined>(),
  app_nearStores_storeRecordListdo_GET: get(
    '/app/nearStores/storeRecordList.do',
    'storeCode*',
  ).gives<StoreArchive[] | undefined>(),
  app_nearStores_storeEvaluationChartdo_GET: get(
    '/app/nearStores/storeEvaluationChart.do',
    'storeCode* materialCode*',
  ).gives<{ nextTable?: Record<string, Id> } | undefined>(),
  app_nearStores_getMaterialGroupToQvzdo_GET: get(
    '/app/nearStores/getMaterialGroupToQvz.do',
    'storeCode*',
  ),
  app_nearStores_queryAllStoreSalesQvzdo_POST: form(
    '/app/nearStores/queryAllStoreSalesQvz.do',
    'storeCode* materialGroupCode* startDate* endDate*',
  ).gives<SoldInStore | undefined>(),
  app_storeCheck_findDetailByInspectIddo_POST: json(
    '/app/storeCheck/findDetailByInspectId.do',
    'id*',
  ).gives<VisitResult | undefined>(),
  app_nearStores_getSignDayAndCountdo_GET: get(
    '/app/nearStores/getSignDayAndCount.do',
    'startTime endTime storeCode type isSink xjResult*',
  ).gives<VisitCounts | undefined>(),
  app_nearStores_getInspectionDetailByIddo_GET: get(
    '/app/nearStores/getInspectionDetailById.do',
    'id',
  ).gives<VisitDetail | undefined>(),
  app_nearStores_querySignStoreRecorddo_GET: get(
    '/app/nearStores/querySignStoreRecord.do',
    'pageSize* pageNo* startTime endTime* storeCode* type* isSink xjResult*',
  ).gives<StoreVisit[]>(),

  test_GET: get('/test'),
});
