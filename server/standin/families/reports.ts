import dayjs from 'dayjs';
import { type Context, dms, main } from '../kit';
import { customerOf, distributorsOf } from '../world/accounts';
import {
  groupShares,
  movementsBetween,
  stockAt,
  sum,
  type TradedLine,
  totalsOf,
  totalsOfGroup,
  tradedLines,
  wan,
} from '../world/figures';
import { productOf } from '../world/products';
import { hasReached } from '../world/progress';
import { warehousesOf } from '../world/stock';

/** The gateway's amounts are in ten thousand yuan, and aren't rounded. */
const exactTenThousands = (amount: number) => amount / 10_000;

/** "2026-04-01_2026-04-30" */
function periodOf(date = '') {
  const [from = '', to = from] = date.split('_');
  return { from, to };
}

/** Groups lines by month, for all months of a period. */
function byMonth<Row>(
  lines: TradedLine[],
  { from, to }: { from: string; to: string },
  row: (month: string, lines: TradedLine[]) => Row,
) {
  const months = dayjs(to).startOf('month').diff(dayjs(from).startOf('month'), 'month') + 1;
  return Array.from({ length: months }, (_, index) => {
    const month = dayjs(from).add(index, 'month').format('YYYY-MM');
    return row(
      month,
      lines.filter(({ order }) => order.created.startsWith(month)),
    );
  });
}

const categories = ['ds', 'jg', 'bx', 'xyj', 'lg', 'kt'];

/** A month of a sales chart, with fields like "dsQty", "bxQty" and "totalQty". */
const monthRow =
  (measure: 'Qty' | 'Amount') =>
  (month: string, lines: TradedLine[]): Record<string, string | number> => {
    const figure = ({ amount, quantity }: ReturnType<typeof totalsOf>) =>
      measure === 'Qty' ? quantity : exactTenThousands(amount);
    return {
      date: month,
      ...Object.fromEntries(
        categories.map(category => [
          `${category}${measure}`,
          figure(totalsOfGroup(lines, category.toUpperCase())),
        ]),
      ),
      [`total${measure}`]: figure(totalsOf(lines)),
    };
  };

/** The sales that match a report's filters. */
function soldLines({ world, account, fields }: Context) {
  const { documentType, date, storeCode, materialGroupCode, distributorCode } = fields.terms ?? {};
  const buyer = world.customers.find(({ customerCode }) => customerCode === distributorCode)?.id;
  const trade = documentType === 'normal' ? 'distribution' : 'retail';
  return tradedLines(world, account.customerId, trade, periodOf(date)).filter(
    ({ order, product }) =>
      (!storeCode || `${order.storeId}` === storeCode) &&
      (!materialGroupCode || product.group.code === materialGroupCode) &&
      (!distributorCode || order.customerId === buyer),
  );
}

/** The purchases that match a report's filters. */
function boughtLines({ world, account, fields }: Context) {
  const { start: from, end: to, matklIds = [], dataTypes = [] } = fields;
  return tradedLines(world, account.customerId, 'purchases', { from, to }).filter(
    ({ order, product }) =>
      (!matklIds.length || matklIds.map(Number).includes(product.group.id)) &&
      (!dataTypes.length || dataTypes.map(Number).includes(order.type === 'routine' ? 2 : 1)),
  );
}

/** Purchases by month. The field names of this report are in capitals. */
const boughtMonthly = (context: Context, figure: (total: ReturnType<typeof totalsOf>) => number) =>
  byMonth(
    boughtLines(context),
    { from: context.fields.start, to: context.fields.end },
    (MONTH, lines) => ({
      MONTH,
      ...Object.fromEntries(
        categories
          .filter(category => category !== 'jg')
          .map(category => [
            category.toUpperCase(),
            figure(totalsOfGroup(lines, category.toUpperCase())),
          ]),
      ),
      TOTAL: figure(totalsOf(lines)),
    }),
  );

/** The codes of warehouse types in reports: shared warehouses of the maker, and the dealer's own. */
const warehouseTypes: Record<string, string> = { '003': '20', '005': '70' };

