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
import { loadSale } from '../detail/loadSale';
import { saleLineGoods } from '../goods';

type ReviewLine = StockLine & { item: SalesOrderLine };

/** A distributor's order, and the stock that the agent picks for it. */
export interface Review extends Pledge {
  order: SalesOrderDetail;
  lines: ReviewLine[];
}

function lineGoods(line: SalesOrderLine, order: SalesOrderDetail): OrderedGoods {
  const { zzprdmodel, model, retainer } = line;
  const goods: OrderedGoods = {
    ...saleLineGoods(line, order, ['翎澈']),
    name: zzprdmodel || model,
    specs: [line.brand, line.colour, volume(line.volume)],
    notes: [Number(retainer) > 0 && `定金:￥${money(retainer)}`],
    counts: [
      ['已审核', line.backnowledgedQty],
      ['已取消', line.cancelQty],
    ],
    showsZeros: true,
  };
  const totals = (
    <GoodsTotals goods={[goods]} series={order.activityName ? ['翎澈', '专供'] : []} />
  );
  return { ...goods, children: totals };
}

/** The stock from which each line can be taken; none once the order was reviewed. */
async function loadStockOptions(order: SalesOrderDetail): Promise<Omit<StockLine, 'goods'>[]> {
  const { salesOrderItem: lines, deliveryMode } = order;
  if (isReviewed(order)) return lines.map(() => ({ remaining: 0, portions: [] }));
  return loadStockForOrder(
    order,
    lines.map(line => ({ ...line, quantity: Number(line.backnowledgedQty) })),
    // 04: direct delivery to an end user, which only shared warehouses do.
    ({ wmrWarehouseType: type }) =>
      deliveryMode === '04' && `${type}` === warehouseTypes.own
        ? '直配订单请从共享仓发货'
        : undefined,
  );
}

/** Whether the organisation uses types of price difference; false if that can't be loaded. */
const hasDifferences = ({ orgCode }: SalesOrderDetail) =>
  dms('isEnableOrNot', { orgCode, _loading: true }).then(
    ({ data }) => !!data,
    () => false,
  );

export async function loadReview(id?: Id): Promise<Review> {
  const order = await loadSale('findSalesOrderDetail', id, 'dealer');
  const [stock, pledge, hasTypes] = await Promise.all([
    loadStockOptions(order),
    loadPledge(),
    hasDifferences(order),
  ]);
  return {
    ...pledge,
    order,
    lines: stock.map((stockOptions, index) => {
      const item = order.salesOrderItem[index] as SalesOrderLine;
      return { ...stockOptions, item, goods: lineGoods(item, order), hidesDifference: !hasTypes };
    }),
  };
}

export const reloadReview = async ({ order, lines }: Review) => ({
  lines: await reloadStockLines(lines, loadStockOptions(order)),
});

const itemPayload = ({ productCode }: SalesOrderLine, { stock, quantity }: StockPortion) => ({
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
      orderItem: lines.flatMap(({ item, portions }) =>
        portions.map(portion => itemPayload(item, portion)),
      ),
      _loading: true,
    },
    { as: 'dealer' },
  );
