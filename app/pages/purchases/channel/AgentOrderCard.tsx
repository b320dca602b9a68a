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
import { cancelAction } from './cancelAgentOrder';
import { agentLineGoods, agentOrderLines } from './goods';

const isFeeDue = ({ status }: AgentOrder) => status === 'unpay_delivery';

const evaluatedProduct = (line: AgentOrderLine, { documentNum: orderNo }: AgentOrder) => ({
  orderNo,
  productId: line.productCode,
  imageUrl: HostConfig.productPicture(line.productCode),
  model: line.model,
  importInfo: line.productName,
});

const actions: Action<AgentOrder>[] = [
  {
    label: '查看物流',
    when: order => !isFeeDue(order),
    run: ({ id }) => NavigationService.navigate('Channel', { id }),
  },
  {
    label: '查看详情',
    run: ({ id }) => NavigationService.navigate('NewChannelPurchaseDetail', { id }),
  },
  cancelAction,
  {
    label: '去支付',
    main: true,
    when: isFeeDue,
    run: ({ feeList: [feeCode] = [] }) => payFee(feeCode),
  },
  ...evaluationActions(agentOrderLines, evaluatedProduct),
];

export function AgentOrderCard({ order }: { order: AgentOrder }) {
  const { id, status, omsOrderStatusItem: shipment, returnStatusName, feeList } = order;
  const isSigned = status === 'operated';
  return (
    <Card
      title={order.documentNum}
      right={[order.statusValue, shipment?.orderStatusName && `(${shipment.orderStatusName})`].join(
        '',
      )}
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
      {shipment && (isSigned || status === 'finished') && (
        <ShippingStatus
          name={shipment.orderStatusName}
          notes={[shipment.extendCode1, isSigned && order.signDate]}
          signed={isSigned}
          to={{ route: 'Channel', params: { id, code: shipment.inOutBoundNo } }}
        />
      )}
      <Actions of={actions} row={order} />
      {isFeeDue(order) && !!feeList?.length && <TimeLeft until={order.feeOverTime} />}
    </Card>
  );
}
