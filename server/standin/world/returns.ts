import { after, hoursSince, time } from '../dates';
import { refuse } from '../kit';
import type { World } from './';
import { settle, tell } from './messages';
import { type Order, type OrderLine, saleNum } from './orders';
import { goods, productOf } from './products';
import { hasReached } from './progress';
import { grades, move, type Pieces, type Portion, split, taken, warehousesOf } from './stock';

type Line = Pick<OrderLine, 'id' | 'productId' | 'price' | 'quantity'> & {
  /** Pieces that the buyer has sent, and that the seller has received. */
  sent: number;
  takenIn: number;
};

/** Goods on their way back from a buyer to the seller; both see the same record. */
export interface Return {
  id: number;
  documentNum: string;
  orderId: number;
  documentDate: string;
  message: string;
  lines: Line[];
  /** The stock from which they were taken. */
  pieces: Pieces[];
  /** The documents with which the seller received them. */
  receipts: { documentNum: string; wmrInWarehouseName: string; documentDate: string }[];
  /** The seller has requested the return. */
  claimed?: boolean;
  /** When it was cancelled; all goods are back where they were. */
  refused?: string;
}

/** Hours until the maker has received everything. */
const makerTakes = 72;

export const orderOf = (world: World, { orderId }: Return) =>
  world.orders.find(({ id }) => id === orderId) ?? refuse('订单不存在');

/** How many pieces of a line the buyer has received. */
export const had = ({ customerId }: Order, { received, quantity, cancelled }: OrderLine) =>
  customerId ? received : quantity - cancelled;

/** How many pieces of a line the buyer still has, and can return. */
export const returnable = (world: World, order: Order, line: OrderLine) =>
  hasReached(world, order, 'shipped') ? had(order, line) - line.returned : 0;

/** How much of an order has come back, in the words of all lists. */
export function returnState({ lines }: Order) {
  if (!lines.some(({ returned }) => returned)) return '未退货';
  const isBack = (line: OrderLine) => line.returned >= line.quantity - line.cancelled;
  return lines.every(isBack) ? '全部退货' : '部分退货';
}

/** Creates a return; its goods haven't moved yet. */
function draw(world: World, order: Order, portions: Portion[], message: string): Return {
  const { counts } = split(
    order.lines,
    portions,
    line => returnable(world, order, line),
    '退货数量超过可退数量',
  );
  const id = world.nextId();
  const lines = [...counts].flatMap(([line, quantity]) => {
    const { id, productId, price } = line;
    return quantity ? [{ id, productId, price, quantity, sent: 0, takenIn: 0 }] : [];
  });
  return {
    id,
    documentNum: `TH${id}`,
    orderId: order.id,
    documentDate: time(world),
    message,
    lines,
    pieces: [],
    receipts: [],
  };
}

function begin(world: World, order: Order, back: Return) {
  for (const line of order.lines)
    line.returned += back.lines.find(({ id }) => id === line.id)?.quantity ?? 0;
  world.returns.unshift(back);
  return back;
}

/** Takes the goods out of the buyer's stock, on their way to the seller. */
export function sendOut(world: World, back: Return, portions: Portion[]) {
  if (back.refused) refuse('退货单已取消');
  const order = orderOf(world, back);
  const { customerId, sellerId } = order;
  const { pieces, counts } = split(
    back.lines,
    portions,
    ({ quantity, sent }) => quantity - sent,
    '出库数量超过未出库数量',
  );
  const why = { transactionType: '采购退货', stvNum: back.documentNum };
  if (customerId) move(world, customerId, pieces.map(taken), why);
  for (const [line, count] of counts) line.sent += count;
  back.pieces.push(...pieces);
  if (sellerId)
    tell(world, sellerId, {
      group: '101001',
      title: '退货待入库',
      content: `${order.contact}退回了订单${saleNum(order)}的商品，收到后请入库。`,
      sourceId: `${back.id}`,
      orderCode: back.documentNum,
    });
}

/** A buyer returns goods: they leave its stock, and wait for the seller to receive them. */
export function giveBack(world: World, order: Order, portions: Portion[], message = ''): Return {
  const back = draw(world, order, portions, message);
  sendOut(world, back, portions);
  return begin(world, order, back);
}

/** A seller requests a return, and its buyer has to send the goods. */
export const claim = (world: World, order: Order, portions: Portion[], message = ''): Return =>
  begin(world, order, { ...draw(world, order, portions, message), claimed: true });

const isDone = (world: World, back: Return) =>
  orderOf(world, back).sellerId
    ? back.lines.every(({ quantity, takenIn }) => takenIn === quantity)
    : hoursSince(world, back.documentDate) >= makerTakes;

export const isOpen = (world: World, back: Return) => !back.refused && !isDone(world, back);

