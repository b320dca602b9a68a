import { dms } from '../../../api';
import type { Id } from '../../../api/records/common';
import type { SalesOrderDetail, SalesOrderLine } from '../../../api/records/sales';
import { reloadStockLines } from '../../../business/stock/stockForOrder';
import {
  GoodsTotals,
  isReviewed,
  loadPledge,
  loadStockForOrder,
  materialOf,
  money,
  type OrderedGoods,
  type Pledge,
  type StockLine,
  type StockPortion,
  submitStock,
  volume,
  warehouseTypes,
} from '../../../ComponentLibrary';
import { isOne } from '../../../core/CommonUtils';
import { saleBy } from '../detail/sold';
import { saleLineGoods } from '../goods';

type ReviewLine = StockLine & { of: SalesOrderLine };

/** A distributor's order, and from which stock the agent would serve it. */
export interface Review extends Pledge {
  order: SalesOrderDetail;
  lines: ReviewLine[];
}

function lineGoods(line: SalesOrderLine, order: SalesOrderDetail): OrderedGoods {
  const { zzprdmodel, model, retainer } = line;
  const goods: OrderedGoods = {
    ...saleLineGoods(line, order, ['翎澈']),
    name: zzprdmodel ?? model,
    specs: [line.brand, line.colour, volume(line.volume)],
    notes: [Number(retainer) > 0 && `定金:￥${money(retainer)}`],
    counts: [
      ['已审核', line.backnowledgedQty],
      ['已取消', line.cancelQty],
    ],
    zeros: true,
  };
  const totals = (
    <GoodsTotals goods={[goods]} series={order.activityName ? ['翎澈', '专供'] : []} />
  );
  return { ...goods, children: totals };
}

/** From which stock its lines could be served, as long as that is open. */
async function stockFor(order: SalesOrderDetail): Promise<Omit<StockLine, 'goods'>[]> {
  const { salesOrderItem: lines, deliveryMode } = order;
  if (isReviewed(order)) return lines.map(() => ({ rest: 0, portions: [] }));
  return loadStockForOrder(
    order,
    lines.map(line => ({ ...line, quantity: Number(line.backnowledgedQty) })),
    // It goes to an end user's door, and only the shared warehouses bring it there.
    ({ wmrWarehouseType: type }) =>
      deliveryMode === '04' && `${type}` === warehouseTypes.own
        ? '直配订单请从共享仓发货'
        : undefined,
  );
}

/** Only some organisations tell types of price difference apart. */
const hasDifferences = ({ orgCode }: SalesOrderDetail) =>
  dms('isEnableOrNot', { orgCode, _loading: true }).then(
    ({ data }) => !!data,
    () => false,
  );

export async function loadReview(id?: Id): Promise<Review> {
  const order = await saleBy('findSalesOrderDetail', id, 'dealer');
  const [stock, pledge, differs] = await Promise.all([
    stockFor(order),
    loadPledge(),
    hasDifferences(order),
  ]);
  return {
    ...pledge,
    order,
    lines: stock.map((served, at) => {
      const of = order.salesOrderItem[at] as SalesOrderLine;
      return { ...served, of, goods: lineGoods(of, order), plain: !differs };
    }),
  };
}

/** What there is of the goods by now. */
export const reviewNow = async ({ order, lines }: Review) => ({
  lines: await reloadStockLines(lines, stockFor(order)),
});

/** What leaves the stock, as the gateway writes it. */
const written = ({ productCode }: SalesOrderLine, { stock, quantity }: StockPortion) => ({
  productCode,
  backnowledgedQty: quantity,
  wmrOutWarehouse: stock?.wmrWarehouse ?? '',
  invStatus: stock?.invStatusId ?? '',
  invStatusType: stock?.invStatusType ?? '',
  materialCode: materialOf(stock) ?? '',
  priceGroupNumber: stock?.priceGroupNumber,
  ownerNumber: isOne(stock?.isChooseOwnerNumber) ? stock?.ownerNumber : '',
});

export const approve = ({ order, lines }: Review) =>
  submitStock(
    'examPurchaseOrder',
    {
      salesOrderId: order.id,
      orderItem: lines.flatMap(({ of, portions }) => portions.map(portion => written(of, portion))),
      _loading: true,
    },
    { as: 'dealer' },
  );