/** The stock that matches a report's filters. */
function stockFilter({ world, account, fields }: Context) {
  const { wmrWarehouseType, materialGroupCode } = fields.terms ?? {};
  const type = warehouseTypes[wmrWarehouseType];
  const codes = warehousesOf(world, account.customerId)
    .filter(warehouse => !type || warehouse.type === type)
    .map(({ code }) => code);
  return ({ wmrWarehouse, productId }: { wmrWarehouse: string; productId: number }) =>
    codes.includes(wmrWarehouse) &&
    (!materialGroupCode || productOf(world, productId).group.code === materialGroupCode);
}

/** The last thirty days until a date, the newest first. */
const daysUpTo = (date?: string) =>
  Array.from({ length: 30 }, (_, index) => dayjs(date).subtract(index, 'day').format('YYYY-MM-DD'));

export const reportFamily = [
  ...main({
    'POST /custCgReportDay/data1.nd': context => {
      const lines = boughtLines(context);
      const { amount, quantity } = totalsOf(lines);
      return {
        data: {
          amount: wan(amount),
          qty: quantity,
          orderNum: new Set(lines.map(({ order }) => order)).size,
          averagePrice: quantity ? Math.round(amount / quantity) : 0,
        },
      };
    },
    'POST /custCgReportDay/data2.nd': context => ({
      data: groupShares(context.world, boughtLines(context)),
    }),
    'POST /custCgReportDay/data3.nd': context => ({
      data: boughtMonthly(context, ({ amount }) => exactTenThousands(amount)),
    }),
    'POST /custCgReportDay/data4.nd': context => ({
      data: boughtMonthly(context, ({ quantity }) => quantity),
    }),
  }),

  ...dms({
    agencyFindAllDict: ({ world, account }) => ({
      data: distributorsOf(world, customerOf(world, account)).map(
        ({ customerCode: code, customerName: name }) => ({ code, name }),
      ),
    }),
    salesCurrDateNormalReport: context => {
      const lines = soldLines(context);
      const isExamined = ({ order }: TradedLine) => hasReached(context.world, order, 'approved');
      const [total, examined, unexamined] = [
        lines,
        lines.filter(isExamined),
        lines.filter(line => !isExamined(line)),
      ].map(totalsOf);
      return {
        report: {
          totalAmount: exactTenThousands(total?.amount ?? 0),
          examinedAmount: exactTenThousands(examined?.amount ?? 0),
          unexaminedAmount: exactTenThousands(unexamined?.amount ?? 0),
          totalQty: total?.quantity,
          examinedQty: examined?.quantity,
          unexaminedQty: unexamined?.quantity,
        },
      };
    },
    salesCurrDateReport: context => {
      const { amount, quantity } = totalsOf(soldLines(context));
      return { report: { retailAmount: exactTenThousands(amount), retailQty: quantity } };
    },
    salesCategoryScaleReport: context => ({
      report: groupShares(context.world, soldLines(context)),
    }),
    salesCategoryMouthReport: context => {
      const period = periodOf(context.fields.terms?.date);
      const lines = soldLines(context);
      return {
        data: {
          reportQty: byMonth(lines, period, monthRow('Qty')),
          reportAmount: byMonth(lines, period, monthRow('Amount')),
        },
      };
    },
    invCurrMonthReport: context => {
      const isIncluded = stockFilter(context);
      return {
        report: daysUpTo(context.fields.terms?.date).map(date => ({
          date,
          count: stockAt(context.world, context.account.customerId, `${date} 99`, isIncluded),
        })),
      };
    },
    invChangeEverydayReport: context => {
      const isIncluded = stockFilter(context);
      return {
        report: daysUpTo(context.fields.terms?.date).flatMap(date => {
          const period = { from: date, to: `${date} 99` };
          const quantities = movementsBetween(context.world, context.account.customerId, period)
            .filter(isIncluded)
            .map(({ btransQty }) => btransQty);
          const incoming = sum(quantities.filter(quantity => quantity > 0));
          const outgoing = -sum(quantities.filter(quantity => quantity < 0));
          return incoming || outgoing
            ? [{ date, in: incoming, out: outgoing, net: incoming - outgoing }]
            : [];
        }),
      };
    },
  }),
];
