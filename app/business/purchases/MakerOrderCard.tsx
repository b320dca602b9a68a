import { View } from 'react-native';
import type { MakerOrder } from '../../api/records/orders';
import { Actions } from '../../components/screen/Actions';
import { Card } from '../../components/screen/Card';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Button } from '../../core/controls/Button';
import { IconSvg } from '../../core/controls/IconSvg';
import { Text } from '../../core/controls/Text';
import { NavigationService } from '../../core/NavigationService';
import { useStoreState } from '../../core/store';
import { Framed } from '../goods/Framed';
import { Ladings } from '../lading/Ladings';
import { GoodsLines } from '../order/goods';
import { shippingOf } from '../order/links';
import { TimeLeft } from '../payment/TimeLeft';
import { purchaseActions } from './actions';
import { goodsIn } from './goods';

const Pair = ({ left, right }: { left?: string; right?: string }) => (
  <View style={[s.udr, s.uac, s.ujb, s.mt(4)]}>
    <Text numberOfLines={1} style={[s.uf1, s.fSize(12), s.lh(17), s.color('#86909C')]}>
      {left}
    </Text>
    <Text style={[s.ml(8), s.fSize(12), s.lh(17), s.color('#86909C')]}>{right}</Text>
  </View>
);

/** Where the goods were last seen. */
function Whereabouts({ order }: { order: MakerOrder }) {
  const { logisticsStatus: last, orderStatusCode, signDate } = order;
  const signed = orderStatusCode === 'CHECKED';
  if (!last || (!signed && orderStatusCode !== 'PARTCHECKED')) return null;
  const { route, params } = shippingOf(order, last.erpHeaderId);
  return (
    <Button
      onPress={() => NavigationService.navigate(route, params)}
      style={[s.minh(40), s.mt(4), s.plr(10), s.radiusA(8), s.udr, s.uac, s.bgColor('#F2FAFA')]}
    >
      <IconSvg
        type={signed ? 'wuliu_new_kehuqianshou' : 'wuliu_new_fayunchuku'}
        width={18}
        height={18}
        newfill="#00AAA6"
      />
      <Text style={[s.mlr(6), s.fSize(13), s.fWeight('600'), s.color('#262626')]}>
        {last.statusName}
      </Text>
      <Text numberOfLines={1} style={[s.uf1, s.fSize(12), s.color('#86909C')]}>
        {[last.remark, signed && signDate].filter(Boolean).join('  ')}
      </Text>
      <IconSvg type="new_right_arrow_icon" width={12} height={12} newfill="#C9CDD4" />
    </Button>
  );
}

/** One order from the maker, as a list shows it. */
export function MakerOrderCard({ order }: { order: MakerOrder }) {
  const buysFromMaker = useStoreState(state => !!state.userModel.zyPartInfo?.length);
  const { orderStatus, latestTransferStatus: transfer, orderStatusCode, items } = order;
  const [fee] = order.orderServiceFeeList ?? [];
  const deadlines: Record<string, string | undefined> = {
    UNPAYSERVICEFEE: fee?.createdDateEnd,
    NOPAY: order.onlinePayExpireDate,
  };
  const deadline = deadlines[orderStatusCode];
  return (
    <Card title={order.orderCode} right={`${orderStatus}${transfer ? `(${transfer})` : ''}`}>
      <View style={[s.udr, s.uWrap, { gap: 4 }]}>
        <Framed text={order.orgName} />
        <Framed text={order.orderTypeName} />
        <Framed text={order.transName} />
        {order.shareFlagName === '是' && <Framed text="统仓" />}
        <Framed text={order.discountTypeName} colour="#D9161C" />
      </View>
      {!buysFromMaker && <Pair left={order.agentName} right={`编码 ${order.agentCode ?? ''}`} />}
      <Pair left={`${order.orderAccount}-${order.customerName}`} right={order.orderDate} />
      {!!order.activityName && <Pair left={order.activityName} />}
      <Ladings lines={items.flatMap(({ sapOrderList = [] }) => sapOrderList)} />
      <GoodsLines goods={goodsIn(order)} />
      <Whereabouts order={order} />
      <Actions of={purchaseActions} row={order} />
      {!!deadline && <TimeLeft until={deadline} />}
    </Card>
  );
}
