import dayjs from 'dayjs';
import { MainApiClient as api, ask, succeeded } from '../../api';
import type { FieldsOf } from '../../api/endpoints';
import type { SpecialtyFigures } from '../../api/records/figures';
import { fixed } from '../../business/cards/figures';
import type { ReportColumn, ReportRow, ReportTable } from '../../business/specialty/reports';
import { number } from '../../ComponentLibrary';

/** Figures by the back end's names. */
type Figures = Record<string, unknown>;

/** What the page that opens a report has already asked for. */
export interface Handed {
  data?: SpecialtyFigures | Figures[];
  dataZMD?: Figures[];
  month?: ReportTable['month'];
}

const rowsIn = (data: Handed['data']) => (Array.isArray(data) ? data : []);
export const resultIn = (data: Handed['data']) => (Array.isArray(data) ? undefined : data);

type Terms = FieldsOf<typeof api.report_productSalesStructurend_POST>;

interface SpecialtyReport {
  title: string;
  /** Asked with a month as "202605". */
  ask: (terms: Terms) => Promise<SpecialtyFigures | undefined>;
  /** Can be narrowed to one store. */
  ofStores?: boolean;
  /** From what was handed over. */
  begin: (handed: Handed) => ReportTable[];
  /** From an answer; all families together stand on top unless one was chosen. */
  tables: (result: SpecialtyFigures | undefined, together: boolean) => ReportTable[];
}

const percentOf = (share: unknown) => fixed(100 * number(share));
const short = (value: unknown) => `${number(value)}%`;
const percent = (value: unknown) => `${fixed(value)}%`;
const tenThousands = (value: unknown) => {
  const amount = number(value);
  return (amount / 10_000).toFixed(amount > 0 && amount < 100 ? 4 : 2);
};

/** `columns('品类', ['占比', 'share', short])`: the first column is always the family. */
const columns = (...named: [name: string, key: string, format?: ReportColumn['format']][]) => [
  { name: '品类', key: 'category' },
  ...named.map(([name, key, format]) => ({ name, key, format })),
];

/** A row for each family, and above them what they come to. */
const rowsOf = (
  total: Figures | undefined,
  families: Figures[] = [],
  row: (figures: Figures) => Figures,
): ReportRow[] => [
  ...(total ? [{ category: '全品类', ...row(total) }] : []),
  ...families.map(family => ({ category: `${family.categoryName ?? ''}`, ...row(family) })),
];

const totalOf = (together: boolean, month: Figures = {}) => (together ? month : undefined);

const structure = columns(
  ['提货量', 'picked', value => `${value || 0}`],
  ['占比', 'share', short],
  ['环比', 'chain', short],
);

const profit: SpecialtyReport['tables'] = ({ month, mx } = {}, together) => [
  {
    titleArr: columns(['毛利总额', 'profit', fixed], ['毛利率', 'rate', percent]),
    dataArr: rowsOf(totalOf(together, month), mx, ({ grossProfit, prossProfitRate }) => ({
      profit: grossProfit,
      rate: 100 * number(prossProfitRate),
    })),
  },
];

const coverage: SpecialtyReport['tables'] = ({ month, mx } = {}, together) => [
  {
    titleArr: columns(['当月市场覆盖率', 'covered', percent], ['当月环比', 'chain', percent]),
    dataArr: rowsOf(totalOf(together, month), mx, ({ marketCM, chain }) => ({
      covered: percentOf(marketCM),
      chain: percentOf(chain),
    })),
  },
];

const selling = (who: string) =>
  columns(
    [who, 'total'],
    ['当月动销率', 'now', percent],
    ['当月环比', 'nowChain', percent],
    ['近三月动销率', 'three', percent],
    ['环比', 'threeChain', percent],
  );
const distributors = selling('当月分销商总量（个）');
const shops = selling('专卖店总量');

const sellingRow = ({ turnoverRate, chain, turnoverRate3, chain3, molecule }: Figures) => ({
  total: number(molecule),
  now: percentOf(turnoverRate),
  nowChain: percentOf(chain),
  three: percentOf(turnoverRate3),
  threeChain: percentOf(chain3),
});

const handedSelling = (rows: Figures[] = []) =>
  rows.map(({ title, a, b, c, d, e }) => ({
    category: `${title ?? ''}`,
    total: e,
    now: a,
    nowChain: b,
    three: c,
    threeChain: d,
  }));

