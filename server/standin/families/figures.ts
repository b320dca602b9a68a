import dayjs from 'dayjs';
import { daysAgo, stamp } from '../dates';
import { type Context, dms, main } from '../kit';
import { percent, stockAt, turnover, turnoverDays, wan } from '../world/figures';
import { frontChannel, networkOf } from '../world/network';
import { stockOf } from '../world/stock';

type Turnover = ReturnType<typeof turnover>;

const growth = (current: number, previous: number) => percent(current - previous, previous);
const arrow = (current: number, previous: number) => (current < previous ? '0' : '1');
const withSign = (value: number) => `${value < 0 ? '' : '+'}${value.toFixed(1)}%`;

/** A dealer's turnover in a month or a year, in the period before, and one year earlier. */
const turnoversOf = (
  { world, account }: Context,
  period = dayjs().format('YYYY-MM'),
  group?: string,
) =>
  [0, 1, 12].map(months => {
    const format = 'YYYY-MM'.slice(0, period.length);
    const date = dayjs(period).subtract(months, 'month').format(format);
    return turnover(world, account.customerId, { from: date, to: date }, group);
  }) as [current: Turnover, lastMonth: Turnover, lastYear: Turnover];

/** The indicators by which the maker rates a dealer, and their monthly targets. */
const indicatorsOf = ({ sales, retail, purchases }: Turnover) =>
  [
    ['销售', wan(sales.amount), 12],
    ['零售', wan(retail.amount), 8],
    ['提货', wan(purchases.amount), 10],
    ['高中端占比', percent(purchases.upmarket, purchases.amount), 50],
    ['专供机占比', percent(retail.upmarket, retail.amount), 30],
    ['毛利', wan(retail.amount - retail.cost), 2],
  ] as const;

const margin = ({ retail }: Turnover) => percent(retail.amount - retail.cost, retail.amount);

/** A dealer's result for each indicator, in total or for one product family. */
function evaluationOf(context: Context, period: string, group?: string) {
  const [current, , lastYear] = turnoversOf(context, period, group);
  const previous = indicatorsOf(lastYear);
  const parts = group ? context.world.materialGroups.length : 1;
  return indicatorsOf(current).map(([functionName, accomplish, monthly], index) => {
    const year = monthly * (period.length > 4 ? 1 : 12);
    const target = functionName.endsWith('占比') ? monthly : year / parts;
    return {
      functionName,
      accomplish,
      target,
      yoy: growth(accomplish, previous[index]?.[1] ?? 0),
      rate: functionName === '毛利' ? margin(current) : percent(accomplish, target),
      basicOperationPoint: 20 - index,
    };
  });
}

/** A figure of this month, compared with last month and last year. */
function comparisonOf(context: Context, figureOf: (traded: Turnover) => number) {
  const [current, lastMonth, lastYear] = turnoversOf(context).map(figureOf) as [
    number,
    number,
    number,
  ];
  return {
    current,
    changes: {
      arrowMonth: arrow(current, lastMonth),
      chain: `${Math.abs(growth(current, lastMonth))}%`,
      arrowYear: arrow(current, lastYear),
      year: `${Math.abs(growth(current, lastYear))}%`,
    },
  };
}

interface StockFigures {
  days: number;
  pieces: number;
}

/** The dealer's stock now, a month ago and a year ago: its quantity, and how many days it lasts. */
const stockFigures = ({ world, account }: Context) =>
  [0, 30, 365].map(days => {
    const moment = stamp(dayjs().subtract(days, 'day'));
    return {
      days: turnoverDays(world, account.customerId, moment),
      pieces: stockAt(world, account.customerId, moment),
    };
  }) as [now: StockFigures, lastMonth: StockFigures, lastYear: StockFigures];

const difference = (current: number, previous: number, unit: string) =>
  `${Math.abs(current - previous)}${unit}`;

