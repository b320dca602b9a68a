import type { SalesOrder } from '../../api/records/sales';
import {
  type Action,
  Actions,
  DeliveryNotices,
  dateRange,
  Facts,
  GoodsLines,
  ListScreen,
  money,
  NavigationService,
  text,
  useParams,
} from '../../ComponentLibrary';
import { saleLineGoods, saleLines } from './goods';
import { loadSales } from './loadSales';
import { SaleCard } from './SaleCard';
import { saleKind } from './saleKind';

const criteria = [
  text('订单号', 'documentNum'),
  text('客户名称', 'customerName'),
  dateRange('单据日期', 'startDate', 'endDate'),
  text('下单员', 'sellerName'),
];

const packageTypes = ['套购', '跨品类套购', '组合购'];

const detailsAction: Action<SalesOrder> = {
  label: '查看详情',
  run: ({ id, isProtoType }) =>
    NavigationService.navigate(isProtoType ? 'ChannelOrderDetails' : 'NewTheorderdetails', { id }),
};

const notesOf = (retainer: number | undefined, { isProtoType }: SalesOrder) =>
  retainer ? [isProtoType && '专卖店样机', `定金 ¥${money(retainer)}`] : [];

/** The distributors' orders that this agent has to review. */
export default function Orderreview() {
  const { title = '分销订单审核' } = useParams<'Orderreview'>();
  return (
    <ListScreen<SalesOrder>
      title={title}
      header={<DeliveryNotices />}
      drawer={criteria}
      sendsEmpty
      load={(terms, pageNo) =>
        loadSales('findSalesOrderExamList', { purchaseNum: '', ...terms }, pageNo, { as: 'dealer' })
      }
      row={order => (
        <SaleCard
          order={order}
          tags={[saleKind(order), !!order.isProtoType && '样机订单', order.deliveryModeName]}
          highlightedTags={[order.discountTypeName]}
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
                    packageTypes.includes(order.discountTypeName ?? ''),
                },
              ],
            ]}
          />
          <GoodsLines
            goods={saleLines(order).map(line => ({
              ...saleLineGoods(line, order, ['翎澈']),
              notes: notesOf(line.retainer, order),
            }))}
          />
          <Actions of={[detailsAction]} row={order} />
        </SaleCard>
      )}
      reloadOn="focus"
      empty="空白页订单"
    />
  );
}
