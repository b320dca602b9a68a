import { type Context, main } from '../kit';
import {
  byGroup,
  groupShares,
  percent,
  type TradedLine,
  type totalsOf,
  totalsOfGroup,
  tradedLines,
  turnover,
  wan,
} from '../world/figures';
import { frontChannel, networkOf } from '../world/network';

const monthOf = ({ dataDate, queryTime }: Context['fields']) => {
  const month = `${dataDate ?? queryTime}`.replace(/^(\d{4})(\d{2})$/, '$1-$2');
  return { from: month, to: month };
};

/** A dealer's figures for a month, by product family. */
const monthly =
  (
    trade: 'purchases' | 'retail',
    list: 'data' | 'list',
    row: (total: ReturnType<typeof totalsOf>) => object,
  ) =>
  (context: Context) => ({
    [list]: byGroup(
      context.world,
      tradedLines(context.world, context.account.customerId, trade, monthOf(context.fields)),
      row,
    ),
  });

const network = ({ world, account, fields }: Context) => {
  const { areas, visitors, ...record } = networkOf(
    world,
    account.customerId,
    fields.dataDate ?? fields.queryTime,
  );
  return { areas, visitors, answer: { data: { distributeNetworkDevelopMaintain: record } } };
};

const dedicatedShare = ({ amount, upmarket }: ReturnType<typeof totalsOf>) => ({
  amount: wan(amount),
  dedicatedAmount: wan(upmarket),
  ratio: `${percent(upmarket, amount)}%`,
});

/** The dealer's distribution figures for a month. */
const distribution = (context: Context) => {
  const { distributeNetwork, dynamicSales, singleOutput } =
    network(context).answer.data.distributeNetworkDevelopMaintain;
  const { world, account, fields } = context;
  const lines = (['retail', 'distribution'] as const).flatMap(trade =>
    tradedLines(world, account.customerId, trade, monthOf(fields)),
  );
  const dedicated = tradedLines(world, account.customerId, 'retail', monthOf(fields));
  return {
    分销网络净增: [distributeNetwork],
    分销网络动销率: [dynamicSales],
    分销网络单店产出: [singleOutput],
    '增量业务(前置渠道)': [frontChannel(world, account.customerId, fields.queryTime)],
    销售结构: groupShares(world, lines),
    专供机占比: byGroup(world, dedicated, dedicatedShare),
  };
};

/** The details behind the figures of the operation centre. */
export const indicatorFamily = main({
  'GET /evaluation/comprehensive/findDistributeNetworkIncrease.nd': context =>
    network(context).answer,
  'GET /evaluation/comprehensive/findDynamicSales.nd': context => network(context).answer,
  'GET /evaluation/comprehensive/findSingleOutput.nd': context => network(context).answer,
  'GET /fast/userReport/reportFuGaiLvDetail.nd': context => ({ list: network(context).areas }),
  'GET /fast/userReport/reportPaoDongLvDetail.nd': context => ({ list: network(context).visitors }),
  'GET /evaluation/comprehensive/findFrontChannel.nd': ({ world, account, fields }) => ({
    data: { frontChannel: frontChannel(world, account.customerId, fields.queryTime) },
  }),

  'GET /coreFunction/findEvaluation.nd': context => ({
    data: {
      comprehensiveScore: 82.5,
      comprehensiveRanking: 12,
      comprehensiveRankingShow: '12/86',
      customerNum: 86,
      dateTime: context.fields.queryTime,
      evaluationOfIndividualFunctions: Object.entries(distribution(context)).map(
        ([functionName, materialGroupPerformanceList]) => ({
          functionName,
          materialGroupPerformanceList,
        }),
      ),
    },
  }),

  'GET /coreFunction/findSalesStructure.nd': context => {
    const { world, account, fields } = context;
    const period = { from: fields.queryTimeStart, to: fields.queryTimeEnd };
    const lines = (['retail', 'distribution'] as const).flatMap(trade =>
      tradedLines(world, account.customerId, trade, period),
    );
    const isMatch = ({ product }: TradedLine) =>
      !fields.categoryCode || product.group.code === fields.categoryCode;
    return { data: groupShares(context.world, lines.filter(isMatch)) };
  },
  'GET /evaluation/comprehensive/findDedicated.nd': monthly('retail', 'data', dedicatedShare),
  'GET /evaluation/comprehensive/findMidHigh.nd': monthly(
    'purchases',
    'data',
    ({ amount, upmarket }) => ({
      amount: wan(amount),
      midHighAmount: wan(upmarket),
      ratio: `${percent(upmarket, amount)}%`,
    }),
  ),
  'GET /evaluation/comprehensive/findFullChannel.nd': ({ world, account, fields }) => {
    const { retail, distribution, sales } = turnover(world, account.customerId, monthOf(fields));
    const channels = { 零售: retail, 分销: distribution, 合计: sales };
    return {
      data: Object.entries(channels).map(([name, { amount, quantity }]) => ({
        name,
        amount: wan(amount),
        qty: quantity,
      })),
    };
  },
  'GET /fast/userReport/reportHuiKuanDetail.nd': ({ world, account, fields }) => {
    const period = monthOf(fields);
    const purchases = tradedLines(world, account.customerId, 'purchases', period);
    const payments = world.bookings.filter(
      ({ customerId, amount, orderDateStr }) =>
        customerId === account.customerId && amount > 0 && orderDateStr.startsWith(period.from),
    );
    return {
      list: world.materialGroups.map(({ id, orgId, code, name }) => ({
        name,
        payAmount: wan(
          payments
            .filter(({ purse }) => purse === `${orgId}-${id}`)
            .reduce((total, { amount }) => total + amount, 0),
        ),
        deliveryAmount: wan(totalsOfGroup(purchases, code).amount),
      })),
    };
  },
  'GET /fast/userReport/reportMaoLiLvDetail.nd': monthly('retail', 'list', ({ amount, cost }) => ({
    amount: wan(amount),
    costAmount: wan(cost),
    grossProfit: wan(amount - cost),
    grossProfitRate: `${percent(amount - cost, amount)}%`,
  })),
});
