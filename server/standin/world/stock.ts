import { time } from '../dates';
import { refuse } from '../kit';
import type { World } from './';
import { goods, productOf } from './products';

/** Quality grades, and the kinds of price difference that stock can have. */
export const grades: Record<string, string> = { 10: '正品', 20: '样机', 30: '残次品' };
export const priceDifferences: Record<string, string> = { 0: '无补差', 1: '价格补差' };

interface Warehouse {
  code: string;
  name: string;
  /** "70": the dealer's own; "20": the maker keeps it for many dealers. */
  type: '70' | '20';
}

export const sharedWarehouse = 'TC3702';
const shared: Warehouse = { code: sharedWarehouse, name: '青岛统仓', type: '20' };

/** One for each of a dealer's stores; dealers that buy from the maker use the shared one, too. */
export function warehousesOf({ stores, customers }: World, customerId: number): Warehouse[] {
  const own = stores
    .filter(store => store.customerId === customerId)
    .map(({ id, name }): Warehouse => ({ code: `${id}`, name: `${name}仓库`, type: '70' }));
  const buys = customers.find(({ id }) => id === customerId)?.buysFrom;
  return buys?.includes('maker') ? [...own, shared] : own;
}

/** Product, grade and warehouse of some pieces. */
interface Spot {
  productId: number;
  wmrWarehouse: string;
  invStatusId?: string;
}

export interface Stock extends Required<Spot> {
  id: number;
  customerId: number;
  totalBig: number;
  /** Pieces that can't be used until they are counted. */
  frozen: number;
  /** Since when the oldest of them have been there. */
  inInvDate: string;
}

/** Pieces reserved for a document, until they leave for it. */
export interface Reservation extends Required<Spot> {
  customerId: number;
  documentNum: string;
  createDate: string;
  bigQtyLock: number;
  /** The document's line. */
  lineId?: number;
  /** The reservation ends then, unless the delivery is paid. */
  until?: string;
}

export interface Movement extends Required<Spot> {
  id: number;
  customerId: number;
  btransQty: number;
  price: number;
  transactionType: string;
  transactionTime: string;
  stvNum: string;
  /** The party that sent or received the goods. */
  supplierName: string;
  operator: string;
}

export interface Pieces extends Spot {
  quantity: number;
  price?: number;
  /** The line of the document to which they belong. */
  lineId?: number;
}

/** The same pieces as a movement out of the stock. */
export const taken = <P extends Pieces>(pieces: P) => ({ ...pieces, quantity: -pieces.quantity });

export const isAt = (place: Required<Spot>, other: Required<Spot>) =>
  place.productId === other.productId &&
  place.wmrWarehouse === other.wmrWarehouse &&
  place.invStatusId === other.invStatusId;

/** What a dealer's stock is promised to now. */
export const reservationsOf = (world: World, dealer: number) =>
  world.reservations.filter(
    ({ customerId, until }) => customerId === dealer && (!until || until >= time(world)),
  );

const reservedOf = (world: World, line: Stock) =>
  reservationsOf(world, line.customerId)
    .filter(known => isAt(known, line))
    .reduce((sum, { bigQtyLock }) => sum + bigQtyLock, 0);

export const freeOf = (world: World, line: Stock) =>
  line.totalBig - line.frozen - reservedOf(world, line);

/** The stock line of each of the pieces; refuses if there aren't enough free ones. */
export function linesOf(world: World, customerId: number, pieces: Pieces[]): Stock[] {
  const warehouses = warehousesOf(world, customerId).map(({ code }) => code);
  const left = new Map<Stock, number>();
  const lines = pieces.map(({ productId, wmrWarehouse, invStatusId = '10', quantity }) => {
    const place = { productId, wmrWarehouse: `${wmrWarehouse}`, invStatusId: `${invStatusId}` };
    if (!warehouses.includes(place.wmrWarehouse)) refuse('请选择仓库');
    if (!grades[place.invStatusId]) refuse('请选择库存状态');
    if (!Number.isInteger(quantity) || !quantity) refuse('数量不正确');
    let line = world.stock.find(known => known.customerId === customerId && isAt(known, place));
    if (!line) {
      line = { id: world.nextId(), customerId, ...place, totalBig: 0, frozen: 0, inInvDate: '' };
      world.stock.push(line);
    }
    left.set(line, (left.get(line) ?? freeOf(world, line)) + quantity);
    return line;
  });
  for (const [{ productId }, free] of left)
    if (free < 0) refuse(`【${productOf(world, productId).model}】库存不足`);
  return lines;
}

