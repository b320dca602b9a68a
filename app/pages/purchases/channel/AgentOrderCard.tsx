import { View } from 'react-native';
import type { AgentOrder, AgentOrderLine } from '../../../api/records/orders';
import {
  type Action,
  Actions,
  Card,
  evaluationActions,
  Facts,
  GoodsLines,
  joined,
  Ladings,
  NavigationService,
  palette,
  payFee,
  ShippingStatus,
  SmallPrintRow,
  AtomicStyles as s,
  Tag,
  TimeLeft,
} from '../../../ComponentLibrary';
import { HostConfig } from '../../../core/HostConfig';
import { cancellation } from './cancelAgentOrder';
import { agentLineGoods, agentOrderLines } from './goods';

const feeIsDue = ({ status }: AgentOrder) => status === 'unpay_delivery';

const productOf = (line: AgentOrderLine, { documentNum: orderNo }: AgentOrder) => ({
  orderNo,
  productId: line.productCode,
  imageUrl: HostConfig.productPicture(line.productCode),
  model: line.model,
  importInfo: line.productName,
});

const actions: Action<AgentOrder>[] = [
  {
    label: '查看物流',
    when: order => !feeIsDue(order),
    run: ({ id }) => NavigationService.navigate('Channel', { id }),
  },
  {
    label: '查看详情',
    run: ({ id }) => NavigationService.navigate('NewChannelPurchaseDetail', { id }),
  },
  cancellation,
  {
    label: '去支付',
    main: true,
    when: feeIsDue,
    run: ({ feeList: [feeCode] = [] }) => payFee(feeCode),
  },
  ...evaluationActions(agentOrderLines, productOf),
];

/** One order with an agent, as a list shows it. */
export function AgentOrderCard({ order }: { order: AgentOrder }) {
  const { id, status, omsOrderStatusItem: last, returnStatusName, feeList } = order;
  const signed = status === 'operated';
  return (
    <Card
      title={order.documentNum}
      right={[order.statusValue, last?.orderStatusName && `(${last.orderStatusName})`].join('')}
    >
      <View style={[s.udr, s.uWrap, { gap: 4 }]}>
        {returnStatusName !== '未退货' && <Tag text={returnStatusName} colour={palette.alert} />}
        {!!order.isProtoType && <Tag text="样机订单" />}
        <Tag text={order.deliveryTypeTitleValue} />
        <Tag text={order.discountTypeName} colour={palette.alert} />
      </View>
      <Facts
        small
        rows={[
          ['BHO单号: ', order.BHOnum, { when: order.BHOnum }],
          ['销售单号: ', order.saleNum, { when: order.saleNum }],
        ]}
      />
      <SmallPrintRow left={joined('-', order.orgName, order.supplierName)} />
      <SmallPrintRow left={order.activityName} right={order.documentDate} />
      <Ladings lines={order.purchaseOrderItem ?? []} unsigned="签署中" />
      <GoodsLines goods={agentOrderLines(order).map(line => agentLineGoods(line, order))} />
      {last && (signed || status === 'finished') && (
        <ShippingStatus
          name={last.orderStatusName}
          notes={[last.extendCode1, signed && order.signDate]}
          signed={signed}
          to={{ route: 'Channel', params: { id, code: last.inOutBoundNo } }}
        />
      )}
      <Actions of={actions} row={order} />
      {feeIsDue(order) && !!feeList?.length && <TimeLeft until={order.feeOverTime} />}
    </Card>
  );
}
