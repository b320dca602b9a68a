import { View } from 'react-native';
import type { MakerOrder } from '../../api/records/orders';
import { Actions } from '../../components/screen/Actions';
import { Card } from '../../components/screen/Card';
import { joined, phrase } from '../../components/screen/phrases';
import { Tag } from '../../components/screen/Tag';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { palette } from '../../core/palette';
import { useStoreState } from '../../core/store';
import { Ladings } from '../lading/Ladings';
import { GoodsLines } from '../order/GoodsCard';
import { shippingPage } from '../order/links';
import { ShippingStatus, SmallPrintRow } from '../order/orderCardParts';
import { TimeLeft } from '../payment/TimeLeft';
import { purchaseActions } from './makerOrderActions';
import { orderedGoods } from './makerOrderGoods';

/** Where the goods are, once they are shipped. */
function LatestLocation({ order }: { order: MakerOrder }) {
  const { logisticsStatus: latestStatus, orderStatusCode, signDate } = order;
  const isSigned = orderStatusCode === 'CHECKED';
  if (!latestStatus || (!isSigned && orderStatusCode !== 'PARTCHECKED')) return null;
  return (
    <ShippingStatus
      name={latestStatus.statusName}
      notes={[latestStatus.remark, isSigned && signDate]}
      signed={isSigned}
      to={shippingPage(order, latestStatus.erpHeaderId)}
    />
  );
}

export function MakerOrderCard({ order }: { order: MakerOrder }) {
  const buysFromMaker = useStoreState(state => !!state.userModel.zyPartInfo?.length);
  const { orderStatus, latestTransferStatus: transfer, orderStatusCode, items = [] } = order;
  const [fee] = order.orderServiceFeeList ?? [];
  const deadlines: Record<string, string | undefined> = {
    UNPAYSERVICEFEE: fee?.createdDateEnd,
    NOPAY: order.onlinePayExpireDate,
  };
  return (
    <Card title={order.orderCode} right={[orderStatus, transfer && `(${transfer})`].join('')}>
      <View style={[s.udr, s.uWrap, { gap: 4 }]}>
        <Tag text={order.orgName} />
        <Tag text={order.orderTypeName} />
        <Tag text={order.transName} />
        {order.shareFlagName === '是' && <Tag text="统仓" />}
        <Tag text={order.discountTypeName} colour={palette.alert} />
      </View>
      {!buysFromMaker && (
        <SmallPrintRow left={order.agentName} right={phrase`编码 ${order.agentCode}`} />
      )}
      <SmallPrintRow
        left={joined('-', order.orderAccount, order.customerName)}
        right={order.orderDate}
      />
      {!!order.activityName && <SmallPrintRow left={order.activityName} />}
      <Ladings lines={items.flatMap(({ sapOrderList = [] }) => sapOrderList)} />
      <GoodsLines goods={orderedGoods(order)} />
      <LatestLocation order={order} />
      <Actions of={purchaseActions} row={order} />
      <TimeLeft until={deadlines[orderStatusCode]} />
    </Card>
  );
}
