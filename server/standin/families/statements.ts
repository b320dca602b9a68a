import { day } from '../dates';
import { type Context, type Fields, finance, mainOpen, page, refuse } from '../kit';
import { webPage } from '../webPage';
import type { World } from '../world';
import { customerOf } from '../world/accounts';
import { goodsInTransit, invoiceNo, invoicesOf, ledgerOf, monthOf, sum } from '../world/ledgers';
import { costOf } from '../world/money';
import { amountOf, sumOf } from '../world/rebates';
import { policyBehind, rebatesOf, type Settlement } from '../world/settlements';
import { type Statement, signStatement } from '../world/statements';

const currencyName = '人民币';

const sheetOf = ({ world, account }: Context, id: unknown) =>
  world.statements.find(
    ({ rowId, customerId }) => customerId === account.customerId && `${rowId}` === `${id}`,
  ) ?? refuse('对账单不存在');

const parties = (world: World, { customerId }: Statement) => ({
  rsUnitName: world.organisations.find(({ id }) => id === 1103)?.name,
  customerName: world.customers.find(({ id }) => id === customerId)?.customerName,
  prfcName: '空调',
  currencyName,
  rsUserName: '于海涛',
});

const period = (sheet: Statement) => {
  const [rsYear, periodIdx] = monthOf(sheet).split('-').map(Number);
  return { rsYear, periodIdx };
};

const fundSheet = (world: World, sheet: Statement) => ({
  ...parties(world, sheet),
  ...period(sheet),
  ...ledgerOf(world, sheet).figures,
  rowId: sheet.rowId,
  sheetNo: sheet.sheetNo,
  statusFlag: sheet.statusFlag,
  periodEndDate: sheet.periodEndDate,
  publicDate: sheet.publicDate,
  ssqBind: ssqBind(sheet),
  sniAmt: sum(goodsInTransit(world, sheet).map(costOf)),
  rnrAmt: 0,
  diffAmt: 0,
  invoiceDiffDebit: 0,
  invoiceDiffCredit: 0,
  incomeDiffDebit: 0,
  incomeDiffCredit: 0,
  sniDebit: 0,
  sniCredit: 0,
  rnrDebit: 0,
  rnrCredit: 0,
  caFid: sealed(sheet),
});

/** The oldest ones were sealed with a USB key on a computer. */
const ssqBind = ({ rowId }: Statement) => (rowId % 10 === 3 ? 0 : 1);
const sealed = ({ statusFlag, sheetNo }: Statement) =>
  statusFlag === 'A' ? `CA${sheetNo}` : undefined;

const rebatesIn = (world: World, sheet: Statement) =>
  rebatesOf(world, sheet.customerId, monthOf(sheet));

const policySheet = (world: World, sheet: Statement) => {
  const { figures } = rebatesIn(world, sheet);
  return {
    ...parties(world, sheet),
    ...figures,
    ...sheet,
    ssqBind: ssqBind(sheet),
    prfcName: '全部品类',
    diffAmt: 0,
    adjustBalance: figures.rbBalance,
    caFid: sealed(sheet),
  };
};

const named = (world: World, settlement: Settlement) => ({
  rbNo: settlement.number,
  policyName: policyBehind(world, settlement).policyName,
});

const checkSheet = (world: World, sheet: Statement) => {
  const { confirmed, figures } = rebatesIn(world, sheet);
  const names = confirmed.map(settlement => policyBehind(world, settlement).policyName);
  const { customerId, sheetNo: docNo, rowId, statusFlag, publicDate } = sheet;
  return {
    ...parties(world, sheet),
    ...period(sheet),
    rowId,
    docNo,
    statusFlag,
    sendTime: `${publicDate} 09:00:00`,
    createdDate: `${publicDate} 09:00:00`,
    policyName: names.join('、') || '本月无政策',
    fiBookCode: '1103',
    customerCode: world.customers.find(({ id }) => id === customerId)?.customerCode,
    rbAmt: figures.rbDebit,
    diffAmt: 0,
    adjustAmt: figures.rbDebit,
    remark: '按上月提货金额的2%计算。',
    portalUserName: '财务',
    prfcName: '全部品类',
    ssqBind: ssqBind(sheet),
    caFid: sealed(sheet),
  };
};

/** The platform has the names of page number and page size swapped. */
const paged = <Row>(rows: Row[], { page: asked }: Fields) => {
  const part = page(rows, { pageNo: asked.pageSize, pageSize: asked.pageNo });
  return { rows: part.list, total: part.totalRows, totalPage: part.totalPage };
};

const sheets =
  (kind: Statement['kind'], shown: (world: World, sheet: Statement) => object) =>
  ({ world, account, fields }: Context) =>
    paged(
      world.statements
        .filter(
          sheet =>
            sheet.kind === kind &&
            sheet.customerId === account.customerId &&
            (!fields.rows.statusFlag || sheet.statusFlag === fields.rows.statusFlag),
        )
        .sort((a, b) => b.periodEndDate.localeCompare(a.periodEndDate))
        .map(sheet => shown(world, sheet)),
      fields,
    );

/** The lines that make up an amount, each with its voucher. */
const vouchers = (
  sheet: Statement,
  rows: { date: string; voucherNo: string; digest: string; incomeAmt: number }[],
  fields: Fields,
) =>
  paged(
    rows.map(({ date, ...row }) => ({ ...row, ...period(sheet), voucherDate: date.slice(0, 10) })),
    fields,
  );

