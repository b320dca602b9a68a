import type { SalesOrderDetail, SalesOrderLine } from '../../api/records/sales';
import {
  badgesOf,
  Card,
  Code,
  DetailScreen,
  Facts,
  GoodsCard,
  joined,
  money,
  type OrderedGoods,
  Pictures,
  phrase,
  useParams,
} from '../../ComponentLibrary';
import { loadSale, progressAction } from './detail/loadSale';
import { saleLineCounts, saleLineGoods } from './goods';

const goodsOf = (line: SalesOrderLine, order: SalesOrderDetail): OrderedGoods => ({
  ...saleLineGoods(line, order),
  badges: badgesOf(line.productLabel, ['免运费']),
  specs: [phrase`颜色：${line.colour}`, phrase`库存状态：${line.invStatusName}`],
  counts: saleLineCounts(line),
  showsZeros: true,
  amount: line.acknowledgedAmount,
  notes: [
    line.couponName && joined('  ', line.couponName, phrase`-￥${line.couponAmount}`),
    `金额￥${money(line.acknowledgedAmount)}`,
  ],
});

/** A sale that is neither to an end user nor to a distributor. */
export default function Orderdetails() {
  const { id } = useParams<'Orderdetails'>();
  return (
    <DetailScreen
      title="销售订单详情"
      load={() => loadSale('findSalesOrderDetail', id)}
      reloadOn="focus"
      // There, each shipment can be cancelled, and has its receipt.
      actions={[progressAction]}
    >
      {order => (
        <>
          <Card title="基本信息" right={order.statusName}>
            <Code>{order.documentNum}</Code>
            <Facts
              rows={[
                ['订单类型', order.documentTypeName],
                ['客户', order.customerName],
                ['下单时间', order.documentDate],
                ['订单备注', order.message],
              ]}
            />
            <Pictures urls={(order.attachmentList ?? []).map(file => file.fileMapperPath)} />
          </Card>
          <GoodsCard goods={order.salesOrderItem.map(line => goodsOf(line, order))} />
        </>
      )}
    </DetailScreen>
  );
}
