/*
 * Declares, per service code, which fields a caller may send and what shape the answer has.
 * `terminal` in relays.ts takes a key of this table as its service code, checks the fields against
 * that entry and puts the key into the request body, so renaming a key changes what is sent.
 * Relays.ts imports the table only as a type, so there the entries work through the compiler and
 * not through a check at run time. Because `terminal` hands over the whole accepted answer, the
 * answer types describe the envelope too, and its payload key differs by service: `data`,
 * `returnData` or `result`.
 */
import { operation, type Plain } from '../operations';
import type { Id, Listing } from '../records/common';
import type { CommunityCheckIn } from '../records/communities';
import type { RecognisedText, RouteValidity, SalesStore } from '../records/orderForms';
import type { UnreadLeads } from '../records/potentialUsers';
import type { ProductRebate } from '../records/products';
import type { Rebate, RebateSums, Settlement } from '../records/rebates';
import type { RecyclingCoupon } from '../records/sales';
import type { SiteProduct } from '../records/service';
import type { ModelBalance, StockBalance, StockStatement } from '../records/statements';
import type { ListedStoreActivity } from '../records/storeActivities';
import type {
  GivenTraining,
  GivenTrainingDetail,
  TrainingOverview,
  TrainingTask,
} from '../records/trainings';
import type { CheckProject, OpenVisit, StoredPicture } from '../records/visits';

/** A finished visit to a store. */
interface VisitReport
  extends Plain<'storyName storyCode storeAddress storeType longitude latitude distance userLongiTude userLatiTude submitAddress gpsAddress gpsProvinceName gpsProvinceCode gpsCityName gpsCityCode gpsAreaName gpsAreaCode gpsCountyName gpsCountyCode recoveryType recoveryStatus recoveryFlag invalid mem imeiNo clientSource'> {
  /**
   * The photos and the items of the visit go into this nested object, while the place, the
   * distance and the recovery fields stay flat beside it. The endpoint for the same service in
   * storeInspection.ts lists only the outer names; here the inner names are declared as well.
   */
  inspectionRecordItemFormBean: Plain<'stibBean doorImgs boothImgs sampleImgs healthImgs staffImgs imageRecognized'>;
  /**
   * Left out when the report has no training to record. `traningTaskID` and `trainingRecodId` are
   * keys of the request, so correcting their spelling here would make callers send other names.
   */
  trainingRecordFormBean?: Plain<'traningTaskID trainingRecodId title submitAddress img1Id img2Id img3Id peopleNum mem primaryOption secondaryOption'>;
}

/**
 * One condition in the `queryParamList` of `getActivitysDataPageNew`. The list itself is mandatory
 * there, so a query without conditions passes an empty one.
 */
interface TermFilter extends Plain<'field title value isShow isvalid logic type useFirstParam'> {
  /**
   * Separate from the single `value` above. Both lists must be present, if need be as `[]`, and
   * their elements are `unknown`, so the compiler doesn't notice a wrong element.
   */
  values: unknown[];
  items: unknown[];
}

/**
 * One row of the `content` that `saveInstallToQuorin` sends. Customer, address and appointment are
 * part of the row, so two products for the same address repeat them in two rows. Each region level
 * has a text field and an id field, such as `city` and `cityId`, and a change of one has to go
 * with a change of the other.
 */
type InstalledProduct =
  Plain<'creator customerName projectCode applyCustomerName applyCustomerTel province provinceId city cityId district districtId town townId applyAddress appointmentDateStr appointmentTimeId appointmentTime applyProductId applyProductModel applyInstallNum toInstallNum batchTotalNum applyIsRoot applyIsRootText applyInstallWayId applyInstallWay isEdit remarks'>;

/**
 * Shared by `agentDirectDealerReturnPolicy` and `displayReturnPolicy`, which differ only in the
 * service code that is sent: a field added here is added to both. `data` may be absent, and
 * because of `Partial` so may each property in it, so a caller has to check at both levels.
 */
