import dayjs from 'dayjs';
import { day } from '../dates';
import type { World } from './';
import { type Period, percent, totalsOf, tradedLines, wan } from './figures';
import type { Store } from './stores';

const codes = (groups = '') => groups.split(',').filter(Boolean);

/** The order lines of a store's sales to end users, for some product families or for all. */
export const soldIn = (world: World, store: Store, period: Period, groups?: string) =>
  tradedLines(world, store.customerId, 'retail', period).filter(
    ({ order, product }) =>
      order.storeId === store.id &&
      (!codes(groups).length || codes(groups).includes(product.group.code)),
  );

export const lastYear = (): Period => {
  const year = dayjs().subtract(1, 'year').format('YYYY');
  return { from: year, to: year };
};

/** The size of a store's showroom in square metres, and the number of machines on display. */
export const roomOf = (world: World, { id }: Store) => ({
  area: 80 + (id % 9) * 20,
  shown: world.displays.filter(({ storeId, state }) => storeId === id && state === 'shown').length,
});

type Unit = 'week' | 'month' | 'year';

/** A store's rank among others by its sales in the current week, month or year, and the change of its rank. */
function rankAmong(world: World, stores: Store[], store: Store, unit: Unit, group: string) {
  const ranks = [0, 1].map(unitsAgo => {
    const begin = dayjs().subtract(unitsAgo, unit).startOf(unit);
    const period = { from: day(begin), to: day(unitsAgo ? begin.endOf(unit) : undefined) };
    const totals = new Map(
      stores.map(store => [store, totalsOf(soldIn(world, store, period, group))]),
    );
    const storeTotals = totals.get(store);
    const rankBy = (figure: 'amount' | 'quantity') =>
      1 + [...totals.values()].filter(other => other[figure] > (storeTotals?.[figure] ?? 0)).length;
    return { amount: rankBy('amount'), quantity: rankBy('quantity') };
  });
  const [current, previous] = ranks as [(typeof ranks)[0], (typeof ranks)[0]];
  return {
    rankTotal: stores.length,
    rankSqeAmt: current.amount,
    rankSqeQty: current.quantity,
    increaseAmtRank: previous.amount - current.amount,
    increaseQtyRank: previous.quantity - current.quantity,
  };
}

/** A store's rank among all stores, and among those of its district. */
export const rankOf = (world: World, store: Store, unit: Unit, group: string) => ({
  branchForm: rankAmong(world, world.stores, store, unit, group),
  agency: rankAmong(
    world,
    world.stores.filter(({ countyCode }) => countyCode === store.countyCode),
    ...([store, unit, group] as const),
  ),
});

/** Last year's sales, sales per square metre, the cost of the room, and the share of upmarket goods. */
function ratiosOf(world: World, store: Store, group: string) {
  const { amount, upmarket } = totalsOf(soldIn(world, store, lastYear(), group));
  const { area } = roomOf(world, store);
  return {
    scale: wan(amount),
    sqm: Math.round(amount / area / 100) / 100,
    cost: percent(area * 60, amount),
    high: percent(upmarket, amount),
  };
}

/** A store compared with the others of its branch, with the terminal system's field names. */
export function evaluationOf(world: World, store: Store, group: string) {
  const storeRatios = ratiosOf(world, store, group);
  const allRatios = world.stores.map(store => ratiosOf(world, store, group));
  const averageAndMax = (field: keyof typeof storeRatios) => {
    const figures = allRatios.map(ratios => ratios[field]);
    const sum = figures.reduce((total, figure) => total + figure, 0);
    return { avage: Math.round((sum / allRatios.length) * 100) / 100, max: Math.max(...figures) };
  };
  const [scale, sqm, cost, high] = (['scale', 'sqm', 'cost', 'high'] as const).map(averageAndMax);
  return {
    storeScale: storeRatios.scale,
    avageScale: scale?.avage,
    maxScale: scale?.max,
    storeSqmRatio: storeRatios.sqm,
    avageSqmRatio: sqm?.avage,
    maxSqmRatio: sqm?.max,
    storeCostRatio: storeRatios.cost,
    avageCostRatio: cost?.avage,
    maxCostRatio: cost?.max,
    storeHighRatio: storeRatios.high,
    avageHighRatio: high?.avage,
    maxHighRatio: high?.max,
  };
}
