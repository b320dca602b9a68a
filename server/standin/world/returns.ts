import { time } from '../dates';
import { refuse } from '../kit';
import type { World } from './';
import { settle, tell } from './messages';
import { type Order, type OrderLine, saleNum } from './orders';
import { goods, productOf } from './products';
import { hasReached } from './progress';
import { grades, move, type Pieces, type Portion, split, taken } from './stock';

/** Goods on their way back from a buyer to the seller; one return, whoever looks. */
export interface Return {
  id: number;
  documentNum: string;
  orderId: number;
  documentDate: string;
  message: string;
  /** For each line of the order how many pieces went back, and how many the seller took in. */
  lines: (Pick<OrderLine, 'id' | 'productId' | 'price' | 'quantity'> & { takenIn: number })[];
  /** Where they were taken from. */
  pieces: Pieces[];
  /** When the seller sent them back. */
  refused?: string;
}

const orderOf = (world: World, { orderId }: Return) =>
  world.orders.find(({ id }) => id === orderId) ?? refuse('订单不存在');

/** How many pieces of a line the buyer has, and can give back. */
export function returnable(world: World, order: Order, line: OrderLine) {
  if (!hasReached(world, order, 'shipped')) return 0;
  return (order.customerId ? line.received : line.quantity - line.cancelled) - line.returned;
}

/** A buyer gives goods back: they leave its stock, and wait at the seller. */
export function giveBack(world: World, order: Order, portions: Portion[], message = ''): Return {
  const { pieces, counts } = split(
    order.lines,
    portions,
    line => returnable(world, order, line),
    '退货数量超过可退数量',
  );
  const id = world.nextId();
  const documentNum = `TH${id}`;
  const why = { transactionType: '采购退货', stvNum: documentNum };
  if (order.customerId) move(world, order.customerId, pieces.map(taken), why);
  for (const [line, count] of counts) line.returned += count;
  const lines = [...counts].flatMap(([line, quantity]) => {
    const { id, productId, price } = line;
    return quantity ? [{ id, productId, price, quantity, takenIn: 0 }] : [];
  });
  const documentDate = time(world);
  const back = { id, documentNum, orderId: order.id, documentDate, message, lines, pieces };
  world.returns.unshift(back);
  if (order.sellerId)
    tell(world, order.sellerId, {
      group: '101001',
      title: '退货待入库',
      content: `${order.contact}退回了订单${saleNum(order)}的商品，收到后请入库。`,
      targetUrl: 'returnMessage',
      sourceId: `${id}`,
      orderCode: documentNum,
    });
  return back;
}

const isOpen = ({ refused, lines }: Return) =>
  !refused && lines.some(({ quantity, takenIn }) => takenIn < quantity);

/** The returns that a dealer can take into its stock. */
export const toTakeIn = (world: World, dealer: number) =>
  world.returns.filter(back => isOpen(back) && orderOf(world, back).sellerId === dealer);

/** The seller takes in what came back, in the grade in which it came, each piece once. */
export function takeIn(world: World, back: Return, portions: Portion[]) {
  const { sellerId = refuse('该退货由澜岳处理') } = orderOf(world, back);
  if (!isOpen(back)) refuse('退货单已处理，请勿重复入库');
  const { pieces, counts } = split(
    back.lines,
    portions,
    ({ quantity, takenIn }) => quantity - takenIn,
    '入库数量超过退货数量',
  );
  move(world, sellerId, pieces, { transactionType: '销售退货', stvNum: back.documentNum });
  for (const [line, count] of counts) line.takenIn += count;
  if (!isOpen(back)) settle(world, 'returnMessage', back.id);
}

/** The seller doesn't want them: everything goes back to where it came from. */
export function sendBack(world: World, back: Return) {
  if (!isOpen(back) || back.lines.some(({ takenIn }) => takenIn)) refuse('退货单已处理，不能取消');
  const order = orderOf(world, back);
  const why = { transactionType: '取消退货', stvNum: back.documentNum };
  if (order.customerId) move(world, order.customerId, back.pieces, why);
  for (const line of order.lines)
    line.returned -= back.lines.find(({ id }) => id === line.id)?.quantity ?? 0;
  back.refused = time(world);
  settle(world, 'returnMessage', back.id);
}

/** A return by the names of the lists and details of both sides. */
export function returnOf(world: World, back: Return) {
  const order = orderOf(world, back);
  const name = (dealer?: number) =>
    world.customers.find(({ id }) => id === dealer)?.customerName ?? '';
  const { documentNum } = back;
  const itemList = back.lines.map(line => ({
    ...goods(productOf(world, line.productId)),
    itemId: line.id,
    bprice: line.price,
    borderedQty: line.quantity,
    shippedBqty: line.takenIn,
    waitStockBQty: line.quantity - line.takenIn,
    ...{ invStatusId: '10', invStatusName: grades[10] },
  }));
  return {
    id: back.id,
    ...{ documentNum, rDocumentNum: documentNum, returnNum: documentNum },
    statusName: back.refused ? '已取消' : isOpen(back) ? '待入库' : '已完成',
    ...{ sDocumentNum: saleNum(order), salesNum: saleNum(order) },
    ...{ pDocumentNum: order.code, refDocumentNum: order.code },
    documentTypeName: order.customerId ? '分销退货' : '零售退货',
    customerName: name(order.customerId) || order.contact,
    supplierName: name(order.sellerId),
    orgName: itemList[0]?.orgName,
    documentDate: back.documentDate,
    message: back.message,
    itemList,
  };
}
