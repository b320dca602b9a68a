import type { MakerOrderDetail, MakerOrderLine } from '../../api/records/orders';
import {
  type Action,
  Actions,
  Card,
  Code,
  DetailScreen,
  Facts,
  GoodsLines,
  joined,
  loadMakerOrderDetail,
  type OrderedGoods,
  Price,
  palette,
  remainingQuantity,
  AtomicStyles as s,
  Text,
  useParams,
} from '../../ComponentLibrary';
import { cancelLines } from './cancelLines';
import { agreedFacts, basicFacts, isDirectBuy, receiverFacts } from './maker/facts';
import { orderDiscount } from './maker/notes';
import { rejectPurchases, reviewOrders } from './reviewOrders';

const isRoutine = ({ orderHeader }: MakerOrderDetail) => orderHeader.orderTypeCode === 'routine';

/** While an order is being sent, lines with pieces that haven't been dispatched can be cancelled. */
function canCancel(line: MakerOrderLine, order: MakerOrderDetail) {
  const { orderSource = '', orderType } = order.orderHeader;
  return (
    ['待发货', '发货中'].includes(order.orderStatus ?? '') &&
    ['前台下单', '小程序下单'].includes(orderSource) &&
    remainingQuantity(line) - (line.erpQty ?? 0) > 0 &&
    !(orderType === '应急订单' && isDirectBuy(order))
  );
}

const cancelLine = (order: MakerOrderDetail): Action<MakerOrderLine> => ({
  label: '取消商品',
  when: line => canCancel(line, order),
  confirm: { title: '提示:', content: '您确定取消订单？' },
  send: ({ id }) => cancelLines({ id }),
  done: '取消成功',
});

const goodsOf = (line: MakerOrderLine, order: MakerOrderDetail): OrderedGoods => ({
  picture: { productId: line.productId },
  name: line.b2bName ?? '',
  specs: [line.color, line.priceGroupName && `(${line.priceGroupName})`],
  price: line.billPrice,
  quantity: line.qty,
  notes: [orderDiscount(line)],
  action: isRoutine(order) ? (
    <Text style={[s.fSize(13), s.color(palette.muted)]}>未审核({line.noCheckQty ?? 0})</Text>
  ) : (
    <Actions of={[cancelLine(order)]} row={line} />
  ),
});

/** An order that a distributor placed with this agent. The agent approves or rejects it. */
export default function AuditOrderDetail() {
  const { id = '', where } = useParams<'AuditOrderDetail'>();
  const isFromDistributor = where === 'zhicai';

  const statusOf = (order: MakerOrderDetail) =>
    joined('', order.orderHeader.orderStatus, !isFromDistributor && isDirectBuy(order) && '(直采)');

  return (
    <DetailScreen
      title="订单详情"
      load={() => loadMakerOrderDetail({ id })}
      actions={[
        { label: '驳回', send: () => rejectPurchases([id]), done: '操作成功' },
        {
          label: '通过',
          send: () => reviewOrders([id]),
          done: '操作成功',
          leavesPage: true,
          main: true,
        },
      ]}
    >
      {order => (
        <>
          <Card title="基本信息" right={statusOf(order)}>
            <Code>{order.orderHeader.orderCode}</Code>
            <Facts
              rows={[
                ['分销商编码:', order.orderHeader.customerCode, { when: isFromDistributor }],
                ['分销商全称:', order.orderHeader.customerName, { when: isFromDistributor }],
                ...basicFacts(order),
                ...receiverFacts(order),
                ...agreedFacts(order),
              ]}
            />
          </Card>
          <Card title="商品信息">
            <GoodsLines goods={order.orderLines.map(line => goodsOf(line, order))} />
            <Text style={[s.utxr, s.pt(10), s.bt(0.5), s.bdColor(palette.chip)]}>
              合计 <Price value={order.orderHeader.orderAmt} size={18} />
            </Text>
          </Card>
        </>
      )}
    </DetailScreen>
  );
}
