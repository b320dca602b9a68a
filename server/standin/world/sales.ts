/*
 * Takes a dealer's sales orders from the decision through reservation to shipment, and turns them
 * into the rows that the app shows. An approval reserves goods under the order's sale number, and
 * reopening or shipping uses the same number to find and release them. Progress is kept as dates
 * in `order.done`, which the checks here read along with the order's stage. The checks come before
 * the changes, so a refused step leaves the order as it was. `sell` runs the first steps in one
 * go: it places an order and approves it at once.
 */
import { timeIn } from '../dates';
import { refuse } from '../kit';
import type { World } from './';
import { deliveryMethods } from './delivery';
import { markDone, sendNotice } from './messages';
import { cancelFees } from './money';
import { type Order, type OrderLine, saleNum, salePrice } from './orders';
import { type NewOrder, placeOrder, type Terms } from './placeOrder';
import { toCents } from './prices';
import { gatewayProduct, productOf } from './products';
import { hasReached, stageOf, statusesOf, trackOf } from './progress';
import { townNames } from './regions';
import { checkStatements } from './statements';
import {
  freeOf,
  moveStock,
  outgoing,
  type Portion,
  release,
  reserve,
  splitLines,
  stockLinesOf,
} from './stock';

/**
 * Only orders with a `customerId` wait for approval here. Those of end users go straight to
 * `ordersToShip`, which accepts them from 'placed' on.
 */
export const ordersToApprove = (world: World, dealer: number) =>
  world.orders.filter(
    order => order.sellerId === dealer && order.customerId && stageOf(world, order) === 'placed',
  );

/** Orders that a dealer has to ship: approved ones of distributors, and those of end users. */
export const ordersToShip = (world: World, dealer: number) =>
  world.orders.filter(
    order =>
      order.sellerId === dealer &&
      (order.customerId ? ['approved'] : ['placed', 'approved']).includes(stageOf(world, order)),
  );

/** Finds a warehouse for each line in which the seller has enough pieces. */
export const portionsFor = (world: World, { sellerId, lines }: Order): Portion[] =>
  lines.flatMap(line => {
    // Looks only for the pieces that are still wanted: with 10 ordered and 3 cancelled, one shelf
    // must have 7 free.
    const quantity = line.quantity - line.cancelled;
    // A line is never split over warehouses. The first stock line that covers the whole quantity
    // wins, even if a later one has more.
    const shelf = world.stock.find(
      stockLine =>
        stockLine.customerId === sellerId &&
        stockLine.productId === line.productId &&
        stockLine.invStatusId === '10' &&
        freeOf(world, stockLine) >= quantity,
    );
    // A fully cancelled line needs 0 pieces, for which an empty shelf would do, so the quantity is
    // tested too. Lines without a match give no portion.
    return shelf && quantity
      ? [{ lineId: line.id, wmrWarehouse: shelf.wmrWarehouse, quantity }]
      : [];
  });

/** Refuses orders that are already decided. End users' orders can be decided before their delivery fee is paid. */
function checkOpen(world: World, order: Order) {
  const openStages = order.customerId ? ['placed'] : ['placed', 'feeDue'];
  // Tests the approval itself as well as the stage, so an order approved while its fee is due
  // can't be approved twice.
  if (order.done.approved || !openStages.includes(stageOf(world, order)))
    refuse('订单已处理，请勿重复操作');
}

/** Approves an order: reserves its goods in the given warehouses, and cancels missing pieces. */
export function approve(world: World, order: Order, portions: Portion[]) {
  // The default is evaluated only if `sellerId` is undefined, so the refusal hits just the orders
  // that no dealer sells.
  const { sellerId = refuse('该订单由澜岳审核') } = order;
  checkOpen(world, order);
  checkStatements(world, sellerId);
  // Without this, an empty choice would count as an approval with nothing to ship.
  if (!portions.length) refuse('库存不足');
  const { pieces, counts } = splitLines(
    order.lines,
    portions,
    ({ quantity, cancelled }) => quantity - cancelled,
    '出库数量超过订单数量',
  );
  // While the delivery fee is unpaid, its expiry is passed on to the reservation. Without an
  // unpaid fee, no expiry is passed.
  const fee = world.fees.find(({ code, paid }) => code === order.feeCode && !paid);
  // Comes before the changes to the order, so that a refusal here leaves its lines and its
  // approval date untouched.
  reserve(world, sellerId, saleNum(order), pieces, fee?.expires);
  // Replaces the old number instead of adding to it. With 10 ordered, 3 cancelled before and 5
  // assigned now, `cancelled` becomes 5, which includes the earlier 3.
  for (const [line, count] of counts) line.cancelled = line.quantity - count;
  order.done.approved = timeIn(world);
  markDone(world, 'salesOrderMessage', order.id);
}

