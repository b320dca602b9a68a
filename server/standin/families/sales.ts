import { isWithin } from '../dates';
import { type Context, dms, type Fields, main, mainOpen, paged, refuse } from '../kit';
import { picture, svg } from '../picture';
import type { World } from '../world';
import { customerOf } from '../world/accounts';
import { ladingDocuments } from '../world/ladings';
import { type Order, outboundNum, saleNum, salesOf } from '../world/orders';
import { decideClaimedOrder } from '../world/participations';
import { cancelOrder } from '../world/placeOrder';
import { productOf } from '../world/products';
import { hasReached, stageOf, trackOf } from '../world/progress';
import { draftsOf, reviewFields } from '../world/retail';
import { returnOf, returnState, returnsTo } from '../world/returns';
import {
  approve,
  checkReady,
  ordersToApprove,
  ordersToShip,
  portionsFor,
  reject,
  reopen,
  saleOf,
  shipOrder,
  shipOrderFrom,
} from '../world/sales';
import { availablePieces, type Portion, stockOf, withGatewayNames } from '../world/stock';

/** All sales of the dealer, including drafts. */
const allSales = ({ world, account }: Context) => [
  ...draftsOf(world, account.customerId),
  ...salesOf(world, account.customerId),
];

const findSale = (context: Context) =>
  allSales(context).find(({ id }) => `${id}` === `${context.fields.salesOrderId}`);

const saleBy = (context: Context, salesOrderId = context.fields.salesOrderId): Order =>
  findSale({ ...context, fields: { salesOrderId } }) ?? refuse('销售订单不存在');

/** Finds a sale of which the dealer is the seller. Only the seller can decide about it. */
function saleAsSeller(context: Context, salesOrderId?: unknown): Order {
  const order = saleBy(context, salesOrderId);
  return order.sellerId === context.account.customerId ? order : refuse('订单由销售方处理');
}

/** A sale with the field names of lists, its possible actions, and its power of attorney. */
function rowOf({ world, account }: Context, order: Order) {
  const { track, salesOrderItem, ...head } = saleOf(world, order, account.customerId);
  const toUser = !order.customerId;
  const isShipped = hasReached(world, order, 'shipped');
  const [last] = track;
  return {
    ...head,
    returnStatusName: returnState(order),
    omsOrderStatusItem: last && {
      orderStatusName: last.statusName,
      inOutBoundNo: outboundNum(order),
      extendCode1: last.statusDate,
    },
    isCanInstall: toUser && isShipped ? 'Y' : 'N',
    canReleaseReserve:
      order.sellerId === account.customerId &&
      order.done.approved &&
      !isShipped &&
      stageOf(world, order) !== 'cancelled'
        ? '1'
        : '0',
    salesOrderItem: salesOrderItem.map((item, index) => {
      const line = order.lines[index];
      const [lading] = line ? ladingDocuments(world, order, line) : [];
      return {
        ...item,
        ladingStatus: lading?.ladingStatus ?? '',
        link: lading?.link ?? '',
        installFlag: toUser ? 'Y' : 'N',
        repairFlag: toUser && isShipped ? 'Y' : 'N',
        notReleaseds: world.reservations
          .filter(
            ({ documentNum, lineId }) => documentNum === head.documentNum && lineId === line?.id,
          )
          .map(reservation => {
            const { materialCode: material, ...rest } = withGatewayNames(world, reservation);
            return { ...rest, material, qty: reservation.bigQtyLock };
          }),
      };
    }),
  };
}

type Row = ReturnType<typeof rowOf>;

/** Filter values: "1" the power of attorney isn't signed; "0" it is signed, or being signed. */
const ladingStates: Record<string, string[]> = { 1: ['0'], 0: ['1', '2'] };

function matchesTerms(row: Row, terms: Fields) {
  const lines = row.salesOrderItem;
  const states = ladingStates[terms.ladingItemStatus];
  const texts: Record<string, unknown> = {
    documentNum: row.documentNum,
    customerCode: row.customerCode,
    customerName: row.customerName,
    phone: row.phone,
    activityName: row.activityName,
    userActivityCode: row.userActivityCode,
    taskName: row.taskName,
    model: lines.map(({ model }) => model).join(),
    link: lines.map(({ link }) => link).join(),
    warehouseName: lines
      .flatMap(({ notReleaseds }) => notReleaseds.map(({ warehouseName }) => warehouseName))
      .join(),
  };
  const type = terms.documentType === 'purchase' ? 'normal' : terms.documentType;
  return (
    Object.entries(texts).every(
      ([term, value]) => !terms[term] || `${value ?? ''}`.includes(`${terms[term]}`),
    ) &&
    (!terms.status || row.statusCode === terms.status) &&
    (!type || row.documentType === type) &&
    (!terms.isSpeclalShop || row.isSpeclalShop === terms.isSpeclalShop) &&
    (!states || lines.some(({ ladingStatus }) => states.includes(ladingStatus))) &&
    isWithin(row.documentDate, terms.startDate, terms.endDate)
  );
}

