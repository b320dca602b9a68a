import { daysAgo } from '../dates';
import { dms, main } from '../kit';

/** Figures that look like a dealer's month and differ from month to month. */
const wave = (period: unknown, seed: number) => {
  const digits = [...`${period}`.replace(/\D/g, '')].reduce(
    (sum, digit) => sum * 3 + Number(digit),
    seed,
  );
  return (digits % 37) / 100;
};

const signed = (value: number) => `${value < 0 ? '' : '+'}${value.toFixed(1)}%`;

/** Money in ten thousand yuan, shares in percent. */
const indicators = [
  ['销售', 168, 190],
  ['零售', 62, 70],
  ['提货', 126, 150],
  ['高中端占比', 46.5, 50],
  ['专供机占比', 31.2, 30],
  ['毛利', 18.2, 21],
] as const;

const arrows = { arrowMonth: '1', arrowYear: '0', chain: '6.4%', year: '2.1%' };

export const figureFamily = [
  ...main({
    'GET /evaluation/findComprehensiveEvaluationNew.nd': ({ fields }) => ({
      data: {
        individualEvaluations: indicators.map(([functionName, done, target], index) => {
          const accomplish = Math.round(done * (0.8 + wave(fields.queryTime, index)) * 10) / 10;
          return {
            functionName,
            accomplish,
            target,
            yoy: Math.round((wave(fields.queryTime, index + 5) - 0.12) * 1000) / 10,
            rate: Math.round((accomplish / target) * 1000) / 10,
            rankingShow: index + 3,
            custNum: 86,
            basicOperationPoint: 20 - index,
          };
        }),
      },
    }),
    'GET /evaluation/saveLog.nd': () => ({}),
    'GET /purchaseStatement/findPurchaseReport.nd': ({ fields }) => ({
      data: {
        purchaseTotalAmount: Math.round(860_000 * (1 + wave(fields.queryStartTime, 2))),
        purchaseTotalNum: Math.round(310 * (1 + wave(fields.queryStartTime, 2))),
      },
    }),
    'POST /fast/userReport/reportTurnoverDetail.nd': () => ({
      list: Array.from({ length: 30 }, (_, index) => ({
        dayDt: daysAgo(index + 1).format('YYYYMMDD'),
        dayQty: 31 + (index % 6),
      })),
    }),

    'GET /exclusive/findDelivery.nd': () => ({
      data: { deliveryData: { currentMonthTotal: '26.8', completion: '85.2%', ...arrows } },
    }),
    'GET /exclusive/findRetail.nd': () => ({
      data: {
        retailData: {
          ...arrows,
          year: '268.5',
          currentRetailTotalAmount: 31.2,
          completion: '91.0%',
        },
      },
    }),
    'GET /exclusive/findDedicatedProduct.nd': () => ({
      data: { dedicatedProduct: { ratio: '31.2%', dedicatedRetailAmount: '9.7', ...arrows } },
    }),
    'GET /exclusive/findMidHigh.nd': () => ({
      data: {
        midHigh: {
          midHighRatio: '46.5%',
          midLowRatio: '53.5%',
          midHighAmount: '14.5',
          midLowAmount: '16.7',
          ...arrows,
        },
      },
    }),
    'GET /exclusive/findGrossProfit.nd': () => ({
      data: { grossProfit: { currentGrossTotalAmount: '4.86', rate: '85.6%', ...arrows } },
    }),
    'GET /exclusive/findActivity.nd': () => ({
      data: { activityData: { monthActivityNum: 3, quarterActivityNum: 8 } },
    }),
    'GET /exclusive/findInventoryTurnover.nd': () => ({
      data: {
        inventoryTurnover: {
          turnoverDays: 33,
          turnoverNum: 210,
          chainDay: '2天',
          chainNum: '12台',
          yearDay: '5天',
          yearNum: '30台',
          arrowChainDay: '0',
          arrowChainNum: '1',
          arrowYearDay: '0',
          arrowYearNum: '1',
        },
      },
    }),
    'GET /evaluation/findOperationCenter/inventory.nd': () => ({
      data: {
        inventoryTurnover: {
          turnoverDays: 33,
          compareLastMonth: '2天',
          arrowMonth: '0',
          inventoryTotalNum: 612,
          inventoryList: [
            { name: '自有仓', count: 402 },
            { name: '共享仓', count: 168 },
            { name: '样机', count: 42 },
          ],
        },
      },
    }),
    'GET /evaluation/findOperationCenter/frontChannel.nd': () => ({
      data: {
        frontChannel: {
          compareLastMonth: '4.1%',
          arrowMonth: '1',
          compareLastYear: '9.8%',
          arrowYear: '1',
          completion: '78.5%',
          currentMonthProportion: 12.4,
          proportionTarget: 15,
        },
      },
    }),
    'GET /evaluation/findOperationCenter/distributeNetwork.nd': () => ({
      data: {
        distributeNetworkDevelopMaintain: {
          distributeNetwork: {
            annualTarget: 20,
            annualAccomplish: 13,
            compareLastMonth: '2个',
            arrowMonth: '1',
            networkIncreaseCompletion: '65%',
          },
          dynamicSales: {
            monthRateTarget: '90%',
            monthRateCompletion: '84%',
            compareLastYear: '3%',
            arrowYear: '1',
          },
          singleOutput: {
            singleOutputTarget: 6,
            singleOutput: 5.12,
            compareLastYear: '5%',
            arrowYear: '1',
            monthSingleOutputCompletion: '85.3%',
          },
          marketCoverage: {
            coverageTarget: 48,
            coverageNum: 41,
            compareLastMonth: '1个',
            arrowMonth: '1',
            rate: '85.4%',
          },
          monthRun: {
            distributeRunRate: '84%',
            distributeRunNum: 36,
            sinkRunRate: '71%',
            sinkRunNum: 17,
          },
        },
      },
    }),
  }),
  ...dms({
    homepageSalesReport: () => {
      const change = { HB: signed(6.2), TB: signed(-1.8) };
      return {
        report: {
          salesTotalAmount: { count: 780_000, ...change },
          salesTotalQuantity: { count: 286, ...change },
          salesRetailAmount: { count: 312_000 },
          salesNormalAmount: { count: 468_000 },
          salesRetailQuantity: { count: 104 },
          salesNormalQuantity: { count: 182 },
        },
      };
    },
    normalSalesReport: () => ({ report: { allAmount: { totalAmount: 468_000, totalQty: 182 } } }),
    salesStatsReport: ({ fields }) => ({
      report: {
        salesRetailAmount: {
          count: Math.round(312_000 * (1 + wave(fields.terms?.date, 4))),
          TB: signed(4.3),
        },
        salesRetailQuantity: { count: 104, TB: signed(-2.6) },
      },
    }),
    findTaojiInventoryTotal: () => ({ data: { totalActQty: 612 } }),
  }),
];
