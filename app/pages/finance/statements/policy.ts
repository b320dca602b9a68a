import { EStatementClient as api, finance } from '../../../api';
import type { Id } from '../../../api/records/common';
import type { CheckSheet, PolicySheet, RebateTotals } from '../../../api/records/statements';

export async function loadPolicySheet(
  rowId: Id,
): Promise<{ sheet: PolicySheet; totals: RebateTotals }> {
  const { rsRbSheet } = await finance(api.rsRbAppSheet_queryAppRsRbDetailByRowId_POST, { rowId });
  const { rsRbSheet: sheet, ...totals } = rsRbSheet ?? {};
  return { sheet: sheet ?? {}, totals };
}

export async function loadCheckSheet(rowId: Id) {
  const { rows } = await finance(api.rsRbAppSheet_queryAppCfRbDetailByRowId_POST, {
    rowId,
    _loading: false,
  });
  return rows;
}

export const statementMonth = ({ rsYear = '', periodIdx = '' }: CheckSheet) =>
  `${rsYear}-${periodIdx}`;