const salesPage = (context: Context, orders: Order[]) =>
  paged(
    orders
      .map(order => rowOf(context, order))
      .filter(row => matchesTerms(row, context.fields.terms ?? {})),
    context.fields,
  );

/** A sale with all its parties. */
function detailOf(context: Context) {
  const { world, account } = context;
  const order = findSale(context);
  if (!order) return {};
  const { track, addressDesc, ...head } = saleOf(world, order, account.customerId);
  const { kdvCode, customerName } = customerOf(world, account);
  return {
    data: {
      ...head,
      ...reviewFields(world, order),
      status: head.statusCode,
      ...(order.customerId && head.statusCode === 'submitted' && { statusName: '待代理商审核' }),
      dealerCode: head.customerCode,
      feeList: order.feeCode ? [order.feeCode] : [],
      supplierCode: kdvCode,
      supplierName: customerName,
      billToName: head.customerName,
      dataSourceValue: head.documentType === 'normal' ? '分销商下单' : '零售录入',
      customizedCreator: order.contact,
      acknowledgmentUser: order.done.approved && account.userName,
      // The stations are deleted when the goods have arrived.
      omsOrderStatusItem: hasReached(world, order, 'signed') ? [] : trackOf(world, order).reverse(),
      excuteOrg: '青岛物流中心',
      deliveryModeName: head.deliveryModelName,
      attachmentList: [],
      returnOrderList: returnsTo(world, account.customerId)
        .filter(({ orderId }) => orderId === order.id)
        .map(goodsReturn => returnOf(world, goodsReturn))
        .map(({ id, documentNum }) => ({ orderId: id, documentNum })),
      imperfectReturnOrderList: [],
      salesOrderItem: head.salesOrderItem.map(line => ({
        ...line,
        wmrOutWarehouseType: '20',
        invStatusName: '正品',
      })),
    },
  };
}

/** The warehouses for the pieces of each line, from a form. */
function portionsIn(
  order: Order,
  items: Fields[],
  readPortion: (item: Fields) => Partial<Portion>,
) {
  return items.flatMap(item => {
    const line = order.lines.find(({ productId }) => `${productId}` === `${item.productCode}`);
    const portion = { lineId: line?.id ?? 0, wmrWarehouse: '', quantity: 0, ...readPortion(item) };
    return portion.quantity ? [portion] : [];
  });
}

/** Approves end users' orders that the dealer has entered itself, because they need no review. */
function approveIfNeeded(world: World, order: Order) {
  if (!order.customerId && !order.dataSource && stageOf(world, order) === 'placed')
    approve(world, order, portionsFor(world, order));
  checkReady(world, order);
}

/** The page with an end user's receipt. */
function receiptPage(world: World, number: string) {
  const order = world.orders.find(order => saleNum(order) === number) ?? refuse('订单不存在', 404);
  const rows = [
    ['电子小票', ''],
    ['单号', number],
    ['日期', order.created.slice(0, 10)],
    ...order.lines.map(({ productId, quantity, price }) => [
      productOf(world, productId).model,
      `${quantity} x ¥${price}`,
    ]),
    ['合计', `¥${order.total}`],
  ];
  const texts = rows.map(([label, value], index) => {
    const attributes = `y="${48 + 36 * index}" font-family="sans-serif" font-size="${index ? 15 : 20}"`;
    return `<text x="24" ${attributes}>${label}</text><text x="351" text-anchor="end" ${attributes}>${value}</text>`;
  });
  return picture(svg(375, 48 + 36 * rows.length, '#fff', texts.join('')));
}

