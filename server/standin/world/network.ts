/*
 * Computes a dealer's sales network figures for a month, and the share of its retail sales that
 * have a recorded source. The outlets are generated by arithmetic on their number and the month,
 * so the same world time and month give the same results again. The second report uses the world's
 * traded lines instead. Both normalise the requested month first and compare it with the month
 * before and the same month a year earlier.
 */
import dayjs from 'dayjs';
import { timeIn } from '../dates';
import type { World } from './';
import { percent, type TradedLine, totalsOf, tradedLines } from './figures';
import { purchasesOf } from './orders';

const areas = ['崂山区', '市南区', '黄岛区', '城阳区', '即墨区', '胶州市'];
/** The number of towns in each area. The maker wants an outlet in each town. */
const townsEach = 8;
const visitors = ['刘洋', '陈静', '赵磊'];

/** A small shop that buys from a dealer, or from one of its distributors. */
interface Outlet {
  /**
   * 0 is the newest outlet. The number also decides its area, kind, visitor, sales and active
   * months.
   */
  nth: number;
  area: string;
  kind: 'distribute' | 'sink';
  /**
   * Changes after every three outlets, while the kind repeats within each three, so a visitor gets
   * both kinds.
   */
  visitor: string;
  since: string;
}

const pick = (names: string[], index: number) => names[index % names.length] ?? '';

/** A dealer's outlets until a day: one new outlet every three weeks. Dealers without purchases have none. */
const outletsOf = (world: World, dealer: number, end: string): Outlet[] =>
  Array.from({ length: purchasesOf(world, dealer).length ? 43 : 0 }, (_, index) => ({
    nth: index,
    area: pick(areas, index),
    kind: index % 3 === 2 ? ('sink' as const) : ('distribute' as const),
    visitor: pick(visitors, Math.floor(index / 3)),
    since: timeIn(world, -24 * 21 * index),
  })).filter(({ since }) => since.slice(0, end.length) <= end);

/** Whether an outlet was active in a month (it sold something, or was visited), which most outlets are. */
const isActive = (offset: number, month: string) => {
  // Multiplying by 7 gives ten consecutive outlets ten different last digits, so eight of them are
  // active. In 2026-05, month 76, outlet 0 gives 228, whose last digit 8 means inactive; outlet 1
  // gives 235 and is active.
  const monthNumber = dayjs(`${month}-01`).diff('2020-01-01', 'month');
  return ({ nth }: Outlet) => (nth * 7 + monthNumber * 3 + offset) % 10 < 8;
};

/** Converts "202605" to "2026-05"; default: the current month. */
const monthOf = (world: World, month = timeIn(world)) =>
  dayjs(month.replace(/^(\d{4})-?(\d{2}).*$/, '$1-$2-01')).format('YYYY-MM');
const monthsBefore = (month: string, months: number) =>
  dayjs(`${month}-01`).subtract(months, 'month').format('YYYY-MM');

/**
 * The sign is dropped, so `arrow` has to tell the direction: 2.94 against 3.25 gives 0.3 and "0".
 * Equal values give "1".
 */
const difference = (current: number, earlier: number, unit: string) =>
  `${Math.round(Math.abs(current - earlier) * 10) / 10}${unit}`;
const arrow = (current: number, earlier: number) => (current < earlier ? '0' : '1');

/** An outlet's monthly sales, in ten thousand yuan. */
const outputOf = ({ nth }: Outlet) => 2 + (nth % 7);

