import { after } from '../dates';
import type { World } from './';
import { type Order, purchasesOf, salePrice, salesOf } from './orders';
import { type Product, productOf } from './products';
import { stageOf } from './progress';
import type { Stock } from './stock';
import { toCents } from './trade';

/** Days as "YYYY-MM-DD", or the beginning of one: "2026-07" is a month. */
export interface Period {
  from: string;
  to: string;
}

/** Money as reports show it: in ten thousand yuan. */
export const wan = (amount: number) => Math.round(amount / 100) / 100;

export const percent = (part: number, whole: number) =>
  whole ? Math.round((part / whole) * 1000) / 10 : 0;

/** From this list price on a product counts as upmarket. */
const upmarketFrom = 4_000;

/** A dealer's purchases, its sales to end users, and its sales to distributors. */
type Trade = 'purchases' | 'retail' | 'distribution';

/** One line of an order as reports count it: pieces, money, and the cost of the goods. */
export interface Traded {
  order: Order;
  product: Product;
  quantity: number;
  amount: number;
  cost: number;
}

const isRetail = ({ customerId, sellerId }: Order, dealer: number) =>
  !customerId || sellerId !== dealer;

/** The lines that count in a period: every figure of every report is a sum of these. */
export function traded(world: World, dealer: number, trade: Trade, { from, to }: Period): Traded[] {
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

/** The totals: money, pieces, the money for upmarket goods, and the cost of the goods. */
export function tally(lines: Traded[]) {
  const sumOf = (figure: (line: Traded) => number) =>
    lines.reduce((total, line) => total + figure(line), 0);
  return {
    amount: toCents(sumOf(({ amount }) => amount)),
    quantity: sumOf(({ quantity }) => quantity),
    upmarket: toCents(sumOf(({ product, amount }) => (product.price >= upmarketFrom ? amount : 0))),
    cost: toCents(sumOf(({ cost }) => cost)),
  };
}

/** The totals of one of the maker's families. */
export const ofGroup = (lines: Traded[], code: string) =>
  tally(lines.filter(({ product }) => product.group.code === code));

/** A row for each family with figures, and one for all together below them. */
export function byGroup<Row extends object>(
  world: World,
  lines: Traded[],
  row: (total: ReturnType<typeof tally>) => Row,
) {
  const rows = world.materialGroups.flatMap(({ code, name }) => {
    const total = ofGroup(lines, code);
    return total.quantity ? [{ name, ...row(total) }] : [];
  });
  return rows.length ? [...rows, { name: '合计', ...row(tally(lines)) }] : [];
}

/** Each family's share of the total. */
export const shares = (world: World, lines: Traded[]) =>
  byGroup(world, lines, ({ amount, quantity }) => ({
    amount: wan(amount),
    qty: quantity,
    ratio: `${percent(amount, tally(lines).amount)}%`,
  }));

/** A dealer's purchases and sales in a period, for all reports: of one family, or of all. */
export function turnover(world: World, dealer: number, period: Period, group?: string) {
  const [purchases, retail, distribution] = (['purchases', 'retail', 'distribution'] as const).map(
    trade =>
      traded(world, dealer, trade, period).filter(
        ({ product }) => !group || product.group.code === group,
      ),
  ) as [Traded[], Traded[], Traded[]];
  return {
    purchases: tally(purchases),
    sales: tally([...retail, ...distribution]),
    retail: tally(retail),
    distribution: tally(distribution),
  };
}

const sum = (counts: number[]) => counts.reduce((total, count) => total + count, 0);

type Place = Pick<Stock, 'productId' | 'wmrWarehouse' | 'invStatusId'>;

/** The movements of a dealer's stock between two moments. */
export const movedBetween = (world: World, dealer: number, { from, to }: Period) =>
  world.movements.filter(
    ({ customerId, transactionTime }) =>
      customerId === dealer && transactionTime > from && transactionTime <= to,
  );

/** A dealer's pieces at a moment, in some places or in all: today's, minus what has come since. */
export const stockAt = (
  world: World,
  dealer: number,
  moment: string,
  counts: (place: Place) => boolean = () => true,
) =>
  sum(
    world.stock
      .filter(line => line.customerId === dealer && counts(line))
      .map(({ totalBig }) => totalBig),
  ) -
  sum(
    movedBetween(world, dealer, { from: moment, to: '9' })
      .filter(counts)
      .map(({ btransQty }) => btransQty),
  );

/** The number of days that a dealer's stock lasts, by its sales in the month before. */
export function turnoverDays(world: World, dealer: number, moment: string) {
  const period = { from: after(moment, -24 * 30), to: moment };
  const { quantity } = turnover(world, dealer, period).sales;
  return quantity ? Math.round((stockAt(world, dealer, moment) / quantity) * 30) : 0;
}
