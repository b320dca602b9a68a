/*
 * Handles returned goods from creation to receipt or cancellation, on one record that buyer and
 * seller share. Quantities are reserved on the order's lines when a return is saved, then counted
 * on the return's own lines as they are shipped and taken in. Returns to a dealer end when all
 * pieces are taken in; those to the maker, whose orders have no seller, end after a fixed time.
 * Status and work lists are derived from these counts and times, and stock moves only for sides
 * that are dealers.
 */
import { hoursAfter, hoursSince, timeIn } from '../dates';
import { refuse } from '../kit';
import type { World } from './';
import { markDone, sendNotice } from './messages';
import { type Order, type OrderLine, saleNum } from './orders';
import { gatewayProduct, productOf } from './products';
import { hasReached } from './progress';
import {
  grades,
  moveStock,
  outgoing,
  type Pieces,
  type Portion,
  splitLines,
  warehousesOf,
} from './stock';

/**
 * The id is that of the order's line, which is how both are matched later. The counts keep
 * `takenIn` <= `sent` <= `quantity`; for returns to the maker, `takenIn` stays 0.
 */
type Line = Pick<OrderLine, 'id' | 'productId' | 'price' | 'quantity'> & {
  /** The number of pieces that the buyer has sent, and that the seller has received. */
  sent: number;
  takenIn: number;
};

/** A return from a buyer to the seller. Both use the same record. */
export interface Return {
  id: number;
  documentNum: string;
  orderId: number;
  documentDate: string;
  message: string;
  lines: Line[];
  /** The pieces that were taken out of the buyer's stock. */
  pieces: Pieces[];
  /** The documents with which the seller received them. */
  receipts: { documentNum: string; wmrInWarehouseName: string; documentDate: string }[];
  /** Set if the seller has requested the return. */
  claimed?: boolean;
  /**
   * Cancelled returns stay in the world's list; this field alone closes them.
   */
  cancelledAt?: string;
}

/** Hours until the maker has received a return. */
const makerHours = 72;

export const orderOf = (world: World, { orderId }: Return) =>
  world.orders.find(({ id }) => id === orderId) ?? refuse('订单不存在');

/**
 * Orders without a customer id are from end users, who don't record what they receive, so all
 * pieces that weren't cancelled count: 5 ordered and 1 cancelled make 4.
 */
export const receivedPieces = (
  { customerId }: Order,
  { received, quantity, cancelled }: OrderLine,
) => (customerId ? received : quantity - cancelled);

/**
 * `returned` includes returns that are requested but not shipped yet. With 10 received and 3 in
 * such a return, 7 can still be returned.
 */
export const returnablePieces = (world: World, order: Order, line: OrderLine) =>
  hasReached(world, order, 'shipped') ? receivedPieces(order, line) - line.returned : 0;

/** The status of an order's returns, as all lists show it. */
export function returnState({ lines }: Order) {
  // Needed before the check of all lines: in a fully cancelled order each line would pass as
  // returned, since 0 >= 0.
  if (!lines.some(({ returned }) => returned)) return '未退货';
  const isBack = (line: OrderLine) => line.returned >= line.quantity - line.cancelled;
  return lines.every(isBack) ? '全部退货' : '部分退货';
}

/** Creates a return without moving its goods. */
function createReturn(world: World, order: Order, portions: Portion[], message: string): Return {
  const { counts } = splitLines(
    order.lines,
    portions,
    line => returnablePieces(world, order, line),
    '退货数量超过可退数量',
  );
  const id = world.nextId();
  // Lines without returned pieces are left out. The inner `id` is that of the order's line and
  // hides the return's new id.
  const lines = [...counts].flatMap(([line, quantity]) => {
    const { id, productId, price } = line;
    return quantity ? [{ id, productId, price, quantity, sent: 0, takenIn: 0 }] : [];
  });
  return {
    id,
    documentNum: `TH${id}`,
    orderId: order.id,
    documentDate: timeIn(world),
    message,
    lines,
    pieces: [],
    receipts: [],
  };
}

/**
 * Reserves the full quantity at once, even if nothing is shipped, so that the same pieces can't be
 * put into a second return. `cancelReturn` subtracts the same numbers.
 */
function saveReturn(world: World, order: Order, goodsReturn: Return) {
  for (const line of order.lines)
    line.returned += goodsReturn.lines.find(({ id }) => id === line.id)?.quantity ?? 0;
  world.returns.unshift(goodsReturn);
  return goodsReturn;
}

