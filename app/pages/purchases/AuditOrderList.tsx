import { View } from 'react-native';
import { MainApiClient as api, dict, options, orderLists, pages } from '../../api';
import type { MakerOrder } from '../../api/records/orders';
import {
  type Action,
  Actions,
  Card,
  choice,
  dateRange,
  GoodsLines,
  joined,
  ListScreen,
  NavigationService,
  phrase,
  SmallPrintRow,
  AtomicStyles as s,
  Tag,
  text,
} from '../../ComponentLibrary';
import { useAnswer } from '../../core/frames/useAnswer';
import { HostConfig } from '../../core/HostConfig';
import { rejectPurchases, reviewOrders } from './reviewOrders';

const loadMethods = () => dict('deliveryMethods', { type: 2 });

const criteria = [
  text('产品型号', 'zzprdmodel'),
  text('订单编号', 'orderCode'),
  dateRange('单据日期', 'beginDate', 'endDate'),
  choice('物料组', 'matklId', () => orderLists('groups', 1)),
  choice('供应商', 'fullName', () => orderLists('organisations', 1)),
  choice('分销商', 'customerCode', () => options(api.comm_fxDictnd_GET)),
  choice('配送方式', 'trans', loadMethods),
];
const emptyTerms = {
  matklId: '',
  beginDate: '',
  endDate: '',
  customerCode: '',
  fullName: '',
  trans: '',
};

const idsOf = (orders: MakerOrder[]) => orders.map(({ id }) => id);

const detailsAction: Action<MakerOrder> = {
  label: '查看详情',
  run: ({ id }) => NavigationService.navigate('AuditOrderDetail', { id, where: 'zhicai' }),
};

/** The distributors' orders that this agent has to approve or reject. */
export default function AuditOrderList() {
  const { value: methods = [] } = useAnswer('ways', loadMethods);
  const methodName = ({ trans }: MakerOrder) =>
    methods.find(({ key }) => Number(key) === Number(trans))?.name;
  return (
    <ListScreen<MakerOrder>
      title="分销订单审核"
      drawer={criteria}
      load={(terms, pageNo) =>
        pages(api.order_listnd_GET, {
          type: 2,
          directBuy: 1,
          status: 'AGENTUNCHKED',
          pageSize: 10,
          pageNo,
          ...emptyTerms,
          ...terms,
        })
      }
      row={order => (
        <Card title={order.orderCode} right={order.orderStatus}>
          <View style={[s.udr, s.uWrap, { gap: 4 }]}>
            <Tag text={phrase`配送方式：${methodName(order)}`} />
            <Tag text={order.orderDate} />
          </View>
          <SmallPrintRow left={joined('-', order.customerCode, order.customerName)} />
          <GoodsLines
            goods={(order.items ?? []).map(line => ({
              picture: HostConfig.storedPicture(line.defaultImg),
              name: line.productName ?? '',
              specs: [phrase`颜色：${line.color}`],
              price: line.billPrice,
              quantity: line.qty,
            }))}
          />
          <Actions of={[detailsAction]} row={order} />
        </Card>
      )}
      batch={{
        actions: [
          {
            label: '批量驳回',
            emptyMessage: '请选择订单',
            send: orders => rejectPurchases(idsOf(orders)),
            done: '操作成功',
          },
          {
            label: '批量通过',
            emptyMessage: '请选择订单',
            confirm: '是否确认批量通过',
            send: orders => reviewOrders(idsOf(orders)),
            done: '操作成功',
          },
        ],
      }}
      reloadOn="focus"
      empty="空白页订单"
    />
  );
}
