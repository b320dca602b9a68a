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
  returnablePieces,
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
function searchPage<Row>(rows: Row[], { terms = {}, filterStr, page: paging = {} }: Fields) {
  const searchText = terms.searchStr || filterStr;
  const matches = rows.filter(row => !searchText || JSON.stringify(row).includes(searchText));
  const { list, totalPage, totalRows } = page(matches, paging);
  return { data: list, page: { totalPage, totalCount: totalRows } };
}

const hasReturnable = (world: World) => (order: Order) =>
  order.lines.some(line => returnablePieces(world, order, line) > 0);

const salesTo = ({ world, account }: Context) =>
  world.orders.filter(({ sellerId }) => sellerId === account.customerId);

/** The stock movement with which a seller has shipped a line. */
const shipmentOf = (world: World, order: Order, seller: number, productId: number) =>
  world.movements.find(
    movement =>
      movement.customerId === seller &&
      movement.stvNum === saleNum(order) &&
      movement.productId === productId,
  );

/** An order's lines with the field names of return forms. Some fields differ between seller and buyer. */
function linesOf(world: World, order: Order, dealer: number) {
  const buys = order.customerId === dealer;
  return order.lines.map(line => {
    const shipment = shipmentOf(world, order, dealer, line.productId);
    const wmrWarehouse = shipment?.wmrWarehouse ?? warehousesOf(world, dealer)[0]?.code ?? '';
    const [received, remaining] = [
      receivedPieces(order, line),
      returnablePieces(world, order, line),
    ];
    const stock = withGatewayNames(world, {
      customerId: dealer,
      productId: line.productId,
      wmrWarehouse,
      invStatusId: shipment?.invStatusId ?? '10',
    });
    return {
      ...stock,
      itemId: line.id,
      bprice: line.price,
      wmrOutWarehouse: wmrWarehouse,
      wmrOutWarehouseName: stock.wmrWarehouseName,
      warehouse: { cId: wmrWarehouse, name: stock.wmrWarehouseName },
      shippedBqty: received,
      bQty: line.quantity,
      purchaseQty: line.quantity,
      inboundQty: received,
      borderedQty: remaining,
      waitStockBQty: remaining,
      unReturnQty: remaining,
      canReturnQty: remaining,
      breturnQty: buys ? line.returned : undefined,
    };
  });
}

const saleBy = (context: Context, isMatch: (order: Order) => boolean) =>
  salesTo(context).find(isMatch) ?? refuse('销售订单不存在');
const purchaseIn = ({ world, account, fields }: Context) =>
  purchasesOf(world, account.customerId).find(
    ({ id }) => `${id}` === `${fields.purchaseOrderId}`,
  ) ?? refuse('采购订单不存在');

/** Finds a return of which the dealer is the buyer or the seller. */
function returnIn({ world, account, fields }: Context): Return {
  const { returnOrderId, documentNum } = fields;
  const returns = [returnsTo, returnsOf].flatMap(getReturns =>
    getReturns(world, account.customerId),
  );
  const isMatch = (goodsReturn: Return) =>
    returnOrderId
      ? `${goodsReturn.id}` === `${returnOrderId}`
      : goodsReturn.documentNum === documentNum;
  return returns.find(isMatch) ?? refuse('退货单不存在');
}

/** Reads the portions from a request. Damaged pieces are separate portions. */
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
    const intactPieces = Number(ordinaryQty ?? outboundQty ?? borderedQty);
    return [
      { ...portion, invStatusId: grade ?? `${item.invStatusId || 10}`, quantity: intactPieces },
      { ...portion, invStatusId: '30', quantity: Number(imperfectQty) || 0 },
    ].filter(({ quantity }) => quantity);
  });
}

/** A purchase or sale with a return, with the field names of the channel lists. */
function channelRow(world: World, goodsReturn: Return, dealer: number) {
  const order = world.orders.find(({ id }) => id === goodsReturn.orderId) ?? refuse('订单不存在');
  const buys = order.customerId === dealer;
  const { id, statusName, ...rest } = returnOf(world, goodsReturn, buys ? 'buyer' : 'seller');
  const total = (countOf: (line: Order['lines'][0]) => number) =>
    order.lines.reduce((sum, line) => sum + countOf(line), 0);
  return {
    ...rest,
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
    canReturnInbound: returnsToReceive(world, dealer).includes(goodsReturn) ? 1 : 0,
    canReturnOutbound: returnsToShip(world, dealer).includes(goodsReturn) ? 1 : 0,
  };
}

/** Replaces the returned quantities by the ordered ones, which the lists show. */
const withOrderedQuantities = (row: ReturnType<typeof returnOf>) => ({
  ...row,
  itemList: row.itemList.map(line => ({ ...line, shippedBqty: line.purchaseQty })),
});

