import { EStatementClient as api, finance } from '../../../api';
import type { Id } from '../../../api/records/common';
import type { FundSheet, LedgerLine } from '../../../api/records/statements';
import { money, toNumber } from '../../../ComponentLibrary';

export const loadFundSheet = async (sheetId: Id) => {
  const { rsFtSheet } = await finance(api.rsFtAppSheet_queryAppRsFtSheetByRowId_POST, {
    sheetId,
    _loading: true,
  });
  return rsFtSheet;
};

/**
 * One party's balance, corrected by deliveries and returns that aren't invoiced yet, and the
 * differences from the other party.
 */
export const fundFigures = (sheet: Partial<FundSheet>) => ({
  arBalance: money(sheet.arBalance),
  sniAmt: money(sheet.sniAmt),
  rnrAmt: money(sheet.rnrAmt),
  amount: money(toNumber(sheet.arBalance) + toNumber(sheet.sniAmt) - toNumber(sheet.rnrAmt)),
  invoice: money(toNumber(sheet.invoiceDiffDebit) - toNumber(sheet.invoiceDiffCredit)),
  notInvoice: money(toNumber(sheet.incomeDiffDebit) - toNumber(sheet.incomeDiffCredit)),
  delivery: money(toNumber(sheet.sniDebit) - toNumber(sheet.sniCredit)),
  returnvariance: money(toNumber(sheet.rnrDebit) - toNumber(sheet.rnrCredit)),
  diffAmt: money(sheet.diffAmt),
});

/**
 * The unformatted amounts: the debit of invoices (10), the credit of payments (20), and of
 * everything else (30) both, without those that are 0.
 */
export function amountsOf({ businessType, debit = 0, credit = 0 }: LedgerLine): Id[] {
  if (`${businessType}` === '10') return [debit];
  if (`${businessType}` === '20') return [credit];
  if (`${businessType}` !== '30') return [];
  const nonZeroAmounts = [debit, credit].filter(Number);
  return nonZeroAmounts.length ? nonZeroAmounts : [0];
}
