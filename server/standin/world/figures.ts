import { hoursAfter } from '../dates';
import type { World } from './';
import { type Order, purchasesOf, salePrice, salesOf } from './orders';
import { toCents } from './prices';
import { type Product, productOf } from './products';
import { stageOf } from './progress';
import type { Stock } from './stock';

/** Days as "YYYY-MM-DD". Shorter texts also work: "2026-07" is a month. */
export interface Period {
  from: string;
  to: string;
}

/** Money as reports show it: in ten thousand yuan. */
export const wan = (amount: number) => Math.round(amount / 100) / 100;

export const percent = (part: number, whole: number) =>
  whole ? Math.round((part / whole) * 1000) / 10 : 0;

/** The list price from which a product counts as upmarket. */
const upmarketPrice = 4_000;

/** A dealer's purchases, its sales to end users, and its sales to distributors. */
type Trade = 'purchases' | 'retail' | 'distribution';

/** An order line as reports count it: with its quantity, amount, and the cost of the goods. */
export interface TradedLine {
  order: Order;
  product: Product;
  quantity: number;
  amount: number;
  cost: number;
}

const isRetail = ({ customerId, sellerId }: Order, dealer: number) =>
  !customerId || sellerId !== dealer;

/** The order lines that count in a period. All figures of all reports are sums of them. */
export function tradedLines(
  world: World,
  dealer: number,
  trade: Trade,
  { from, to }: Period,
): TradedLine[] {
  const isPurchase = trade === 'purchases';
  const orders = (isPurchase ? purchasesOf : salesOf)(world, dealer).filter(
    order =>
      order.created >= from &&
      order.created.slice(0, to.length) <= to &&
      (isPurchase || isRetail(order, dealer) === (trade === 'retail')) &&
      !['cancelled', 'rejected'].includes(stageOf(world, order)),
  );
  return orders.flatMap(order =>
    order.lines.map(line => {
      const quantity = line.quantity - line.cancelled - line.returned;
      const product = productOf(world, line.productId);
      const price = isPurchase ? line.price : salePrice(order, line, dealer);
      return { order, product, quantity, amount: quantity * price, cost: quantity * product.price };
    }),
  );
}

/** Totals: amount, quantity, the amount for upmarket goods, and the cost of the goods. */
export function totalsOf(lines: TradedLine[]) {
  const sumOf = (figure: (line: TradedLine) => number) =>
    lines.reduce((total, line) => total + figure(line), 0);
  return {
    amount: toCents(sumOf(({ amount }) => amount)),
    quantity: sumOf(({ quantity }) => quantity),
    upmarket: toCents(
      sumOf(({ product, amount }) => (product.price >= upmarketPrice ? amount : 0)),
    ),
    cost: toCents(sumOf(({ cost }) => cost)),
  };
}

export const totalsOfGroup = (lines: TradedLine[], code: string) =>
  totalsOf(lines.filter(({ product }) => product.group.code === code));

/** A row for each product family with sales, followed by a row with the totals. */
export function byGroup<Row extends object>(
  world: World,
  lines: TradedLine[],
  row: (total: ReturnType<typeof totalsOf>) => Row,
) {
  const rows = world.materialGroups.flatMap(({ code, name }) => {
    const total = totalsOfGroup(lines, code);
    return total.quantity ? [{ name, ...row(total) }] : [];
  });
  return rows.length ? [...rows, { name: '合计', ...row(totalsOf(lines)) }] : [];
}

export const groupShares = (world: World, lines: TradedLine[]) =>
  byGroup(world, lines, ({ amount, quantity }) => ({
    amount: wan(amount),
    qty: quantity,
    ratio: `${percent(amount, totalsOf(lines).amount)}%`,
  }));

/** A dealer's purchases and sales in a period, for one product family or for all. */
export function turnover(world: World, dealer: number, period: Period, group?: string) {
  const [purchases, retail, distribution] = (['purchases', 'retail', 'distribution'] as const).map(
    trade =>
      tradedLines(world, dealer, trade, period).filter(
        ({ product }) => !group || product.group.code === group,
      ),
  ) as [TradedLine[], TradedLine[], TradedLine[]];
  return {
    purchases: totalsOf(purchases),
    sales: totalsOf([...retail, ...distribution]),
    retail: totalsOf(retail),
    distribution: totalsOf(distribution),
  };
}

export const sum = (numbers: number[]) => numbers.reduce((total, count) => total + count, 0);

type Place = Pick<Stock, 'productId' | 'wmrWarehouse' | 'invStatusId'>;

export const movementsBetween = (world: World, dealer: number, { from, to }: Period) =>
  world.movements.filter(
    ({ customerId, transactionTime }) =>
      customerId === dealer && transactionTime > from && transactionTime <= to,
  );

/** A dealer's stock at a moment, calculated from today's stock and all later movements. */
export const stockAt = (
  world: World,
  dealer: number,
  moment: string,
  isCounted: (place: Place) => boolean = () => true,
) =>
  sum(
    world.stock
      .filter(line => line.customerId === dealer && isCounted(line))
      .map(({ totalBig }) => totalBig),
  ) -
  sum(
    movementsBetween(world, dealer, { from: moment, to: '9' })
      .filter(isCounted)
      .map(({ btransQty }) => btransQty),
  );

/** The number of days for which a dealer's stock lasts, based on its sales in the last 30 days. */
export function turnoverDays(world: World, dealer: number, moment: string) {
  const period = { from: hoursAfter(moment, -24 * 30), to: moment };
  const { quantity } = turnover(world, dealer, period).sales;
  return quantity ? Math.round((stockAt(world, dealer, moment) / quantity) * 30) : 0;
}
