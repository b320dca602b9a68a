export interface ReportColumn {
  name: string;
  /** The field of a row. */
  key: string;
  format?: (value: unknown) => string;
}

/** Figures of one product category. The row "全品类" contains the totals. */
export type ReportRow = { category: string } & Record<string, unknown>;

export interface ReportTable {
  titleArr: ReportColumn[];
  dataArr: ReportRow[];
  /** The dealer's rank in selling the products that the maker promotes. */
  month?: { trendChange?: string; ranke?: string | number };
}
