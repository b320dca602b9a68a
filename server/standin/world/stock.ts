import { timeIn } from '../dates';
import { refuse } from '../kit';
import type { World } from './';
import { gatewayProduct, productOf } from './products';

/** Quality grades, and kinds of price differences. */
export const grades: Record<string, string> = { 10: '正品', 20: '样机', 30: '残次品' };
export const priceDifferences: Record<string, string> = { 0: '无补差', 1: '价格补差' };

interface Warehouse {
  code: string;
  name: string;
  /** "70": the dealer's own warehouse; "20": a warehouse of the maker that several dealers share. */
  type: '70' | '20';
}

export const sharedWarehouse = 'TC3702';
const shared: Warehouse = { code: sharedWarehouse, name: '青岛统仓', type: '20' };

/** A dealer has a warehouse for each store. Dealers that buy from the maker also use the shared one. */
export function warehousesOf({ stores, customers }: World, customerId: number): Warehouse[] {
  const ownWarehouses = stores
    .filter(store => store.customerId === customerId)
    .map(({ id, name }): Warehouse => ({ code: `${id}`, name: `${name}仓库`, type: '70' }));
  const buys = customers.find(({ id }) => id === customerId)?.buysFrom;
  return buys?.includes('maker') ? [...ownWarehouses, shared] : ownWarehouses;
}

/** Product, grade and warehouse of some pieces. */
interface StockSpot {
  productId: number;
  wmrWarehouse: string;
  invStatusId?: string;
}

export interface Stock extends Required<StockSpot> {
  id: number;
  customerId: number;
  totalBig: number;
  /** Pieces that can't be used until they are counted. */
  frozen: number;
  /** The time since which the line isn't empty. */
  inInvDate: string;
}

/** Pieces that are reserved for a document until they are shipped. */
export interface Reservation extends Required<StockSpot> {
  customerId: number;
  documentNum: string;
  createDate: string;
  bigQtyLock: number;
  /** The document's line. */
  lineId?: number;
  /** The end of the reservation, if the delivery isn't paid before. */
  until?: string;
}

