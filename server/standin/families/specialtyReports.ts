import dayjs from 'dayjs';
import { type Context, main } from '../kit';
import { customerOf, distributorsOf } from '../world/accounts';
import { percent, type TradedLine, totalsOf, tradedLines, turnover, wan } from '../world/figures';

/** Converts "202605" to "2026-05", or to an earlier month. */
const monthOf = ({ fields }: Context, before = 0) =>
  dayjs(`${fields.month}01`).subtract(before, 'month').format('YYYY-MM');

const share = (part: number, whole: number) => (whole ? part / whole : 0);
const change = (current: number, previous: number) => share(current - previous, previous);

/** The product families that match a report's filters. */
const groupsOf = ({ world, fields }: Context) =>
  world.materialGroups.filter(({ code }) => !fields.matklCode || code === fields.matklCode);

const shopsOf = ({ world, account }: Context) =>
  world.stores.filter(store => store.customerId === account.customerId && store.isExclusiveShop);

const buyersOf = ({ world, account }: Context) => distributorsOf(world, customerOf(world, account));

/** The sales of a month, of one distributor, one store or all. */
function linesIn(
  context: Context,
  defaultTrade: 'purchases' | 'retail',
  from: string,
  to = from,
): TradedLine[] {
  const { world, account, fields } = context;
  const lines = (trade: 'purchases' | 'retail' | 'distribution') =>
    tradedLines(world, account.customerId, trade, { from, to });
  if (fields.reSellCode) {
    const buyer = buyersOf(context).find(buyer => buyer.kdvCode === fields.reSellCode)?.id;
    return lines('distribution').filter(({ order }) => order.customerId === buyer);
  }
  if (!fields.kdvShopCode) return lines(defaultTrade);
  const shop = shopsOf(context).find(({ kdvCode }) => kdvCode === fields.kdvShopCode)?.id;
  return lines('retail').filter(({ order }) => order.storeId === shop);
}

/** A report with the totals and a row for each product family. */
function report(context: Context, row: (isIncluded: (line: TradedLine) => boolean) => object) {
  return {
    month: row(() => true),
    mx: groupsOf(context).map(({ code, name }) => ({
      categoryName: name,
      categoryCode: code,
      ...row(({ product }) => product.group.code === code),
    })),
  };
}

/** The share of stores or distributors with sales, in the last month and in the last three. */
function activeShare(
  context: Context,
  lines: (from: string, to: string) => TradedLine[],
  total: number,
) {
  const linesWithin = (months: number, ago: number) =>
    lines(monthOf(context, ago + months - 1), monthOf(context, ago));
  const [month, previousMonth, quarter, previousQuarter] = [
    linesWithin(1, 0),
    linesWithin(1, 1),
    linesWithin(3, 0),
    linesWithin(3, 3),
  ];
  return (isIncluded: (line: TradedLine) => boolean) => {
    const rate = (sales: TradedLine[] = []) => {
      const activeIds = sales
        .filter(isIncluded)
        .map(({ order }) => order.customerId ?? order.storeId);
      return share(new Set(activeIds).size, total);
    };
    return {
      molecule: total,
      turnoverRate: rate(month),
      turnoverRate3: rate(quarter),
      chain: change(rate(month), rate(previousMonth)),
      chain3: change(rate(quarter), rate(previousQuarter)),
    };
  };
}

/** The dealer's monthly purchase target, in ten thousand yuan. */
const monthlyTask = 10;

function planOf(context: Context, group?: string) {
  const parts = group ? context.world.materialGroups.length : 1;
  const purchasesIn = (period: string) =>
    turnover(context.world, context.account.customerId, { from: period, to: period }, group)
      .purchases.amount;
  const month = monthOf(context);
  const [quota, quotaYear] = [purchasesIn(month), purchasesIn(month.slice(0, 4))];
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

const successAnswer = (result: object) => ({ success: true, result });

/** The monthly reports on a dealer and its specialty stores, by product family. */
export const specialtyReportFamily = main({
  'POST /report/productSalesStructure.nd': context => {
    const [current, previous] = [0, 1].map(ago =>
      linesIn(context, 'purchases', monthOf(context, ago)),
    ) as [TradedLine[], TradedLine[]];
    return successAnswer(
      report(context, isIncluded => {
        const { quantity } = totalsOf(current.filter(isIncluded));
        return {
          thNum: quantity,
          ratio: share(quantity, totalsOf(current).quantity),
          chain: change(quantity, totalsOf(previous.filter(isIncluded)).quantity),
        };
      }),
    );
  },
  'POST /report/grossProfitRate.nd': context => {
    const lines = linesIn(context, 'retail', monthOf(context));
    return successAnswer(
      report(context, isIncluded => {
        const { amount, cost } = totalsOf(lines.filter(isIncluded));
        return { grossProfit: amount - cost, prossProfitRate: share(amount - cost, amount) };
      }),
    );
  },
  'POST /report/marketCoverage.nd': context => {
    const distributors = buyersOf(context).length;
    // Distributors count as covered if they have ever bought something.
    const coverageUntil = (month: string) => {
      const { world, account } = context;
      const lines = tradedLines(world, account.customerId, 'distribution', { from: '', to: month });
      return (isIncluded: (line: TradedLine) => boolean) =>
        share(
          new Set(lines.filter(isIncluded).map(({ order }) => order.customerId)).size,
          distributors,
        );
    };
    const [current, previous] = [
      coverageUntil(monthOf(context)),
      coverageUntil(monthOf(context, 1)),
    ];
    return successAnswer({
      [monthOf(context)]: report(context, isIncluded => ({
        marketCM: current(isIncluded),
        chain: change(current(isIncluded), previous(isIncluded)),
      })),
    });
  },
  'POST /report/turnoverRate.nd': context => {
    const { world, account } = context;
    const lines = (trade: 'retail' | 'distribution') => (from: string, to: string) =>
      tradedLines(world, account.customerId, trade, { from, to });
    const shops = shopsOf(context).map(({ id }) => id);
    const inShops = (from: string, to: string) =>
      lines('retail')(from, to).filter(({ order }) => shops.includes(order.storeId ?? 0));
    const distributorReport = report(
      context,
      activeShare(context, lines('distribution'), buyersOf(context).length),
    );
    const shopReport = report(context, activeShare(context, inShops, shops.length));
    return successAnswer({
      ...distributorReport,
      monthZMD: shopReport.month,
      mxZMD: shopReport.mx,
    });
  },
  'POST /report/operatePlanReach.nd': context => {
    const families = groupsOf(context).map(({ code, name }) => ({
      family: { categoryName: name, categoryCode: code, operatorCode: context.fields.operatorCode },
      ...planOf(context, code),
    }));
    const ranking = { rankingNum: 12, lastRankingNum: 15, allNum: 86 };
    return successAnswer({
      ...planOf(context),
      mx: families.map(({ family, month }) => ({ ...family, ...month })),
      mx2: families.map(({ family, year }) => ({ ...family, ...year })),
      ranking,
      rankingMonth: { ...ranking, lastRankingNum: 9 },
    });
  },
});
