import { type Context, dms, type Fields, page, refuse } from '../kit';
import type { World } from '../world';
import { type Order, purchasesOf, saleNum } from '../world/orders';
import { purchaseOf } from '../world/purchases';
import {
  cancelReturn,
  type Return,
  receivedPieces,
  receiveReturn,
  requestReturn,
  returnable,
  returnGoods,
  returnOf,
  returnState,
  returnsOf,
  returnsTo,
  returnsToReceive,
  returnsToShip,
  shipReturn,
} from '../world/returns';
import { saleOf } from '../world/sales';
import { type Portion, warehousesOf, withGatewayNames } from '../world/stock';

/** One page of the rows that match the search. */
function searched<Row>(rows: Row[], { terms = {}, filterStr, page: asked = {} }: Fields) {
  const wanted = terms.searchStr || filterStr;
  const found = rows.filter(row => !wanted || JSON.stringify(row).includes(wanted));
  const { list, totalPage, totalRows } = page(found, asked);
  return { data: list, page: { totalPage, totalCount: totalRows } };
}

const hasLeft = (world: World) => (order: Order) =>
  order.lines.some(line => returnable(world, order, line) > 0);

const salesTo = ({ world, account }: Context) =>
  world.orders.filter(({ sellerId }) => sellerId === account.customerId);

/** How a seller took the goods of a line out of its stock. */
const soldFrom = (world: World, order: Order, seller: number, productId: number) =>
  world.movements.find(
    movement =>
      movement.customerId === seller &&
      movement.stvNum === saleNum(order) &&
      movement.productId === productId,
  );

/** An order's lines for the forms of a return; some fields differ for seller and buyer. */
function linesOf(world: World, order: Order, dealer: number) {
  const buys = order.customerId === dealer;
  return order.lines.map(line => {
    const left = soldFrom(world, order, dealer, line.productId);
    const wmrWarehouse = left?.wmrWarehouse ?? warehousesOf(world, dealer)[0]?.code ?? '';
    const [got, open] = [receivedPieces(order, line), returnable(world, order, line)];
    const stock = withGatewayNames(world, {
      customerId: dealer,
      productId: line.productId,
      wmrWarehouse,
      invStatusId: left?.invStatusId ?? '10',
    });
    return {
      ...stock,
      itemId: line.id,
      bprice: line.price,
      wmrOutWarehouse: wmrWarehouse,
      wmrOutWarehouseName: stock.wmrWarehouseName,
      warehouse: { cId: wmrWarehouse, name: stock.wmrWarehouseName },
      shippedBqty: got,
      bQty: line.quantity,
      purchaseQty: line.quantity,
      inboundQty: got,
      borderedQty: open,
      waitStockBQty: open,
      unReturnQty: open,
      canReturnQty: open,
      breturnQty: buys ? line.returned : undefined,
    };
  });
}

const sale = (ask: Context, isAsked: (order: Order) => boolean) =>
  salesTo(ask).find(isAsked) ?? refuse('销售订单不存在');
const purchase = ({ world, account, fields }: Context) =>
  purchasesOf(world, account.customerId).find(
    ({ id }) => `${id}` === `${fields.purchaseOrderId}`,
  ) ?? refuse('采购订单不存在');

/** A return in which the asking dealer is the buyer or the seller. */
function back({ world, account, fields }: Context): Return {
  const { returnOrderId, documentNum } = fields;
  const known = [returnsTo, returnsOf].flatMap(of => of(world, account.customerId));
  const isAsked = (one: Return) =>
    returnOrderId ? `${one.id}` === `${returnOrderId}` : one.documentNum === documentNum;
  return known.find(isAsked) ?? refuse('退货单不存在');
}

