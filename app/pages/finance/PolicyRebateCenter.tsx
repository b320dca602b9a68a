import dayjs from 'dayjs';
import { View } from 'react-native';
import { MainApiClient as api, options, terminal } from '../../api';
import type { Rebate, RebateSums } from '../../api/records/rebates';
import {
  Card,
  choice,
  ifNotRefused,
  ListScreen,
  money,
  month,
  palette,
  AtomicStyles as s,
  type Terms,
  Text,
} from '../../ComponentLibrary';
import { session } from '../../core/store';
import { RebateCard } from './rebates/RebateCard';
import { type Stage, settledRebate, waitingRebate } from './rebates/rebate';
import { useSettling } from './rebates/useSettling';
import { Sums } from './Sums';

const loadCategories = () => options(api.comm_queryMatklCodend_GET);

const bar = [
  choice('全部品类', 'productCode', loadCategories),
  month('月份', 'month', {
    initial: () => ({ start: dayjs() }),
    calendar: () => ({ max: dayjs() }),
  }),
  choice('类型', 'policyType', []),
];

/** Loads the chosen tab. Running policies need the month as "2024-05", settlements as "202405". */
async function loadRebates({
  stage,
  month: chosenMonth,
  productCode = '',
  policyType = '',
}: Terms) {
  const monthDate = `${chosenMonth}`;
  const period = monthDate.replace('-', '');
  const common = {
    companyCode: '',
    merchantMdmCode: session().customer?.customerCode,
    productCode,
  };
  if (stage === 0) {
    const { data = {} } = await terminal('getOngoingPolicy', {
      ...common,
      monthDate,
      businessType: policyType,
    });
    return { answer: data, list: data.ongoingPolicyVOList ?? [] };
  }
  if (stage === 1) {
    const { data = {} } = await terminal('retrievePendingConfirmationSubmissions', {
      ...common,
      monthDate: period,
      policyType,
      settlementStatus: '4',
    });
    return { answer: data, list: (data.pendingOrAppealDataVOList ?? []).map(waitingRebate) };
  }
  const summary = await ifNotRefused(
    terminal('generatePolicyStatementSummary', { ...common, monthDate: period, policyType }),
  );
  const { data } = await terminal('fetchDetailsForCompletedConfirmation', {
    ...common,
    accountPeriod: period,
    policyType,
    settlementType: '',
  });
  return { answer: summary && (summary.data ?? {}), list: (data ?? []).map(settledRebate) };
}

const figuresByStage: Record<Stage, (sums: RebateSums) => [label: string, amount: string][]> = {
  0: sums => [
    ['当前型号(款)', `${sums.modelCount ?? 0}`],
    ['预计返利(元)', money(sums.totalEstimatedAmount)],
  ],
  1: sums => [
    [
      `待确认(元) 共计${sums.pendingConfirmationCount ?? 0}笔`,
      money(sums.pendingConfirmationTotalAmount),
    ],
    [`申诉中(元) 共计${sums.underAppealCount ?? 0}笔`, money(sums.underAppealTotalAmount)],
  ],
  2: sums => [
    ['本期返利(元)', money(sums.confirmAmountSum)],
    ['本期使用(元)', money(sums.claimAmountSum)],
    ['本期余额(元)', money(sums.availableBalanceSum)],
    ['上期结转(元)', money(sums.lastMonthBalanceSum)],
  ],
};

const notes = {
  0: '活动中的政策不考虑退货及达标因素,以活动结束最终确认金额为准',
  1: '请尽快确认超过3个工作日将自动确认,如有疑问可提交申诉',
  2: '上期结转 + 本期返利 - 本期使用 =  本期余额',
};

const smallText = [s.fSize(12), s.lh(18), s.color(palette.muted)];

const SummaryCard = ({ of, stage }: { of: RebateSums; stage: Stage }) => (
  <Card>
    {!!of.lastUpdateTime && (
      <Text style={[smallText, s.mb(6)]}>账单最后更新时间：{of.lastUpdateTime}</Text>
    )}
    <Sums of={figuresByStage[stage](of)} size={20} />
    <View style={[s.mt(8), s.pt(8), s.bt(0.5), s.bdColor('#F0F1F2')]}>
      <Text style={smallText}>{notes[stage]}</Text>
    </View>
  </Card>
);

/** The rebates of the maker's policies, month by month. */
export default function PolicyRebateCenter() {
  const { agree, contest } = useSettling();
  const noneSelected = '请选择需要批量处理的订单';
  return (
    <ListScreen<
      Rebate & { stage: Stage; date: string },
      (RebateSums & { stage: Stage }) | undefined
    >
      title="政策返利"
      tabs={{
        term: 'stage',
        options: [
          { key: 0, name: '活动中' },
          { key: 1, name: '待确认' },
          { key: 2, name: '返利账单' },
        ],
      }}
      bar={bar}
      load={async terms => {
        const { answer, list } = await loadRebates(terms);
        const [stage, date] = [terms.stage as Stage, `${terms.month}`];
        return {
          answer: answer && { ...answer, stage },
          list: list.map(rebate => ({ ...rebate, stage, date })),
          totalPage: 1,
        };
      }}
      header={answer => answer && <SummaryCard of={answer} stage={answer.stage} />}
      row={({ stage, date, ...rebate }) => (
        <RebateCard rebate={rebate} stage={stage} date={date} buttonLabel="查看详情" />
      )}
      keyOf={({ settlementNumber, contractNumber, confirmationTime }) =>
        `${settlementNumber ?? contractNumber} ${confirmationTime}`
      }
      batch={({ stage }) =>
        stage === 1
          ? {
              actions: [
                { ...agree, label: '批量确认', emptyMessage: noneSelected },
                { ...contest, label: '批量申诉', emptyMessage: noneSelected },
              ],
            }
          : undefined
      }
      empty="暂无数据"
      emptyText="本政策无法提供明细，如需核对请联系澜岳业务人员"
    />
  );
}