/** Ships returned goods: takes them out of the buyer's stock. */
export function shipReturn(world: World, goodsReturn: Return, portions: Portion[]) {
  if (goodsReturn.cancelledAt) refuse('退货单已取消');
  const order = orderOf(world, goodsReturn);
  const { customerId, sellerId } = order;
  // Goods can be shipped in several parts: with 2 of 5 pieces sent, at most 3 are left for this
  // call.
  const { pieces, counts } = splitLines(
    goodsReturn.lines,
    portions,
    ({ quantity, sent }) => quantity - sent,
    '出库数量超过未出库数量',
  );
  const movement = { transactionType: '采购退货', stvNum: goodsReturn.documentNum };
  // Only dealers have stock to take from. It moves before the counts change, so if the stock
  // refuses, the return stays as it was.
  if (customerId) moveStock(world, customerId, pieces.map(outgoing), movement);
  for (const [line, count] of counts) line.sent += count;
  // Kept as they were before `outgoing`, so that `cancelReturn` can hand them to `moveStock`
  // unchanged to put them back.
  goodsReturn.pieces.push(...pieces);
  // Orders from the maker have no seller here who could be told.
  if (sellerId)
    sendNotice(world, sellerId, {
      group: '101001',
      title: '退货待入库',
      content: `${order.contact}退回了订单${saleNum(order)}的商品，收到后请入库。`,
      sourceId: `${goodsReturn.id}`,
      orderCode: goodsReturn.documentNum,
    });
}

/** Creates a buyer's return and ships it. The seller still has to receive it. */
export function returnGoods(world: World, order: Order, portions: Portion[], message = ''): Return {
  const goodsReturn = createReturn(world, order, portions, message);
  // Shipped before it is saved: if shipping is refused, no return is listed and the order's lines
  // keep their counts.
  shipReturn(world, goodsReturn, portions);
  return saveReturn(world, order, goodsReturn);
}

/** Creates a return that the seller requests. The buyer still has to ship it. */
export const requestReturn = (
  world: World,
  order: Order,
  portions: Portion[],
  message = '',
): Return =>
  saveReturn(world, order, { ...createReturn(world, order, portions, message), claimed: true });

/**
 * Nobody books the arrival at the maker, so time decides: such a return is open after 71 hours and
 * done after 72, without any call that changes it.
 */
const isDone = (world: World, goodsReturn: Return) =>
  orderOf(world, goodsReturn).sellerId
    ? goodsReturn.lines.every(({ quantity, takenIn }) => takenIn === quantity)
    : hoursSince(world, goodsReturn.documentDate) >= makerHours;

export const isOpen = (world: World, goodsReturn: Return) =>
  !goodsReturn.cancelledAt && !isDone(world, goodsReturn);

/**
 * The side is read from the order, as the return doesn't store it. This needs the order of each
 * listed return to exist still.
 */
const returnsBy = (role: 'sellerId' | 'customerId') => (world: World, dealer: number) =>
  world.returns.filter(goodsReturn => orderOf(world, goodsReturn)[role] === dealer);

/** The returns to a dealer, and those from a dealer. */
export const returnsTo = returnsBy('sellerId');
export const returnsOf = returnsBy('customerId');

/** A dealer's returns that the maker has received: since when, and the account from which the goods were paid. */
export const returnsAtMaker = (world: World, dealer: number) =>
  returnsOf(world, dealer).flatMap(goodsReturn => {
    const { sellerId, orgAndGroup: purse } = orderOf(world, goodsReturn);
    const since = hoursAfter(goodsReturn.documentDate, makerHours);
    // The cancelled ones need their own test, because `isOpen` is false for them as well as for
    // those received.
    return sellerId || goodsReturn.cancelledAt || isOpen(world, goodsReturn)
      ? []
      : [{ ...goodsReturn, purse, since }];
  });

/**
 * A partly shipped return can be in this list and in `returnsToShip`: with 5 pieces, 3 sent and 1
 * taken in, the seller can receive 2 while the buyer still has to ship 2.
 */
export const returnsToReceive = (world: World, dealer: number) =>
  returnsTo(world, dealer).filter(
    goodsReturn =>
      isOpen(world, goodsReturn) && goodsReturn.lines.some(({ sent, takenIn }) => takenIn < sent),
  );

export const returnsToShip = (world: World, dealer: number) =>
  returnsOf(world, dealer).filter(
    goodsReturn =>
      isOpen(world, goodsReturn) && goodsReturn.lines.some(({ sent, quantity }) => sent < quantity),
  );

/** Receives returned goods into the seller's stock, each piece once. */
export function receiveReturn(world: World, goodsReturn: Return, portions: Portion[]) {
  // The default is evaluated only if the order has no seller, so returns to the maker are refused
  // here.
  const { sellerId = refuse('该退货由澜岳处理') } = orderOf(world, goodsReturn);
  if (!isOpen(world, goodsReturn)) refuse('退货单已处理，请勿重复入库');
  const { pieces, counts } = splitLines(
    goodsReturn.lines,
    portions,
    ({ sent, takenIn }) => sent - takenIn,
    '入库数量超过退货数量',
  );
  // The portions name the seller's warehouses, which needn't be related to those the goods came
  // from.
  moveStock(world, sellerId, pieces, {
    transactionType: '销售退货',
    stvNum: goodsReturn.documentNum,
  });
  for (const [line, count] of counts) line.takenIn += count;
  // One document per warehouse, however many pieces it takes: three pieces for two warehouses give
  // two documents.
  for (const code of new Set(pieces.map(({ wmrWarehouse }) => wmrWarehouse)))
    goodsReturn.receipts.push({
      documentNum: `RK${world.nextId()}`,
      wmrInWarehouseName:
        warehousesOf(world, sellerId).find(warehouse => warehouse.code === code)?.name ?? '',
      documentDate: timeIn(world),
    });
  // After a partial receipt the return is still open, so its notice stays.
  if (!isOpen(world, goodsReturn)) markDone(world, 'none', goodsReturn.id);
}