const plan = columns(
  ['年度任务（万元）', 'yearTask'],
  ['年度完成情况（万元）', 'yearDone', tenThousands],
  ['完成进度', 'yearProgress', short],
  ['本月任务（万元）', 'task', value => fixed(value, 2)],
  ['本月完成情况（万元）', 'done', tenThousands],
  ['完成进度', 'progress', short],
);

/** The same family of the same dealer: the year's figures and the month's come apart. */
const identity = ['productLine', 'operatorCode', 'categoryName', 'categoryCode', 'operatorName'];
const isSame = (one: Figures) => (other: Figures) =>
  identity.every(field => one[field] === other[field]);

type Progress = (month: Figures) => number;

const hundredth: Progress = ({ completion }) => number(completion) / 100;

const planRow = (ofYear: Figures, ofMonth: Figures, progress: Progress) => ({
  yearTask: fixed(ofYear.taskQuotaYear, 0),
  yearDone: ofYear.quotaYear,
  yearProgress: fixed(hundredth({ completion: ofYear.completionYear })),
  task: ofMonth.taskQuota,
  done: ofMonth.quota,
  progress: fixed(progress(ofMonth)),
});

function planTables(
  { year = {}, month = {}, mx = [], mx2 = [] }: SpecialtyFigures = {},
  together: boolean,
  progress = hundredth,
): ReportTable[] {
  const total = { category: '全品类', ...planRow(year, month, hundredth) };
  const families = mx2.map(family => ({
    category: `${family.categoryName ?? ''}`,
    ...planRow(family, mx.find(isSame(family)) ?? {}, progress),
  }));
  return [{ titleArr: plan, dataArr: together ? [total, ...families] : families }];
}

/** A task in ten thousand yuan, and what is done of it in yuan. */
const byTask: Progress = ({ quota, taskQuota }) =>
  number(taskQuota) ? number(quota) / number(taskQuota) / 100 : 0;

const reported = { ok: succeeded };

/** The market's coverage comes for several months; this is the one that was asked for: "202605". */
export const monthIn = (months: Record<string, SpecialtyFigures> = {}, month: unknown) =>
  Object.entries(months).findLast(([key]) => dayjs(key).format('YYYYMM') === month)?.[1];

/** By the names under which they are opened. */
export const specialtyReports: Record<string, SpecialtyReport> = {
  salesStructure: {
    title: '产品销售结构报表',
    ask: terms => ask(api.report_productSalesStructurend_POST, terms, reported),
    ofStores: true,
    begin: ({ data, month }) => [
      {
        titleArr: structure,
        dataArr: rowsIn(data).map(({ title, a, b, c }) => ({
          category: `${title ?? ''}`,
          picked: a,
          share: b,
          chain: c,
        })),
        month,
      },
    ],
    tables: ({ month, mx } = {}, together) => [
      {
        titleArr: structure,
        dataArr: rowsOf(totalOf(together, month), mx, ({ thNum, ratio, chain }) => ({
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
    ask: terms => ask(api.report_grossProfitRatend_POST, terms, reported),
    begin: ({ data }) => profit(resultIn(data), true),
    tables: profit,
  },
  coverage: {
    title: '市场覆盖率表',
    // It isn't counted for single stores.
    ask: async ({ month, operatorCode, reSellCode, matklCode }) => {
      const terms = { month, operatorCode, reSellCode, matklCode };
      return monthIn(await ask(api.report_marketCoveragend_POST, terms, reported), month);
    },
    begin: ({ data }) => coverage(resultIn(data), true),
    tables: coverage,
  },
  turnoverRate: {
    title: '动销率报表',
    ask: terms => ask(api.report_turnoverRatend_POST, terms, reported),
    ofStores: true,
    begin: ({ data, dataZMD }) => [
      { titleArr: distributors, dataArr: handedSelling(rowsIn(data)) },
      { titleArr: shops, dataArr: handedSelling(dataZMD) },
    ],
    tables: ({ month, mx, monthZMD, mxZMD } = {}, together) => [
      { titleArr: distributors, dataArr: rowsOf(totalOf(together, month), mx, sellingRow) },
      {
        titleArr: shops,
        dataArr: rowsOf(together ? monthZMD : undefined, mxZMD, sellingRow),
      },
    ],
  },
  operateDetail: {
    title: '运营计划达成情况表',
    ask: terms => ask(api.report_operatePlanReachnd_POST, terms, reported),
    ofStores: true,
    begin: ({ data }) => planTables(resultIn(data), true, byTask),
    tables: (result, together) => planTables(result, together),
  },
};