const signing = (ask: Context) => {
  const { sheetNo } = sheetOf(ask, ask.fields.rowId);
  return { url: `${ask.origin}/kdvapi/seal/${sheetNo}` };
};

export const statementFamily = [
  ...finance({
    'POST /rsFtAppSheet/doListJson': sheets('fund', fundSheet),
    'POST /rsRbAppSheet/queryAppRsRbSheetList': sheets('policy', policySheet),
    'POST /rsRbAppSheet/queryAppCfRbSheetList': sheets('check', checkSheet),

    'POST /rsFtAppSheet/queryAppRsFtSheetByRowId': ask => ({
      rsFtSheet: fundSheet(ask.world, sheetOf(ask, ask.fields.sheetId)),
    }),
    'POST /rsFtAppSheet/queryAppRsOcFtSheetByRowId': ask => ({
      rows: fundSheet(ask.world, sheetOf(ask, ask.fields.sheetId)),
    }),
    'POST /rsFtAppSheet/doAppRsFtThreecolumnListJson': ask => {
      const { businessType, sheetId } = ask.fields;
      const { lines } = ledgerOf(ask.world, sheetOf(ask, sheetId));
      return paged(
        lines.filter(line => !businessType || line.businessType === businessType),
        ask.fields,
      );
    },
    'POST /rsFtAppSheet/doAppRsFtInvoiceListJson': ask => {
      const { sheetId, voucherNo } = ask.fields;
      return paged(invoicesOf(ask.world, sheetOf(ask, sheetId), voucherNo), ask.fields);
    },
    'POST /rsFtAppSheet/doAppRsFtIncomeListJson': ask => {
      const sheet = sheetOf(ask, ask.fields.sheetId);
      const income = ledgerOf(ask.world, sheet).lines.filter(line => line.businessType === '20');
      return vouchers(
        sheet,
        income.map(({ voucherDate: date, credit: incomeAmt, ...line }) => ({
          ...line,
          date,
          incomeAmt,
        })),
        ask.fields,
      );
    },
    'POST /rsFtAppSheet/doAppRsFtShipNoInvoiceListJson': ask => {
      const sheet = sheetOf(ask, ask.fields.sheetId);
      const sent = goodsInTransit(ask.world, sheet).map(order => ({
        date: order.created,
        voucherNo: order.code,
        digest: '已发货未开票',
        incomeAmt: costOf(order),
      }));
      return vouchers(sheet, sent, ask.fields);
    },
    'POST /rsFtAppSheet/doAppRsFtReturnNoRefundListJson': ask =>
      vouchers(sheetOf(ask, ask.fields.sheetId), [], ask.fields),

    'POST /rsRbAppSheet/queryAppRsRbDetailByRowId': ask => {
      const sheet = sheetOf(ask, ask.fields.rowId);
      const { confirmed, cashed } = rebatesIn(ask.world, sheet);
      return {
        rsRbSheet: {
          rsRbSheet: policySheet(ask.world, sheet),
          curConfirmedSum: sumOf(confirmed),
          cashedSum: sumOf(cashed),
          otherCashedSum: 0,
        },
      };
    },
    'POST /rsRbAppSheet/queryAppCurConfirmedByRowId': ask => ({
      rows: rebatesIn(ask.world, sheetOf(ask, ask.fields.rowId)).confirmed.map(settlement => ({
        ...named(ask.world, settlement),
        rbAmt: amountOf(settlement),
      })),
    }),
    'POST /rsRbAppSheet/queryAppRsRbCashedByRowId': ask => {
      if (ask.fields.cashedClassify !== '01') return { rows: [] };
      const { cashed } = rebatesIn(ask.world, sheetOf(ask, ask.fields.rowId));
      return {
        rows: cashed.map(settlement => {
          const order = ask.world.orders.find(({ id }) => id === settlement.cashedBy);
          return {
            ...named(ask.world, settlement),
            cashDate: settlement.cashed,
            cashAmt: amountOf(settlement),
            orderNo: order?.code,
            taxInvoiceNo: order && invoiceNo(order),
            cashedDesc: '提货时抵扣',
          };
        }),
      };
    },
    'POST /rsRbAppSheet/queryAppRsOcRbSheetByRowId': ask => ({
      rsOcRbSheet: policySheet(ask.world, sheetOf(ask, ask.fields.rowId)),
      attr3: customerOf(ask.world, ask.account).legalPerson,
    }),
    'POST /rsRbAppSheet/queryAppCfRbDetailByRowId': ask => ({
      rows: checkSheet(ask.world, sheetOf(ask, ask.fields.rowId)),
    }),

    'POST /rsFtAppSheet/doAppRsFtCreateAndSign': signing,
    'POST /rsRbAppSheet/doAppRsRbCreateAndSign': signing,
    'POST /rsRbAppSheet/doAppCfRbCreateAndSign': signing,
    'POST /rsRbAppSheet/getAppSignatureViewSsq': signing,
  }),
  ...mainOpen({
    'GET /seal/{sheetNo}': ({ world, fields }) => {
      const sheet = world.statements.find(({ sheetNo }) => sheetNo === fields.sheetNo);
      if (!sheet) return refuse('对账单不存在');
      if (fields.sign && sheet.statusFlag === '2') signStatement(world, sheet.sheetNo);
      return webPage(
        '电子签章',
        `<h2>${sheet.sheetNo}</h2>${
          sheet.statusFlag === 'A' ? `<p>已签章 ${day()}</p>` : '<a href="?sign=1">确认签章</a>'
        }`,
      );
    },
  }),
];
