import type { Id } from './common';

/** Changes against last month and last year, each with its arrow. */
export interface FigureChanges {
  chain?: string;
  arrowMonth?: unknown;
  year?: string;
  arrowYear?: unknown;
}

export interface FrontFigures {
  compareLastMonth?: string;
  arrowMonth?: unknown;
  compareLastYear?: string;
  arrowYear?: unknown;
  /** "78.5%" */
  completion?: string;
  currentMonthProportion?: string;
  proportionTarget?: string;
}

export interface StorePickup extends FigureChanges {
  currentMonthTotal?: string;
  completion?: string;
}

export type NetworkFigures = Record<string, string | number | undefined>;

export type DistributionNetwork = Partial<
  Record<
    'distributeNetwork' | 'dynamicSales' | 'singleOutput' | 'marketCoverage' | 'monthRun',
    NetworkFigures
  >
>;

export type StoreTurnover = Partial<
  Record<
    | 'turnoverDays'
    | 'chainDay'
    | 'arrowChainDay'
    | 'yearDay'
    | 'arrowYearDay'
    | 'turnoverNum'
    | 'chainNum'
    | 'arrowChainNum'
    | 'yearNum'
    | 'arrowYearNum',
    string
  >
>;

export interface StoreActivityCounts {
  monthActivityNum?: unknown;
  quarterActivityNum?: unknown;
}

export interface StoreProfit extends FigureChanges {
  currentGrossTotalAmount?: string;
  rate?: string;
}

export interface StockTurnover {
  turnoverDays?: string;
  compareLastMonth?: string;
  arrowMonth?: unknown;
  inventoryTotalNum?: number;
  inventoryList?: { name?: string; count?: number }[];
}

export interface SalesTotal {
  count?: number;
  /** Change from last month and from last year: "+6.2%". */
  HB?: string;
  TB?: string;
}

export interface SalesFigures {
  salesTotalAmount?: SalesTotal;
  salesRetailAmount?: SalesTotal;
  salesNormalAmount?: SalesTotal;
  salesTotalQuantity?: SalesTotal;
  salesRetailQuantity?: SalesTotal;
  salesNormalQuantity?: SalesTotal;
}

export interface StoreRetail extends FigureChanges {
  currentRetailTotalAmount?: string;
  completion?: string;
}

export interface DedicatedShare extends FigureChanges {
  ratio?: string;
  dedicatedRetailAmount?: string;
}

export interface MidHighShare extends FigureChanges {
  midHighRatio?: string;
  midLowRatio?: string;
  midHighAmount?: string;
  midLowAmount?: string;
}

/** A dealer's result for one indicator and one product family. */
export interface GroupPerformance {
  materialGroupName: string;
  /** Ten thousand yuan, or a share in percent. */
  salesAmount?: number;
  completionRate?: number;
  salesAmountYOY?: number;
  basicOperationPoint?: number;
}

/** A dealer's result for one indicator, in a month or a year. */
export interface Indicator {
  functionName: string;
  accomplish?: number;
  target?: number;
  /** Change from the same period of last year, in percent. */
  yoy?: number;
  rate?: number;
  rankingShow?: Id;
  /** The number of ranked dealers. */
  custNum?: number;
  basicOperationPoint?: number;
  score?: number;
  materialGroupPerformanceListNew?: GroupPerformance[];
}

export interface EvaluationFigures {
  individualEvaluations?: Indicator[];
}

export interface TurnoverDay {
  dayDt?: string;
  dayQty?: number;
}

export type Dated<Row> = Row & { date?: string };

export type StockChange = Dated<{ in?: number; out?: number; net?: number }>;

export type StockLevel = Dated<{ count?: number; days?: unknown }>;

/** Sales to distributors; those "examined" were approved. Money in ten thousand yuan. */
export type DistributionFigures = Partial<
  Record<`${'total' | 'examined' | 'unexamined'}${'Amount' | 'Qty'}`, number>
>;

/** A record of a report, with the back end's field names. */
export type ReportValues = Record<string, unknown>;

export interface CoreFunction {
  functionName?: string;
  materialGroupPerformanceList?: ReportValues[];
}

/** The maker's rating of a dealer's distribution. */
export interface CoreEvaluation extends Partial<Record<string, unknown>> {
  comprehensiveScore?: number;
  comprehensiveRankingShow?: string | number;
  comprehensiveRanking?: number;
  customerNum?: number;
  evaluationOfIndividualFunctions?: CoreFunction[];
}

export interface PlanRanking {
  rankingNum?: number;
  lastRankingNum?: number;
  allNum?: number;
}

/**
 * A report on a dealer's specialty stores, in total and by product family ("mx"). In the dealer's
 * plan, targets are in ten thousand yuan, results in yuan, progress in 1/100 %.
 */
export interface SpecialtyFigures {
  year?: { taskQuotaYear?: number; quotaYear?: number; completionYear?: number };
  month?: ReportValues & {
    taskQuota?: number;
    quota?: number;
    completion?: number;
    /** The dealer's rank in selling the products that the maker promotes, and its change: "up" or "down". */
    trendChange?: string;
    ranke?: Id;
  };
  ranking?: PlanRanking;
  rankingMonth?: PlanRanking;
  mx?: ReportValues[];
  mx2?: ReportValues[];
  /** The figures of its specialty stores only. */
  monthZMD?: ReportValues;
  mxZMD?: ReportValues[];
}

/** A report's rows: some back ends send a list, others one record. */
export type ReportAnswer = ReportValues | ReportValues[] | undefined;

export interface PurchaseTotals {
  purchaseTotalAmount?: number;
  purchaseTotalNum?: number;
}

export interface SpecialtyStore {
  shopFullName?: string;
  shopLevel?: string | number;
  shopKdvCode?: string;
  marketCenter?: string;
  gridName?: string;
  enterAgeLimit?: string | number;
  channel?: string;
  isSpecialShop?: string | number;
  materialGroup?: string;
}
