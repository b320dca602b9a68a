import type { SalesOrder } from '../../../api/records/sales';
import {
  Actions,
  Facts,
  GoodsLines,
  Ladings,
  money,
  ShippingStatus,
  TimeLeft,
} from '../../../ComponentLibrary';
import { isOne, splitByComma } from '../../../core/CommonUtils';
import { saleLineCounts, saleLineGoods, saleLines } from '../goods';
import { SaleCard } from '../SaleCard';
import { feeIsDue, saleActions } from './actions';

const isToUser = ({ documentType }: SalesOrder) => documentType === 'retail';

/** Where the goods were last seen, once they are under way. */
function Seen({ order }: { order: SalesOrder }) {
  const { id, statusCode, omsOrderStatusItem: last } = order;
  const signed = statusCode === 'finished';
  if (!last || (!signed && statusCode !== 'intransit')) return null;
  return (
    <ShippingStatus
      name={last.orderStatusName}
      notes={[last.extendCode1]}
      signed={signed}
      to={{ route: 'Retail', params: { id, code: last.inOutBoundNo } }}
    />
  );
}

/** One sale, with all that can still be done about it. */
export function SoldCard({ order }: { order: SalesOrder }) {
  const { status, omsOrderStatusItem: last, returnStatusName, retainer, BHOnum } = order;
  const seen = isToUser(order) && last?.orderStatusName;
  return (
    <SaleCard
      order={order}
      status={`${status ?? ''}${seen ? `(${seen})` : ''}`}
      marks={[returnStatusName !== '未退货' && returnStatusName]}
      tags={[
        ...splitByComma(order.orderLabels),
        order.documentTypeName,
        order.dataSource === 'O2O' && 'O2O订单',
        order.deliveryModelName,
        order.isSpeclalShop === 'T' && '专卖店',
        order.discountTypeName,
        isOne(order.isSampleToSales) && '样转销',
      ]}
    >
      <Facts small rows={[['BHO单号: ', BHOnum, { when: BHOnum }]]} />
      <Ladings lines={order.salesOrderItem} unsigned="签署中" />
      <GoodsLines
        goods={saleLines(order).map(line => ({
          ...saleLineGoods(line, order),
          notes: [Number(retainer) > 0 && `定金:￥${money(retainer)}`],
          counts: saleLineCounts(line),
          zeros: true,
        }))}
      />
      <Seen order={order} />
      <Actions of={saleActions} row={order} />
      {feeIsDue(order) && !!order.feeList?.length && <TimeLeft until={order.feeOverTime} />}
    </SaleCard>
  );
}