/** The lines of a document from the request; damaged pieces are separate portions. */
function portionsIn(
  { world, account }: Context,
  items: Fields[],
  lines: Pick<Order['lines'][0], 'id' | 'productId'>[],
  grade?: string,
): Portion[] {
  const [first] = warehousesOf(world, account.customerId);
  return items.flatMap(item => {
    const { borderedQty, outboundQty, ordinaryQty, imperfectQty } = item;
    const portion = {
      lineId: lines.find(({ productId }) => `${productId}` === `${item.productCode}`)?.id ?? 0,
      wmrWarehouse: `${item.warehouseId || first?.code}`,
    };
    const whole = Number(ordinaryQty ?? outboundQty ?? borderedQty);
    return [
      { ...portion, invStatusId: grade ?? `${item.invStatusId || 10}`, quantity: whole },
      { ...portion, invStatusId: '30', quantity: Number(imperfectQty) || 0 },
    ].filter(({ quantity }) => quantity);
  });
}

/** A purchase or sale with a return, as the two channel lists show it. */
function channelRow(world: World, one: Return, dealer: number) {
  const order = world.orders.find(({ id }) => id === one.orderId) ?? refuse('订单不存在');
  const buys = order.customerId === dealer;
  const { id, statusName, ...known } = returnOf(world, one, buys ? 'buyer' : 'seller');
  const total = (of: (line: Order['lines'][0]) => number) =>
    order.lines.reduce((sum, line) => sum + of(line), 0);
  return {
    ...known,
    id: order.id,
    documentNum: buys ? order.code : saleNum(order),
    returnId: id,
    returnOrderStatusName: statusName,
    returnStatusName: returnState(order),
    documentDate: order.created,
    documentType: order.customerId ? 'normal' : 'retail',
    customerTypeCode: order.customerId ? 'normal' : 'retail',
    totalReturnedQty: total(({ returned }) => returned),
    totalNum: total(({ quantity }) => quantity),
    totalOrderedQty: total(line => line.quantity),
    canReturnInbound: returnsToReceive(world, dealer).includes(one) ? 1 : 0,
    canReturnOutbound: returnsToShip(world, dealer).includes(one) ? 1 : 0,
  };
}

/** The lists show the ordered quantity, not the returned one. */
const asSold = (row: ReturnType<typeof returnOf>) => ({
  ...row,
  itemList: row.itemList.map(line => ({ ...line, shippedBqty: line.purchaseQty })),
});