export interface Movement extends Required<StockSpot> {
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

export interface Pieces extends StockSpot {
  quantity: number;
  price?: number;
  /** The line of the document to which they belong. */
  lineId?: number;
}

/** The same pieces as an outgoing movement. */
export const outgoing = <P extends Pieces>(pieces: P) => ({
  ...pieces,
  quantity: -pieces.quantity,
});

export const isSameSpot = (spot: Required<StockSpot>, otherSpot: Required<StockSpot>) =>
  spot.productId === otherSpot.productId &&
  spot.wmrWarehouse === otherSpot.wmrWarehouse &&
  spot.invStatusId === otherSpot.invStatusId;

export const reservationsOf = (world: World, dealer: number) =>
  world.reservations.filter(
    ({ customerId, until }) => customerId === dealer && (!until || until >= timeIn(world)),
  );

const reservedOf = (world: World, line: Stock) =>
  reservationsOf(world, line.customerId)
    .filter(reservation => isSameSpot(reservation, line))
    .reduce((sum, { bigQtyLock }) => sum + bigQtyLock, 0);

export const freeOf = (world: World, line: Stock) =>
  line.totalBig - line.frozen - reservedOf(world, line);

/** Finds the stock lines of some pieces, and refuses if there aren't enough free pieces. */
export function stockLinesOf(world: World, customerId: number, pieces: Pieces[]): Stock[] {
  const warehouses = warehousesOf(world, customerId).map(({ code }) => code);
  const freePieces = new Map<Stock, number>();
  const lines = pieces.map(({ productId, wmrWarehouse, invStatusId = '10', quantity }) => {
    const spot = { productId, wmrWarehouse: `${wmrWarehouse}`, invStatusId: `${invStatusId}` };
    if (!warehouses.includes(spot.wmrWarehouse)) refuse('请选择仓库');
    if (!grades[spot.invStatusId]) refuse('请选择库存状态');
    if (!Number.isInteger(quantity) || !quantity) refuse('数量不正确');
    let line = world.stock.find(line => line.customerId === customerId && isSameSpot(line, spot));
    if (!line) {
      line = { id: world.nextId(), customerId, ...spot, totalBig: 0, frozen: 0, inInvDate: '' };
      world.stock.push(line);
    }
    freePieces.set(line, (freePieces.get(line) ?? freeOf(world, line)) + quantity);
    return line;
  });
  for (const [{ productId }, free] of freePieces)
    if (free < 0) refuse(`【${productOf(world, productId).model}】库存不足`);
  return lines;
}

/**
 * Moves pieces into a dealer's warehouses, or out of them if the quantity is negative. Refuses all movements
 * if one is impossible, so transfers do both at once.
 */
export function moveStock(
  world: World,
  customerId: number,
  pieces: Pieces[],
  movement: Pick<Movement, 'transactionType' | 'stvNum'> & Partial<Movement>,
) {
  stockLinesOf(world, customerId, pieces).forEach((line, index) => {
    const { quantity, price = 0 } = pieces[index] as Pieces;
    if (!line.totalBig) line.inInvDate = timeIn(world);
    line.totalBig += quantity;
    const { productId, wmrWarehouse, invStatusId } = line;
    world.movements.unshift({
      supplierName: '',
      operator: '',
      ...movement,
      customerId,
      productId,
      wmrWarehouse,
      invStatusId,
      price,
      id: world.nextId(),
      btransQty: quantity,
      transactionTime: timeIn(world),
    });
  });
}

/** Reserves pieces for a document, optionally until a given time. */
export function reserve(
  world: World,
  customerId: number,
  documentNum: string,
  pieces: Pieces[],
  until?: string,
) {
  stockLinesOf(world, customerId, pieces.map(outgoing)).forEach((line, index) => {
    const { productId, wmrWarehouse, invStatusId } = line;
    world.reservations.push({
      customerId,
      productId,
      wmrWarehouse,
      invStatusId,
      documentNum,
      createDate: timeIn(world),
      bigQtyLock: pieces[index]?.quantity ?? 0,
      lineId: pieces[index]?.lineId,
      until,
    });
  });
}

/** Releases the pieces that are reserved for a document, and returns the reservations. */
export function release(world: World, documentNum: string) {
  const releasedReservations = world.reservations.filter(
    reservation => reservation.documentNum === documentNum,
  );
  world.reservations = world.reservations.filter(
    reservation => !releasedReservations.includes(reservation),
  );
  return releasedReservations;
}

/** Pieces for one line of a document. */
export type Portion = Omit<Pieces, 'productId' | 'price' | 'lineId'> & { lineId: number };

interface Line {
  id: number;
  productId: number;
  price: number;
}

/** Divides the lines of a document between warehouses. Refuses more pieces than `leftOf` allows. */
export function splitLines<L extends Line>(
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

/** Adds the field names of the gateway to a stock line, a reservation or a movement. */
export function withGatewayNames<Row extends Required<StockSpot> & { customerId: number }>(
  world: World,
  row: Row,
) {
  const warehouse = warehousesOf(world, row.customerId).find(
    ({ code }) => code === row.wmrWarehouse,
  );
  return {
    ...gatewayProduct(productOf(world, row.productId)),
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

/** A dealer's stock lines with the field names that the app expects. */
export const stockOf = (world: World, customerId: number) =>
  world.stock
    .filter(line => line.customerId === customerId && line.totalBig > 0)
    .map(line => ({
      ...withGatewayNames(world, line),
      bigQty: freeOf(world, line),
      bigQtyLock: line.totalBig - freeOf(world, line),
      ownerNumber: '',
      ownerName: '',
      isChooseOwnerNumber: false,
      taoji: productOf(world, line.productId).picture === 'conditioner',
    }));

/** The number of pieces of a product that a dealer can sell, from its own warehouses and from the shared one. */
export function availablePieces(world: World, customerId: number, productId: number) {
  const counts = { own: 0, shared: 0 };
  for (const line of world.stock)
    if (line.productId === productId && line.customerId === customerId && line.invStatusId === '10')
      counts[line.wmrWarehouse === shared.code ? 'shared' : 'own'] += freeOf(world, line);
  return counts;
}
