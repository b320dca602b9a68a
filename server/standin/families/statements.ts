import { day } from '../dates';
import { type Context, type Fields, finance, mainOpen, page, refuse } from '../kit';
import { webPage } from '../webPage';
import type { World } from '../world';
import { customerOf } from '../world/accounts';
import { goodsInTransit, invoiceNo, invoicesOf, ledgerOf, monthOf } from '../world/ledgers';
import { costOf } from '../world/money';
import { roundedSum } from '../world/prices';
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
  sniAmt: roundedSum(goodsInTransit(world, sheet).map(costOf)),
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
  caFid: signatureId(sheet),
});

/** 0: sealed with a USB key on a computer, as the oldest statements are. */
const ssqBind = ({ rowId }: Statement) => (rowId % 10 === 3 ? 0 : 1);
const signatureId = ({ statusFlag, sheetNo }: Statement) =>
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
    caFid: signatureId(sheet),
  };
};

const policyFields = (world: World, settlement: Settlement) => ({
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
    caFid: signatureId(sheet),
  };
};

/** This platform swaps the names of page number and page size. */
const paged = <Row>(rows: Row[], { page: paging }: Fields) => {
  const part = page(rows, { pageNo: paging.pageSize, pageSize: paging.pageNo });
  return { rows: part.list, total: part.totalRows, totalPage: part.totalPage };
};

const sheets =
  (kind: Statement['kind'], toRow: (world: World, sheet: Statement) => object) =>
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
        .map(sheet => toRow(world, sheet)),
      fields,
    );

/** The vouchers of an amount. */
const vouchers = (
  sheet: Statement,
  rows: { date: string; voucherNo: string; digest: string; incomeAmt: number }[],
  fields: Fields,
) =>
  paged(
    rows.map(({ date, ...row }) => ({ ...row, ...period(sheet), voucherDate: date.slice(0, 10) })),
    fields,
  );

const signingAddress = (context: Context) => {
  const { sheetNo } = sheetOf(context, context.fields.rowId);
  return { url: `${context.origin}/kdvapi/seal/${sheetNo}` };
};

export const statementFamily = [
  ...finance({
    'POST /rsFtAppSheet/doListJson': sheets('fund', fundSheet),
    'POST /rsRbAppSheet/queryAppRsRbSheetList': sheets('policy', policySheet),
    'POST /rsRbAppSheet/queryAppCfRbSheetList': sheets('check', checkSheet),

    'POST /rsFtAppSheet/queryAppRsFtSheetByRowId': context => ({
      rsFtSheet: fundSheet(context.world, sheetOf(context, context.fields.sheetId)),
    }),
    'POST /rsFtAppSheet/queryAppRsOcFtSheetByRowId': context => ({
      rows: fundSheet(context.world, sheetOf(context, context.fields.sheetId)),
    }),
    'POST /rsFtAppSheet/doAppRsFtThreecolumnListJson': context => {
      const { businessType, sheetId } = context.fields;
      const { lines } = ledgerOf(context.world, sheetOf(context, sheetId));
      return paged(
        lines.filter(line => !businessType || line.businessType === businessType),
        context.fields,
      );
    },
    'POST /rsFtAppSheet/doAppRsFtInvoiceListJson': context => {
      const { sheetId, voucherNo } = context.fields;
      return paged(invoicesOf(context.world, sheetOf(context, sheetId), voucherNo), context.fields);
    },
    'POST /rsFtAppSheet/doAppRsFtIncomeListJson': context => {
      const sheet = sheetOf(context, context.fields.sheetId);
      const income = ledgerOf(context.world, sheet).lines.filter(
        line => line.businessType === '20',
      );
      return vouchers(
        sheet,
        income.map(({ voucherDate: date, credit: incomeAmt, ...line }) => ({
          ...line,
          date,
          incomeAmt,
        })),
        context.fields,
      );
    },
    'POST /rsFtAppSheet/doAppRsFtShipNoInvoiceListJson': context => {
      const sheet = sheetOf(context, context.fields.sheetId);
      const shipments = goodsInTransit(context.world, sheet).map(order => ({
        date: order.created,
        voucherNo: order.code,
        digest: '已发货未开票',
        incomeAmt: costOf(order),
      }));
      return vouchers(sheet, shipments, context.fields);
    },
    'POST /rsFtAppSheet/doAppRsFtReturnNoRefundListJson': context =>
      vouchers(sheetOf(context, context.fields.sheetId), [], context.fields),

    'POST /rsRbAppSheet/queryAppRsRbDetailByRowId': context => {
      const sheet = sheetOf(context, context.fields.rowId);
      const { confirmed, cashed } = rebatesIn(context.world, sheet);
      return {
        rsRbSheet: {
          rsRbSheet: policySheet(context.world, sheet),
          curConfirmedSum: sumOf(confirmed),
          cashedSum: sumOf(cashed),
          otherCashedSum: 0,
        },
      };
    },
    'POST /rsRbAppSheet/queryAppCurConfirmedByRowId': context => ({
      rows: rebatesIn(context.world, sheetOf(context, context.fields.rowId)).confirmed.map(
        settlement => ({
          ...policyFields(context.world, settlement),
          rbAmt: amountOf(settlement),
        }),
      ),
    }),
    'POST /rsRbAppSheet/queryAppRsRbCashedByRowId': context => {
      if (context.fields.cashedClassify !== '01') return { rows: [] };
      const { cashed } = rebatesIn(context.world, sheetOf(context, context.fields.rowId));
      return {
        rows: cashed.map(settlement => {
          const order = context.world.orders.find(({ id }) => id === settlement.cashedBy);
          return {
            ...policyFields(context.world, settlement),
            cashDate: settlement.cashed,
            cashAmt: amountOf(settlement),
            orderNo: order?.code,
            taxInvoiceNo: order && invoiceNo(order),
            cashedDesc: '提货时抵扣',
          };
        }),
      };
    },
    'POST /rsRbAppSheet/queryAppRsOcRbSheetByRowId': context => ({
      rsOcRbSheet: policySheet(context.world, sheetOf(context, context.fields.rowId)),
      attr3: customerOf(context.world, context.account).legalPerson,
    }),
    'POST /rsRbAppSheet/queryAppCfRbDetailByRowId': context => ({
      rows: checkSheet(context.world, sheetOf(context, context.fields.rowId)),
    }),

    'POST /rsFtAppSheet/doAppRsFtCreateAndSign': signingAddress,
    'POST /rsRbAppSheet/doAppRsRbCreateAndSign': signingAddress,
    'POST /rsRbAppSheet/doAppCfRbCreateAndSign': signingAddress,
    'POST /rsRbAppSheet/getAppSignatureViewSsq': signingAddress,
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
