import dayjs from 'dayjs';
import { type Ask, dms, main } from '../kit';
import {
  movedBetween,
  percent,
  stockAt,
  type Traded,
  tally,
  traded,
  turnover,
  wan,
} from '../world/figures';
import { frontChannel, networkOf } from '../world/network';
import { productOf } from '../world/products';
import { hasReached } from '../world/progress';
import { warehousesOf } from '../world/stock';

const sum = (figures: number[]) => figures.reduce((total, figure) => total + figure, 0);

/** The gateway gives money in ten thousand yuan, to the last fen. */
const exactly = (amount: number) => amount / 10_000;

/** "2026-04-01_2026-04-30" */
function periodOf(date = '') {
  const [from = '', to = from] = date.split('_');
  return { from, to };
}

/** The months that a period touches, and what belongs to each. */
function byMonth<Row>(
  lines: Traded[],
  { from, to }: { from: string; to: string },
  row: (month: string, lines: Traded[]) => Row,
) {
  const months = dayjs(to).startOf('month').diff(dayjs(from).startOf('month'), 'month') + 1;
  return Array.from({ length: months }, (_, at) => {
    const month = dayjs(from).add(at, 'month').format('YYYY-MM');
    return row(
      month,
      lines.filter(({ order }) => order.created.startsWith(month)),
    );
  });
}

/** What each of the maker's families comes to. */
const ofGroup = (lines: Traded[], code: string) =>
  tally(lines.filter(({ product }) => product.group.code === code));

/** The families that have something to show, and all together below them. */
function byGroup<Row extends object>(
  { world }: Pick<Ask, 'world'>,
  lines: Traded[],
  row: (total: ReturnType<typeof tally>) => Row,
) {
  const rows = world.materialGroups.flatMap(({ code, name }) => {
    const total = ofGroup(lines, code);
    return total.quantity ? [{ name, ...row(total) }] : [];
  });
  return rows.length ? [...rows, { name: '合计', ...row(tally(lines)) }] : [];
}

/** How much each family is of all. */
const shares = (ask: Pick<Ask, 'world'>, lines: Traded[]) =>
  byGroup(ask, lines, ({ amount, quantity }) => ({
    amount: wan(amount),
    qty: quantity,
    ratio: `${percent(amount, tally(lines).amount)}%`,
  }));

const categories = ['ds', 'jg', 'bx', 'xyj', 'lg', 'kt'];

/** One month of a sales chart: "dsQty", "bxQty" … "totalQty". */
const measured =
  (measure: 'Qty' | 'Amount') =>
  (month: string, lines: Traded[]): Record<string, string | number> => {
    const figure = ({ amount, quantity }: ReturnType<typeof tally>) =>
      measure === 'Qty' ? quantity : exactly(amount);
    return {
      date: month,
      ...Object.fromEntries(
        categories.map(of => [`${of}${measure}`, figure(ofGroup(lines, of.toUpperCase()))]),
      ),
      [`total${measure}`]: figure(tally(lines)),
    };
  };

/** The sales that a report is asked for. */
function sold({ world, account, fields }: Ask) {
  const { documentType, date, storeCode, materialGroupCode, distributorCode } = fields.terms ?? {};
  const buyer = world.customers.find(({ customerCode }) => customerCode === distributorCode)?.id;
  const trade = documentType === 'normal' ? 'distribution' : 'retail';
  return traded(world, account.customerId, trade, periodOf(date)).filter(
    ({ order, product }) =>
      (!storeCode || `${order.storeId}` === storeCode) &&
      (!materialGroupCode || product.group.code === materialGroupCode) &&
      (!distributorCode || order.customerId === buyer),
  );
}

/** The purchases that a report is asked for. */
function bought({ world, account, fields }: Ask) {
  const { start: from, end: to, matklIds = [], dataTypes = [] } = fields;
  return traded(world, account.customerId, 'purchases', { from, to }).filter(
    ({ order, product }) =>
      (!matklIds.length || matklIds.map(Number).includes(product.group.id)) &&
      (!dataTypes.length || dataTypes.map(Number).includes(order.type === 'routine' ? 2 : 1)),
  );
}