/** Returns from buyers to sellers, for both sides. */
export const returnFamily = dms({
  getSalesReturnList: ask => {
    const { world, account, fields } = ask;
    if (fields.terms?.processStatus === 'ready-shipped')
      return searched(
        returnsToReceive(world, account.customerId).map(one => {
          const row = asSold(returnOf(world, one));
          return { ...row, documentNum: row.sDocumentNum };
        }),
        fields,
      );
    const sales = salesTo(ask).filter(order => !order.customerId && hasLeft(world)(order));
    return searched(
      sales.map(order => {
        const { salesOrderItem, track, ...row } = saleOf(world, order, account.customerId);
        const itemList = linesOf(world, order, account.customerId);
        return { ...row, returnStatusName: returnState(order), itemList };
      }),
      fields,
    );
  },
  agentReturnOrderListNew: ({ world, account, fields }) =>
    searched(
      returnsTo(world, account.customerId).map(one => asSold(returnOf(world, one))),
      fields,
    ),
  getPurchaseReturnList: ({ world, account, fields }) =>
    searched(
      purchasesOf(world, account.customerId)
        .filter(hasLeft(world))
        .map(order => {
          const { id, documentNum, documentDate, orgName, supplierName } = purchaseOf(world, order);
          return {
            id,
            purchaseOrderId: id,
            documentNum,
            documentDate,
            orgName,
            supplierName,
            returnStatusValue: returnState(order),
            itemList: linesOf(world, order, account.customerId),
          };
        }),
      fields,
    ),
  getPurchaseReturnMobileList: ({ world, account, fields }) =>
    searched(
      returnsOf(world, account.customerId)
        .map(one => returnOf(world, one, 'buyer'))
        .filter(({ statusName }) => statusName.startsWith('待')),
      fields,
    ),
  distributorReturnOrderList: ({ world, account, fields }) =>
    searched(
      returnsOf(world, account.customerId).map(one => asSold(returnOf(world, one, 'buyer'))),
      fields,
    ),
  findReturnOrderLike: ({ world, account: { customerId }, fields }) =>
    searched(
      returnsTo(world, customerId).map(one => channelRow(world, one, customerId)),
      fields,
    ),
  findPurchaseReturnOrderLike: ({ world, account: { customerId }, fields }) =>
    searched(
      returnsOf(world, customerId).map(one => channelRow(world, one, customerId)),
      fields,
    ),

  agentReturnOrderProcessDetail: ask => ({ data: returnOf(ask.world, back(ask)) }),
  distributorReturnOrderProcessDetail: ask => ({ data: returnOf(ask.world, back(ask), 'buyer') }),
  agentReturnOrderDetail: ask => {
    const data = returnOf(ask.world, back(ask));
    return { data: ask.fields.orderId ? asSold(data) : data };
  },
  distributorReturnOrderDetail: ask => {
    const data = returnOf(ask.world, back(ask), 'buyer');
    return { data: { ...data, documentNum: data.salesNum } };
  },
  orderReturnDetail: ask => {
    const { world, account, fields } = ask;
    const order = sale(ask, ({ id }) => `${id}` === `${fields.orderId}`);
    const { salesOrderItem, track, ...head } = saleOf(world, order, account.customerId);
    const itemList = linesOf(world, order, account.customerId);
    return {
      data: {
        ...head,
        inOrgCode: head.orgCode,
        outWarehouseName: itemList[0]?.wmrOutWarehouseName,
        itemList,
      },
    };
  },
  returnShowSalesOrder: ask => {
    const { world, account, fields } = ask;
    const order = sale(ask, one => saleNum(one) === fields.documentNum);
    const { salesOrderItem, track, ...head } = saleOf(world, order, account.customerId);
    const itemList = linesOf(world, order, account.customerId);
    const outWarehouseList = itemList[0]?.wmrOutWarehouseName;
    return { data: { ...head, documentDateStr: head.documentDate, outWarehouseList, itemList } };
  },
  purchaseOrderReturnDetail: ask => {
    const order = purchase(ask);
    const { purchaseOrderItem, ...head } = purchaseOf(ask.world, order);
    const returnOrderItemList = linesOf(ask.world, order, ask.account.customerId);
    const { wmrWarehouse, wmrWarehouseName } = returnOrderItemList[0] ?? {};
    return {
      data: {
        ...head,
        inOrgCode: head.orgCode,
        warehouseCode: wmrWarehouse,
        warehouseName: wmrWarehouseName,
        returnOrderItemList,
      },
    };
  },

  channelCreationReturn: ask => {
    const { returnOrder } = ask.fields;
    const order = sale(ask, one => saleNum(one) === returnOrder.documentNum);
    const portions = portionsIn(ask, returnOrder.itemList, order.lines);
    // An end user has brought the goods already; a distributor still has to send them.
    (order.customerId ? requestReturn : returnGoods)(
      ask.world,
      order,
      portions,
      returnOrder.message,
    );
  },
  createReturnOrderInbound: ask => {
    const { world, fields } = ask;
    const { documentNum, message, isImperfect, returnItemList } = fields.returnOrder;
    const order = sale(ask, one => saleNum(one) === documentNum);
    const portions = portionsIn(ask, returnItemList, order.lines, isImperfect ? '30' : undefined);
    receiveReturn(world, returnGoods(world, order, portions, message), portions);
  },
  agentReturnOrderInbound: ask => {
    const found = back(ask);
    receiveReturn(ask.world, found, portionsIn(ask, ask.fields.returnItemList, found.lines));
  },
  createReturnOrderByPurchaseOrder: ask => {
    const { message, returnItemList } = ask.fields.returnOrder;
    const order = purchase(ask);
    returnGoods(ask.world, order, portionsIn(ask, returnItemList, order.lines), message);
  },
  distributorReturnOrderOutbound: ask => {
    const found = back(ask);
    shipReturn(ask.world, found, portionsIn(ask, ask.fields.returnItemList, found.lines));
  },
  cancelReturn: ask => cancelReturn(ask.world, back(ask)),
});