/**
 * Brings pieces into a dealer's warehouses, or takes them out (a quantity below 0): all of them,
 * or none. A transfer does both at once.
 */
export function move(
  world: World,
  customerId: number,
  pieces: Pieces[],
  why: Pick<Movement, 'transactionType' | 'stvNum'> & Partial<Movement>,
) {
  linesOf(world, customerId, pieces).forEach((line, index) => {
    const { quantity, price = 0 } = pieces[index] as Pieces;
    if (!line.totalBig) line.inInvDate = time(world);
    line.totalBig += quantity;
    const { productId, wmrWarehouse, invStatusId } = line;
    world.movements.unshift({
      supplierName: '',
      operator: '',
      ...why,
      customerId,
      productId,
      wmrWarehouse,
      invStatusId,
      price,
      id: world.nextId(),
      btransQty: quantity,
      transactionTime: time(world),
    });
  });
}

/** Reserves pieces for a document, for good or for some time. */
export function reserve(
  world: World,
  customerId: number,
  documentNum: string,
  pieces: Pieces[],
  until?: string,
) {
  linesOf(world, customerId, pieces.map(taken)).forEach((line, index) => {
    const { productId, wmrWarehouse, invStatusId } = line;
    world.reservations.push({
      customerId,
      productId,
      wmrWarehouse,
      invStatusId,
      documentNum,
      createDate: time(world),
      bigQtyLock: pieces[index]?.quantity ?? 0,
      lineId: pieces[index]?.lineId,
      until,
    });
  });
}

/** Frees the pieces that were reserved for a document. */
export function release(world: World, documentNum: string) {
  const promised = world.reservations.filter(known => known.documentNum === documentNum);
  world.reservations = world.reservations.filter(known => !promised.includes(known));
  return promised;
}

/** Pieces for one line of a document. */
export type Portion = Omit<Pieces, 'productId' | 'price' | 'lineId'> & { lineId: number };

interface Line {
  id: number;
  productId: number;
  price: number;
}

/** Splits a document's lines over warehouses; no line gets more than is left of it. */
export function split<L extends Line>(
  lines: L[],
  portions: Portion[],
  leftOf: (line: L) => number,
  tooMany: string,
) {
  const counts = new Map(lines.map(line => [line, 0]));
  const pieces = portions.map((portion): Pieces => {
    const line = lines.find(({ id }) => id === portion.lineId) ?? refuse('商品不在该单据中');
    const count = (counts.get(line) ?? 0) + portion.quantity;
    if (!Number.isInteger(count) || portion.quantity < 1) refuse('请填写数量');
    if (count > leftOf(line)) refuse(tooMany);
    counts.set(line, count);
    return { ...portion, productId: line.productId, price: line.price };
  });
  if (!pieces.length) refuse('请填写数量');
  return { pieces, counts };
}

/** Stock, reservations and movements with the field names of the gateway. */
export function named<Row extends Required<Spot> & { customerId: number }>(world: World, row: Row) {
  const warehouse = warehousesOf(world, row.customerId).find(
    ({ code }) => code === row.wmrWarehouse,
  );
  return {
    ...goods(productOf(world, row.productId)),
    ...row,
    warehouseName: warehouse?.name,
    wmrWarehouseName: warehouse?.name,
    wmrWarehouseType: warehouse?.type,
    invStatusName: grades[row.invStatusId],
    invStatusType: '0',
    invStatusTypeName: priceDifferences[0],
    invTypeName: '在库',
  };
}

/** A dealer's stock by line, for all stock lists and pickers. */
export const stockOf = (world: World, customerId: number) =>
  world.stock
    .filter(line => line.customerId === customerId && line.totalBig > 0)
    .map(line => ({
      ...named(world, line),
      bigQty: freeOf(world, line),
      bigQtyLock: line.totalBig - freeOf(world, line),
      ownerNumber: '',
      ownerName: '',
      isChooseOwnerNumber: false,
      taoji: productOf(world, line.productId).picture === 'conditioner',
    }));

/** How many pieces of a product a dealer can sell, from its own warehouses and the shared one. */
export function available(world: World, customerId: number, productId: number) {
  const counts = { own: 0, shared: 0 };
  for (const line of world.stock)
    if (line.productId === productId && line.customerId === customerId && line.invStatusId === '10')
      counts[line.wmrWarehouse === shared.code ? 'shared' : 'own'] += freeOf(world, line);
  return counts;
}
