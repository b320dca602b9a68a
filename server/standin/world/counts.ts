import { refuse } from '../kit';
import { addToWorld, type World } from './';
import { freeOf, type Stock, withGatewayNames } from './stock';

/** Pieces of a stock line that are frozen until each of them is scanned. */
interface Count {
  id: number;
  customerId: number;
  stockId: number;
  quantity: number;
  /** The scanned pieces. */
  codes: { id: number; barCode: string; outTime: string }[];
}

declare module './' {
  interface World {
    counts: Count[];
  }
}

/** Freezes pieces of a stock line until they are counted. */
export function freeze(world: World, line: Stock, quantity: number) {
  if (quantity > freeOf(world, line)) refuse('库存不足');
  line.frozen += quantity;
  const { customerId, id: stockId } = line;
  const count: Count = { id: world.nextId(), customerId, stockId, quantity, codes: [] };
  world.counts.push(count);
  return count;
}

const countOf = (world: World, customerId: number, id: unknown) =>
  world.counts.find(count => count.customerId === customerId && `${count.id}` === `${id}`) ??
  refuse('盘点单不存在');

const lineOf = (world: World, { stockId }: Count) =>
  world.stock.find(({ id }) => id === stockId) ?? refuse('库存不存在');

/** Checks a machine's bar code: it begins with the product's id, and is counted only once in all warehouses. */
export function checkCode(world: World, customerId: number, id: unknown, barCode: string) {
  const count = countOf(world, customerId, id);
  const { productId, inInvDate } = lineOf(world, count);
  if (!barCode.startsWith(`${productId}`) || barCode.length < 8)
    refuse(`条码${barCode}与型号不匹配`);
  if (world.counts.some(({ codes }) => codes.some(code => code.barCode === barCode)))
    refuse(`条码${barCode}已盘点`);
  return { outTime: inInvDate };
}

/** Releases the scanned pieces, or refuses all of them. */
export function unfreeze(
  world: World,
  customerId: number,
  items: { id: unknown; barCodes: { barCode: string; outTime?: string }[] }[],
) {
  if (!items.length) refuse('请先扫码盘点');
  const countedCodes = items.map(({ id, barCodes }) => {
    const count = countOf(world, customerId, id);
    const codes = new Set(barCodes.map(({ barCode }) => barCode));
    for (const barCode of codes) checkCode(world, customerId, id, barCode);
    if (codes.size < barCodes.length) refuse('条码重复');
    if (count.codes.length + codes.size > count.quantity) refuse('盘点数量超过冻结数量');
    return { count, codes };
  });
  for (const { count, codes } of countedCodes) {
    const line = lineOf(world, count);
    line.frozen -= codes.size;
    for (const barCode of codes)
      count.codes.push({ id: world.nextId(), barCode, outTime: line.inInvDate });
  }
}

/** A count with the field names of its list. */
export function countRow(world: World, count: Count) {
  const { id, quantity, codes } = count;
  return {
    ...withGatewayNames(world, lineOf(world, count)),
    id,
    status: codes.length < quantity ? '1' : '2',
    item: codes,
    totalQty: quantity,
    jdQty: codes.length,
    djQty: quantity - codes.length,
  };
}

/** Dealers that buy from the maker have three lines to count, of which one is half finished. */
addToWorld('counts', world => {
  world.counts = [];
  for (const { id, buysFrom } of world.customers) {
    if (!buysFrom.includes('maker')) continue;
    const lines = world.stock.filter(
      line => line.customerId === id && line.invStatusId === '10' && freeOf(world, line) > 3,
    );
    for (const [index, line] of lines.slice(-3).entries()) {
      const count = freeze(world, line, 2);
      const barCode = `${line.productId}${count.id}`;
      if (!index) unfreeze(world, id, [{ id: count.id, barCodes: [{ barCode }] }]);
    }
  }
  return world.counts;
});