/** Returns from buyers to sellers, for both sides. */
export const returnFamily = dms({
  getSalesReturnList: context => {
    const { world, account, fields } = context;
    if (fields.terms?.processStatus === 'ready-shipped')
      return searchPage(
        returnsToReceive(world, account.customerId).map(goodsReturn => {
          const row = withOrderedQuantities(returnOf(world, goodsReturn));
          return { ...row, documentNum: row.sDocumentNum };
        }),
        fields,
      );
    const sales = salesTo(context).filter(
      order => !order.customerId && hasReturnable(world)(order),
    );
    return searchPage(
      sales.map(order => {
        const { salesOrderItem, track, ...row } = saleOf(world, order, account.customerId);
        const itemList = linesOf(world, order, account.customerId);
        return { ...row, returnStatusName: returnState(order), itemList };
      }),
      fields,
    );
  },
  agentReturnOrderListNew: ({ world, account, fields }) =>
    searchPage(
      returnsTo(world, account.customerId).map(goodsReturn =>
        withOrderedQuantities(returnOf(world, goodsReturn)),
      ),
      fields,
    ),
  getPurchaseReturnList: ({ world, account, fields }) =>
    searchPage(
      purchasesOf(world, account.customerId)
        .filter(hasReturnable(world))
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
    searchPage(
      returnsOf(world, account.customerId)
        .map(goodsReturn => returnOf(world, goodsReturn, 'buyer'))
        .filter(({ statusName }) => statusName.startsWith('待')),
      fields,
    ),
  distributorReturnOrderList: ({ world, account, fields }) =>
    searchPage(
      returnsOf(world, account.customerId).map(goodsReturn =>
        withOrderedQuantities(returnOf(world, goodsReturn, 'buyer')),
      ),
      fields,
    ),
  findReturnOrderLike: ({ world, account: { customerId }, fields }) =>
    searchPage(
      returnsTo(world, customerId).map(goodsReturn => channelRow(world, goodsReturn, customerId)),
      fields,
    ),
  findPurchaseReturnOrderLike: ({ world, account: { customerId }, fields }) =>
    searchPage(
      returnsOf(world, customerId).map(goodsReturn => channelRow(world, goodsReturn, customerId)),
      fields,
    ),

  agentReturnOrderProcessDetail: context => ({ data: returnOf(context.world, returnIn(context)) }),
  distributorReturnOrderProcessDetail: context => ({
    data: returnOf(context.world, returnIn(context), 'buyer'),
  }),
  agentReturnOrderDetail: context => {
    const data = returnOf(context.world, returnIn(context));
    return { data: context.fields.orderId ? withOrderedQuantities(data) : data };
  },
  distributorReturnOrderDetail: context => {
    const data = returnOf(context.world, returnIn(context), 'buyer');
    return { data: { ...data, documentNum: data.salesNum } };
  },
  orderReturnDetail: context => {
    const { world, account, fields } = context;
    const order = saleBy(context, ({ id }) => `${id}` === `${fields.orderId}`);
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
  returnShowSalesOrder: context => {
    const { world, account, fields } = context;
    const order = saleBy(context, candidate => saleNum(candidate) === fields.documentNum);
    const { salesOrderItem, track, ...head } = saleOf(world, order, account.customerId);
    const itemList = linesOf(world, order, account.customerId);
    const outWarehouseList = itemList[0]?.wmrOutWarehouseName;
    return { data: { ...head, documentDateStr: head.documentDate, outWarehouseList, itemList } };
  },
  purchaseOrderReturnDetail: context => {
    const order = purchaseIn(context);
    const { purchaseOrderItem, ...head } = purchaseOf(context.world, order);
    const returnOrderItemList = linesOf(context.world, order, context.account.customerId);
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

  channelCreationReturn: context => {
    const { returnOrder } = context.fields;
    const order = saleBy(context, candidate => saleNum(candidate) === returnOrder.documentNum);
    const portions = portionsIn(context, returnOrder.itemList, order.lines);
    // An end user has already brought the goods. A distributor still has to send them.
    (order.customerId ? requestReturn : returnGoods)(
      context.world,
      order,
      portions,
      returnOrder.message,
    );
  },
  createReturnOrderInbound: context => {
    const { world, fields } = context;
    const { documentNum, message, isImperfect, returnItemList } = fields.returnOrder;
    const order = saleBy(context, candidate => saleNum(candidate) === documentNum);
    const portions = portionsIn(
      context,
      returnItemList,
      order.lines,
      isImperfect ? '30' : undefined,
    );
    receiveReturn(world, returnGoods(world, order, portions, message), portions);
  },
  agentReturnOrderInbound: context => {
    const goodsReturn = returnIn(context);
    receiveReturn(
      context.world,
      goodsReturn,
      portionsIn(context, context.fields.returnItemList, goodsReturn.lines),
    );
  },
  createReturnOrderByPurchaseOrder: context => {
    const { message, returnItemList } = context.fields.returnOrder;
    const order = purchaseIn(context);
    returnGoods(context.world, order, portionsIn(context, returnItemList, order.lines), message);
  },
  distributorReturnOrderOutbound: context => {
    const goodsReturn = returnIn(context);
    shipReturn(
      context.world,
      goodsReturn,
      portionsIn(context, context.fields.returnItemList, goodsReturn.lines),
    );
  },
  cancelReturn: context => cancelReturn(context.world, returnIn(context)),
});