/** Sales of dealers: lists, approval, and shipment. */
export const saleFamily = [
  ...mainOpen({
    'GET /receipt/{number}.svg': ({ world, fields }) => receiptPage(world, fields.number),
  }),
  ...main({
    'GET /customer/queryShareFlag.nd': ({ world, account }) => ({
      data: customerOf(world, account).shares ? 'Y' : 'N',
    }),
  }),
  ...dms({
    findSalesOrderList: context => salesPage(context, allSales(context)),
    findSalesOrderExamList: context => {
      const orders = ordersToApprove(context.world, context.account.customerId);
      const { data, ...rest } = salesPage(context, orders);
      // This list has another name for the delivery method.
      const rows = data.map(({ deliveryModelName: deliveryModeName, ...row }) => ({
        ...row,
        deliveryModeName,
      }));
      return { ...rest, data: rows };
    },
    findSalesOrderOutList: context =>
      salesPage(context, ordersToShip(context.world, context.account.customerId)),
    getSalesOrderDetail: detailOf,
    findSalesOrderDetail: context => {
      const { data } = detailOf(context);
      if (!data) return {};
      // This answer has another name for the delivery method, and no code of the status.
      const { deliveryModeName: deliveryTypeTitleValue, status: _, ...order } = data;
      return { data: { ...order, deliveryTypeTitleValue } };
    },
    findSalesOrderOutDetail: context => {
      const { data } = detailOf(context);
      const [reservation] = context.world.reservations.filter(
        reservation => reservation.documentNum === data?.documentNum,
      );
      const warehouse = reservation && withGatewayNames(context.world, reservation);
      return {
        data: {
          ...data,
          warehouseId: warehouse?.wmrWarehouse,
          warehouseName: warehouse?.wmrWarehouseName,
        },
      };
    },
    cancelRetailOrder: context =>
      cancelOrder(context.world, saleBy(context, context.fields.orderIds)),
    deleteReserverBySoId: context => {
      reopen(context.world, saleAsSeller(context));
      return { msg: '取消审核成功' };
    },
    generateShareBillImage: ({ fields, origin }) => ({
      data: `${origin}/kdvapi/receipt/${fields.documentNum}.svg`,
    }),

    isEnableOrNot: () => ({ data: true }),
    hasProInv: ({ world, account, fields }) => ({
      data: [fields.productCodes ?? []].flat().map((productCode: string) => {
        const { own, shared } = availablePieces(world, account.customerId, Number(productCode));
        return { productCode: `${productCode}`, invQty: own, wmrInvQty: shared };
      }),
    }),
    salesOrderInventoryFast: ({ world, account, fields: { terms } }) => {
      const [largest] = stockOf(world, account.customerId)
        .filter(
          row =>
            row.productCode === `${terms.code}` &&
            row.wmrWarehouseType === terms.wmrWarehouseType &&
            row.invStatusId === '10' &&
            row.bigQty > 0,
        )
        .sort((a, b) => b.bigQty - a.bigQty);
      return {
        data: largest ? { ...largest, material: largest.materialCode } : refuse('没有可用库存'),
      };
    },
    examPurchaseOrder: context => {
      const order = saleAsSeller(context);
      const portions = portionsIn(order, context.fields.orderItem, item => ({
        wmrWarehouse: item.wmrOutWarehouse,
        invStatusId: item.invStatus,
        quantity: Number(item.backnowledgedQty),
      }));
      decideClaimedOrder(context.world, order, () => approve(context.world, order, portions));
      return { msg: '审核成功' };
    },
    rejectPurchaseOrder: context => reject(context.world, saleAsSeller(context)),

    salesOrderBatchOut: context => {
      const orders: Order[] = context.fields.salesOrderIds.map((id: unknown) =>
        saleAsSeller(context, id),
      );
      for (const order of orders) approveIfNeeded(context.world, order);
      for (const order of orders) shipOrder(context.world, order);
      return { msg: '出库成功' };
    },
    salesOrderOut: context => {
      const { salesOrderId, salesOrderItem } = context.fields.data;
      const order = saleAsSeller(context, salesOrderId);
      const portions = portionsIn(order, salesOrderItem, item => ({
        wmrWarehouse: `${item.warehouseId}`,
        invStatusId: `${item.invStatus}`,
        quantity: Number(item.shippedBqty),
      }));
      shipOrderFrom(context.world, order, portions);
      return { msg: '出库成功' };
    },
    getInvQty: ({ world, account, fields }) => {
      const shelf = world.stock.find(
        line =>
          line.customerId === account.customerId &&
          `${line.productId}` === `${fields.productCode}` &&
          line.wmrWarehouse === `${fields.warehouseId}` &&
          line.invStatusId === `${fields.invStatusId}`,
      );
      // Reserved pieces count as available, because they are reserved for this sale.
      return { isShare: '0', bavailqty: shelf ? shelf.totalBig - shelf.frozen : 0 };
    },
  }),
];
