import dayjs from 'dayjs';
import { View } from 'react-native';
import { MainApiClient as api, orderLists, pages } from '../../api';
import type { RoutineOrder } from '../../api/records/orders';
import {
  type Action,
  Actions,
  Card,
  choice,
  dateRange,
  Facts,
  ListScreen,
  NavigationService,
  phrase,
  AtomicStyles as s,
  Tag,
  text,
} from '../../ComponentLibrary';

const statusFilter = choice('订单状态', 'orderStatus', [
  ...['待排发货计划', '未付款', '等待支付结果', '发货中', '评审未通过', '收货完成', '分公司评审'],
  ...['总部评审', '工厂评审', '评审通过', '已取消', '已过期'],
]);

/** `Date` carries over days that the previous month lacks: 31 March becomes 3 March. */
function lastMonth() {
  const start = new Date();
  start.setMonth(start.getMonth() - 1);
  return { start: dayjs(start), end: dayjs() };
}

const criteria = [
  text('订单编号', 'orderCode'),
  text('要求到货周', 'weekName', { placeholder: '示例：07/06-07-12' }),
  choice('供应商', 'orgId', () => orderLists('organisations', 1)),
  dateRange('创建日期范围', 'orderDateStart', 'orderDateEnd', {
    initial: lastMonth,
    // The back end needs a period, so a missing day is replaced by the default.
    toTerms(period?: Partial<ReturnType<typeof lastMonth>>) {
      const defaultPeriod = lastMonth();
      const day = (end: 'start' | 'end') =>
        (period?.[end] ?? defaultPeriod[end]).format('YYYY-MM-DD');
      return { orderDateStart: day('start'), orderDateEnd: day('end') };
    },
  }),
  choice('物料组', 'matkl', () => orderLists('groups', 1)),
];
const emptyTerms = {
  orderCode: '',
  orgId: '',
  orderStatus: '',
  orderTypeCode: '',
  directBuy: '',
  sapBeginDate: '',
  sapEndDate: '',
};

const detailsAction: Action<RoutineOrder> = {
  label: '查看详情',
  run: ({ id }) => NavigationService.navigate('OrderDetail', { id }),
};

/** Orders that the dealer places with the maker weeks in advance. */
export default function RoutineOrderList() {
  return (
    <ListScreen<RoutineOrder>
      title="澜岳常规订单"
      bar={[statusFilter]}
      drawer={criteria}
      load={(terms, pageNo) =>
        pages(api.custRoutineOrder_routineOrderListhtm_POST, {
          ...emptyTerms,
          ...terms,
          pageNo,
          _loading: true,
        })
      }
      row={order => (
        <Card title={order.orderCode} right={order.status}>
          <View style={s.udr}>
            <Tag text={order.orgName} />
          </View>
          <Facts
            small
            rows={[
              ['物料组：', order.matklName],
              ['创建日期：', order.createdDate],
              ['要求到货周：', order.weekname],
              ['预计补款：', phrase`¥${order.orderAmt}`],
            ]}
          />
          <Actions of={[detailsAction]} row={order} />
        </Card>
      )}
      reloadOn="focus"
      empty="空白页订单"
    />
  );
}
