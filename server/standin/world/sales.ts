import { time } from '../dates';
import { refuse } from '../kit';
import type { World } from './';
import { settle, tell } from './messages';
import { endFees } from './money';
import { type Order, type OrderLine, saleNum, salePrice } from './orders';
import { type Placed, place, type Terms } from './placing';
import { goods, productOf } from './products';
import { hasReached, stageOf, trackOf, words } from './progress';
import { townNames } from './regions';
import { checkStatements } from './statements';
import { freeOf, linesOf, move, type Portion, release, reserve, split, taken } from './stock';
import { deliveryMethods, toCents } from './trade';

/** Other dealers' orders that an agent has to approve or reject. */
export const toApprove = (world: World, dealer: number) =>
  world.orders.filter(
    order => order.sellerId === dealer && order.customerId && stageOf(world, order) === 'placed',
  );

/** Orders that a dealer has to send from its warehouses: approved ones, and those of end users. */
export const toIssue = (world: World, dealer: number) =>
  world.orders.filter(
    order =>
      order.sellerId === dealer &&
      (order.customerId ? ['approved'] : ['placed', 'approved']).includes(stageOf(world, order)),
  );

/** A warehouse for each line in which the seller has all of its pieces. */
export const portionsFor = (world: World, { sellerId, lines }: Order): Portion[] =>
  lines.flatMap(line => {
    const quantity = line.quantity - line.cancelled;
    const shelf = world.stock.find(
      known =>
        known.customerId === sellerId &&
        known.productId === line.productId &&
        known.invStatusId === '10' &&
        freeOf(world, known) >= quantity,
    );
    return shelf && quantity
      ? [{ lineId: line.id, wmrWarehouse: shelf.wmrWarehouse, quantity }]
      : [];
  });

/** An end user's order may wait for its delivery fee, but every order is decided only once. */
function checkOpen(world: World, order: Order) {
  const open = order.customerId ? ['placed'] : ['placed', 'feeDue'];
  if (order.done.approved || !open.includes(stageOf(world, order)))
    refuse('订单已处理，请勿重复操作');
}

/** Sets the warehouses for an order, and reserves the goods there; missing pieces are cancelled. */
export function approve(world: World, order: Order, portions: Portion[]) {
  const { sellerId = refuse('该订单由澜岳审核') } = order;
  checkOpen(world, order);
  checkStatements(world, sellerId);
  const { pieces, counts } = split(
    order.lines,
    portions,
    ({ quantity, cancelled }) => quantity - cancelled,
    '出库数量超过订单数量',
  );
  const fee = world.fees.find(({ code, paid }) => code === order.feeCode && !paid);
  reserve(world, sellerId, saleNum(order), pieces, fee?.expires);
  for (const [line, count] of counts) line.cancelled = line.quantity - count;
  order.done.approved = time(world);
  settle(world, 'salesOrderMessage', order.id);
}

export function reject(world: World, order: Order) {
  checkOpen(world, order);
  order.done.rejected = time(world);
  endFees(world, order);
  settle(world, 'salesOrderMessage', order.id);
}

/** Takes back an approval: the goods are free again, but cancelled pieces stay cancelled. */
export function reopen(world: World, order: Order) {
  if (!order.done.approved || hasReached(world, order, 'shipped')) refuse('该订单不能取消审核');
  release(world, saleNum(order));
  order.done.approved = undefined;
}

/** A dealer sells goods from its stock: they are reserved, or the order is refused. */
export function sell(
  world: World,
  sale: Placed & { sellerId: number },
  shelves: Omit<Portion, 'lineId' | 'quantity'>[],
  terms?: Terms,
): Order {
  const from = <Line>(line: Line, at: number) => ({ wmrWarehouse: '', ...shelves[at], ...line });
  checkStatements(world, sale.sellerId);
  linesOf(world, sale.sellerId, sale.lines.map(from).map(taken));
  const order = place(world, sale, terms);
  const portions = order.lines.map(({ id: lineId, quantity }) => ({ lineId, quantity }));
  approve(world, order, portions.map(from));
  return order;
}

/** Refuses an order whose goods can't leave now, and names it. */
export function checkReady(world: World, order: Order) {
  const stage = stageOf(world, order);
  const which = `销售单${saleNum(order)}`;
  if (stage === 'feeDue') refuse(`${which}请先支付物流服务费`);
  if (stage === 'placed') refuse(`${which}请先审核`);
  if (stage !== 'approved') refuse(`${which}已出库或已取消`);
}

/** The goods leave the seller's warehouses, once. */
export function issue(world: World, order: Order) {
  const { sellerId = refuse('该订单由澜岳发货') } = order;
  checkReady(world, order);
  const why = { transactionType: '销售出库', stvNum: saleNum(order), supplierName: order.contact };
  const pieces = release(world, saleNum(order)).map(({ bigQtyLock, ...where }) => ({
    ...where,
    quantity: -bigQtyLock,
    price: order.lines.find(({ id }) => id === where.lineId)?.price,
  }));
  move(world, sellerId, pieces, why);
  order.done.shipped = time(world);
  if (order.customerId)
    tell(world, order.customerId, {
      group: '101001',
      title: '订单已发货',
      content: `您的渠道订单${order.code}已发货，收到后请入库。`,
      targetUrl: 'channelOrderMessage',
      sourceId: `${order.id}`,
      orderCode: order.code,
    });
}

/** The same from other warehouses than those in which the goods are reserved. */
export function issueFrom(world: World, order: Order, portions: Portion[]) {
  const { approved } = order.done;
  const kept = release(world, saleNum(order));
  order.done.approved = undefined;
  try {
    approve(world, order, portions);
  } catch (refusal) {
    world.reservations.push(...kept);
    order.done.approved = approved;
    throw refusal;
  }
  issue(world, order);
}

function saleLine(world: World, order: Order, line: OrderLine, price: number) {
  const ended = ['rejected', 'cancelled'].includes(stageOf(world, order));
  const left = ended ? 0 : line.quantity - line.cancelled;
  return {
    ...goods(productOf(world, line.productId)),
    ...line.coupons,
    itemId: line.id,
    backnowledgedPrice: price,
    bprice: price,
    borderedQty: line.quantity,
    backnowledgedQty: left,
    acknowledgedAmount: toCents(price * left),
    shippedBqty: hasReached(world, order, 'shipped') ? left : 0,
    cancelQty: line.quantity - left,
  };
}

/** The kinds of sale in the lists. */
export const saleTypes = { retail: '零售订单', normal: '分销订单' };

/** The status of a sale that is only saved as a draft. */
export const draftWords: [code: string, name: string] = ['draft', '草稿'];

/** An order as a dealer's sale, with the field names of all lists and details of sales. */
export function saleOf(world: World, order: Order, dealer: number) {
  const buyer = order.sellerId === dealer ? order.customerId : undefined;
  const customer = world.customers.find(({ id }) => id === buyer);
  const [statusCode, statusName] = order.draft ? draftWords : words[stageOf(world, order)].sale;
  const fee = world.fees.find(({ code }) => code === order.feeCode);
  const store = world.stores.find(({ id }) => id === order.storeId);
  const lines = order.lines.map(line =>
    saleLine(world, order, line, salePrice(order, line, dealer)),
  );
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
