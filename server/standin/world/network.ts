import dayjs from 'dayjs';
import { time } from '../dates';
import type { World } from './';
import { percent, type Traded, tally, traded } from './figures';
import { purchasesOf } from './orders';

const areas = ['崂山区', '市南区', '黄岛区', '城阳区', '即墨区', '胶州市'];
/** Each area has so many towns, and the maker wants an outlet in every one. */
const townsEach = 8;
const visitors = ['刘洋', '陈静', '赵磊'];

/** A small shop that buys from a dealer, or from one of its distributors. */
interface Outlet {
  nth: number;
  area: string;
  kind: 'distribute' | 'sink';
  visitor: string;
  since: string;
}

const pick = (names: string[], nth: number) => names[nth % names.length] ?? '';

/** Dealers who trade have a new outlet every three weeks; new dealers have none. */
const outletsOf = (world: World, dealer: number, end: string): Outlet[] =>
  Array.from({ length: purchasesOf(world, dealer).length ? 43 : 0 }, (_, nth) => ({
    nth,
    area: pick(areas, nth),
    kind: nth % 3 === 2 ? ('sink' as const) : ('distribute' as const),
    visitor: pick(visitors, Math.floor(nth / 3)),
    since: time(world, -24 * 21 * nth),
  })).filter(({ since }) => since.slice(0, end.length) <= end);

/** In most months most outlets sell something, and are visited. */
const did = (what: number, month: string) => {
  const turn = dayjs(`${month}-01`).diff('2020-01-01', 'month');
  return ({ nth }: Outlet) => (nth * 7 + turn * 3 + what) % 10 < 8;
};

/** "2026-05" and "202605" are one month; without any it is this one. */
const monthOf = (world: World, month = time(world)) =>
  dayjs(month.replace(/^(\d{4})-?(\d{2}).*$/, '$1-$2-01')).format('YYYY-MM');
const before = (month: string, months: number) =>
  dayjs(`${month}-01`).subtract(months, 'month').format('YYYY-MM');

const apart = (now: number, then: number, unit: string) =>
  `${Math.round(Math.abs(now - then) * 10) / 10}${unit}`;
const arrow = (now: number, then: number) => (now < then ? '0' : '1');

/** An outlet's monthly sales, in ten thousand yuan. */
const outputOf = ({ nth }: Outlet) => 2 + (nth % 7);

/** The results of a dealer's outlets in a month: in total, by area, and by visitor. */
export function networkOf(world: World, dealer: number, given?: string) {
  const month = monthOf(world, given);
  const outlets = outletsOf(world, dealer, month);
  const share = (of: Outlet[], counts: (outlet: Outlet) => boolean) =>
    percent(of.filter(counts).length, of.length);
  const won = (period: string) => outlets.filter(({ since }) => since.startsWith(period)).length;
  const selling = (period: string) => share(outletsOf(world, dealer, period), did(0, period));
  const output = (period: string) => {
    const known = outletsOf(world, dealer, period);
    const sum = known.filter(did(0, period)).reduce((total, one) => total + outputOf(one), 0);
    return known.length ? Math.round((sum / known.length) * 100) / 100 : 0;
  };
  const rounds = (of: Outlet[]) => {
    const [distributors, stores] = (['distribute', 'sink'] as const).map(kind =>
      of.filter(outlet => outlet.kind === kind),
    ) as [Outlet[], Outlet[]];
    const visited = did(5, month);
    return {
      distributeNum: distributors.length,
      distributeRunNum: distributors.filter(visited).length,
      distributeRunRate: `${share(distributors, visited)}%`,
      sinkNum: stores.length,
      sinkRunNum: stores.filter(visited).length,
      sinkRunRate: `${share(stores, visited)}%`,
    };
  };
  const covered = (of: Outlet[], towns: number) => ({
    coverageTarget: towns,
    coverageNum: of.length,
    rate: `${percent(of.length, towns)}%`,
  });

  const [lastMonth, lastYear] = [before(month, 1), before(month, 12)] as const;
  const target = { network: 18, selling: 90, output: 6 };
  const thisYear = won(month.slice(0, 4));
  return {
    distributeNetwork: {
      annualTarget: target.network,
      annualAccomplish: thisYear,
      compareLastMonth: apart(won(month), won(lastMonth), '个'),
      arrowMonth: arrow(won(month), won(lastMonth)),
      networkIncreaseCompletion: `${percent(thisYear, target.network)}%`,
    },
    dynamicSales: {
      monthRateTarget: `${target.selling}%`,
      monthRateCompletion: `${selling(month)}%`,
      compareLastYear: apart(selling(month), selling(lastYear), '%'),
      arrowYear: arrow(selling(month), selling(lastYear)),
    },
    singleOutput: {
      singleOutputTarget: target.output,
      singleOutput: output(month),
      compareLastYear: apart(output(month), output(lastYear), '万元'),
      arrowYear: arrow(output(month), output(lastYear)),
      monthSingleOutputCompletion: `${percent(output(month), target.output)}%`,
    },
    marketCoverage: {
      ...covered(outlets, areas.length * townsEach),
      compareLastMonth: apart(won(month), 0, '个'),
      arrowMonth: '1',
    },
    monthRun: rounds(outlets),
    areas: areas.map(areaName => ({
      areaName,
      ...covered(
        outlets.filter(({ area }) => area === areaName),
        townsEach,
      ),
    })),
    visitors: visitors.map(userName => ({
      userName,
      ...rounds(outlets.filter(({ visitor }) => visitor === userName)),
    })),
  };
}

/** The part of a dealer's retail sales that came from its guides, the mall or the buyers themselves. */
export function frontChannel(world: World, dealer: number, given?: string) {
  const month = monthOf(world, given);
  const proportion = (period: string) => {
    const sold = traded(world, dealer, 'retail', { from: period, to: period });
    const amount = (lines: Traded[]) => tally(lines).amount;
    return percent(amount(sold.filter(({ order }) => order.dataSource)), amount(sold));
  };
  const [now, lastMonth, lastYear] = [month, before(month, 1), before(month, 12)].map(
    proportion,
  ) as [number, number, number];
  const proportionTarget = 60;
  return {
    compareLastMonth: apart(now, lastMonth, '%'),
    arrowMonth: arrow(now, lastMonth),
    compareLastYear: apart(now, lastYear, '%'),
    arrowYear: arrow(now, lastYear),
    completion: `${percent(now, proportionTarget)}%`,
    currentMonthProportion: now,
    proportionTarget,
  };
}