/**
 * Turns down an order that is still open. There are no goods to release, since `checkOpen` refuses
 * orders that `approve` has reserved goods for.
 */
export function reject(world: World, order: Order) {
  checkOpen(world, order);
  order.done.rejected = timeIn(world);
  cancelFees(world, order);
  markDone(world, 'salesOrderMessage', order.id);
}

/** Undoes an approval: releases the goods. Cancelled pieces stay cancelled. */
export function reopen(world: World, order: Order) {
  if (!order.done.approved || hasReached(world, order, 'shipped')) refuse('该订单不能取消审核');
  release(world, saleNum(order));
  // With the date gone, `checkOpen` no longer sees the order as approved. A new approval can
  // assign at most the pieces that weren't cancelled by the earlier one.
  order.done.approved = undefined;
}

/** Sells goods from a dealer's stock, and reserves them. Refuses the order if there aren't enough. */
export function sell(
  world: World,
  sale: NewOrder & { sellerId: number },
  shelves: Omit<Portion, 'lineId' | 'quantity'>[],
  terms?: Terms,
): Order {
  // Pairs lines with shelves by position, so both lists must have the same order. It serves the
  // lines of the sale and later those of the placed order. Fields of the line win, because they
  // are spread last.
  const withWarehouse = <Line>(line: Line, index: number) => ({
    wmrWarehouse: '',
    ...shelves[index],
    ...line,
  });
  checkStatements(world, sale.sellerId);
  // The result isn't used. The call comes before `placeOrder` so that a shortage is refused while
  // no order exists yet.
  stockLinesOf(world, sale.sellerId, sale.lines.map(withWarehouse).map(outgoing));
  const order = placeOrder(world, sale, terms);
  const portions = order.lines.map(({ id: lineId, quantity }) => ({ lineId, quantity }));
  approve(world, order, portions.map(withWarehouse));
  return order;
}

/** Refuses orders that can't be shipped now. */
export function checkReady(world: World, order: Order) {
  const stage = stageOf(world, order);
  const name = `销售单${saleNum(order)}`;
  if (stage === 'feeDue') refuse(`${name}请先支付物流服务费`);
  if (stage === 'placed') refuse(`${name}请先审核`);
  // Catches the remaining stages, such as shipped, rejected or cancelled. The two stages above
  // have their own messages because the order can still go on from there.
  if (stage !== 'approved') refuse(`${name}已出库或已取消`);
}

/** Ships an order: takes its goods out of the seller's stock. */
export function shipOrder(world: World, order: Order) {
  const { sellerId = refuse('该订单由澜岳发货') } = order;
  checkReady(world, order);
  const movement = {
    transactionType: '销售出库',
    stvNum: saleNum(order),
    supplierName: order.contact,
  };
  // Each released reservation becomes a movement out of the same place: 5 locked pieces give a
  // quantity of -5. The price comes from the order line with the reservation's `lineId`.
  const pieces = release(world, saleNum(order)).map(({ bigQtyLock, ...where }) => ({
    ...where,
    quantity: -bigQtyLock,
    price: order.lines.find(({ id }) => id === where.lineId)?.price,
  }));
  moveStock(world, sellerId, pieces, movement);
  order.done.shipped = timeIn(world);
  // Only distributors get a notice. Orders of end users have no `customerId` to send it to.
  if (order.customerId)
    sendNotice(world, order.customerId, {
      group: '101001',
      title: '订单已发货',
      content: `您的渠道订单${order.code}已发货，收到后请入库。`,
      targetUrl: 'channelOrderMessage',
      sourceId: `${order.id}`,
      orderCode: order.code,
    });
}

