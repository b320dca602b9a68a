/*
 * Maps each indicator type to a title and a function that loads its rows from the terms of the
 * page's filters. Two factories build these functions for the plain cases: `fromOperationCentre`
 * sends the dealer's code and a month without a hyphen, and `fromReports` sends only the month,
 * unchanged. The sales structure and the visits have functions of their own, because they need a
 * period or a second filter. `recordsIn` turns each answer into a list, so the page can show all
 * indicators in the same way.
 */
import dayjs from 'dayjs';
import { MainApiClient as api, ask } from '../../api';
import type { Endpoint } from '../../api/endpoints';
import type { ReportAnswer, ReportValues } from '../../api/records/figures';
import type { Terms } from '../../ComponentLibrary';
import { session } from '../../core/store';
import { recordsIn } from './columns';

interface Indicator {
  title: string;
  /** Gets the terms of the page's filters, with a month such as "2026-05". */
  ask: (terms: Terms) => Promise<ReportValues[]>;
}

const requestOptions = { ok: [0] };

/** Loads an indicator from the operation centre, like the cards of the home tab. */
const fromOperationCentre =
  (endpoint: Endpoint<{ kdvCode: string; queryTime: string }, ReportAnswer>) =>
  async ({ month }: Terms) => {
    // "2026-05" becomes "202605". The session is read at each call, so the code is that of the
    // current account.
    const fields = { kdvCode: session().kdvCode, queryTime: `${month}`.replace('-', '') };
    return recordsIn(await ask(endpoint, fields, requestOptions));
  };

/**
 * These endpoints take the month with its hyphen, as "2026-05", in `dataDate`.
 */
const fromReports =
  (endpoint: Endpoint<{ dataDate: string }, ReportAnswer>) =>
  async ({ month }: Terms) =>
    recordsIn(await ask(endpoint, { dataDate: `${month}` }, requestOptions));

/** Kinds of visits. `otherPrefix` is the beginning of the fields that belong to the other kind. */
export const runTypes = [
  { key: '1', name: '分销商跑动', otherPrefix: 'sink' },
  { key: '2', name: '下沉门店跑动', otherPrefix: 'distribute' },
];

/**
 * The answer has the fields of both kinds of visits in each row, and those of the other kind are
 * dropped here. With run "1", a row with userName, distributeNum and sinkNum keeps the first two.
 * Fields without either prefix stay for both kinds.
 */
async function loadVisits(terms: Terms) {
  const rows = await fromReports(api.fast_userReport_reportPaoDongLvDetailnd_GET)(terms);
  const otherPrefix = runTypes.find(({ key }) => key === terms.run)?.otherPrefix ?? '';
  return rows.map(row =>
    Object.fromEntries(Object.entries(row).filter(([field]) => !field.startsWith(otherPrefix))),
  );
}

/** By the page's param `type`, whose numbers are defined by the operation centre. */
export const indicators: Record<string, Indicator> = {
  1: {
    title: '分销网络净增',
    ask: fromOperationCentre(api.evaluation_comprehensive_findDistributeNetworkIncreasend_GET),
  },
  2: {
    title: '销售结构',
    // The chosen month is the start of a period here, not the only month.
    ask: async ({ month, categoryCode = '' }) => {
      const fields = {
        kdvCode: session().kdvCode,
        categoryCode: `${categoryCode}`,
        queryTimeStart: `${month}`,
      };
      // The end is not a filter but the current month: if "2026-01" is chosen in May 2026, the
      // request covers "2026-01" to "2026-05".
      const queryTimeEnd = dayjs().format('YYYY-MM');
      const { coreFunction_findSalesStructurend_GET: structure } = api;
      return recordsIn(await ask(structure, { ...fields, queryTimeEnd }, requestOptions));
    },
  },
  3: {
    title: '分销网络动销率',
    ask: fromOperationCentre(api.evaluation_comprehensive_findDynamicSalesnd_GET),
  },
  4: {
    title: '专供机占比',
    ask: fromOperationCentre(api.evaluation_comprehensive_findDedicatednd_GET),
  },
  5: {
    title: '分销网络单店产出',
    ask: fromOperationCentre(api.evaluation_comprehensive_findSingleOutputnd_GET),
  },
  6: {
    title: '增量业务(前置渠道)',
    ask: fromOperationCentre(api.evaluation_comprehensive_findFrontChannelnd_GET),
  },
  7: { title: '回款提货额', ask: fromReports(api.fast_userReport_reportHuiKuanDetailnd_GET) },
  8: { title: '毛利率', ask: fromReports(api.fast_userReport_reportMaoLiLvDetailnd_GET) },
  9: { title: '市场覆盖率', ask: fromReports(api.fast_userReport_reportFuGaiLvDetailnd_GET) },
  10: { title: '跑动率', ask: loadVisits },
  11: {
    title: '全渠道口径出货',
    ask: fromOperationCentre(api.evaluation_comprehensive_findFullChannelnd_GET),
  },
  12: {
    title: '高中端占比',
    ask: fromOperationCentre(api.evaluation_comprehensive_findMidHighnd_GET),
  },
};
