import { EStatementClient as api, finance } from '../../../api';
import type { Id } from '../../../api/records/common';
import type { FundSheet, LedgerLine } from '../../../api/records/statements';
import { money, number } from '../../../ComponentLibrary';

export const fundSheet = async (sheetId: Id) => {
  const { rsFtSheet } = await finance(api.rsFtAppSheet_queryAppRsFtSheetByRowId_POST, {
    sheetId,
    _loading: true,
  });
  return rsFtSheet;
};

/** What one party's figures come to, with what is under way and where the two differ. */
export const fundFigures = (sheet: Partial<FundSheet>) => ({
  arBalance: money(sheet.arBalance),
  sniAmt: money(sheet.sniAmt),
  rnrAmt: money(sheet.rnrAmt),
  amount: money(number(sheet.arBalance) + number(sheet.sniAmt) - number(sheet.rnrAmt)),
  invoice: money(number(sheet.invoiceDiffDebit) - number(sheet.invoiceDiffCredit)),
  notInvoice: money(number(sheet.incomeDiffDebit) - number(sheet.incomeDiffCredit)),
  delivery: money(number(sheet.sniDebit) - number(sheet.sniCredit)),
  returnvariance: money(number(sheet.rnrDebit) - number(sheet.rnrCredit)),
  diffAmt: money(sheet.diffAmt),
});

/** As they came: what was invoiced, what was paid, and of all else whatever isn't nothing. */
export function amountsOf({ businessType, debit = 0, credit = 0 }: LedgerLine): Id[] {
  if (`${businessType}` === '10') return [debit];
  if (`${businessType}` === '20') return [credit];
  if (`${businessType}` !== '30') return [];
  const moved = [debit, credit].filter(Number);
  return moved.length ? moved : [0];
}