/** Purchases month by month, in columns of capitals. */
const boughtMonthly = (ask: Ask, figure: (total: ReturnType<typeof tally>) => number) =>
  byMonth(bought(ask), { from: ask.fields.start, to: ask.fields.end }, (MONTH, lines) => ({
    MONTH,
    ...Object.fromEntries(
      categories
        .filter(of => of !== 'jg')
        .map(of => [of.toUpperCase(), figure(ofGroup(lines, of.toUpperCase()))]),
    ),
    TOTAL: figure(tally(lines)),
  }));

/** Where goods lie: with the maker, who keeps them for many dealers, or with the dealer itself. */
const warehouseTypes: Record<string, string> = { '003': '20', '005': '70' };

/** The stock that a report is asked for. */
function placeOf({ world, account, fields }: Ask) {
  const { wmrWarehouseType, materialGroupCode } = fields.terms ?? {};
  const type = warehouseTypes[wmrWarehouseType];
  const codes = warehousesOf(world, account.customerId)
    .filter(warehouse => !type || warehouse.type === type)
    .map(({ code }) => code);
  return ({ wmrWarehouse, productId }: { wmrWarehouse: string; productId: number }) =>
    codes.includes(wmrWarehouse) &&
    (!materialGroupCode || productOf(world, productId).group.code === materialGroupCode);
}

/** The thirty days up to the one asked for, the newest first. */
const daysUpTo = (date?: string) =>
  Array.from({ length: 30 }, (_, at) => dayjs(date).subtract(at, 'day').format('YYYY-MM-DD'));

const monthOf = ({ dataDate, queryTime }: Ask['fields']) => {
  const month = `${dataDate ?? queryTime}`.replace(/^(\d{4})(\d{2})$/, '$1-$2');
  return { from: month, to: month };
};

/** What a dealer traded in the month asked for, by the maker's families. */
const monthly =
  (
    trade: 'purchases' | 'retail',
    list: 'data' | 'list',
    row: (total: ReturnType<typeof tally>) => object,
  ) =>
  (ask: Ask) => ({
    [list]: byGroup(
      ask,
      traded(ask.world, ask.account.customerId, trade, monthOf(ask.fields)),
      row,
    ),
  });

const network = ({ world, account, fields }: Ask) => {
  const { areas, visitors, ...record } = networkOf(
    world,
    account.customerId,
    fields.dataDate ?? fields.queryTime,
  );
  return { areas, visitors, answer: { data: { distributeNetworkDevelopMaintain: record } } };
};

