import dayjs from 'dayjs';
import { type Context, main } from '../kit';
import { customerOf, distributorsOf } from '../world/accounts';
import { percent, type TradedLine, totalsOf, tradedLines, turnover, wan } from '../world/figures';

/** "202605" as the beginning of its days. */
const monthOf = ({ fields }: Context, before = 0) =>
  dayjs(`${fields.month}01`).subtract(before, 'month').format('YYYY-MM');

const share = (part: number, whole: number) => (whole ? part / whole : 0);
const change = (now: number, before: number) => share(now - before, before);

/** The families that match a report's filters. */
const groupsOf = ({ world, fields }: Context) =>
  world.materialGroups.filter(({ code }) => !fields.matklCode || code === fields.matklCode);

const shopsOf = ({ world, account }: Context) =>
  world.stores.filter(store => store.customerId === account.customerId && store.isExclusiveShop);

const buyersOf = ({ world, account }: Context) => distributorsOf(world, customerOf(world, account));

/** The trade of a month: of one distributor, of one store, or of all. */
function linesIn(ask: Context, all: 'purchases' | 'retail', from: string, to = from): TradedLine[] {
  const { world, account, fields } = ask;
  const lines = (trade: 'purchases' | 'retail' | 'distribution') =>
    tradedLines(world, account.customerId, trade, { from, to });
  if (fields.reSellCode) {
    const buyer = buyersOf(ask).find(buyer => buyer.kdvCode === fields.reSellCode)?.id;
    return lines('distribution').filter(({ order }) => order.customerId === buyer);
  }
  if (!fields.kdvShopCode) return lines(all);
  const shop = shopsOf(ask).find(({ kdvCode }) => kdvCode === fields.kdvShopCode)?.id;
  return lines('retail').filter(({ order }) => order.storeId === shop);
}

/** The totals, and those of each family. */
function report(ask: Context, row: (counts: (line: TradedLine) => boolean) => object) {
  return {
    month: row(() => true),
    mx: groupsOf(ask).map(({ code, name }) => ({
      categoryName: name,
      categoryCode: code,
      ...row(({ product }) => product.group.code === code),
    })),
  };
}

/** The share of stores or distributors that traded a family, in a month and in three. */
function active(ask: Context, lines: (from: string, to: string) => TradedLine[], of: number) {
  const within = (months: number, ago: number) =>
    lines(monthOf(ask, ago + months - 1), monthOf(ask, ago));
  const [now, before, three, threeBefore] = [
    within(1, 0),
    within(1, 1),
    within(3, 0),
    within(3, 3),
  ];
  return (counts: (line: TradedLine) => boolean) => {
    const rate = (among: TradedLine[] = []) => {
      const who = among.filter(counts).map(({ order }) => order.customerId ?? order.storeId);
      return share(new Set(who).size, of);
    };
    return {
      molecule: of,
      turnoverRate: rate(now),
      turnoverRate3: rate(three),
      chain: change(rate(now), rate(before)),
      chain3: change(rate(three), rate(threeBefore)),
    };
  };
}

/** The dealer's monthly target for pick-ups, in ten thousand yuan. */
const monthlyTask = 10;

function planOf(ask: Context, group?: string) {
  const parts = group ? ask.world.materialGroups.length : 1;
  const picked = (period: string) =>
    turnover(ask.world, ask.account.customerId, { from: period, to: period }, group).purchases
      .amount;
  const month = monthOf(ask);
  const [quota, quotaYear] = [picked(month), picked(month.slice(0, 4))];
  const [taskQuota, taskQuotaYear] = [monthlyTask / parts, (12 * monthlyTask) / parts];
  return {
    month: { taskQuota, quota, completion: 100 * percent(wan(quota), taskQuota) },
    year: {
      taskQuotaYear,
      quotaYear,
      completionYear: 100 * percent(wan(quotaYear), taskQuotaYear),
    },
  };
}

const answered = (result: object) => ({ success: true, result });

/** The monthly reports on a dealer and its specialty stores, by the maker's families. */
export const specialtyReportFamily = main({
  'POST /report/productSalesStructure.nd': ask => {
    const [now, before] = [0, 1].map(ago => linesIn(ask, 'purchases', monthOf(ask, ago))) as [
      TradedLine[],
      TradedLine[],
    ];
    return answered(
      report(ask, counts => {
        const { quantity } = totalsOf(now.filter(counts));
        return {
          thNum: quantity,
          ratio: share(quantity, totalsOf(now).quantity),
          chain: change(quantity, totalsOf(before.filter(counts)).quantity),
        };
      }),
    );
  },
  'POST /report/grossProfitRate.nd': ask => {
    const lines = linesIn(ask, 'retail', monthOf(ask));
    return answered(
      report(ask, counts => {
        const { amount, cost } = totalsOf(lines.filter(counts));
        return { grossProfit: amount - cost, prossProfitRate: share(amount - cost, amount) };
      }),
    );
  },
  'POST /report/marketCoverage.nd': ask => {
    const distributors = buyersOf(ask).length;
    // Distributors count as covered once they have bought something.
    const until = (month: string) => {
      const { world, account } = ask;
      const lines = tradedLines(world, account.customerId, 'distribution', { from: '', to: month });
      return (counts: (line: TradedLine) => boolean) =>
        share(
          new Set(lines.filter(counts).map(({ order }) => order.customerId)).size,
          distributors,
        );
    };
    const [now, before] = [until(monthOf(ask)), until(monthOf(ask, 1))];
    return answered({
      [monthOf(ask)]: report(ask, counts => ({
        marketCM: now(counts),
        chain: change(now(counts), before(counts)),
      })),
    });
  },
  'POST /report/turnoverRate.nd': ask => {
    const { world, account } = ask;
    const lines = (trade: 'retail' | 'distribution') => (from: string, to: string) =>
      tradedLines(world, account.customerId, trade, { from, to });
    const shops = shopsOf(ask).map(({ id }) => id);
    const inShops = (from: string, to: string) =>
      lines('retail')(from, to).filter(({ order }) => shops.includes(order.storeId ?? 0));
    const sellers = report(ask, active(ask, lines('distribution'), buyersOf(ask).length));
    const own = report(ask, active(ask, inShops, shops.length));
    return answered({ ...sellers, monthZMD: own.month, mxZMD: own.mx });
  },
  'POST /report/operatePlanReach.nd': ask => {
    const families = groupsOf(ask).map(({ code, name }) => ({
      named: { categoryName: name, categoryCode: code, operatorCode: ask.fields.operatorCode },
      ...planOf(ask, code),
    }));
    const ranking = { rankingNum: 12, lastRankingNum: 15, allNum: 86 };
    return answered({
      ...planOf(ask),
      mx: families.map(({ named, month }) => ({ ...named, ...month })),
      mx2: families.map(({ named, year }) => ({ ...named, ...year })),
      ranking,
      rankingMonth: { ...ranking, lastRankingNum: 9 },
    });
  },
});
