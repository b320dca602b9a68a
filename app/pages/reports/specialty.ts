import dayjs from 'dayjs';
import { MainApiClient as api, ask, succeeded } from '../../api';
import type { FieldsOf } from '../../api/endpoints';
import type { SpecialtyFigures } from '../../api/records/figures';
import { withDecimals } from '../../business/cards/figures';
import type { ReportColumn, ReportRow, ReportTable } from '../../business/specialty/reports';
import { toNumber } from '../../ComponentLibrary';

/** Figures by the names of the back end's fields. */
type Figures = Record<string, unknown>;

/** Data that the previous page has already loaded. */
export interface InitialData {
  data?: SpecialtyFigures | Figures[];
  dataZMD?: Figures[];
  month?: ReportTable['month'];
}

const rowsIn = (data: InitialData['data']) => (Array.isArray(data) ? data : []);
export const resultIn = (data: InitialData['data']) => (Array.isArray(data) ? undefined : data);

type Terms = FieldsOf<typeof api.report_productSalesStructurend_POST>;

interface SpecialtyReport {
  title: string;
  /** Gets a month such as "202605". */
  ask: (terms: Terms) => Promise<SpecialtyFigures | undefined>;
  hasStoreFilter?: boolean;
  /** Builds the tables from the previous page's data. */
  initialTables: (initialData: InitialData) => ReportTable[];
  /**
   * Builds the tables from an answer. A row with the total is only added if no category was chosen.
   */
  tables: (result: SpecialtyFigures | undefined, withTotal: boolean) => ReportTable[];
}

const percentOf = (share: unknown) => withDecimals(100 * toNumber(share));
const unrounded = (value: unknown) => `${toNumber(value)}%`;
const percent = (value: unknown) => `${withDecimals(value)}%`;
const tenThousands = (value: unknown) => {
  const amount = toNumber(value);
  return (amount / 10_000).toFixed(amount > 0 && amount < 100 ? 4 : 2);
};

/**
 * For instance `columns('品类', ['占比', 'share', unrounded])`. The first column is always the category.
 */
const columns = (
  ...otherColumns: [name: string, key: string, format?: ReportColumn['format']][]
) => [
  { name: '品类', key: 'category' },
  ...otherColumns.map(([name, key, format]) => ({ name, key, format })),
];

/** A row for each category, below a row with the total. */
const rowsOf = (
  total: Figures | undefined,
  categories: Figures[] = [],
  row: (figures: Figures) => Figures,
): ReportRow[] => [
  ...(total ? [{ category: '全品类', ...row(total) }] : []),
  ...categories.map(category => ({ category: `${category.categoryName ?? ''}`, ...row(category) })),
];

const totalOf = (withTotal: boolean, month: Figures = {}) => (withTotal ? month : undefined);

const structureColumns = columns(
  ['提货量', 'picked', value => `${value || 0}`],
  ['占比', 'share', unrounded],
  ['环比', 'chain', unrounded],
);

const profit: SpecialtyReport['tables'] = ({ month, mx } = {}, withTotal) => [
  {
    titleArr: columns(['毛利总额', 'profit', withDecimals], ['毛利率', 'rate', percent]),
    dataArr: rowsOf(totalOf(withTotal, month), mx, ({ grossProfit, prossProfitRate }) => ({
      profit: grossProfit,
      rate: 100 * toNumber(prossProfitRate),
    })),
  },
];

const coverage: SpecialtyReport['tables'] = ({ month, mx } = {}, withTotal) => [
  {
    titleArr: columns(['当月市场覆盖率', 'covered', percent], ['当月环比', 'chain', percent]),
    dataArr: rowsOf(totalOf(withTotal, month), mx, ({ marketCM, chain }) => ({
      covered: percentOf(marketCM),
      chain: percentOf(chain),
    })),
  },
];

const salesRateColumns = (countTitle: string) =>
  columns(
    [countTitle, 'total'],
    ['当月动销率', 'now', percent],
    ['当月环比', 'nowChain', percent],
    ['近三月动销率', 'three', percent],
    ['环比', 'threeChain', percent],
  );
const distributors = salesRateColumns('当月分销商总量（个）');
const shops = salesRateColumns('专卖店总量');

const salesRateRow = ({ turnoverRate, chain, turnoverRate3, chain3, molecule }: Figures) => ({
  total: toNumber(molecule),
  now: percentOf(turnoverRate),
  nowChain: percentOf(chain),
  three: percentOf(turnoverRate3),
  threeChain: percentOf(chain3),
});

const initialSalesRates = (rows: Figures[] = []) =>
  rows.map(({ title, a, b, c, d, e }) => ({
    category: `${title ?? ''}`,
    total: e,
    now: a,
    nowChain: b,
    three: c,
    threeChain: d,
  }));

