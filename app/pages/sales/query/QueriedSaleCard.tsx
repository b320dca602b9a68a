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
import { isFeeDue, saleActions } from './actions';

const isToUser = ({ documentType }: SalesOrder) => documentType === 'retail';

/** The last known station of the goods, once they are on their way. */
function LastStation({ order }: { order: SalesOrder }) {
  const { id, statusCode, omsOrderStatusItem: shipment } = order;
  const isSigned = statusCode === 'finished';
  if (!shipment || (!isSigned && statusCode !== 'intransit')) return null;
  return (
    <ShippingStatus
      name={shipment.orderStatusName}
      notes={[shipment.extendCode1]}
      signed={isSigned}
      to={{ route: 'Retail', params: { id, code: shipment.inOutBoundNo } }}
    />
  );
}

/** A sale in the list of all sales, with its shipping status and actions. */
export function QueriedSaleCard({ order }: { order: SalesOrder }) {
  const { status, omsOrderStatusItem: shipment, returnStatusName, retainer, BHOnum } = order;
  const station = isToUser(order) && shipment?.orderStatusName;
  return (
    <SaleCard
      order={order}
      status={`${status ?? ''}${station ? `(${station})` : ''}`}
      highlightedTags={[returnStatusName !== '未退货' && returnStatusName]}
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
          showsZeros: true,
        }))}
      />
      <LastStation order={order} />
      <Actions of={saleActions} row={order} />
      {isFeeDue(order) && !!order.feeList?.length && <TimeLeft until={order.feeOverTime} />}
    </SaleCard>
  );
}
