import { EStatementClient as api, finance } from '../../../api';
import type { Id } from '../../../api/records/common';
import { money, number } from '../../../ComponentLibrary';

type Amount = number | string;

/** What the dealer owes an organisation at the end of a month, and how it came to that. */
export interface FundSheet {
  rowId: Id;
  sheetNo: string;
  statusFlag?: Id;
  rsUnitName?: string;
  customerName?: string;
  publicDate?: string;
  currencyName?: string;
  prfcName?: string;
  periodEndDate?: string;
  caFid?: string;
  arInit?: Amount;
  arDebit?: Amount;
  arCredit?: Amount;
  arOther?: Amount;
  arBalance?: Amount;
  /** Sent and not invoiced; sent back and not refunded. */
  sniAmt?: Amount;
  rnrAmt?: Amount;
  diffAmt?: Amount;
  invoiceDiffDebit?: Amount;
  invoiceDiffCredit?: Amount;
  incomeDiffDebit?: Amount;
  incomeDiffCredit?: Amount;
  sniDebit?: Amount;
  sniCredit?: Amount;
  rnrDebit?: Amount;
  rnrCredit?: Amount;
}

export interface LedgerLine {
  voucherDate?: string;
  /** "10" invoiced, "20" paid, "30" anything else. */
  businessType?: Id;
  voucherNo?: string;
  digest?: string;
  debit?: Amount;
  credit?: Amount;
}

export const fundSheet = async (sheetId: Id): Promise<FundSheet> => {
  const { rsFtSheet } = await finance(api.rsFtAppSheet_queryAppRsFtSheetByRowId_POST, {
    sheetId,
    _loading: true,
  });
  return rsFtSheet;
};

/** What one party's figures come to, with what is under way and where the two differ. */
export const figuresOf = (sheet: FundSheet) => ({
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
export function amountsOf({ businessType, debit = 0, credit = 0 }: LedgerLine): Amount[] {
  if (`${businessType}` === '10') return [debit];
  if (`${businessType}` === '20') return [credit];
  if (`${businessType}` !== '30') return [];
  const moved = [debit, credit].filter(Number);
  return moved.length ? moved : [0];
}
