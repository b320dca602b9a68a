import dayjs from 'dayjs';
import { type Context, refuse, relayed } from '../kit';
import type { Statement } from '../world/statements';
import { warehousesOf } from '../world/stock';
import { periodOf, stockTotals } from '../world/stockBooks';

/** The month of a statement as a period. */
const monthOf = ({ periodEndDate }: Statement) =>
  periodOf(`${periodEndDate.slice(0, 7)}-01`, periodEndDate);

const ownStatements = ({ world, account }: Context) =>
  world.statements.filter(
    ({ kind, customerId }) => kind === 'stock' && customerId === account.customerId,
  );

const sheetOf = (context: Context) =>
  ownStatements(context).find(({ rowId }) => `${rowId}` === `${context.fields.sheetId}`) ??
  refuse('对账单不存在');

const sharedWarehouseOf = ({ world, account }: Context) =>
  warehousesOf(world, account.customerId).find(({ type }) => type === '20');

type Book = ReturnType<typeof stockTotals>[number];

function totalOf(rows: Book[]) {
  const sum = (countOf: (row: Book) => number) =>
    rows.reduce((count, row) => count + countOf(row), 0);
  const qmStock = sum(({ closing }) => closing);
  return {
    qcStock: sum(({ opening }) => opening),
    tcInStock: sum(({ incoming }) => incoming),
    tcOutStock: sum(({ outgoing }) => outgoing),
    qmStock,
    adjustQmStock: qmStock,
  };
}

/** Monthly statements of the dealer's goods in the shared warehouse. */
export const stockStatementFamily = relayed({
  doListKcSheet: context => {
    const { sheetNo = '', statusFlag, periodEndDateBegin, periodEndDateEnd } = context.fields;
    const customer = context.world.customers.find(({ id }) => id === context.account.customerId);
    const result = ownStatements(context)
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
        whName: sharedWarehouseOf(context)?.name,
        customerCode: customer?.customerCode,
        customerName: customer?.customerName,
        rsUnitName: '澜岳物流有限公司',
        fscName: '青岛营销中心',
        prfcName: '全部品类',
      }));
    return { flag: '200', result };
  },
  doListKcSheetDetails: context => {
    const books = stockTotals(
      context.world,
      context.account.customerId,
      monthOf(sheetOf(context)),
      ({ wmrWarehouse }) => wmrWarehouse === sharedWarehouseOf(context)?.code,
    );
    const families = [...new Set(books.map(({ materialGroupName }) => materialGroupName))];
    return {
      flag: '200',
      result: {
        rsKcPrfcNums: families.map(prfcName => ({
          prfcName,
          ...totalOf(books.filter(({ materialGroupName }) => materialGroupName === prfcName)),
        })),
        rsKcSheetDetails: books.map(row => ({
          prfcName: row.materialGroupName,
          mastnName: row.materialGroupName,
          modelName: row.model,
          colorname: row.colour,
          wmrBatch: row.invStatusName,
          ...totalOf([row]),
        })),
      },
    };
  },
  signKcSheetSsq: context => ({
    flag: '200',
    msg: `${context.origin}/kdvapi/seal/${sheetOf(context).sheetNo}`,
  }),
});