/** The results of a dealer's outlets in a month: in total, by area, and by visitor. */
export function networkOf(world: World, dealer: number, requestedMonth?: string) {
  const month = monthOf(world, requestedMonth);
  // Dates are cut to the length of the month before comparing, so outlets opened on any day of it
  // count.
  const outlets = outletsOf(world, dealer, month);
  const share = (group: Outlet[], isCounted: (outlet: Outlet) => boolean) =>
    percent(group.filter(isCounted).length, group.length);
  // The period is a prefix: "2026-05" counts a month, "2026" a year. As `outlets` ends with the
  // requested month, a year counts only up to there.
  const newOutlets = (period: string) =>
    outlets.filter(({ since }) => since.startsWith(period)).length;
  // Fetches the outlets anew for each period, so that an earlier month isn't measured against
  // outlets that opened later.
  const selling = (period: string) => share(outletsOf(world, dealer, period), isActive(0, period));
  // An average over the existing outlets, including those that sold nothing. If outlets worth 2, 3
  // and 4 exist and the first is inactive, the result is 7 / 3 = 2.33. Without outlets it is 0
  // instead of a division by zero.
  const output = (period: string) => {
    const activeOutlets = outletsOf(world, dealer, period);
    const sum = activeOutlets
      .filter(isActive(0, period))
      .reduce((total, outlet) => total + outputOf(outlet), 0);
    return activeOutlets.length ? Math.round((sum / activeOutlets.length) * 100) / 100 : 0;
  };
  const visitsOf = (group: Outlet[]) => {
    const [distributors, stores] = (['distribute', 'sink'] as const).map(kind =>
      group.filter(outlet => outlet.kind === kind),
    ) as [Outlet[], Outlet[]];
    // The offset 5 makes visits differ from sales: outlet 0 in 2026-05 sold nothing (8) but was
    // visited (3).
    const visited = isActive(5, month);
    return {
      distributeNum: distributors.length,
      distributeRunNum: distributors.filter(visited).length,
      distributeRunRate: `${share(distributors, visited)}%`,
      sinkNum: stores.length,
      sinkRunNum: stores.filter(visited).length,
      sinkRunRate: `${share(stores, visited)}%`,
    };
  };
  // The target is one outlet per town: 8 for an area, 48 for the six together.
  const coverageOf = (group: Outlet[], towns: number) => ({
    coverageTarget: towns,
    coverageNum: group.length,
    rate: `${percent(group.length, towns)}%`,
  });

  const [lastMonth, lastYear] = [monthsBefore(month, 1), monthsBefore(month, 12)] as const;
  // In new outlets a year, percent of outlets selling, and ten thousand yuan per outlet.
  const target = { network: 18, selling: 90, output: 6 };
  const thisYear = newOutlets(month.slice(0, 4));
  // Outlets don't close here, so the month's new ones are the whole change in coverage, and its
  // arrow is fixed at "1".
  return {
    distributeNetwork: {
      annualTarget: target.network,
      annualAccomplish: thisYear,
      compareLastMonth: difference(newOutlets(month), newOutlets(lastMonth), '个'),
      arrowMonth: arrow(newOutlets(month), newOutlets(lastMonth)),
      networkIncreaseCompletion: `${percent(thisYear, target.network)}%`,
    },
    dynamicSales: {
      monthRateTarget: `${target.selling}%`,
      monthRateCompletion: `${selling(month)}%`,
      compareLastYear: difference(selling(month), selling(lastYear), '%'),
      arrowYear: arrow(selling(month), selling(lastYear)),
    },
    singleOutput: {
      singleOutputTarget: target.output,
      singleOutput: output(month),
      compareLastYear: difference(output(month), output(lastYear), '万元'),
      arrowYear: arrow(output(month), output(lastYear)),
      monthSingleOutputCompletion: `${percent(output(month), target.output)}%`,
    },
    marketCoverage: {
      ...coverageOf(outlets, areas.length * townsEach),
      compareLastMonth: difference(newOutlets(month), 0, '个'),
      arrowMonth: '1',
    },
    monthRun: visitsOf(outlets),
    areas: areas.map(areaName => ({
      areaName,
      ...coverageOf(
        outlets.filter(({ area }) => area === areaName),
        townsEach,
      ),
    })),
    visitors: visitors.map(userName => ({
      userName,
      ...visitsOf(outlets.filter(({ visitor }) => visitor === userName)),
    })),
  };
}

/** The part of a dealer's retail sales that came from its guides, the mall or the buyers themselves. */
export function frontChannel(world: World, dealer: number, requestedMonth?: string) {
  const month = monthOf(world, requestedMonth);
  const proportion = (period: string) => {
    const soldLines = tradedLines(world, dealer, 'retail', { from: period, to: period });
    const amount = (lines: TradedLine[]) => totalsOf(lines).amount;
    // Sales without a `dataSource` count in the total only: 300 yuan with a source out of 1000
    // makes 30, which is half of the target of 60.
    return percent(amount(soldLines.filter(({ order }) => order.dataSource)), amount(soldLines));
  };
  // The order of the months must match the names on the left.
  const [current, lastMonth, lastYear] = [
    month,
    monthsBefore(month, 1),
    monthsBefore(month, 12),
  ].map(proportion) as [number, number, number];
  const proportionTarget = 60;
  return {
    compareLastMonth: difference(current, lastMonth, '%'),
    arrowMonth: arrow(current, lastMonth),
    compareLastYear: difference(current, lastYear, '%'),
    arrowYear: arrow(current, lastYear),
    completion: `${percent(current, proportionTarget)}%`,
    currentMonthProportion: current,
    proportionTarget,
  };
}