export const reportFamily = [
  ...main({
    'POST /custCgReportDay/data1.nd': ask => {
      const lines = bought(ask);
      const { amount, quantity } = tally(lines);
      return {
        data: {
          amount: wan(amount),
          qty: quantity,
          orderNum: new Set(lines.map(({ order }) => order)).size,
          averagePrice: quantity ? Math.round(amount / quantity) : 0,
        },
      };
    },
    'POST /custCgReportDay/data2.nd': ask => ({ data: shares(ask, bought(ask)) }),
    'POST /custCgReportDay/data3.nd': ask => ({
      data: boughtMonthly(ask, ({ amount }) => exactly(amount)),
    }),
    'POST /custCgReportDay/data4.nd': ask => ({
      data: boughtMonthly(ask, ({ quantity }) => quantity),
    }),

    'GET /evaluation/comprehensive/findDistributeNetworkIncrease.nd': ask => network(ask).answer,
    'GET /evaluation/comprehensive/findDynamicSales.nd': ask => network(ask).answer,
    'GET /evaluation/comprehensive/findSingleOutput.nd': ask => network(ask).answer,
    'GET /fast/userReport/reportFuGaiLvDetail.nd': ask => ({ list: network(ask).areas }),
    'GET /fast/userReport/reportPaoDongLvDetail.nd': ask => ({ list: network(ask).visitors }),
    'GET /evaluation/comprehensive/findFrontChannel.nd': ({ world, account, fields }) => ({
      data: { frontChannel: frontChannel(world, account.customerId, fields.queryTime) },
    }),

    'GET /coreFunction/findSalesStructure.nd': ask => {
      const { world, account, fields } = ask;
      const period = { from: fields.queryTimeStart, to: fields.queryTimeEnd };
      const lines = (['retail', 'distribution'] as const).flatMap(trade =>
        traded(world, account.customerId, trade, period),
      );
      const asked = ({ product }: Traded) =>
        !fields.categoryCode || product.group.code === fields.categoryCode;
      return { data: shares(ask, lines.filter(asked)) };
    },
    'GET /evaluation/comprehensive/findDedicated.nd': monthly(
      'retail',
      'data',
      ({ amount, upmarket }) => ({
        amount: wan(amount),
        dedicatedAmount: wan(upmarket),
        ratio: `${percent(upmarket, amount)}%`,
      }),
    ),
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
          ...{ name, amount: wan(amount), qty: quantity },
        })),
      };
    },
    'GET /fast/userReport/reportHuiKuanDetail.nd': monthly('purchases', 'list', total => ({
      deliveryAmount: wan(total.amount),
      qty: total.quantity,
    })),
    'GET /fast/userReport/reportMaoLiLvDetail.nd': monthly(
      'retail',
      'list',
      ({ amount, cost }) => ({
        amount: wan(amount),
        costAmount: wan(cost),
        grossProfit: wan(amount - cost),
        grossProfitRate: `${percent(amount - cost, amount)}%`,
      }),
    ),
  }),

  ...dms({
    agencyFindAllDict: ({ world, account }) => {
      const own = world.customers.find(({ id }) => id === account.customerId)?.kdvCode;
      return {
        data: world.customers
          .filter(({ parentKdvCode }) => parentKdvCode === own)
          .map(({ customerCode: code, customerName: name }) => ({ code, name })),
      };
    },
    salesCurrDateNormalReport: ask => {
      const lines = sold(ask);
      const isExamined = ({ order }: Traded) => hasReached(ask.world, order, 'approved');
      const [total, examined, unexamined] = [
        lines,
        lines.filter(isExamined),
        lines.filter(line => !isExamined(line)),
      ].map(tally);
      return {
        report: {
          totalAmount: exactly(total?.amount ?? 0),
          examinedAmount: exactly(examined?.amount ?? 0),
          unexaminedAmount: exactly(unexamined?.amount ?? 0),
          totalQty: total?.quantity,
          examinedQty: examined?.quantity,
          unexaminedQty: unexamined?.quantity,
        },
      };
    },
    salesCurrDateReport: ask => {
      const { amount, quantity } = tally(sold(ask));
      return { report: { retailAmount: exactly(amount), retailQty: quantity } };
    },
    salesCategoryScaleReport: ask => ({ report: shares(ask, sold(ask)) }),
    salesCategoryMouthReport: ask => {
      const period = periodOf(ask.fields.terms?.date);
      const lines = sold(ask);
      return {
        data: {
          reportQty: byMonth(lines, period, measured('Qty')),
          reportAmount: byMonth(lines, period, measured('Amount')),
        },
      };
    },
    invCurrMonthReport: ask => {
      const counts = placeOf(ask);
      return {
        report: daysUpTo(ask.fields.terms?.date).map(date => ({
          date,
          count: stockAt(ask.world, ask.account.customerId, `${date} 99`, counts),
        })),
      };
    },
    invChangeEverydayReport: ask => {
      const counts = placeOf(ask);
      return {
        report: daysUpTo(ask.fields.terms?.date).flatMap(date => {
          const period = { from: date, to: `${date} 99` };
          const moved = movedBetween(ask.world, ask.account.customerId, period)
            .filter(counts)
            .map(({ btransQty }) => btransQty);
          const came = sum(moved.filter(quantity => quantity > 0));
          const went = -sum(moved.filter(quantity => quantity < 0));
          return came || went ? [{ date, in: came, out: went, net: came - went }] : [];
        }),
      };
    },
  }),
];
