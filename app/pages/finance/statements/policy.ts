import { EStatementClient as api, finance } from '../../../api';
import type { Id } from '../../../api/records/common';

/** What the maker still has to pay back of its rebates, at the end of a month. */
export interface PolicySheet {
  sheetNo?: string;
  statusFlag?: Id;
  rsUnitName?: string;
  customerName?: string;
  prfcName?: string;
  periodEndDate?: string;
  currencyName?: string;
  rsUserName?: string;
  caFid?: string;
  ssqBind?: Id;
  rbBalance?: Id;
  rbInit?: Id;
  rbDebit?: Id;
  rbCredit?: Id;
  diffAmt?: Id;
  adjustBalance?: Id;
}

interface Totals {
  curConfirmedSum?: Id;
  cashedSum?: Id;
  otherCashedSum?: Id;
}

export async function policySheet(rowId: Id): Promise<{ sheet: PolicySheet; totals: Totals }> {
  const { rsRbSheet } = await finance(api.rsRbAppSheet_queryAppRsRbDetailByRowId_POST, { rowId });
  const { rsRbSheet: sheet, ...totals } = rsRbSheet ?? {};
  return { sheet: sheet ?? {}, totals };
}

/** The confirmation of the rebates of one month. */
interface CheckSheet {
  docNo?: string;
  statusFlag?: Id;
  createdDate?: string;
  rsYear?: Id;
  periodIdx?: Id;
  prfcName?: string;
  currencyName?: string;
  rsUnitName?: string;
  rsUserName?: string;
  fiBookCode?: string;
  customerName?: string;
  customerCode?: string;
  portalUserName?: string;
  policyName?: string;
  remark?: string;
  rbAmt?: Id;
  diffAmt?: Id;
  adjustAmt?: Id;
  caFid?: string;
}

export async function checkSheet(rowId: Id): Promise<CheckSheet> {
  const { rows } = await finance(api.rsRbAppSheet_queryAppCfRbDetailByRowId_POST, {
    rowId,
    _loading: false,
  });
  return rows;
}

export const periodOf = ({ rsYear = '', periodIdx = '' }: CheckSheet) => `${rsYear}-${periodIdx}`;