export const figureFamily = [
  ...main({
    'GET /evaluation/findComprehensiveEvaluationNew.nd': context => {
      const period = `${context.fields.queryTime ?? dayjs().format('YYYY-MM')}`.slice(0, 7);
      const total = { name: '合计', results: evaluationOf(context, period) };
      const families = context.world.materialGroups.map(({ code, name }) => ({
        name,
        results: evaluationOf(context, period, code),
      }));
      return {
        data: {
          individualEvaluations: total.results.map((indicator, index) => ({
            ...indicator,
            score: Math.min(100, indicator.rate) / 10,
            rankingShow: index + 3,
            custNum: 86,
            materialGroupPerformanceListNew: [...families, total].flatMap(({ name, results }) => {
              const { accomplish, rate, yoy, basicOperationPoint } = results[index] ?? indicator;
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

    'GET /exclusive/findDelivery.nd': context => {
      const { current, changes } = comparisonOf(context, ({ purchases }) => wan(purchases.amount));
      const completion = `${percent(current, 10)}%`;
      return {
        data: { deliveryData: { ...changes, currentMonthTotal: `${current}`, completion } },
      };
    },
    'GET /exclusive/findRetail.nd': context => {
      const { current, changes } = comparisonOf(context, ({ retail }) => wan(retail.amount));
      const completion = `${percent(current, 8)}%`;
      const year = dayjs().format('YYYY');
      const thisYear = { from: `${year}-01`, to: `${year}-12` };
      const { retail } = turnover(context.world, context.account.customerId, thisYear);
      return {
        data: {
          // Here `chain` and `arrowMonth` compare with last year, and `year` is this year's total.
          retailData: {
            year: `${wan(retail.amount)}`,
            chain: changes.year,
            arrowMonth: changes.arrowYear,
            currentRetailTotalAmount: current,
            completion,
          },
        },
      };
    },
    'GET /exclusive/findDedicatedProduct.nd': context => {
      const { current, changes } = comparisonOf(context, ({ retail }) => wan(retail.upmarket));
      const ratio = `${percent(current, wan(turnoversOf(context)[0].retail.amount))}%`;
      return {
        data: { dedicatedProduct: { ...changes, ratio, dedicatedRetailAmount: `${current}` } },
      };
    },
    'GET /exclusive/findMidHigh.nd': context => {
      const { current, changes } = comparisonOf(context, ({ retail }) =>
        percent(retail.upmarket, retail.amount),
      );
      const { amount, upmarket } = turnoversOf(context)[0].retail;
      return {
        data: {
          midHigh: {
            ...changes,
            midHighRatio: `${current}%`,
            midLowRatio: `${(100 - current).toFixed(1)}%`,
            midHighAmount: `${wan(upmarket)}`,
            midLowAmount: `${wan(amount - upmarket)}`,
          },
        },
      };
    },
    'GET /exclusive/findGrossProfit.nd': context => {
      const { current, changes } = comparisonOf(context, ({ retail }) =>
        wan(retail.amount - retail.cost),
      );
      const rate = `${percent(current, 2)}%`;
      return { data: { grossProfit: { ...changes, currentGrossTotalAmount: `${current}`, rate } } };
    },
    'GET /exclusive/findActivity.nd': () => ({
      data: { activityData: { monthActivityNum: 3, quarterActivityNum: 8 } },
    }),
    'GET /exclusive/findInventoryTurnover.nd': context => {
      const [current, lastMonth, lastYear] = stockFigures(context);
      return {
        data: {
          inventoryTurnover: {
            turnoverDays: current.days,
            turnoverNum: current.pieces,
            chainDay: difference(current.days, lastMonth.days, '天'),
            chainNum: difference(current.pieces, lastMonth.pieces, '台'),
            yearDay: difference(current.days, lastYear.days, '天'),
            yearNum: difference(current.pieces, lastYear.pieces, '台'),
            arrowChainDay: arrow(current.days, lastMonth.days),
            arrowChainNum: arrow(current.pieces, lastMonth.pieces),
            arrowYearDay: arrow(current.days, lastYear.days),
            arrowYearNum: arrow(current.pieces, lastYear.pieces),
          },
        },
      };
    },
    'GET /evaluation/findOperationCenter/inventory.nd': context => {
      const [current, lastMonth] = stockFigures(context);
      const count = (type: string) =>
        stockOf(context.world, context.account.customerId)
          .filter(({ wmrWarehouseType }) => wmrWarehouseType === type)
          .reduce((sum, { totalBig }) => sum + totalBig, 0);
      return {
        data: {
          inventoryTurnover: {
            turnoverDays: current.days,
            compareLastMonth: difference(current.days, lastMonth.days, '天'),
            arrowMonth: arrow(current.days, lastMonth.days),
            inventoryTotalNum: current.pieces,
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
    homepageSalesReport: context => {
      const [current, lastMonth, lastYear] = turnoversOf(context);
      const total = (
        part: 'sales' | 'retail' | 'distribution',
        measure: 'amount' | 'quantity',
      ) => ({
        count: current[part][measure],
        HB: withSign(growth(current[part][measure], lastMonth[part][measure])),
        TB: withSign(growth(current[part][measure], lastYear[part][measure])),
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
    normalSalesReport: context => {
      const [{ distribution }] = turnoversOf(context, context.fields.terms?.queryStartTime);
      const { amount: totalAmount, quantity: totalQty } = distribution;
      return { report: { allAmount: { totalAmount, totalQty } } };
    },
    salesStatsReport: context => {
      const [current, , lastYear] = turnoversOf(context, context.fields.terms?.date);
      const total = (measure: 'amount' | 'quantity') => ({
        count: current.retail[measure],
        TB: withSign(growth(current.retail[measure], lastYear.retail[measure])),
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
