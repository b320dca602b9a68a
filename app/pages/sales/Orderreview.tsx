import type { SalesOrder } from '../../api/records/sales';
import {
  type Action,
  Actions,
  blank,
  dateRange,
  Facts,
  GoodsLines,
  ListScreen,
  money,
  NavigationService,
  Reminder,
  text,
  useParams,
} from '../../ComponentLibrary';
import { goodsOf, linesOf } from './goods';
import { kindOf } from './kindOf';
import { SaleCard } from './SaleCard';
import { salesBy } from './salesBy';

const criteria = [
  text('订单号', 'documentNum'),
  text('客户名称', 'customerName'),
  dateRange('单据日期', 'startDate', 'endDate'),
  text('下单员', 'sellerName'),
];
const unasked = { ...blank(criteria), purchaseNum: '' };

const packages = ['套购', '跨品类套购', '组合购'];

const details: Action<SalesOrder> = {
  label: '查看详情',
  run: ({ id, isProtoType }) =>
    NavigationService.navigate(isProtoType ? 'ChannelOrderDetails' : 'NewTheorderdetails', { id }),
};

const notesOf = (retainer: number | undefined, { isProtoType }: SalesOrder) =>
  retainer ? [isProtoType && '专卖店样机', `定金 ¥${money(retainer)}`] : [];

/** What distributors have ordered from this agent, who has to decide on it. */
export default function Orderreview() {
  const { title = '分销订单审核' } = useParams<'Orderreview'>();
  return (
    <ListScreen<SalesOrder>
      title={title}
      header={<Reminder />}
      drawer={criteria}
      load={(terms, pageNo) =>
        salesBy('findSalesOrderExamList', { ...unasked, ...terms }, pageNo, { as: 'dealer' })
      }
      row={order => (
        <SaleCard
          order={order}
          tags={[kindOf(order), !!order.isProtoType && '样机订单', order.deliveryModelName]}
          marks={[order.discountTypeName]}
        >
          <Facts
            small
            rows={[
              [
                '主单号：',
                order.packageMainNum,
                {
                  when:
                    order.activityName &&
                    order.packageMainNum &&
                    packages.includes(order.discountTypeName ?? ''),
                },
              ],
            ]}
          />
          <GoodsLines
            goods={linesOf(order).map(line => ({
              ...goodsOf(line, order, ['翎澈']),
              notes: notesOf(line.retainer, order),
            }))}
          />
          <Actions of={[details]} row={order} />
        </SaleCard>
      )}
      reloadOn="focus"
      empty="空白页订单"
    />
  );
}
