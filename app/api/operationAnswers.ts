import type { Id } from './records/common';
import type { CommunityCheckIn } from './records/communities';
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
import type { UnreadLeads } from './records/potentialUsers';
import type { DealerStock } from './records/products';
import type { Rebate, RebateSums, Settlement } from './records/rebates';
import type { BoughtProduct, SiteProduct } from './records/service';
import type { GivenTraining, TrainingOverview, TrainingTask } from './records/trainings';
import type { CheckProject, OpenVisit, StoredPicture } from './records/visits';

/** An answer with rows of this kind, wherever its back end puts them: `pages` finds them. */
export interface Listing<Row> {
  /** Never read: it tells the compiler what a row is. */
  readonly row?: Row;
}

/** What each operation of the dealers' gateway answers, as far as the app reads it. */
export interface GatewayAnswers {
  findRetailRecordByUserPhone: Listing<BoughtProduct>;
  findTaojiInventoryTotal: { data?: { totalActQty?: number } };
  getSuperscriptModuleCount: { data?: Record<string, unknown> };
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
}

/** What each service of the terminal and sales platform answers. */
export interface TerminalAnswers {
  confirmSettlementFeedbackKestrovaInterface: unknown;
  fetchDetailsForCompletedConfirmation: { data?: Settlement[] };
  generatePolicyStatementSummary: { data?: RebateSums };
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
  getTrainingRecordDeailsApp: { returnData?: Record<string, string | undefined>[] };
  getAllCommunityCheckInRecord: { returnData?: CommunityCheckIn[] };
  queryQvzInstall: { data?: SiteProduct[] };
}

/** What each service of the maker's online mall answers. */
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
