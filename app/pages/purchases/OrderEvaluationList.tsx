import { MainApiClient as api, pages } from '../../api';
import type { JudgedOrder } from '../../api/records/evaluations';
import {
  type Action,
  Actions,
  Card,
  dateRange,
  GoodsLines,
  ListScreen,
  lastMonth,
  NavigationService,
  phrase,
  SmallPrintRow,
  text,
} from '../../ComponentLibrary';
import { HostConfig } from '../../core/HostConfig';
import { showEvaluation } from './evaluation';

const criteria = [
  text('SAP单号', 'erpOrderNum'),
  text('B2B单号', 'orderNum', { placeholder: '请输入订单编号' }),
  dateRange('评价日期', 'beginDate', 'endDate'),
];

/** Used until the user selects a period. */
function defaultPeriod() {
  const { start, end } = lastMonth();
  return { beginDate: start?.format('YYYY-MM-DD'), endDate: end?.format('YYYY-MM-DD') };
}

const actions: Action<JudgedOrder>[] = [
  {
    label: '订单明细',
    when: ({ items = [] }) => items[0]?.salesOrderId,
    run: ({ items: [line] = [] }) =>
      NavigationService.navigate('OrderDetail', { id: line?.salesOrderId ?? '' }),
  },
  {
    label: '查看评价',
    run: evaluation => void showEvaluation(evaluation, evaluation.evaluationDate),
  },
];

export default function OrderEvaluationList() {
  return (
    <ListScreen<JudgedOrder>
      title="订单评价"
      drawer={criteria}
      load={(terms, page) =>
        pages(
          api.orderEvaluation_orderEvaluationListnd_GET,
          { ...defaultPeriod(), ...terms, page },
          {
            list: 'orderList',
          },
        )
      }
      keyOf={({ sapOrderCode }) => sapOrderCode}
      row={order => (
        <Card>
          <SmallPrintRow
            left={phrase`审核单:${order.sapOrderCode}`}
            right={phrase`下单时间:${order.orderDate}`}
          />
          <SmallPrintRow
            left={phrase`订单号:${order.orderCode}`}
            right={phrase`评价日期:${order.evaluationDate}`}
          />
          <GoodsLines
            goods={(order.items ?? []).map(line => ({
              picture: HostConfig.storedPicture(line.defaultImg),
              name: line.b2bName,
              specs: [line.z_color],
              price: line.billPrice ?? 0,
              quantity: line.erpQty,
            }))}
          />
          <Actions of={actions} row={order} />
        </Card>
      )}
      empty="空白页我的评价"
    />
  );
}
