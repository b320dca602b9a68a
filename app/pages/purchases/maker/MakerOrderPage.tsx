import type { ReactNode } from 'react';
import type { Id } from '../../../api/records/common';
import type { MakerOrderDetail, MakerOrderLine } from '../../../api/records/orders';
import {
  type Action,
  Card,
  Code,
  DetailScreen,
  type DirectDelivery,
  directDeliveryFacts,
  type Fact,
  Facts,
  GoodsCard,
  loadDirectDelivery,
  loadMakerOrderDetail,
  makerSteps,
  NavigationService,
  type OrderedGoods,
  StepBar,
  shippingPage,
  sortByGroup,
  useParams,
  volume,
} from '../../../ComponentLibrary';
import { isUnpaid } from './CancelLine';
import { isCombination } from './calledOff';

/** With what its delivery to an end user's door brings about. */
type Order = MakerOrderDetail & { direct?: DirectDelivery };

interface Props {
  /** The ways of delivery to an end user's door, as far as these orders know them. */
  directBy?: string[];
  /** Whether its review is one of the steps. */
  reviewed?: (order: Order) => boolean;
  basics: (order: Order) => Fact[];
  /** What a line has that not every order shows. */
  line: (line: MakerOrderLine, order: Order) => Partial<OrderedGoods>;
  /** Its lines, where they are more than a list. */
  goods?: (order: Order, lines: OrderedGoods[]) => ReactNode;
  receiver: (order: Order) => Fact[];
  others?: (order: Order) => Fact[];
}

async function load(id: Id, directBy: string[]): Promise<Order> {
  const loaded = await loadMakerOrderDetail({ id });
  const { orderHeader: head, orderLines } = loaded;
  const order = {
    ...loaded,
    orderLines: isCombination(loaded) ? sortByGroup(orderLines) : orderLines,
  };
  if (!directBy.includes(`${head.deliveryTypeId}`)) return order;
  const direct = await loadDirectDelivery({
    type: 1,
    ids: orderLines.flatMap(({ id: line }) => line ?? []),
    charged: !!head.serviceFeeCode,
    shop: head.shopCode,
    phone: head.contactPhone,
    code: head.orderCode,
  });
  return { ...order, direct };
}

export const specsOf = ({ brand, color, loadVolume }: MakerOrderLine) => [
  brand,
  color,
  loadVolume && volume(loadVolume),
];

/** What every page of an order shows of a line. */
function goodsOf(line: MakerOrderLine, order: Order): OrderedGoods {
  const { productId, erpQty, cancelQty } = line;
  const { orderHeader: head, direct } = order;
  return {
    picture: { productId },
    name: line.b2bName ?? '',
    specs: specsOf(line),
    volume: line.loadVolume,
    price: line.billPrice,
    quantity: line.qty,
    showsZeros: true,
    counts: isUnpaid(order)
      ? []
      : [
          ['已审核', erpQty],
          ['已取消', cancelQty],
        ],
    fee: head.serviceFeeCode ? direct?.fee(line.id) : undefined,
    onPress: () => NavigationService.navigate('GoodsDetail', { orgId: head.orgId, productId }),
  };
}

const statusOf = ({ orderHeader, latestTransferStatus: transfer }: Order) =>
  [orderHeader.orderStatus, transfer && `(${transfer})`].join('');

/** One order that the dealer placed with the maker, whatever its type. */
export function MakerOrderPage(props: Props) {
  const { directBy = [], reviewed = () => true, basics, line, receiver, others } = props;
  const { goods = (_, lines) => <GoodsCard goods={lines} /> } = props;
  const { id = '' } = useParams<{ id: Id }>();

  const actions: Action<Order>[] = [
    {
      label: '取消订单',
      when: ({ orderHeader }) => orderHeader.canCancel === 'Y',
      run: ({ orderHeader: { orderCode } }) =>
        NavigationService.navigate('Ordercancel', { id, orderCode }),
    },
    {
      label: '发货进度',
      main: true,
      run({ orderHeader: { orgCode } }) {
        const { route, params } = shippingPage({ id, orgCode });
        NavigationService.navigate(route, params);
      },
    },
  ];

  return (
    <DetailScreen
      title="订单详情"
      load={() => load(id, directBy)}
      reloadOn="focus"
      actions={actions}
    >
      {order => (
        <>
          <Card>
            <StepBar steps={makerSteps(order, reviewed(order))} />
          </Card>
          <Card title="基本信息" right={statusOf(order)}>
            <Code>{order.orderHeader.orderCode}</Code>
            <Facts rows={basics(order)} />
          </Card>
          {goods(
            order,
            order.orderLines.map(one => ({ ...goodsOf(one, order), ...line(one, order) })),
          )}
          <Card title="收货信息">
            <Facts rows={receiver(order)} />
          </Card>
          {others && (
            <Card title="其他信息">
              <Facts
                rows={[
                  ...others(order),
                  ...(order.direct ? directDeliveryFacts(order.direct) : []),
                ]}
              />
            </Card>
          )}
        </>
      )}
    </DetailScreen>
  );
}
