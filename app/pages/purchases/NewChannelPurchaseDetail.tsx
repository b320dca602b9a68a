import { dms } from '../../api';
import type { Id } from '../../api/records/common';
import type { AgentOrderDetail } from '../../api/records/orders';
import {
  agentSteps,
  Card,
  Code,
  DetailScreen,
  type DirectDelivery,
  directDeliveryFacts,
  type Fact,
  Facts,
  GoodsCard,
  mustExist,
  NavigationService,
  type OrderedGoods,
  StepBar,
  useParams,
  volume,
  withDirectDelivery,
} from '../../ComponentLibrary';
import { cancelAction } from './channel/cancelAgentOrder';
import { agentLineGoods, agentOrderLines } from './channel/goods';

type Order = AgentOrderDetail & { direct?: DirectDelivery };

async function load(id: Id = ''): Promise<Order> {
  const { data } = await dms('getPurchaseOrderDetail', { purchaseOrderId: id });
  const order: AgentOrderDetail = { ...mustExist(data), id };
  return withDirectDelivery(order, {
    ids: (order.purchaseOrderItem ?? []).map(({ itemId }) => itemId),
    charged: !!order.feeList?.length,
  });
}

const goodsOf = (order: Order): OrderedGoods[] =>
  agentOrderLines(order).map(line => {
    const { brand, colour, itemId } = line;
    return {
      ...agentLineGoods(line, order),
      specs: [brand, colour, order.isProtoType && '专卖店样机', volume(line.volume)],
      showsZeros: true,
      fee: order.feeList?.length ? order.direct?.fee(itemId) : undefined,
    };
  });

/** The agent's delivery notes. Each opens the shipping progress of its goods. */
const deliveryFacts = ({ id, outBoundItem = [] }: Order): Fact[] =>
  [...new Set(outBoundItem.map(({ documentNum }) => documentNum))].map(code => [
    '出库单号',
    code,
    { open: () => NavigationService.navigate('Channel', { id, code }) },
  ]);

/** An order that a distributor placed with its agent. */
export default function NewChannelPurchaseDetail() {
  const { id } = useParams<'NewChannelPurchaseDetail'>();
  return (
    <DetailScreen title="订单详情" load={() => load(id)} reloadOn="focus" actions={[cancelAction]}>
      {order => (
        <>
          <Card>
            <StepBar steps={agentSteps(order)} />
          </Card>
          <Card title="基本信息" right={order.statusValue}>
            <Code>{order.documentNum}</Code>
            <Facts
              rows={[
                ['供应商', order.supplierName],
                ['销售组织', order.orgName],
                ['下单时间', order.documentDate],
                ['活动名称', order.activityName, { when: order.activityName }],
                ['优惠类型', order.discountTypeName, { when: order.discountTypeName }],
                ['BHO单号', order.BHOnum, { when: order.BHOnum, copy: true }],
                ['销售单号', order.saleNum, { when: order.saleNum, copy: true }],
              ]}
            />
          </Card>
          <GoodsCard goods={goodsOf(order)} series={['翎澈', '专供']} />
          <Card title="收货信息">
            <Facts
              rows={[
                ['配送方式', order.deliveryTypeTitleValue],
                ['联系人', order.contact],
                ['联系方式', order.contactInfo],
                ['收货地址', order.address],
                ...deliveryFacts(order),
                ...(order.direct ? directDeliveryFacts(order.direct) : []),
              ]}
            />
          </Card>
        </>
      )}
    </DetailScreen>
  );
}