const side = (who: 'sellerId' | 'customerId') => (world: World, dealer: number) =>
  world.returns.filter(back => orderOf(world, back)[who] === dealer);

/** The returns to a dealer, received or not; and those that it has made. */
export const returnsTo = side('sellerId');
export const returnsOf = side('customerId');

/** The maker's returns from a dealer: since when it has them, and the account that paid the goods. */
export const backAtMaker = (world: World, dealer: number) =>
  returnsOf(world, dealer).flatMap(back => {
    const { sellerId, orgAndGroup: purse } = orderOf(world, back);
    const since = after(back.documentDate, makerTakes);
    return sellerId || back.refused || isOpen(world, back) ? [] : [{ ...back, purse, since }];
  });

/** The returns that a dealer can receive into its stock. */
export const toTakeIn = (world: World, dealer: number) =>
  returnsTo(world, dealer).filter(
    back => isOpen(world, back) && back.lines.some(({ sent, takenIn }) => takenIn < sent),
  );

/** The requested returns that a dealer still has to send. */
export const toSendOut = (world: World, dealer: number) =>
  returnsOf(world, dealer).filter(
    back => isOpen(world, back) && back.lines.some(({ sent, quantity }) => sent < quantity),
  );

/** The seller receives returned goods, in the grade in which they were sent, each piece once. */
export function takeIn(world: World, back: Return, portions: Portion[]) {
  const { sellerId = refuse('该退货由澜岳处理') } = orderOf(world, back);
  if (!isOpen(world, back)) refuse('退货单已处理，请勿重复入库');
  const { pieces, counts } = split(
    back.lines,
    portions,
    ({ sent, takenIn }) => sent - takenIn,
    '入库数量超过退货数量',
  );
  move(world, sellerId, pieces, { transactionType: '销售退货', stvNum: back.documentNum });
  for (const [line, count] of counts) line.takenIn += count;
  for (const code of new Set(pieces.map(({ wmrWarehouse }) => wmrWarehouse)))
    back.receipts.push({
      documentNum: `RK${world.nextId()}`,
      wmrInWarehouseName:
        warehousesOf(world, sellerId).find(warehouse => warehouse.code === code)?.name ?? '',
      documentDate: time(world),
    });
  if (!isOpen(world, back)) settle(world, 'none', back.id);
}

/** Either side can cancel a return: all goods go back to where they were. */
export function sendBack(world: World, back: Return) {
  if (!isOpen(world, back) || back.lines.some(({ takenIn }) => takenIn))
    refuse('退货单已处理，不能取消');
  const order = orderOf(world, back);
  const why = { transactionType: '取消退货', stvNum: back.documentNum };
  if (order.customerId && back.pieces.length) move(world, order.customerId, back.pieces, why);
  for (const line of order.lines)
    line.returned -= back.lines.find(({ id }) => id === line.id)?.quantity ?? 0;
  back.refused = time(world);
  settle(world, 'none', back.id);
}

function statusOf(world: World, back: Return) {
  if (back.refused) return '已取消';
  if (!isOpen(world, back)) return '已完成';
  return back.lines.some(({ sent, quantity }) => sent < quantity) ? '待出库' : '待入库';
}

/** A return with the field names of all lists and details; some counts differ for seller and buyer. */
export function returnOf(world: World, back: Return, to: 'seller' | 'buyer' = 'seller') {
  const order = orderOf(world, back);
  const name = (dealer?: number) =>
    world.customers.find(({ id }) => id === dealer)?.customerName ?? '';
  const warehouses = (dealer?: number) =>
    dealer ? warehousesOf(world, dealer).map(warehouse => warehouse.name) : [];
  const { documentNum } = back;
  const itemList = back.lines.map(line => {
    const shippedBqty = to === 'seller' ? line.takenIn : line.sent;
    const open = (to === 'seller' ? line.sent : line.quantity) - shippedBqty;
    const { invStatusId = '10' } = back.pieces.find(({ lineId }) => lineId === line.id) ?? {};
    return {
      ...goods(productOf(world, line.productId)),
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
  const creator = world.accounts.find(
    ({ customerId }) =>
      customerId === (back.claimed || !order.customerId ? order.sellerId : order.customerId),
  );
  return {
    id: back.id,
    documentNum,
    rDocumentNum: documentNum,
    returnNum: documentNum,
    statusName: statusOf(world, back),
    sDocumentNum: saleNum(order),
    salesNum: saleNum(order),
    refNum: saleNum(order),
    pDocumentNum: order.code,
    refDocumentNum: order.code,
    /** "normal": created by the agent. */
    documentType: back.claimed ? 'normal' : 'return',
    isDistributorReturns: back.claimed ? 0 : 1,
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
    documentDate: back.documentDate,
    message: back.message,
    stvList: back.receipts.map(receipt => ({ ...receipt, statusName: '已完成' })),
    itemList,
  };
}
