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