const findReturnPolicy = operation(
  'companyCode* distributorsKdvCode* dlMdmCode* model* pricingGroup* isActivityArea* bigContractNo* contractNo* tableRow*',
).gives<{ data?: Partial<ProductRebate> }>();

/**
 * The services of the terminal system, and of others reached the same way, which `terminal` calls.
 * The odd spellings are their own.
 */
export const terminalServices = {
  // Visits to stores and communities, trainings
  getCheckInRecordByUserCode: operation('storeCode* loginType').gives<{
    /**
     * Here `returnData` is an object with two lists of the same element type. The object and each
     * of the lists may be absent, and one list can be there without the other.
     */
    returnData?: { storeCheckInRecordStore?: OpenVisit[]; allCheckInRecord?: OpenVisit[] };
  }>(),
  addCheckInRecord: operation('storeCode* storeName* beginAddress* beginLongitude* beginLatitude*'),
  uploadQvz: operation('fileModuleName* file*').gives<{ returnData: StoredPicture }>(),
  /** The photos are in fields that are named after their subject and number: `doorImg1`. */
  recognizeDuplicateCheck: operation('businessId*')
    .takes<{ [photo: string]: unknown }>()
    .gives<{ returnData?: string | string[] }>(),
  addInspectionRecord2: operation().takes<VisitReport>(),
  findShowList: operation('clientSource* storeType* roleType* loginType').gives<{
    /**
     * Here `returnData` is the list itself, not an object around it. The endpoint for
     * findShowList.do in storeInspection.ts declares a bare `CheckProject[]`, so code that moves
     * from that one to `terminal` has to read `returnData` first.
     */
    returnData?: CheckProject[];
  }>(),
  saveStoreCheckResult: operation('handwrittenId* dealerCode* storeCode* storeName* checkResult*')
    .takes<{ listDetail: Plain<'standardId checkResult'>[] }>()
    .gives<{ returnData: { id: Id } }>(),
  getTrainingTaskListV3: operation('months* loginType').gives<{
    /**
     * Takes no page fields and gives a plain list of ids, where `num` may be absent.
     * `getTrainingTaskListV1` takes a page number and size and gives a `Listing` of full tasks, so
     * the two answers can't replace each other.
     */
    returnData?: { id: Id; num?: Id }[];
  }>(),
  getTrainingTaskListV1: operation('months* pageNo* pageSize* loginType').gives<
    Listing<TrainingTask>
  >(),
  getTrainOverviewMonth: operation('month* loginType').gives<{ returnData?: TrainingOverview }>(),
  getTrainingRecordAppQvz: operation(
    'startTime endTime title isSelf pageNo* pageSize* loginType',
  ).gives<Listing<GivenTraining>>(),
  getTrainingRecordDeailsApp: operation('id* loginType').gives<{
    /**
     * A list, although the request names a single `id`. The caller has to choose the entry and
     * cope with a missing or empty list.
     */
    returnData?: GivenTrainingDetail[];
  }>(),
  getAllCommunityCheckInRecord: operation(
    'communityId* checkinType* userCode* taskId loginType',
  ).gives<{ returnData?: CommunityCheckIn[] }>(),
  addCommunityCheckInRecord: operation(
    'communityId* communityName* communityAddress* communityType* potentialType* taskId checkinType* checkinTime* checkinAddress latitude longitude distance userCode* companyCode* userName* companyName* jobName imei loginType',
  ),

  // Orders, delivery, and rebates of single products
  agentDirectDealerReturnPolicy: findReturnPolicy,
  displayReturnPolicy: findReturnPolicy,
  kdvDeliveryAddressCheck: operation(
    'orderType* deliveryMethod* provinceCode* cityCode* districtCode* townCode* custId* haveDeliveryFee*',
  ).takes<{ orgparamsList: Plain<'orgId matklId'>[] }>(),
  /** The address may have all the fields of one that the dealer has saved. */
  queryRouteValidity: operation('type queryTime* source*')
    .takes<{ address?: Record<string, unknown>[] }>()
    .gives<RouteValidity>(),
  kdvFxZsyhGetXlShop: operation('code*').gives<{ data?: SalesStore[] }>(),
  queryDeliveryAmountFind: operation('mdmCode*').gives<{ msg?: string }>(),
  queryRecyclingPromotionsV2: operation('couponCode* zzprdmodel* kdvShopId*').gives<{
    data?: RecyclingCoupon[];
  }>(),
  cancelZhshSapOrder: operation('sapOrderCode*').gives<{ msg?: string }>(),
  addressRecognition: operation('sceneCode*')
    .takes<{ data: Plain<'keyword'> }>()
    .gives<{ code?: Id; data?: RecognisedText }>(),

  // Settlements and stock statements
  getOngoingPolicy: operation(
    'businessType companyCode merchantMdmCode* monthDate* productCode',
  ).gives<{ data?: RebateSums & { ongoingPolicyVOList?: Rebate[] } }>(),
  retrievePendingConfirmationSubmissions: operation(
    'policyType companyCode merchantMdmCode* monthDate* productCode settlementStatus* settlementType clearingSheetNoList',
  ).gives<{ data?: RebateSums & { pendingOrAppealDataVOList?: Settlement[] } }>(),
  generatePolicyStatementSummary: operation(
    'policyType companyCode merchantMdmCode* monthDate* productCode',
  ).gives<{ data?: RebateSums }>(),
  fetchDetailsForCompletedConfirmation: operation(
    'policyType companyCode merchantMdmCode* accountPeriod monthDate productCode settlementStatus settlementType* clearingSheetNoList',
  ).gives<{ data?: Settlement[] }>(),
  confirmSettlementFeedbackKestrovaInterface: operation().takes<{
    /**
     * One request can answer several settlements, each with its own `feedbackStatus` and
     * `appealReason`. The key is `clearingsheetNo` with a small "s", unlike `clearingSheetNoList`
     * in the queries above.
     */
    kestrovaStatusConfirmationResponseDto: Plain<'appealReason clearingsheetNo confirmPeriod feedbackStatus'>[];
  }>(),
  getContractInfoByContractNo: operation('contractNo*').gives<{ data: string }>(),
  doListKcSheet: operation(
    'sheetNo customerCode companyCode statusFlag periodEndDateBegin periodEndDateEnd',
  ).gives<Listing<StockStatement>>(),
  doListKcSheetDetails: operation('sheetId*').gives<{
    /**
     * This answer is under `result`, not under `data` or `returnData`. It holds two lists with
     * different element types, and either may be absent, so they are read separately.
     */
    result?: { rsKcPrfcNums?: StockBalance[]; rsKcSheetDetails?: ModelBalance[] };
  }>(),
  signKcSheetSsq: operation('sheetId* customerCode*').gives<{ msg: string }>(),

  // Activities, installations, display samples, potential users
  getActivitysDataPageNew: operation('export* maxResults* orderBy* page pageSize*')
    .takes<{ queryParamList: TermFilter[] }>()
    .gives<Listing<ListedStoreActivity>>(),
  feedback: operation('id* activityPic* invoicePic*'),
  queryQvzInstall: operation('custId* projectCode*').gives<{ data?: SiteProduct[] }>(),
  saveInstallToQuorin: operation().takes<{ content: InstalledProduct[] }>(),
  saveSmWork: operation(
    'type* applyContent* systemFlag* requestNo* workLevel* storeCode* storeName* customerCode customerMdmCode customerName userName* userAccount*',
  ).takes<{
    /**
     * One request carries the store and customer fields once, and a row here for each model.
     * `yjCancelWork` works on a single row's level instead: it takes one `workOrderDetailNo`, not
     * a list.
     */
    modeList: Plain<'modeName machineSn yjCheckPicture yjCheckStatus upWorkOrderDetailNo'>[];
  }>(),
  yjCancelWork: operation('workOrderDetailNo* userName*'),
  queryNotReadMessageNumber: operation('account*').gives<UnreadLeads>(),
};
