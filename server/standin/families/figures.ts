import dayjs from 'dayjs';
import { daysAgo, stamp } from '../dates';
import { type Context, dms, main } from '../kit';
import { percent, stockAt, turnover, turnoverDays, wan } from '../world/figures';
import { frontChannel, networkOf } from '../world/network';
import { stockOf } from '../world/stock';

type Turnover = ReturnType<typeof turnover>;

const growth = (now: number, before: number) => percent(now - before, before);
const arrow = (now: number, before: number) => (now < before ? '0' : '1');
const signed = (value: number) => `${value < 0 ? '' : '+'}${value.toFixed(1)}%`;

/** A dealer's trade in a month or a year, in the period before, and one year earlier. */
const traded = ({ world, account }: Context, period = dayjs().format('YYYY-MM'), group?: string) =>
  [0, 1, 12].map(months => {
    const form = 'YYYY-MM'.slice(0, period.length);
    const at = dayjs(period).subtract(months, 'month').format(form);
    return turnover(world, account.customerId, { from: at, to: at }, group);
  }) as [now: Turnover, lastMonth: Turnover, lastYear: Turnover];

/** The indicators by which the maker rates a dealer, and their monthly targets. */
const judged = ({ sales, retail, purchases }: Turnover) =>
  [
    ['销售', wan(sales.amount), 12],
    ['零售', wan(retail.amount), 8],
    ['提货', wan(purchases.amount), 10],
    ['高中端占比', percent(purchases.upmarket, purchases.amount), 50],
    ['专供机占比', percent(retail.upmarket, retail.amount), 30],
    ['毛利', wan(retail.amount - retail.cost), 2],
  ] as const;

const margin = ({ retail }: Turnover) => percent(retail.amount - retail.cost, retail.amount);

/** A dealer's result for each indicator: in total, or in one of the maker's families. */
function judgement(ask: Context, period: string, group?: string) {
  const [now, , lastYear] = traded(ask, period, group);
  const before = judged(lastYear);
  const parts = group ? ask.world.materialGroups.length : 1;
  return judged(now).map(([functionName, accomplish, monthly], index) => {
    const year = monthly * (period.length > 4 ? 1 : 12);
    const target = functionName.endsWith('占比') ? monthly : year / parts;
    return {
      functionName,
      accomplish,
      target,
      yoy: growth(accomplish, before[index]?.[1] ?? 0),
      rate: functionName === '毛利' ? margin(now) : percent(accomplish, target),
      basicOperationPoint: 20 - index,
    };
  });
}

/** One figure of this month, as the cards of a store compare it. */
function compared(ask: Context, figureOf: (traded: Turnover) => number) {
  const [now, lastMonth, lastYear] = traded(ask).map(figureOf) as [number, number, number];
  return {
    now,
    changes: {
      arrowMonth: arrow(now, lastMonth),
      chain: `${Math.abs(growth(now, lastMonth))}%`,
      arrowYear: arrow(now, lastYear),
      year: `${Math.abs(growth(now, lastYear))}%`,
    },
  };
}

interface Stocked {
  days: number;
  pieces: number;
}

/** The dealer's stock now, a month ago and a year ago: how much, and for how many days. */
const stocked = ({ world, account }: Context) =>
  [0, 30, 365].map(days => {
    const moment = stamp(dayjs().subtract(days, 'day'));
    return {
      days: turnoverDays(world, account.customerId, moment),
      pieces: stockAt(world, account.customerId, moment),
    };
  }) as [now: Stocked, lastMonth: Stocked, lastYear: Stocked];

const apart = (now: number, before: number, unit: string) => `${Math.abs(now - before)}${unit}`;

