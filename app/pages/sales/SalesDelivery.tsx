import { dms } from '../../api';
import type { SalesOrder, SalesOrderLine } from '../../api/records/sales';
import {
  type Action,
  Actions,
  choice,
  confirm,
  DeliveryNotices,
  dateRange,
  GoodsLines,
  joined,
  ListScreen,
  NavigationService,
  type OrderedGoods,
  phrase,
  text,
  useParams,
} from '../../ComponentLibrary';
import { isOne, splitByComma } from '../../core/CommonUtils';
import { saleLineGoods, saleLines } from './goods';
import { releaseOrder } from './releaseOrder';
import { SaleCard } from './SaleCard';
import { salesBy } from './salesBy';

const types: Record<string, string> = {
  normal: '渠道订单',
  retail: '零售订单',
  purchase: '分销商采购订单',
};
const bar = [
  choice('单据状态', 'status', {
    submitted: '已提交',
    part_shipped: '部分出库',
    examined: '待发货',
  }),
  choice('订单类型', 'documentType', types),
];
const criteria = [
  text('订单号', 'documentNum'),
  text('客户编码', 'customerCode'),
  text('客户名称', 'customerName'),
  text('仓库编码', 'warehouseCode'),
  text('仓库名称', 'warehouseName'),
  dateRange('单据日期', 'startDate', 'endDate'),
  text('业务员', 'sellerName'),
];

const hints = [
  '1.确认发货后,将对消费者展示“已发货”,请及时发货;',
  '2.确认发货后即完成零售出库,请勿在岚隼重复提报销量;',
  '3.请及时补充快递单号,以便消费者查询;',
];

/** Sales that came from outside the dealer are reviewed on a page of their own. */
function reviewOf({ orderLabels, dataSource }: SalesOrder) {
  if (orderLabels === '用户录入') return 'RetailordersNewTamsel';
  if (dataSource === 'job') return 'RetailordersNewPeldrin';
  return dataSource === 'O2O' ? 'RetailordersNewO2O' : undefined;
}

const isWaiting = ({ backnowledgedQty, shippedBqty }: SalesOrderLine) =>
  Number(backnowledgedQty) > Number(shippedBqty ?? 0);

function refuse(order: SalesOrder) {
  if (reviewOf(order)) return '该订单需单独审核出库';
  return order.salesOrderItem.some(isWaiting) ? undefined : '该订单已全部出库';
}

const issue = (orders: SalesOrder[]) =>
  dms(
    'salesOrderBatchOut',
    { salesOrderIds: orders.map(({ id }) => id) },
    { reason: 'message', otherwise: '系统错误,请稍后重试' },
  );

/** What is refused can have left in part, which the list then shows. */
const issuing = {
  done: ({ message, msg }: { message?: string; msg: string }) => message || msg,
  refusal: '出库失败',
};

/** One sale: by its review where it has one. */
async function send(order: SalesOrder) {
  const review = reviewOf(order);
  if (!review) return issue([order]);
  const { id, documentNum } = order;
  const hint = { title: '提示', content: hints.join('\n'), cancel: '我再想想' };
  if (review !== 'RetailordersNewO2O' || (await confirm(hint)))
    NavigationService.navigate(review, { id, documentNum });
  return false;
}

const actions: Action<SalesOrder>[] = [
  {
    label: '取消审核',
    when: ({ canReleaseReserve }) => isOne(canReleaseReserve),
    confirm: { content: '您确定要取消审核该订单吗？', cancel: '我再想想' },
    send: releaseOrder,
    done: '取消成功',
  },
  { label: '出库', main: true, send, ...issuing },
];

function lineOf(line: SalesOrder['salesOrderItem'][0], order: SalesOrder): OrderedGoods {
  const partly = order.status === '部分出库';
  return {
    ...saleLineGoods(line, order, ['翎澈']),
    onPress: undefined,
    counts: partly ? [['已出库', line.shippedBqty]] : [],
    zeros: true,
    notes: line.notReleaseds?.map(kept =>
      [
        joined('  ', phrase`仓库：${kept.wmrWarehouseName}`, phrase`出库：${kept.qty}`),
        joined('  ', kept.material, `${kept.invStatusName ?? ''}${kept.invStatusTypeName ?? ''}`),
      ].join('\n'),
    ),
  };
}

/** What has to leave the dealer's warehouses. */
export default function SalesDelivery() {
  const { title = '销售出库' } = useParams<'SalesDelivery'>();
  return (
    <ListScreen<SalesOrder>
      title={title}
      header={<DeliveryNotices />}
      bar={bar}
      drawer={criteria}
      sendsEmpty
      drawerAlone
      load={(terms, pageNo) => salesBy('findSalesOrderOutList', terms, pageNo)}
      row={order => (
        <SaleCard
          order={order}
          tags={[
            ...splitByComma(order.orderLabels),
            types[order.documentType] ?? order.documentType,
            order.deliveryModelName,
            order.warehouseName,
          ]}
          marks={[order.discountTypeName]}
        >
          <GoodsLines goods={saleLines(order).map(line => lineOf(line, order))} />
          <Actions of={actions} row={order} />
        </SaleCard>
      )}
      batch={{
        when: ({ isScan }) => !isScan,
        refuse,
        actions: [{ label: '批量出库', none: '请选择出库货物', send: issue, ...issuing }],
      }}
      reloadOn="focus"
      empty="空白页订单"
    />
  );
}