/** Ships an order from other warehouses than those in which its goods are reserved. */
export function shipOrderFrom(world: World, order: Order, portions: Portion[]) {
  const { approved } = order.done;
  // Released first, so that the new portions can use these pieces too. The list is kept in case
  // the approval fails.
  const releasedReservations = release(world, saleNum(order));
  // `approve` would refuse an order that still has its approval date.
  order.done.approved = undefined;
  try {
    approve(world, order, portions);
  } catch (refusal) {
    // `approve` changes the lines only after its checks and the reservation, so after a refusal
    // there the old reservations and date are what has to be put back.
    world.reservations.push(...releasedReservations);
    order.done.approved = approved;
    throw refusal;
  }
  shipOrder(world, order);
}

function saleLine(world: World, order: Order, line: OrderLine, price: number) {
  // A rejected or cancelled order has nothing left to deliver, whatever its lines say. With 5
  // ordered and 2 cancelled, an open order shows 3 remaining and 2 cancelled, an ended one 0 and
  // 5.
  const ended = ['rejected', 'cancelled'].includes(stageOf(world, order));
  const remaining = ended ? 0 : line.quantity - line.cancelled;
  return {
    ...gatewayProduct(productOf(world, line.productId)),
    ...line.coupons,
    itemId: line.id,
    backnowledgedPrice: price,
    bprice: price,
    borderedQty: line.quantity,
    backnowledgedQty: remaining,
    acknowledgedAmount: toCents(price * remaining),
    shippedBqty: hasReached(world, order, 'shipped') ? remaining : 0,
    cancelQty: line.quantity - remaining,
  };
}

export const saleTypes = { retail: '零售订单', normal: '分销订单' };

export const draftStatus: [code: string, name: string] = ['draft', '草稿'];

/** An order as a dealer's sale, with the field names that the app expects. */
export function saleOf(world: World, order: Order, dealer: number) {
  // The buyer is shown only to the dealer who sells the order. For others it stays undefined, so
  // the type becomes 'retail' and the order's own contact and phone stand in for the customer's.
  const buyer = order.sellerId === dealer ? order.customerId : undefined;
  const customer = world.customers.find(({ id }) => id === buyer);
  const [statusCode, statusName] = order.draft
    ? draftStatus
    : statusesOf[stageOf(world, order)].sale;
  const fee = world.fees.find(({ code }) => code === order.feeCode);
  const store = world.stores.find(({ id }) => id === order.storeId);
  const lines = order.lines.map(line =>
    saleLine(world, order, line, salePrice(order, line, dealer)),
  );
  // The organisation fields of the whole sale are taken from its first line, and stay undefined if
  // there are no lines.
  const [first] = lines;
  const documentType = buyer ? 'normal' : 'retail';
  const region = townNames(order.town);
  const { province, city, county, town } = region;
  return {
    id: order.id,
    documentNum: saleNum(order),
    purchaseNum: buyer ? order.code : '',
    documentType,
    documentTypeName: saleTypes[documentType],
    status: statusName,
    statusCode,
    statusName,
    documentDate: order.created,
    dataSource: order.sellerId === dealer ? (order.dataSource ?? '') : 'B2B',
    orderLabels: order.dataSource === 'user' ? '用户录入' : '',
    ...order.activity,
    taskName: world.communities.tasks.find(({ taskId }) => taskId === order.taskId)?.name,
    isProtoType: order.type === 'sample',
    isSpeclalShop: store?.isExclusiveShop ? 'T' : 'F',
    BHOnum: order.sellerId ? '' : order.code,
    customerCode: customer?.customerCode ?? order.phone,
    customerName: customer?.customerName ?? order.contact,
    contact: order.contact,
    contactInfo: order.phone,
    phone: order.phone,
    ...region,
    address: [province, city, county, town, order.address].join(''),
    addressDesc: order.address,
    message: order.remark,
    storeCode: store?.code ?? '',
    storeName: store?.name ?? '',
    yjStoreCode: store?.kdvCode,
    yjStoreName: store?.name,
    deliveryMode: order.deliveryCode,
    deliveryModelName: deliveryMethods.find(({ code }) => code === order.deliveryCode)?.name,
    feeList: fee && !fee.paid ? [fee.code] : [],
    feeOverTime: fee?.expires ?? '',
    netAmount: toCents(lines.reduce((sum, line) => sum + line.acknowledgedAmount, 0)),
    track: trackOf(world, order),
    orgId: first?.orgId,
    orgCode: first?.orgCode,
    orgName: first?.orgName,
    salesOrderItem: lines,
  };
}
