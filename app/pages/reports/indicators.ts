import dayjs from 'dayjs';
import { MainApiClient as api, ask } from '../../api';
import type { Endpoint } from '../../api/endpoints';
import type { ReportAnswer, ReportValues } from '../../api/records/figures';
import type { Terms } from '../../ComponentLibrary';
import { session } from '../../core/store';
import { recordsIn } from './columns';

interface Indicator {
  title: string;
  /** Asked with a month as "2026-05", and with what else its bar offers. */
  ask: (terms: Terms) => Promise<ReportValues[]>;
}

const accepted = { ok: [0] };

/** From the operation centre, which its cards on the home page come from, too. */
const evaluated =
  (endpoint: Endpoint<{ kdvCode: string; queryTime: string }, ReportAnswer>) =>
  async ({ month }: Terms) => {
    const fields = { kdvCode: session().kdvCode, queryTime: `${month}`.replace('-', '') };
    return recordsIn(await ask(endpoint, fields, accepted));
  };

const reported =
  (endpoint: Endpoint<{ dataDate: string }, ReportAnswer>) =>
  async ({ month }: Terms) =>
    recordsIn(await ask(endpoint, { dataDate: `${month}` }, accepted));

/** Whose rounds are counted: those to distributors, or to the stores below them. */
export const runTypes = [
  { key: '1', name: '分销商跑动', others: 'sink' },
  { key: '2', name: '下沉门店跑动', others: 'distribute' },
];

async function rounds(terms: Terms) {
  const rows = await reported(api.fast_userReport_reportPaoDongLvDetailnd_GET)(terms);
  const others = runTypes.find(({ key }) => key === terms.run)?.others ?? '';
  return rows.map(row =>
    Object.fromEntries(Object.entries(row).filter(([field]) => !field.startsWith(others))),
  );
}

/** By the numbers under which the operation centre opens them. */
export const indicators: Record<string, Indicator> = {
  1: {
    title: '分销网络净增',
    ask: evaluated(api.evaluation_comprehensive_findDistributeNetworkIncreasend_GET),
  },
  2: {
    title: '销售结构',
    ask: async ({ month, categoryCode = '' }) => {
      const fields = {
        kdvCode: session().kdvCode,
        categoryCode: `${categoryCode}`,
        queryTimeStart: `${month}`,
      };
      const queryTimeEnd = dayjs().format('YYYY-MM');
      const { coreFunction_findSalesStructurend_GET: structure } = api;
      return recordsIn(await ask(structure, { ...fields, queryTimeEnd }, accepted));
    },
  },
  3: {
    title: '分销网络动销率',
    ask: evaluated(api.evaluation_comprehensive_findDynamicSalesnd_GET),
  },
  4: { title: '专供机占比', ask: evaluated(api.evaluation_comprehensive_findDedicatednd_GET) },
  5: {
    title: '分销网络单店产出',
    ask: evaluated(api.evaluation_comprehensive_findSingleOutputnd_GET),
  },
  6: {
    title: '增量业务(前置渠道)',
    ask: evaluated(api.evaluation_comprehensive_findFrontChannelnd_GET),
  },
  7: { title: '回款提货额', ask: reported(api.fast_userReport_reportHuiKuanDetailnd_GET) },
  8: { title: '毛利率', ask: reported(api.fast_userReport_reportMaoLiLvDetailnd_GET) },
  9: { title: '市场覆盖率', ask: reported(api.fast_userReport_reportFuGaiLvDetailnd_GET) },
  10: { title: '跑动率', ask: rounds },
  11: {
    title: '全渠道口径出货',
    ask: evaluated(api.evaluation_comprehensive_findFullChannelnd_GET),
  },
  12: { title: '高中端占比', ask: evaluated(api.evaluation_comprehensive_findMidHighnd_GET) },
};