const planColumns = columns(
  ['年度任务（万元）', 'yearTask'],
  ['年度完成情况（万元）', 'yearDone', tenThousands],
  ['完成进度', 'yearProgress', unrounded],
  ['本月任务（万元）', 'task', value => withDecimals(value, 2)],
  ['本月完成情况（万元）', 'done', tenThousands],
  ['完成进度', 'progress', unrounded],
);

/**
 * These fields identify a category of a dealer, because its figures of the year and the month come in
 * separate lists.
 */
const identityFields = [
  'productLine',
  'operatorCode',
  'categoryName',
  'categoryCode',
  'operatorName',
];
const isSame = (first: Figures) => (second: Figures) =>
  identityFields.every(field => first[field] === second[field]);

type Progress = (month: Figures) => number;

const fromCompletion: Progress = ({ completion }) => toNumber(completion) / 100;

const planRow = (yearFigures: Figures, monthFigures: Figures, progress: Progress) => ({
  yearTask: withDecimals(yearFigures.taskQuotaYear, 0),
  yearDone: yearFigures.quotaYear,
  yearProgress: withDecimals(fromCompletion({ completion: yearFigures.completionYear })),
  task: monthFigures.taskQuota,
  done: monthFigures.quota,
  progress: withDecimals(progress(monthFigures)),
});

function planTables(
  { year = {}, month = {}, mx = [], mx2 = [] }: SpecialtyFigures = {},
  withTotal: boolean,
  progress = fromCompletion,
): ReportTable[] {
  const total = { category: '全品类', ...planRow(year, month, fromCompletion) };
  const categories = mx2.map(category => ({
    category: `${category.categoryName ?? ''}`,
    ...planRow(category, mx.find(isSame(category)) ?? {}, progress),
  }));
  return [{ titleArr: planColumns, dataArr: withTotal ? [total, ...categories] : categories }];
}

/** Tasks are in ten thousand yuan, completed amounts in yuan. */
const fromTask: Progress = ({ quota, taskQuota }) =>
  toNumber(taskQuota) ? toNumber(quota) / toNumber(taskQuota) / 100 : 0;

const options = { ok: succeeded };

/**
 * Finds the requested month, such as "202605". The market's coverage always comes for several
 * months.
 */
export const monthIn = (months: Record<string, SpecialtyFigures> = {}, month: unknown) =>
  Object.entries(months).findLast(([key]) => dayjs(key).format('YYYYMM') === month)?.[1];

/** By the page's param `type`. */
export const specialtyReports: Record<string, SpecialtyReport> = {
  salesStructure: {
    title: '产品销售结构报表',
    ask: terms => ask(api.report_productSalesStructurend_POST, terms, options),
    hasStoreFilter: true,
    initialTables: ({ data, month }) => [
      {
        titleArr: structureColumns,
        dataArr: rowsIn(data).map(({ title, a, b, c }) => ({
          category: `${title ?? ''}`,
          picked: a,
          share: b,
          chain: c,
        })),
        month,
      },
    ],
    tables: ({ month, mx } = {}, withTotal) => [
      {
        titleArr: structureColumns,
        dataArr: rowsOf(totalOf(withTotal, month), mx, ({ thNum, ratio, chain }) => ({
          picked: thNum,
          share: percentOf(ratio),
          chain: percentOf(chain),
        })),
        month,
      },
    ],
  },
  profit: {
    title: '毛利率报表',
    ask: terms => ask(api.report_grossProfitRatend_POST, terms, options),
    initialTables: ({ data }) => profit(resultIn(data), true),
    tables: profit,
  },
  coverage: {
    title: '市场覆盖率表',
    // The coverage isn't calculated for single stores.
    ask: async ({ month, operatorCode, reSellCode, matklCode }) => {
      const terms = { month, operatorCode, reSellCode, matklCode };
      return monthIn(await ask(api.report_marketCoveragend_POST, terms, options), month);
    },
    initialTables: ({ data }) => coverage(resultIn(data), true),
    tables: coverage,
  },
  turnoverRate: {
    title: '动销率报表',
    ask: terms => ask(api.report_turnoverRatend_POST, terms, options),
    hasStoreFilter: true,
    initialTables: ({ data, dataZMD }) => [
      { titleArr: distributors, dataArr: initialSalesRates(rowsIn(data)) },
      { titleArr: shops, dataArr: initialSalesRates(dataZMD) },
    ],
    tables: ({ month, mx, monthZMD, mxZMD } = {}, withTotal) => [
      { titleArr: distributors, dataArr: rowsOf(totalOf(withTotal, month), mx, salesRateRow) },
      {
        titleArr: shops,
        dataArr: rowsOf(withTotal ? monthZMD : undefined, mxZMD, salesRateRow),
      },
    ],
  },
  operateDetail: {
    title: '运营计划达成情况表',
    ask: terms => ask(api.report_operatePlanReachnd_POST, terms, options),
    hasStoreFilter: true,
    initialTables: ({ data }) => planTables(resultIn(data), true, fromTask),
    tables: (result, withTotal) => planTables(result, withTotal),
  },
};
