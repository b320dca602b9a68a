import dayjs from 'dayjs';
import { type Context, refuse, terminal } from '../kit';
import type { Statement } from '../world/statements';
import { warehousesOf } from '../world/stock';
import { periodOf, stockTotals } from '../world/stockBooks';

/** The month that a statement is about. */
const monthOf = ({ periodEndDate }: Statement) =>
  periodOf(`${periodEndDate.slice(0, 7)}-01`, periodEndDate);

const own = ({ world, account }: Context) =>
  world.statements.filter(
    ({ kind, customerId }) => kind === 'stock' && customerId === account.customerId,
  );

const sheetOf = (ask: Context) =>
  own(ask).find(({ rowId }) => `${rowId}` === `${ask.fields.sheetId}`) ?? refuse('对账单不存在');

/** The shared warehouse, which keeps the dealer's goods. */
const keeper = ({ world, account }: Context) =>
  warehousesOf(world, account.customerId).find(({ type }) => type === '20');

type Book = ReturnType<typeof stockTotals>[number];

/** The totals of the rows. */
function total(rows: Book[]) {
  const sum = (of: (row: Book) => number) => rows.reduce((count, row) => count + of(row), 0);
  const qmStock = sum(({ closing }) => closing);
  return {
    qcStock: sum(({ opening }) => opening),
    tcInStock: sum(({ came }) => came),
    tcOutStock: sum(({ left }) => left),
    qmStock,
    adjustQmStock: qmStock,
  };
}

/** The monthly statement of the dealer's goods in the shared warehouse. */
export const stockStatementFamily = terminal({
  doListKcSheet: ask => {
    const { sheetNo = '', statusFlag, periodEndDateBegin, periodEndDateEnd } = ask.fields;
    const customer = ask.world.customers.find(({ id }) => id === ask.account.customerId);
    const result = own(ask)
      .filter(sheet => {
        const end = dayjs(sheet.periodEndDate).endOf('day').valueOf();
        return (
          sheet.sheetNo.includes(sheetNo) &&
          (!statusFlag || sheet.statusFlag === statusFlag) &&
          (!periodEndDateBegin || end >= Number(periodEndDateBegin)) &&
          (!periodEndDateEnd || end <= Number(periodEndDateEnd))
        );
      })
      .sort((a, b) => b.periodEndDate.localeCompare(a.periodEndDate))
      .map(sheet => ({
        ...sheet,
        whName: keeper(ask)?.name,
        customerCode: customer?.customerCode,
        customerName: customer?.customerName,
        rsUnitName: '澜岳物流有限公司',
        fscName: '青岛营销中心',
        prfcName: '全部品类',
      }));
    return { flag: '200', result };
  },
  doListKcSheetDetails: ask => {
    const books = stockTotals(
      ask.world,
      ask.account.customerId,
      monthOf(sheetOf(ask)),
      ({ wmrWarehouse }) => wmrWarehouse === keeper(ask)?.code,
    );
    const families = [...new Set(books.map(({ materialGroupName }) => materialGroupName))];
    return {
      flag: '200',
      result: {
        rsKcPrfcNums: families.map(prfcName => ({
          prfcName,
          ...total(books.filter(({ materialGroupName }) => materialGroupName === prfcName)),
        })),
        rsKcSheetDetails: books.map(row => ({
          prfcName: row.materialGroupName,
          mastnName: row.materialGroupName,
          modelName: row.model,
          colorname: row.colour,
          wmrBatch: row.invStatusName,
          ...total([row]),
        })),
      },
    };
  },
  signKcSheetSsq: ask => ({
    flag: '200',
    msg: `${ask.origin}/kdvapi/seal/${sheetOf(ask).sheetNo}`,
  }),
});
