import dayjs from 'dayjs';
import { View } from 'react-native';
import { MainApiClient as api, ask, raw } from '../../api';
import type { Id } from '../../api/records/common';
import type { MakerOrderDetail, MakerOrderLine } from '../../api/records/orders';
import {
  type Action,
  Actions,
  Card,
  Code,
  cancelErpOrder,
  DetailScreen,
  erpOrdersOf,
  Facts,
  GoodsLines,
  joined,
  loadMakerOrderDetail,
  makerDetailCounts,
  type OrderedGoods,
  pickDate,
  ShownError,
  AtomicStyles as s,
  sortByGroup,
  useParams,
} from '../../ComponentLibrary';
import { evaluateOrder } from './evaluation';
import { CancelLine } from './maker/CancelLine';
import { CombinationCard } from './maker/CombinationCard';
import { canCancelPackage, isCombination } from './maker/cancelCombination';
import { agreedFacts, basicFacts, receiverFacts } from './maker/facts';
import { orderDiscount } from './maker/notes';

type Order = MakerOrderDetail;

/** The types of orders in which the product can be bought. */
const purchaseTypes = ({ isFenXiao, purchaseType }: MakerOrderLine) =>
  isFenXiao !== 'Y' &&
  joined(
    '  ',
    [1, 3].includes(Number(purchaseType)) && '支持应急采购',
    [2, 3].includes(Number(purchaseType)) && '支持常规采购',
  );

const goodsOf = (line: MakerOrderLine, order: Order): OrderedGoods => ({
  picture: { productId: line.productId },
  name: line.b2bName ?? '',
  specs: [line.color, line.priceGroupName],
  volume: line.loadVolume,
  price: line.billPrice,
  listPrice: line.basePrice || undefined,
  quantity: line.qty,
  counts: makerDetailCounts(line, order.orderHeader),
  notes: [orderDiscount(line), purchaseTypes(line)],
});

const productGoods = (line: MakerOrderLine, order: Order): OrderedGoods => ({
  ...goodsOf(line, order),
  badges: [Number(line.freeDelivery) === 1 && '免运费'],
  action: <CancelLine line={line} />,
});

const combinationGoods = (line: MakerOrderLine, order: Order): OrderedGoods => {
  const { notes = [], ...goods } = goodsOf(line, order);
  const { deposit, rebateMoney } = line;
  return {
    ...goods,
    group: { code: line.productGroup, name: line.productGroupRemark, each: line.packageNum },
    notes: [
      Number(deposit) > 0 && `定金 ¥${deposit}`,
      Number(rebateMoney) > 0 && `返利金 ¥${rebateMoney}`,
      ...notes,
    ],
  };
};

async function load(id?: Id): Promise<Order> {
  const order = await loadMakerOrderDetail({ id });
  return isCombination(order) ? { ...order, orderLines: sortByGroup(order.orderLines) } : order;
}

async function postpone(id?: Id): Promise<boolean> {
  const tomorrow = dayjs().add(1, 'day');
  const day = await pickDate({ title: '延期至', value: tomorrow, min: tomorrow });
  if (!day) return false;
  const fields = { id, startDate: day.format('YYYY-MM-DD') };
  const answer = await ask(api.order_updateDatend_POST, fields, raw);
  if (answer !== 'Y') throw new ShownError('延期失败');
  return true;
}

/** An order from the maker, as older lists open it. It can be postponed and evaluated here. */
export default function OrderDetail() {
  const { id } = useParams<'OrderDetail'>();
  const actions: Action<Order>[] = [
    {
      label: '延期',
      when: ({ orderHeader }) => orderHeader.orderStatusCode !== 'CANCEL',
      send: () => postpone(id),
      done: '延期成功',
    },
    {
      label: '评价',
      main: true,
      send: order =>
        evaluateOrder({
          orderId: id,
          orgId: order.orderHeader.orgId,
          erpId: erpOrdersOf(order)[0]?.id,
        }),
      done: '提交成功',
    },
  ];
  return (
    <DetailScreen title="订单详情" load={() => load(id)} reloadOn="focus" actions={actions}>
      {order => {
        const { orderHeader: head, orderLines: lines } = order;
        const erpOrders = erpOrdersOf(order);
        const cancelsByPackage = head.groupCanCancel === 'Y';
        return (
          <>
            <Card title="基本信息" right={head.orderStatus}>
              <Code>{head.orderCode}</Code>
              <Facts rows={basicFacts(order)} />
            </Card>
            {isCombination(order) ? (
              <CombinationCard
                order={order}
                goods={lines.map(line => combinationGoods(line, order))}
                canCancelLine={() => true}
                cancelsAll={!cancelsByPackage}
                isAllowed={
                  cancelsByPackage ? canCancelPackage : parts => parts.some(({ count }) => count)
                }
              />
            ) : (
              <Card title="商品信息">
                <GoodsLines goods={lines.map(line => productGoods(line, order))} />
              </Card>
            )}
            {erpOrders.length > 0 && (
              <Card title="审核单">
                {erpOrders.map(erpOrder => (
                  <View key={erpOrder.id} style={s.ptb(4)}>
                    <Facts rows={[[erpOrder.sapOrderCode || erpOrder.id, erpOrder.state]]} />
                    <Actions of={[cancelErpOrder(erpOrder)]} row={erpOrder} />
                  </View>
                ))}
              </Card>
            )}
            <Card title="收货信息">
              <Facts rows={receiverFacts(order)} />
            </Card>
            <Card title="其他信息">
              <Facts rows={agreedFacts(order)} />
            </Card>
          </>
        );
      }}
    </DetailScreen>
  );
}
