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
import { isCombination, onePackage } from './maker/calledOff';
import { agreedFacts, basics, receiver } from './maker/facts';
import { orderDiscount } from './maker/notes';

type Order = MakerOrderDetail;

/** In which ways the maker sells it. */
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

const single = (line: MakerOrderLine, order: Order): OrderedGoods => ({
  ...goodsOf(line, order),
  badges: [Number(line.freeDelivery) === 1 && '免运费'],
  action: <CancelLine line={line} />,
});

const partOfCombination = (line: MakerOrderLine, order: Order): OrderedGoods => {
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

async function extend(id?: Id): Promise<boolean> {
  const tomorrow = dayjs().add(1, 'day');
  const day = await pickDate({ title: '延期至', value: tomorrow, min: tomorrow });
  if (!day) return false;
  const asked = { id, startDate: day.format('YYYY-MM-DD') };
  const said = await ask(api.order_updateDatend_POST, asked, raw);
  if (said !== 'Y') throw new ShownError('延期失败');
  return true;
}

/** An order from the maker as older lists open it: with its parts, its judgement and its term. */
export default function OrderDetail() {
  const { id } = useParams<'OrderDetail'>();
  const actions: Action<Order>[] = [
    {
      label: '延期',
      when: ({ orderHeader }) => orderHeader.orderStatusCode !== 'CANCEL',
      send: () => extend(id),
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
        const parts = erpOrdersOf(order);
        const oneByOne = head.groupCanCancel === 'Y';
        return (
          <>
            <Card title="基本信息" right={head.orderStatus}>
              <Code>{head.orderCode}</Code>
              <Facts rows={basics(order)} />
            </Card>
            {isCombination(order) ? (
              <CombinationCard
                order={order}
                goods={lines.map(line => partOfCombination(line, order))}
                free={() => true}
                together={!oneByOne}
                holds={oneByOne ? onePackage : chosen => chosen.some(({ count }) => count)}
              />
            ) : (
              <Card title="商品信息">
                <GoodsLines goods={lines.map(line => single(line, order))} />
              </Card>
            )}
            {parts.length > 0 && (
              <Card title="审核单">
                {parts.map(part => (
                  <View key={part.id} style={s.ptb(4)}>
                    <Facts rows={[[part.sapOrderCode || part.id, part.state]]} />
                    <Actions of={[cancelErpOrder(part)]} row={part} />
                  </View>
                ))}
              </Card>
            )}
            <Card title="收货信息">
              <Facts rows={receiver(order)} />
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
