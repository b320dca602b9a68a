import dayjs from 'dayjs';
import { day } from '../dates';
import type { World } from './';
import { type Period, percent, tally, traded, wan } from './figures';
import type { Store } from './stores';

const codes = (groups = '') => groups.split(',').filter(Boolean);

/** A store's sales to end users by line: of some of the maker's families or of all. */
export const soldIn = (world: World, store: Store, period: Period, groups?: string) =>
  traded(world, store.customerId, 'retail', period).filter(
    ({ order, product }) =>
      order.storeId === store.id &&
      (!codes(groups).length || codes(groups).includes(product.group.code)),
  );

export const lastYear = (): Period => {
  const year = dayjs().subtract(1, 'year').format('YYYY');
  return { from: year, to: year };
};

/** The size of its showroom in square metres, and the number of machines on display. */
export const roomOf = (world: World, { id }: Store) => ({
  area: 80 + (id % 9) * 20,
  shown: world.displays.filter(({ storeId, state }) => storeId === id && state === 'shown').length,
});

type Unit = 'week' | 'month' | 'year';

/** A store's rank among others, by its sales since the week, month or year began. */
function rankIn(world: World, stores: Store[], store: Store, unit: Unit, group: string) {
  const places = [0, 1].map(before => {
    const begin = dayjs().subtract(before, unit).startOf(unit);
    const period = { from: day(begin), to: day(before ? begin.endOf(unit) : undefined) };
    const totals = new Map(stores.map(one => [one, tally(soldIn(world, one, period, group))]));
    const own = totals.get(store);
    const placeBy = (figure: 'amount' | 'quantity') =>
      1 + [...totals.values()].filter(other => other[figure] > (own?.[figure] ?? 0)).length;
    return { amount: placeBy('amount'), quantity: placeBy('quantity') };
  });
  const [now, then] = places as [(typeof places)[0], (typeof places)[0]];
  return {
    rankTotal: stores.length,
    rankSqeAmt: now.amount,
    rankSqeQty: now.quantity,
    increaseAmtRank: then.amount - now.amount,
    increaseQtyRank: then.quantity - now.quantity,
  };
}

/** Its rank among all stores of the branch, and among those of its district's office. */
export const rankOf = (world: World, store: Store, unit: Unit, group: string) => ({
  branchForm: rankIn(world, world.stores, store, unit, group),
  agency: rankIn(
    world,
    world.stores.filter(({ countyCode }) => countyCode === store.countyCode),
    ...([store, unit, group] as const),
  ),
});

/** Last year's sales, sales per square metre, the cost of the room, and the share of upmarket goods. */
function judged(world: World, store: Store, group: string) {
  const { amount, upmarket } = tally(soldIn(world, store, lastYear(), group));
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
  const own = judged(world, store, group);
  const all = world.stores.map(one => judged(world, one, group));
  const over = (figure: keyof typeof own) => {
    const figures = all.map(one => one[figure]);
    const sum = figures.reduce((total, one) => total + one, 0);
    return { avage: Math.round((sum / all.length) * 100) / 100, max: Math.max(...figures) };
  };
  const [scale, sqm, cost, high] = (['scale', 'sqm', 'cost', 'high'] as const).map(over);
  return {
    storeScale: own.scale,
    avageScale: scale?.avage,
    maxScale: scale?.max,
    storeSqmRatio: own.sqm,
    avageSqmRatio: sqm?.avage,
    maxSqmRatio: sqm?.max,
    storeCostRatio: own.cost,
    avageCostRatio: cost?.avage,
    maxCostRatio: cost?.max,
    storeHighRatio: own.high,
    avageHighRatio: high?.avage,
    maxHighRatio: high?.max,
  };
}
