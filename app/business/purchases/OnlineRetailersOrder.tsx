import { View } from 'react-native';
import { MainApiClient as api, ask, type Option, options, pages } from '../../api';
import { mergeRequests } from '../../api/mergeRequests';
import type { OnlineOrder } from '../../api/records/onlineOrders';
import { type Action, Actions } from '../../components/screen/Actions';
import { Card } from '../../components/screen/Card';
import { ListScreen } from '../../components/screen/ListScreen';
import { choice, dateRange, lastMonth, text } from '../../components/screen/list/criteria';
import { Tag } from '../../components/screen/Tag';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Text } from '../../core/controls/Text';
import { NavigationService } from '../../core/NavigationService';
import { palette } from '../../core/palette';
import { GoodsLines } from '../order/GoodsCard';
import { onlineGoods } from './onlineGoods';
import { showDelivery } from './showDelivery';

/** Both lists come with the same answer. */
const loadOptions = (from: string) =>
  options(
    mergeRequests('online orders', () => ask(api.zorq_soParamnd_GET)),
    { from: `data.${from}` },
  );

/** This back end needs numbers, and null for "all". */
const asNumber = (term: string) => ({
  toTerms: ([chosen]: Option[] = []) => ({ [term]: chosen?.key ? Number(chosen.key) : null }),
});

const status = choice(
  '订单状态',
  'orderStatus',
  () => loadOptions('orderStatus'),
  asNumber('orderStatus'),
);
const criteria = [
  choice('物料组', 'matklId', () => loadOptions('matkls'), asNumber('matklId')),
  text('产品型号', 'modelName'),
  text('订单号', 'orderCode'),
  dateRange('订单日期', 'startTime', 'endTime', { presets: true, initial: lastMonth }),
];
const emptyTerms = { orderStatus: null, matklId: null, modelName: '', orderCode: '' };

const actions: Action<OnlineOrder>[] = [
  {
    label: '查看工单',
    when: ({ quorinOrder }) => Number(quorinOrder) === 1,
    run: ({ outOrderCode: orderNumber }) =>
      NavigationService.navigate('OnlineRetailersWorkOrdersResult', { orderNumber }),
  },
  { label: '发货进度', run: showDelivery },
  {
    label: '查看详情',
    run: ({ orderCode, orderStatus }) =>
      NavigationService.navigate('OnlineRetailersOrderDetail', { orderCode, orderStatus }),
  },
];

const OnlineOrderCard = ({ order }: { order: OnlineOrder }) => (
  <Card title={order.orderCode} right={order.orderStatus}>
    <View style={[s.udr, s.uac, { gap: 4 }]}>
      <Tag text="快递物流" />
      <Tag text={order.sysSource} />
      <Text numberOfLines={1} style={[s.uf1, s.utxr, s.fSize(12), s.color(palette.muted)]}>
        {order.merchantName}
      </Text>
    </View>
    <View style={[s.udr, s.ujb, s.mt(4)]}>
      <Text style={[s.fSize(12), s.color(palette.muted)]}>
        {order.goodReceiverMobile}-{order.goodReceiverName}
      </Text>
      <Text style={[s.fSize(12), s.color(palette.muted)]}>{order.orderCreateTime}</Text>
    </View>
    <GoodsLines goods={(order.products ?? []).map(onlineGoods)} />
    <Actions of={actions} row={order} />
  </Card>
);

/** Orders that end users have placed in the dealer's online shops. */
export const OnlineRetailersOrder = () => (
  <ListScreen<OnlineOrder>
    bar={[status]}
    drawer={criteria}
    load={(terms, pageNo) =>
      pages(api.zorq_soQuerynd_POST, { ...emptyTerms, ...terms, pageNo, pageSize: 10 })
    }
    keyOf={({ orderCode }) => orderCode}
    row={order => <OnlineOrderCard order={order} />}
    reloadOn="focus"
    empty="空白页订单"
  />
);
