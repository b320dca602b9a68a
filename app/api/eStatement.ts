import { secondaryPolicy } from '../core/request/policies';
import { endpoints, json } from './endpoints';

/** The odd spellings are the back end's own. */
export const eStatementEndpoints = endpoints('rqkhost', secondaryPolicy, {
  rsFtAppSheet_doListJson_POST: json(
    '/rsFtAppSheet/doListJson',
    'ssoLoginToken unionId customerCode _loading rows tabType page loginType',
  ),
  rsFtAppSheet_queryAppRsFtSheetByRowId_POST: json(
    '/rsFtAppSheet/queryAppRsFtSheetByRowId',
    'ssoLoginToken unionId customerCode sheetId _loading loginType',
  ),
  rsFtAppSheet_doAppRsFtThreecolumnListJson_POST: json(
    '/rsFtAppSheet/doAppRsFtThreecolumnListJson',
    'ssoLoginToken unionId customerCode sheetId businessType page loginType',
  ),
  rsFtAppSheet_doAppRsFtInvoiceListJson_POST: json(
    '/rsFtAppSheet/doAppRsFtInvoiceListJson',
    'ssoLoginToken unionId customerCode sheetId voucherNo page loginType',
  ),
  rsFtAppSheet_doAppRsFtIncomeListJson_POST: json(
    '/rsFtAppSheet/doAppRsFtIncomeListJson',
    'ssoLoginToken unionId customerCode sheetId voucherNo page loginType',
  ),
  rsFtAppSheet_doAppRsFtShipNoInvoiceListJson_POST: json(
    '/rsFtAppSheet/doAppRsFtShipNoInvoiceListJson',
    'ssoLoginToken unionId customerCode sheetId voucherNo page loginType',
  ),
  rsFtAppSheet_doAppRsFtReturnNoRefundListJson_POST: json(
    '/rsFtAppSheet/doAppRsFtReturnNoRefundListJson',
    'ssoLoginToken unionId customerCode sheetId voucherNo page loginType',
  ),
  rsFtAppSheet_queryAppRsOcFtSheetByRowId_POST: json(
    '/rsFtAppSheet/queryAppRsOcFtSheetByRowId',
    'ssoLoginToken unionId customerCode sheetId _loading loginType',
  ),
  rsFtAppSheet_doAppRsFtCreateAndSign_POST: json(
    '/rsFtAppSheet/doAppRsFtCreateAndSign',
    'ssoLoginToken unionId customerCode typeCode docType rowId ssqReturnUrl method loginType',
  ),

  rsRbAppSheet_queryAppRsRbSheetList_POST: json(
    '/rsRbAppSheet/queryAppRsRbSheetList',
    'ssoLoginToken unionId customerCode _loading rows page loginType',
  ),
  rsRbAppSheet_queryAppCfRbSheetList_POST: json(
    '/rsRbAppSheet/queryAppCfRbSheetList',
    'ssoLoginToken unionId customerCode _loading rows page loginType',
  ),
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
  ),
  rsRbAppSheet_queryAppCurConfirmedByRowId_POST: json(
    '/rsRbAppSheet/queryAppCurConfirmedByRowId',
    'ssoLoginToken unionId customerCode rowId cashedClassify loginType',
  ),
  rsRbAppSheet_queryAppRsRbCashedByRowId_POST: json(
    '/rsRbAppSheet/queryAppRsRbCashedByRowId',
    'ssoLoginToken unionId customerCode rowId cashedClassify loginType',
  ),
  rsRbAppSheet_queryAppRsOcRbSheetByRowId_POST: json(
    '/rsRbAppSheet/queryAppRsOcRbSheetByRowId',
    'ssoLoginToken unionId customerCode rowId _loading loginType',
  ),
  rsRbAppSheet_queryAppCfRbDetailByRowId_POST: json(
    '/rsRbAppSheet/queryAppCfRbDetailByRowId',
    'ssoLoginToken unionId customerCode rowId _loading loginType',
  ),
  rsRbAppSheet_doAppRsRbCreateAndSign_POST: json(
    '/rsRbAppSheet/doAppRsRbCreateAndSign',
    'ssoLoginToken unionId customerCode typeCode docType rowId ssqReturnUrl method loginType',
  ),
  rsRbAppSheet_doAppCfRbCreateAndSign_POST: json(
    '/rsRbAppSheet/doAppCfRbCreateAndSign',
    'ssoLoginToken unionId customerCode typeCode docType rowId ssqReturnUrl method loginType',
  ),
  rsRbAppSheet_getAppSignatureViewSsq_POST: json(
    '/rsRbAppSheet/getAppSignatureViewSsq',
    'ssoLoginToken unionId customerCode docType rowId typeCode caFid method loginType',
  ),
});