/** Cancels a return for either side, and puts the goods back into the buyer's stock. */
export function cancelReturn(world: World, goodsReturn: Return) {
  // Shipped goods may still be called back, but not once the seller has taken in a single piece.
  if (!isOpen(world, goodsReturn) || goodsReturn.lines.some(({ takenIn }) => takenIn))
    refuse('退货单已处理，不能取消');
  const order = orderOf(world, goodsReturn);
  const movement = { transactionType: '取消退货', stvNum: goodsReturn.documentNum };
  // A requested return has no pieces until it is shipped, and end users have no stock to refill.
  if (order.customerId && goodsReturn.pieces.length)
    moveStock(world, order.customerId, goodsReturn.pieces, movement);
  for (const line of order.lines)
    line.returned -= goodsReturn.lines.find(({ id }) => id === line.id)?.quantity ?? 0;
  // Closes the return, so a second call is refused and can't lower `returned` twice.
  goodsReturn.cancelledAt = timeIn(world);
  markDone(world, 'none', goodsReturn.id);
}

function statusOf(world: World, goodsReturn: Return) {
  // Tested first, since cancelled returns aren't open either and would show as completed.
  if (goodsReturn.cancelledAt) return '已取消';
  if (!isOpen(world, goodsReturn)) return '已完成';
  // Shipping comes first: a partly shipped return waits for the buyer even if the seller could
  // already receive some of it.
  return goodsReturn.lines.some(({ sent, quantity }) => sent < quantity) ? '待出库' : '待入库';
}

/** A return with the field names that the app expects. Some quantities are different for seller and buyer. */
export function returnOf(world: World, goodsReturn: Return, side: 'seller' | 'buyer' = 'seller') {
  const order = orderOf(world, goodsReturn);
  // Gives an empty string for an unknown dealer, so that the `||` below can fall back to the
  // contact or the product's organisation.
  const name = (dealer?: number) =>
    world.customers.find(({ id }) => id === dealer)?.customerName ?? '';
  const warehouses = (dealer?: number) =>
    dealer ? warehousesOf(world, dealer).map(warehouse => warehouse.name) : [];
  const { documentNum } = goodsReturn;
  const itemList = goodsReturn.lines.map(line => {
    // Each side sees its own step. With 5 pieces, 3 sent and 2 taken in, the seller has 2 done and
    // 1 open, the buyer 3 done and 2 open.
    const shippedBqty = side === 'seller' ? line.takenIn : line.sent;
    const open = (side === 'seller' ? line.sent : line.quantity) - shippedBqty;
    // Taken from the line's first shipped piece; "10" applies until something is shipped.
    const { invStatusId = '10' } =
      goodsReturn.pieces.find(({ lineId }) => lineId === line.id) ?? {};
    return {
      ...gatewayProduct(productOf(world, line.productId)),
      itemId: line.id,
      bprice: line.price,
      borderedQty: line.quantity,
      shippedBqty,
      waitStockBQty: open,
      unReturnQty: open,
      receivedQtyNew: open,
      canReturnQty: open,
      purchaseQty: order.lines.find(({ id }) => id === line.id)?.quantity,
      invStatusId,
      invStatusName: grades[invStatusId],
    };
  });
  // The seller's account counts as creator if the seller requested the return or the buyer is an
  // end user, who has no customer id to look up.
  const creator = world.accounts.find(
    ({ customerId }) =>
      customerId === (goodsReturn.claimed || !order.customerId ? order.sellerId : order.customerId),
  );
  return {
    id: goodsReturn.id,
    documentNum,
    rDocumentNum: documentNum,
    returnNum: documentNum,
    statusName: statusOf(world, goodsReturn),
    sDocumentNum: saleNum(order),
    salesNum: saleNum(order),
    refNum: saleNum(order),
    pDocumentNum: order.code,
    refDocumentNum: order.code,
    /** "normal": created by the agent. */
    documentType: goodsReturn.claimed ? 'normal' : 'return',
    isDistributorReturns: goodsReturn.claimed ? 0 : 1,
    documentTypeName: order.customerId ? '分销退货' : '零售退货',
    customerName: name(order.customerId) || order.contact,
    phone: order.phone,
    supplierName: name(order.sellerId) || itemList[0]?.orgName,
    address: order.address,
    addressDesc: order.address,
    outWarehouseName: warehouses(order.customerId)[0] ?? '',
    warehouseName: warehouses(order.customerId)[0] ?? '',
    outWarehouseList: warehouses(order.sellerId).join('、'),
    orgId: itemList[0]?.orgId,
    orgCode: itemList[0]?.orgCode,
    orgName: itemList[0]?.orgName,
    userAccount: creator?.account,
    userName: creator?.userName,
    documentDate: goodsReturn.documentDate,
    message: goodsReturn.message,
    stvList: goodsReturn.receipts.map(receipt => ({ ...receipt, statusName: '已完成' })),
    itemList,
  };
}
