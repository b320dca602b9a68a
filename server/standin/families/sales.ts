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

/** Drafts are included. */
const all = ({ world, account }: Context) => [
  ...draftsOf(world, account.customerId),
  ...salesOf(world, account.customerId),
];

const known = (ask: Context) => all(ask).find(({ id }) => `${id}` === `${ask.fields.salesOrderId}`);

const sale = (ask: Context, salesOrderId = ask.fields.salesOrderId): Order =>
  known({ ...ask, fields: { salesOrderId } }) ?? refuse('销售订单不存在');

/** Only the seller decides on an order, even if its buyer has it among its own sales, too. */
function sold(ask: Context, salesOrderId?: unknown): Order {
  const order = sale(ask, salesOrderId);
  return order.sellerId === ask.account.customerId ? order : refuse('订单由销售方处理');
}

/** A sale as the lists show it, with its possible actions and who picks it up. */
function rowOf({ world, account }: Context, order: Order) {
  const { track, salesOrderItem, ...head } = saleOf(world, order, account.customerId);
  const toUser = !order.customerId;
  const shipped = hasReached(world, order, 'shipped');
  const [last] = track;
  return {
    ...head,
    returnStatusName: returnState(order),
    omsOrderStatusItem: last && {
      orderStatusName: last.statusName,
      inOutBoundNo: outboundNum(order),
      extendCode1: last.statusDate,
    },
    isCanInstall: toUser && shipped ? 'Y' : 'N',
    canReleaseReserve:
      order.sellerId === account.customerId &&
      order.done.approved &&
      !shipped &&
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
        repairFlag: toUser && shipped ? 'Y' : 'N',
        notReleaseds: world.reservations
          .filter(
            ({ documentNum, lineId }) => documentNum === head.documentNum && lineId === line?.id,
          )
          .map(promised => {
            const { materialCode: material, ...where } = withGatewayNames(world, promised);
            return { ...where, material, qty: promised.bigQtyLock };
          }),
      };
    }),
  };
}

type Row = ReturnType<typeof rowOf>;

/** "1": not signed for yet; "0": signed, or being signed. */
const ladingStates: Record<string, string[]> = { 1: ['0'], 0: ['1', '2'] };

/** The filters of all lists of sales. */
function isAsked(row: Row, terms: Fields) {
  const lines = row.salesOrderItem;
  const states = ladingStates[terms.ladingItemStatus];
  const held: Record<string, unknown> = {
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
    Object.entries(held).every(
      ([term, value]) => !terms[term] || `${value ?? ''}`.includes(`${terms[term]}`),
    ) &&
    (!terms.status || row.statusCode === terms.status) &&
    (!type || row.documentType === type) &&
    (!terms.isSpeclalShop || row.isSpeclalShop === terms.isSpeclalShop) &&
    (!states || lines.some(({ ladingStatus }) => states.includes(ladingStatus))) &&
    isWithin(row.documentDate, terms.startDate, terms.endDate)
  );
}

const listed = (ask: Context, orders: Order[]) =>
  paged(
    orders.map(order => rowOf(ask, order)).filter(row => isAsked(row, ask.fields.terms ?? {})),
    ask.fields,
  );

/** One sale with all parties to it. */
function detailOf(ask: Context) {
  const { world, account } = ask;
  const order = known(ask);
  if (!order) return {};
  const { track, ...head } = saleOf(world, order, account.customerId);
  const { kdvCode, customerName } = customerOf(world, account);
  const shipped = hasReached(world, order, 'shipped');
  return {
    data: {
      ...head,
      ...reviewFields(world, order),
      status: head.statusCode,
      ...(order.customerId && head.statusCode === 'submitted' && { statusName: '待代理商审核' }),
      dealerCode: head.customerCode,
      // The lists only give the codes of the fee documents.
      feeList: order.feeCode ? [order.feeCode] : [],
      supplierCode: kdvCode,
      supplierName: customerName,
      billToName: head.customerName,
      dataSourceValue: head.documentType === 'normal' ? '分销商下单' : '零售录入',
      customizedCreator: order.contact,
      acknowledgmentUser: order.done.approved && account.userName,
      // The logistics delete the track of goods that have arrived.
      omsOrderStatusItem: hasReached(world, order, 'signed') ? [] : trackOf(world, order).reverse(),
      excuteOrg: '青岛物流中心',
      deliveryModeName: head.deliveryModelName,
      deliveryTypeTitleValue: head.deliveryModelName,
      attachmentList: [],
      returnOrderList: returnsTo(world, account.customerId)
        .filter(({ orderId }) => orderId === order.id)
        .map(back => returnOf(world, back))
        .map(({ id, documentNum }) => ({ orderId: id, documentNum })),
      imperfectReturnOrderList: [],
      salesOrderItem: head.salesOrderItem.map(line => ({
        ...line,
        wmrOutWarehouseType: '20',
        invStatusName: '正品',
        stvId: order.done.approved && !shipped && !order.calledOff ? order.id : undefined,
      })),
    },
  };
}