export const figureFamily = [
  ...main({
    'GET /evaluation/findComprehensiveEvaluationNew.nd': ask => {
      const period = `${ask.fields.queryTime ?? dayjs().format('YYYY-MM')}`.slice(0, 7);
      const all = { name: '合计', judged: judgement(ask, period) };
      const families = ask.world.materialGroups.map(({ code, name }) => ({
        name,
        judged: judgement(ask, period, code),
      }));
      return {
        data: {
          individualEvaluations: all.judged.map((indicator, index) => ({
            ...indicator,
            score: Math.min(100, indicator.rate) / 10,
            rankingShow: index + 3,
            custNum: 86,
            materialGroupPerformanceListNew: [...families, all].flatMap(({ name, judged }) => {
              const { accomplish, rate, yoy, basicOperationPoint } = judged[index] ?? indicator;
              if (!accomplish) return [];
              return {
                materialGroupName: name,
                salesAmount: accomplish,
                completionRate: rate,
                salesAmountYOY: yoy,
                basicOperationPoint,
              };
            }),
          })),
        },
      };
    },
    'GET /evaluation/saveLog.nd': () => ({}),
    'GET /purchaseStatement/findPurchaseReport.nd': ({ world, account, fields }) => {
      const period = { from: `${fields.queryStartTime}`, to: `${fields.queryEndTime}` };
      const { amount, quantity } = turnover(world, account.customerId, period).purchases;
      return { data: { purchaseTotalAmount: amount, purchaseTotalNum: quantity } };
    },
    'POST /fast/userReport/reportTurnoverDetail.nd': ({ world, account }) => ({
      list: Array.from({ length: 30 }, (_, index) => {
        const end = daysAgo(index + 1, 23);
        const dayQty = turnoverDays(world, account.customerId, stamp(end));
        return { dayDt: end.format('YYYYMMDD'), dayQty };
      }),
    }),

    'GET /exclusive/findDelivery.nd': ask => {
      const { now, changes } = compared(ask, ({ purchases }) => wan(purchases.amount));
      const completion = `${percent(now, 10)}%`;
      return { data: { deliveryData: { ...changes, currentMonthTotal: `${now}`, completion } } };
    },
    'GET /exclusive/findRetail.nd': ask => {
      const { now, changes } = compared(ask, ({ retail }) => wan(retail.amount));
      const completion = `${percent(now, 8)}%`;
      const year = dayjs().format('YYYY');
      const whole = { from: `${year}-01`, to: `${year}-12` };
      const { retail } = turnover(ask.world, ask.account.customerId, whole);
      return {
        data: {
          // Here the change against last year has the month's name, and the year is the total.
          retailData: {
            year: `${wan(retail.amount)}`,
            chain: changes.year,
            arrowMonth: changes.arrowYear,
            currentRetailTotalAmount: now,
            completion,
          },
        },
      };
    },
    'GET /exclusive/findDedicatedProduct.nd': ask => {
      const { now, changes } = compared(ask, ({ retail }) => wan(retail.upmarket));
      const ratio = `${percent(now, wan(traded(ask)[0].retail.amount))}%`;
      return { data: { dedicatedProduct: { ...changes, ratio, dedicatedRetailAmount: `${now}` } } };
    },
    'GET /exclusive/findMidHigh.nd': ask => {
      const { now, changes } = compared(ask, ({ retail }) =>
        percent(retail.upmarket, retail.amount),
      );
      const { amount, upmarket } = traded(ask)[0].retail;
      return {
        data: {
          midHigh: {
            ...changes,
            midHighRatio: `${now}%`,
            midLowRatio: `${(100 - now).toFixed(1)}%`,
            midHighAmount: `${wan(upmarket)}`,
            midLowAmount: `${wan(amount - upmarket)}`,
          },
        },
      };
    },
    'GET /exclusive/findGrossProfit.nd': ask => {
      const { now, changes } = compared(ask, ({ retail }) => wan(retail.amount - retail.cost));
      const rate = `${percent(now, 2)}%`;
      return { data: { grossProfit: { ...changes, currentGrossTotalAmount: `${now}`, rate } } };
    },
    'GET /exclusive/findActivity.nd': () => ({
      data: { activityData: { monthActivityNum: 3, quarterActivityNum: 8 } },
    }),
    'GET /exclusive/findInventoryTurnover.nd': ask => {
      const [now, lastMonth, lastYear] = stocked(ask);
      return {
        data: {
          inventoryTurnover: {
            turnoverDays: now.days,
            turnoverNum: now.pieces,
            chainDay: apart(now.days, lastMonth.days, '天'),
            chainNum: apart(now.pieces, lastMonth.pieces, '台'),
            yearDay: apart(now.days, lastYear.days, '天'),
            yearNum: apart(now.pieces, lastYear.pieces, '台'),
            arrowChainDay: arrow(now.days, lastMonth.days),
            arrowChainNum: arrow(now.pieces, lastMonth.pieces),
            arrowYearDay: arrow(now.days, lastYear.days),
            arrowYearNum: arrow(now.pieces, lastYear.pieces),
          },
        },
      };
    },
    'GET /evaluation/findOperationCenter/inventory.nd': ask => {
      const [now, lastMonth] = stocked(ask);
      const count = (type: string) =>
        stockOf(ask.world, ask.account.customerId)
          .filter(({ wmrWarehouseType }) => wmrWarehouseType === type)
          .reduce((sum, { totalBig }) => sum + totalBig, 0);
      return {
        data: {
          inventoryTurnover: {
            turnoverDays: now.days,
            compareLastMonth: apart(now.days, lastMonth.days, '天'),
            arrowMonth: arrow(now.days, lastMonth.days),
            inventoryTotalNum: now.pieces,
            inventoryList: [
              { name: '自有仓', count: count('70') },
              { name: '共享仓', count: count('20') },
            ],
          },
        },
      };
    },
    'GET /evaluation/findOperationCenter/frontChannel.nd': ({ world, account, fields }) => ({
      data: { frontChannel: frontChannel(world, account.customerId, fields.queryTime) },
    }),
    'GET /evaluation/findOperationCenter/distributeNetwork.nd': ({ world, account, fields }) => ({
      data: {
        distributeNetworkDevelopMaintain: networkOf(world, account.customerId, fields.queryTime),
      },
    }),
  }),
  ...dms({
    homepageSalesReport: ask => {
      const [now, lastMonth, lastYear] = traded(ask);
      const total = (part: 'sales' | 'retail' | 'distribution', of: 'amount' | 'quantity') => ({
        count: now[part][of],
        HB: signed(growth(now[part][of], lastMonth[part][of])),
        TB: signed(growth(now[part][of], lastYear[part][of])),
      });
      return {
        report: {
          salesTotalAmount: total('sales', 'amount'),
          salesTotalQuantity: total('sales', 'quantity'),
          salesRetailAmount: total('retail', 'amount'),
          salesNormalAmount: total('distribution', 'amount'),
          salesRetailQuantity: total('retail', 'quantity'),
          salesNormalQuantity: total('distribution', 'quantity'),
        },
      };
    },
    normalSalesReport: ask => {
      const [{ distribution }] = traded(ask, ask.fields.terms?.queryStartTime);
      const { amount: totalAmount, quantity: totalQty } = distribution;
      return { report: { allAmount: { totalAmount, totalQty } } };
    },
    salesStatsReport: ask => {
      const [now, , lastYear] = traded(ask, ask.fields.terms?.date);
      const total = (of: 'amount' | 'quantity') => ({
        count: now.retail[of],
        TB: signed(growth(now.retail[of], lastYear.retail[of])),
      });
      return {
        report: { salesRetailAmount: total('amount'), salesRetailQuantity: total('quantity') },
      };
    },
    findTaojiInventoryTotal: ({ world, account }) => ({
      data: { totalActQty: stockAt(world, account.customerId, stamp()) },
    }),
  }),
];
