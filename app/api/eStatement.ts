import { secondaryPolicy } from '../core/request/policies';
import { endpoints, json } from './endpoints';
import type { Listing } from './records/common';
import type {
  CheckSheet,
  FundSheet,
  LedgerLine,
  MonthlyStatement,
  PolicySheet,
  RebateLine,
  RebateTotals,
  VoucherLine,
} from './records/statements';

/** The monthly statements of the finance platform. The odd spellings are its own. */
export const eStatementEndpoints = endpoints('rqkhost', secondaryPolicy, {
  rsFtAppSheet_doListJson_POST: json(
    '/rsFtAppSheet/doListJson',
    'ssoLoginToken unionId customerCode _loading rows tabType page loginType',
  ).gives<Listing<MonthlyStatement>>(''),
  rsFtAppSheet_queryAppRsFtSheetByRowId_POST: json(
    '/rsFtAppSheet/queryAppRsFtSheetByRowId',
    'ssoLoginToken unionId customerCode sheetId _loading loginType',
  ).gives<{ rsFtSheet: FundSheet }>(''),
  rsFtAppSheet_doAppRsFtThreecolumnListJson_POST: json(
    '/rsFtAppSheet/doAppRsFtThreecolumnListJson',
    'ssoLoginToken unionId customerCode sheetId businessType page loginType',
  ).gives<{ rows?: LedgerLine[] }>(''),
  rsFtAppSheet_doAppRsFtInvoiceListJson_POST: json(
    '/rsFtAppSheet/doAppRsFtInvoiceListJson',
    'ssoLoginToken unionId customerCode sheetId voucherNo page loginType',
  ).gives<Listing<VoucherLine>>(''),
  rsFtAppSheet_doAppRsFtIncomeListJson_POST: json(
    '/rsFtAppSheet/doAppRsFtIncomeListJson',
    'ssoLoginToken unionId customerCode sheetId voucherNo page loginType',
  ).gives<Listing<VoucherLine>>(''),
  rsFtAppSheet_doAppRsFtShipNoInvoiceListJson_POST: json(
    '/rsFtAppSheet/doAppRsFtShipNoInvoiceListJson',
    'ssoLoginToken unionId customerCode sheetId voucherNo page loginType',
  ).gives<Listing<VoucherLine>>(''),
  rsFtAppSheet_doAppRsFtReturnNoRefundListJson_POST: json(
    '/rsFtAppSheet/doAppRsFtReturnNoRefundListJson',
    'ssoLoginToken unionId customerCode sheetId voucherNo page loginType',
  ).gives<Listing<VoucherLine>>(''),
  rsFtAppSheet_queryAppRsOcFtSheetByRowId_POST: json(
    '/rsFtAppSheet/queryAppRsOcFtSheetByRowId',
    'ssoLoginToken unionId customerCode sheetId _loading loginType',
  ).gives<{ rows?: FundSheet }>(''),
  rsFtAppSheet_doAppRsFtCreateAndSign_POST: json(
    '/rsFtAppSheet/doAppRsFtCreateAndSign',
    'ssoLoginToken unionId customerCode typeCode docType rowId ssqReturnUrl method loginType',
  ).gives<{ url: string }>(''),

  rsRbAppSheet_queryAppRsRbSheetList_POST: json(
    '/rsRbAppSheet/queryAppRsRbSheetList',
    'ssoLoginToken unionId customerCode _loading rows page loginType',
  ).gives<Listing<MonthlyStatement>>(''),
  rsRbAppSheet_queryAppCfRbSheetList_POST: json(
    '/rsRbAppSheet/queryAppCfRbSheetList',
    'ssoLoginToken unionId customerCode _loading rows page loginType',
  ).gives<Listing<MonthlyStatement>>(''),
  rsRbAppSheet_queryAppProfit_POST: json(
    '/rsRbAppSheet/queryAppProfit',
    'ssoLoginToken unionId customerCode loginType',
  ),
  rsRbAppSheet_queryAppFiBookCode_POST: json(
    '/rsRbAppSheet/queryAppFiBookCode',
    'ssoLoginToken unionId customerCode loginType',
  ),
  rsRbAppSheet_queryAppRsRbDetailByRowId_POST: json(
    '/rsRbAppSheet/queryAppRsRbDetailByRowId',
    'ssoLoginToken unionId customerCode rowId loginType',
  ).gives<{ rsRbSheet?: RebateTotals & { rsRbSheet?: PolicySheet } }>(''),
  rsRbAppSheet_queryAppCurConfirmedByRowId_POST: json(
    '/rsRbAppSheet/queryAppCurConfirmedByRowId',
    'ssoLoginToken unionId customerCode rowId cashedClassify loginType',
  ).gives<{ rows?: RebateLine[] }>(''),
  rsRbAppSheet_queryAppRsRbCashedByRowId_POST: json(
    '/rsRbAppSheet/queryAppRsRbCashedByRowId',
    'ssoLoginToken unionId customerCode rowId cashedClassify loginType',
  ).gives<{ rows?: RebateLine[] }>(''),
  rsRbAppSheet_queryAppRsOcRbSheetByRowId_POST: json(
    '/rsRbAppSheet/queryAppRsOcRbSheetByRowId',
    'ssoLoginToken unionId customerCode rowId _loading loginType',
  ).gives<{ rsOcRbSheet?: PolicySheet; attr3?: string }>(''),
  rsRbAppSheet_queryAppCfRbDetailByRowId_POST: json(
    '/rsRbAppSheet/queryAppCfRbDetailByRowId',
    'ssoLoginToken unionId customerCode rowId _loading loginType',
  ).gives<{ rows: CheckSheet }>(''),
  rsRbAppSheet_doAppRsRbCreateAndSign_POST: json(
    '/rsRbAppSheet/doAppRsRbCreateAndSign',
    'ssoLoginToken unionId customerCode typeCode docType rowId ssqReturnUrl method loginType',
  ).gives<{ url: string }>(''),
  rsRbAppSheet_doAppCfRbCreateAndSign_POST: json(
    '/rsRbAppSheet/doAppCfRbCreateAndSign',
    'ssoLoginToken unionId customerCode typeCode docType rowId ssqReturnUrl method loginType',
  ).gives<{ url: string }>(''),
  rsRbAppSheet_getAppSignatureViewSsq_POST: json(
    '/rsRbAppSheet/getAppSignatureViewSsq',
    'ssoLoginToken unionId customerCode docType rowId typeCode caFid method loginType',
  ).gives<{ url: string }>(''),
});
