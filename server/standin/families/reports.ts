import dayjs from 'dayjs';
import { type Context, dms, main } from '../kit';
import { customerOf, distributorsOf } from '../world/accounts';
import {
  groupShares,
  movementsBetween,
  stockAt,
  type TradedLine,
  totalsOf,
  totalsOfGroup,
  tradedLines,
  wan,
} from '../world/figures';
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

/** One month of a sales chart, with fields like "dsQty", "bxQty" and "totalQty". */
const measured =
  (measure: 'Qty' | 'Amount') =>
  (month: string, lines: TradedLine[]): Record<string, string | number> => {
    const figure = ({ amount, quantity }: ReturnType<typeof totalsOf>) =>
      measure === 'Qty' ? quantity : exactly(amount);
    return {
      date: month,
      ...Object.fromEntries(
        categories.map(of => [`${of}${measure}`, figure(totalsOfGroup(lines, of.toUpperCase()))]),
      ),
      [`total${measure}`]: figure(totalsOf(lines)),
    };
  };

/** The sales that match a report's filters. */
function sold({ world, account, fields }: Context) {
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
function bought({ world, account, fields }: Context) {
  const { start: from, end: to, matklIds = [], dataTypes = [] } = fields;
  return tradedLines(world, account.customerId, 'purchases', { from, to }).filter(
    ({ order, product }) =>
      (!matklIds.length || matklIds.map(Number).includes(product.group.id)) &&
      (!dataTypes.length || dataTypes.map(Number).includes(order.type === 'routine' ? 2 : 1)),
  );
}

/** Purchases by month; the field names are in capitals. */
const boughtMonthly = (ask: Context, figure: (total: ReturnType<typeof totalsOf>) => number) =>
  byMonth(bought(ask), { from: ask.fields.start, to: ask.fields.end }, (MONTH, lines) => ({
    MONTH,
    ...Object.fromEntries(
      categories
        .filter(of => of !== 'jg')
        .map(of => [of.toUpperCase(), figure(totalsOfGroup(lines, of.toUpperCase()))]),
    ),
    TOTAL: figure(totalsOf(lines)),
  }));

/** The kinds of warehouses: the maker's, which many dealers share, and the dealer's own. */
const warehouseTypes: Record<string, string> = { '003': '20', '005': '70' };

/** The stock that matches a report's filters. */
function placeOf({ world, account, fields }: Context) {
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
  Array.from({ length: 30 }, (_, index) => dayjs(date).subtract(index, 'day').format('YYYY-MM-DD'));

export const reportFamily = [
  ...main({
    'POST /custCgReportDay/data1.nd': ask => {
      const lines = bought(ask);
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
    'POST /custCgReportDay/data2.nd': ask => ({ data: groupShares(ask.world, bought(ask)) }),
    'POST /custCgReportDay/data3.nd': ask => ({
      data: boughtMonthly(ask, ({ amount }) => exactly(amount)),
    }),
    'POST /custCgReportDay/data4.nd': ask => ({
      data: boughtMonthly(ask, ({ quantity }) => quantity),
    }),
  }),

  ...dms({
    agencyFindAllDict: ({ world, account }) => ({
      data: distributorsOf(world, customerOf(world, account)).map(
        ({ customerCode: code, customerName: name }) => ({ code, name }),
      ),
    }),
    salesCurrDateNormalReport: ask => {
      const lines = sold(ask);
      const isExamined = ({ order }: TradedLine) => hasReached(ask.world, order, 'approved');
      const [total, examined, unexamined] = [
        lines,
        lines.filter(isExamined),
        lines.filter(line => !isExamined(line)),
      ].map(totalsOf);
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
      const { amount, quantity } = totalsOf(sold(ask));
      return { report: { retailAmount: exactly(amount), retailQty: quantity } };
    },
    salesCategoryScaleReport: ask => ({ report: groupShares(ask.world, sold(ask)) }),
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
          const moved = movementsBetween(ask.world, ask.account.customerId, period)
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
