import {
  Card,
  Code,
  Facts,
  FormScreen,
  isReviewed,
  isShared,
  joined,
  NavigationService,
  pledgeField,
  stockLines,
  useParams,
} from '../../ComponentLibrary';
import { approvalFault, approvalQuestion } from './review/approval';
import { rejectOrder } from './review/reject';
import { approve, loadReview, type Review, reloadReview } from './review/review';

const isPartlySent = ({ order }: Review) =>
  order.salesOrderItem
    .flatMap(({ outItems = [] }) => outItems)
    .some(({ bactualQty }) => Number(bactualQty));

/** Reviews an order that a distributor placed with this agent. The agent picks the stock for it. */
export default function NewTheorderdetails() {
  const { id } = useParams<'NewTheorderdetails'>();
  return (
    <FormScreen<Review, { msg: string }>
      title="分销订单审核"
      load={() => loadReview(id)}
      header={({ order }) => (
        <Card title="基本信息" right={order.statusName}>
          <Code>{order.documentNum}</Code>
          <Facts
            rows={[
              ['分销商', joined('-', order.customerCode, order.customerName)],
              ['下单时间', order.documentDate],
              ['活动名称', order.activityName, { when: order.activityName }],
              ['配送方式', order.deliveryTypeTitleValue],
              ['收货地址', order.address],
              ['联系人', joined('-', order.contact, order.contactInfo)],
              ['订单备注', order.message],
            ]}
          />
        </Card>
      )}
      fields={[
        stockLines('出库', { emptyMessage: '合计出库数要大于0' }),
        {
          ...pledgeField<Review>(),
          shown: ({ pledged, lines }) =>
            pledged && lines.some(({ portions }) => portions.some(isShared)),
        },
      ]}
      locked={({ order }) => isReviewed(order)}
      checks={[[({ lines }) => approvalFault(lines), '']]}
      confirm={({ lines }) => approvalQuestion(lines)}
      sendLabel="审核通过"
      send={approve}
      refusalTitle="审核失败"
      afterRefusal={reloadReview}
      done={({ msg }) => msg}
      secondButton={{
        label: '驳回',
        checks: [[isPartlySent, '出库数量不能大于0！']],
        confirm: '确认是否驳回?',
        async send({ order }) {
          await rejectOrder(order);
          if (order.activityName) NavigationService.navigate('Orderreview');
        },
        refusalTitle: '审核驳回失败',
        done: '审核驳回成功',
      }}
      startsOver
      lookAt="分销订单审核"
    />
  );
}
