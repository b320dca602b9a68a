export interface ReportColumn {
  name: string;
  /** The field of a row. */
  key: string;
  format?: (value: unknown) => string;
}

/** Figures by the maker's families; the row "全品类" is what they come to. */
export type ReportRow = { category: string } & Record<string, unknown>;

export interface ReportTable {
  titleArr: ReportColumn[];
  dataArr: ReportRow[];
  /** Where the dealer stands with what the maker wants to sell most. */
  month?: { trendChange?: string; ranke?: string | number };
}

interface Ranking {
  rankingNum?: number;
  lastRankingNum?: number;
  allNum?: number;
}

/** How far a dealer's plan is. Tasks in ten thousand yuan, what is done in yuan, progress in 1/100 %. */
export interface OperatePlanResult {
  year?: { taskQuotaYear?: number; quotaYear?: number; completionYear?: number };
  month?: { taskQuota?: number; quota?: number; completion?: number };
  ranking?: Ranking;
  rankingMonth?: Ranking;
}
