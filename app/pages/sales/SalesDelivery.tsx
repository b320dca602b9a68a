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
import { loadSales } from './loadSales';
import { revokeApproval } from './revokeApproval';
import { SaleCard } from './SaleCard';

const documentTypes: Record<string, string> = {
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
  choice('订单类型', 'documentType', documentTypes),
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

/** The page that reviews and ships a sale, if it came from outside the dealer's stores. */
function reviewPageOf({ orderLabels, dataSource }: SalesOrder) {
  if (orderLabels === '用户录入') return 'RetailordersNewTamsel';
  if (dataSource === 'job') return 'RetailordersNewPeldrin';
  return dataSource === 'O2O' ? 'RetailordersNewO2O' : undefined;
}

const isWaiting = ({ backnowledgedQty, shippedBqty }: SalesOrderLine) =>
  Number(backnowledgedQty) > Number(shippedBqty ?? 0);

function shippingFault(order: SalesOrder) {
  if (reviewPageOf(order)) return '该订单需单独审核出库';
  return order.salesOrderItem.some(isWaiting) ? undefined : '该订单已全部出库';
}

const ship = (orders: SalesOrder[]) =>
  dms(
    'salesOrderBatchOut',
    { salesOrderIds: orders.map(({ id }) => id) },
    { reason: 'message', otherwise: '系统错误,请稍后重试' },
  );

const shippingMessages = {
  done: ({ message, msg }: { message?: string; msg: string }) => message || msg,
  refusalTitle: '出库失败',
};

async function shipOrReview(order: SalesOrder) {
  const review = reviewPageOf(order);
  if (!review) return ship([order]);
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
    send: revokeApproval,
    done: '取消成功',
  },
  { label: '出库', main: true, send: shipOrReview, ...shippingMessages },
];

function goodsOf(line: SalesOrder['salesOrderItem'][0], order: SalesOrder): OrderedGoods {
  const isPartlyShipped = order.status === '部分出库';
  return {
    ...saleLineGoods(line, order, ['翎澈']),
    onPress: undefined,
    counts: isPartlyShipped ? [['已出库', line.shippedBqty]] : [],
    showsZeros: true,
    notes: line.notReleaseds?.map(reservation =>
      [
        joined(
          '  ',
          phrase`仓库：${reservation.wmrWarehouseName}`,
          phrase`出库：${reservation.qty}`,
        ),
        joined(
          '  ',
          reservation.material,
          `${reservation.invStatusName ?? ''}${reservation.invStatusTypeName ?? ''}`,
        ),
      ].join('\n'),
    ),
  };
}

/** The sales whose goods must be shipped from the dealer's warehouses. */
export default function SalesDelivery() {
  const { title = '销售出库' } = useParams<'SalesDelivery'>();
  return (
    <ListScreen<SalesOrder>
      title={title}
      header={<DeliveryNotices />}
      bar={bar}
      drawer={criteria}
      sendsEmpty
      drawerClearsBar
      load={(terms, pageNo) => loadSales('findSalesOrderOutList', terms, pageNo)}
      row={order => (
        <SaleCard
          order={order}
          tags={[
            ...splitByComma(order.orderLabels),
            documentTypes[order.documentType] ?? order.documentType,
            order.deliveryModelName,
            order.warehouseName,
          ]}
          highlightedTags={[order.discountTypeName]}
        >
          <GoodsLines goods={saleLines(order).map(line => goodsOf(line, order))} />
          <Actions of={actions} row={order} />
        </SaleCard>
      )}
      batch={{
        when: ({ isScan }) => !isScan,
        refuse: shippingFault,
        actions: [
          { label: '批量出库', emptyMessage: '请选择出库货物', send: ship, ...shippingMessages },
        ],
      }}
      reloadOn="focus"
      empty="空白页订单"
    />
  );
}
