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
import { isCombination } from './cancelCombination';

type Order = MakerOrderDetail & { direct?: DirectDelivery };

interface Props {
  /** Ids of the delivery methods that go directly to an end user. */
  directMethods?: string[];
  /** Whether the order's steps include a review. Default: true. */
  hasReview?: (order: Order) => boolean;
  basicFacts: (order: Order) => Fact[];
  /** Details of a line that only this type of order has. */
  lineDetails: (line: MakerOrderLine, order: Order) => Partial<OrderedGoods>;
  /** Default: a `GoodsCard`. */
  renderGoods?: (order: Order, lines: OrderedGoods[]) => ReactNode;
  receiverFacts: (order: Order) => Fact[];
  otherFacts?: (order: Order) => Fact[];
}

async function load(id: Id, directMethods: string[]): Promise<Order> {
  const loadedOrder = await loadMakerOrderDetail({ id });
  const { orderHeader: head, orderLines } = loadedOrder;
  const order = {
    ...loadedOrder,
    orderLines: isCombination(loadedOrder) ? sortByGroup(orderLines) : orderLines,
  };
  if (!directMethods.includes(`${head.deliveryTypeId}`)) return order;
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

/** Details of a line that all types of orders have. */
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

/** An order that the dealer placed with the maker. The props describe what differs by type. */
export function MakerOrderPage(props: Props) {
  const {
    directMethods = [],
    hasReview = () => true,
    basicFacts,
    lineDetails,
    receiverFacts,
    otherFacts,
  } = props;
  const { renderGoods = (_, lines) => <GoodsCard goods={lines} /> } = props;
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
      run({ erpList: [part] = [] }) {
        const { route, params } = shippingPage({ id, orgCode: part?.orgCode });
        NavigationService.navigate(route, params);
      },
    },
  ];

  return (
    <DetailScreen
      title="订单详情"
      load={() => load(id, directMethods)}
      reloadOn="focus"
      actions={actions}
    >
      {order => (
        <>
          <Card>
            <StepBar steps={makerSteps(order, hasReview(order))} />
          </Card>
          <Card title="基本信息" right={statusOf(order)}>
            <Code>{order.orderHeader.orderCode}</Code>
            <Facts rows={basicFacts(order)} />
          </Card>
          {renderGoods(
            order,
            order.orderLines.map(orderLine => ({
              ...goodsOf(orderLine, order),
              ...lineDetails(orderLine, order),
            })),
          )}
          <Card title="收货信息">
            <Facts rows={receiverFacts(order)} />
          </Card>
          {otherFacts && (
            <Card title="其他信息">
              <Facts
                rows={[
                  ...otherFacts(order),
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