/** The warehouses for the pieces of each line, from a form. */
function portionsIn(order: Order, items: Fields[], read: (item: Fields) => Partial<Portion>) {
  return items.flatMap(item => {
    const line = order.lines.find(({ productId }) => `${productId}` === `${item.productCode}`);
    const portion = { lineId: line?.id ?? 0, wmrWarehouse: '', quantity: 0, ...read(item) };
    return portion.quantity ? [portion] : [];
  });
}

/** Orders that the dealer entered itself need no approval. */
function prepare(world: World, order: Order) {
  if (!order.customerId && !order.dataSource && stageOf(world, order) === 'placed')
    approve(world, order, portionsFor(world, order));
  checkReady(world, order);
}

/** The electronic receipt for an end user. */
function receipt(world: World, number: string) {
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
  const drawn = rows.map(([left, right], index) => {
    const look = `y="${48 + 36 * index}" font-family="sans-serif" font-size="${index ? 15 : 20}"`;
    return `<text x="24" ${look}>${left}</text><text x="351" text-anchor="end" ${look}>${right}</text>`;
  });
  return picture(svg(375, 48 + 36 * rows.length, '#fff', drawn.join('')));
}

/** The sales of dealers: lists, approval of orders, and issue from the warehouse. */
export const saleFamily = [
  ...mainOpen({
    'GET /receipt/{number}.svg': ({ world, fields }) => receipt(world, fields.number),
  }),
  ...main({
    'GET /customer/queryShareFlag.nd': ({ world, account }) => ({
      data: customerOf(world, account).shares ? 'Y' : 'N',
    }),
  }),
  ...dms({
    findSalesOrderList: ask => listed(ask, all(ask)),
    findSalesOrderExamList: ask => listed(ask, ordersToApprove(ask.world, ask.account.customerId)),
    findSalesOrderOutList: ask => listed(ask, ordersToShip(ask.world, ask.account.customerId)),
    getSalesOrderDetail: detailOf,
    findSalesOrderDetail: detailOf,
    findSalesOrderOutDetail: ask => {
      const { data } = detailOf(ask);
      const [kept] = ask.world.reservations.filter(
        reservation => reservation.documentNum === data?.documentNum,
      );
      const place = kept && withGatewayNames(ask.world, kept);
      return {
        data: {
          ...data,
          warehouseId: place?.wmrWarehouse,
          warehouseName: place?.wmrWarehouseName,
        },
      };
    },
    cancelRetailOrder: ask => cancelOrder(ask.world, sale(ask, ask.fields.orderIds)),
    deleteReserverBySoId: ask => {
      reopen(ask.world, sold(ask));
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
      const [most] = stockOf(world, account.customerId)
        .filter(
          row =>
            row.productCode === `${terms.code}` &&
            row.wmrWarehouseType === terms.wmrWarehouseType &&
            row.invStatusId === '10' &&
            row.bigQty > 0,
        )
        .sort((a, b) => b.bigQty - a.bigQty);
      return { data: most ? { ...most, material: most.materialCode } : refuse('没有可用库存') };
    },
    examPurchaseOrder: ask => {
      const order = sold(ask);
      const portions = portionsIn(order, ask.fields.orderItem, item => ({
        wmrWarehouse: item.wmrOutWarehouse,
        invStatusId: item.invStatus,
        quantity: Number(item.backnowledgedQty),
      }));
      decideClaimedOrder(ask.world, order, () => approve(ask.world, order, portions));
      return { msg: '审核成功' };
    },
    rejectPurchaseOrder: ask => reject(ask.world, sold(ask)),

    salesOrderBatchOut: ask => {
      const orders: Order[] = ask.fields.salesOrderIds.map((id: unknown) => sold(ask, id));
      for (const order of orders) prepare(ask.world, order);
      for (const order of orders) shipOrder(ask.world, order);
      return { msg: '出库成功' };
    },
    salesOrderOut: ask => {
      const { salesOrderId, salesOrderItem } = ask.fields.data;
      const order = sold(ask, salesOrderId);
      const portions = portionsIn(order, salesOrderItem, item => ({
        wmrWarehouse: `${item.warehouseId}`,
        invStatusId: `${item.invStatus}`,
        quantity: Number(item.shippedBqty),
      }));
      shipOrderFrom(ask.world, order, portions);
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
      // Pieces reserved for a sale can be used for it.
      return { isShare: '0', bavailqty: shelf ? shelf.totalBig - shelf.frozen : 0 };
    },
  }),
];
