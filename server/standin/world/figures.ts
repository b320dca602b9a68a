import { after } from '../dates';
import type { World } from './';
import { type Order, type OrderLine, purchasesOf, salePrice, salesOf } from './orders';
import { productOf } from './products';
import { stageOf } from './progress';
import { toCents } from './trade';

/** Days as "YYYY-MM-DD", or the beginning of one: "2026-07" is a month. */
export interface Period {
  from: string;
  to: string;
}

/** From this list price on a product counts as upmarket. */
const upmarketFrom = 4_000;

/** What orders come to: money, pieces, the money for upmarket goods, and what the goods cost. */
function tally(world: World, orders: Order[], priceOf: (order: Order, line: OrderLine) => number) {
  let [amount, quantity, upmarket, cost] = [0, 0, 0, 0];
  for (const order of orders)
    for (const line of order.lines) {
      const count = line.quantity - line.cancelled - line.returned;
      const money = count * priceOf(order, line);
      const { price } = productOf(world, line.productId);
      quantity += count;
      amount += money;
      cost += count * price;
      if (price >= upmarketFrom) upmarket += money;
    }
  return { amount: toCents(amount), quantity, upmarket: toCents(upmarket), cost: toCents(cost) };
}

/** What a dealer bought and sold in a period, as every report counts it. */
export function turnover(world: World, dealer: number, { from, to }: Period) {
  const counts = (order: Order) =>
    order.created >= from &&
    order.created.slice(0, to.length) <= to &&
    !['cancelled', 'rejected'].includes(stageOf(world, order));
  const sold = salesOf(world, dealer).filter(counts);
  const isRetail = ({ customerId, sellerId }: Order) => !customerId || sellerId !== dealer;
  const sales = (orders: Order[]) =>
    tally(world, orders, (order, line) => salePrice(order, line, dealer));
  return {
    purchases: tally(world, purchasesOf(world, dealer).filter(counts), (_, { price }) => price),
    sales: sales(sold),
    retail: sales(sold.filter(isRetail)),
    distribution: sales(sold.filter(order => !isRetail(order))),
  };
}

const sum = (counts: number[]) => counts.reduce((total, count) => total + count, 0);

/** How many pieces a dealer had at a moment: today's, less what has come since. */
export const stockAt = (world: World, dealer: number, moment: string) =>
  sum(world.stock.filter(line => line.customerId === dealer).map(({ totalBig }) => totalBig)) -
  sum(
    world.movements
      .filter(known => known.customerId === dealer && known.transactionTime > moment)
      .map(({ btransQty }) => btransQty),
  );

/** For how many days a dealer's stock lasts, by what it sold in the month before. */
export function turnoverDays(world: World, dealer: number, moment: string) {
  const period = { from: after(moment, -24 * 30), to: moment };
  const { quantity } = turnover(world, dealer, period).sales;
  return quantity ? Math.round((stockAt(world, dealer, moment) / quantity) * 30) : 0;
}
