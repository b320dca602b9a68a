import dayjs from 'dayjs';
import { pages, terminal } from '../../api';
import type { StockStatement } from '../../api/records/statements';
import {
  Actions,
  Card,
  choice,
  Facts,
  ListScreen,
  NavigationService,
  palette,
  type Terms,
  text,
  useParams,
} from '../../ComponentLibrary';
import { session } from '../../core/store';
import { isAccepted } from './statement';

const statusFilter = choice('状态', 'statusFlag', [
  { key: '2', name: '待客户确认' },
  { key: 'A', name: '对账完成' },
  { key: '4', name: '人工确认' },
  { key: '5', name: '已作废' },
]);
const periods = [
  { key: '1', name: '最近一个月' },
  { key: '3', name: '最近三个月' },
  { key: '6', name: '最近半年' },
];
const periodFilter = (months: string) =>
  choice('发布日期', 'months', periods, {
    initial: () => periods.filter(({ key }) => key === months),
  });

const statusLooks: Record<string, [name: string, colour?: string]> = {
  2: ['待客户确认'],
  A: ['对账完成', palette.accent],
  4: ['人工确认', '#AAAAAA'],
};

const loadStatements = ({ months, sheetNo = '', statusFlag = '' }: Terms) =>
  pages<StockStatement>(
    terminal(
      'doListKcSheet',
      {
        sheetNo,
        statusFlag,
        companyCode: '',
        customerCode: session().customer?.customerCode,
        ...(months
          ? {
              periodEndDateBegin: dayjs().subtract(Number(months), 'month').valueOf(),
              periodEndDateEnd: Date.now(),
            }
          : {}),
      },
      { ok: isAccepted },
    ),
    { list: 'result', unpaged: true },
  );

/** Monthly statements of the goods in the shared warehouses, which the dealer has to confirm. */
export default function InventoryStatementList() {
  const { months = '1' } = useParams<'InventoryStatementList'>();
  const period = periodFilter(months);
  return (
    <ListScreen<StockStatement>
      title="库存对账单"
      bar={[statusFilter, period]}
      drawer={[text('对账单号', 'sheetNo'), period, statusFilter]}
      load={loadStatements}
      keyOf={({ rowId }) => rowId}
      row={statement => {
        const [name, colour] = statusLooks[statement.statusFlag] ?? ['已作废', '#AAAAAA'];
        return (
          <Card title={statement.sheetNo} right={name} rightColour={colour}>
            <Facts
              small
              rows={[
                ['仓储中心：', statement.whName],
                ['对账期间：', statement.periodEndDate],
                ['发布日期：', statement.publicDate],
              ]}
            />
            <Actions
              row={statement}
              of={[
                {
                  label: '查看详情',
                  run: item => NavigationService.navigate('InventoryStatementDetail', { item }),
                },
              ]}
            />
          </Card>
        );
      }}
      reloadOn="focus"
      empty="暂无数据"
      emptyText="暂无内容哦~"
    />
  );
}
