import type { Id } from './common';

/** A monthly statement between maker and dealer, as lists show it: each kind has some of these fields. */
export interface MonthlyStatement {
  rowId: Id;
  /** 1 new, 2 to confirm, 3 confirmed, 4 confirmed by hand, 5 void, "A" signed, "C" closed. */
  statusFlag: Id;
  rsUnitName?: string;
  customerName?: string;
  prfcName?: string;
  /** 0: sealed with a USB key on a PC, not signed in the app. */
  ssqBind?: Id;
  /** For statements of the dealer's debt for a month. */
  sheetNo?: string;
  rsYear?: Id;
  periodIdx?: Id;
  arBalance?: number;
  /** For statements of rebates that are confirmed but not yet paid out. */
  periodEndDate?: string;
  rbBalance?: number;
  /** For confirmations of one policy's rebate. */
  docNo?: string;
  policyName?: string;
  sendTime?: string;
  adjustAmt?: number;
}

/** A month's stock statement that is overdue, and for how many days. */
export interface OverdueStatement {
  sheetNo: string;
  days: Id;
}

/** The dealer's debt to an organisation at the end of a month, and how it was calculated. */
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
  arInit?: Id;
  arDebit?: Id;
  arCredit?: Id;
  arOther?: Id;
  arBalance?: Id;
  /** Amounts of goods sent but not invoiced, and returned but not refunded. */
  sniAmt?: Id;
  rnrAmt?: Id;
  diffAmt?: Id;
  invoiceDiffDebit?: Id;
  invoiceDiffCredit?: Id;
  incomeDiffDebit?: Id;
  incomeDiffCredit?: Id;
  sniDebit?: Id;
  sniCredit?: Id;
  rnrDebit?: Id;
  rnrCredit?: Id;
}

export interface LedgerLine {
  voucherDate?: string;
  /** "10" invoiced, "20" paid, "30" anything else. */
  businessType?: Id;
  voucherNo?: string;
  digest?: string;
  debit?: Id;
  credit?: Id;
}

/** The rebates that the maker still owes the dealer at the end of a month. */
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

export interface RebateTotals {
  curConfirmedSum?: Id;
  cashedSum?: Id;
  otherCashedSum?: Id;
}

/** The confirmation of the rebates of one month. */
export interface CheckSheet {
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

/** A confirmed rebate, or a rebate that was deducted from an order. */
export interface RebateLine {
  rbNo?: string;
  policyName?: string;
  rbAmt?: Id;
  cashDate?: string;
  cashAmt?: Id;
  orderNo?: string;
  taxInvoiceNo?: string;
  cashedDesc?: string;
}

export type VoucherLine = Partial<
  Record<
    | 'orderNo'
    | 'invoiceDate'
    | 'taxInvoiceNo'
    | 'qty'
    | 'materialModel'
    | 'siglePrice'
    | 'sigleRbAmt'
    | 'invoicePrice'
    | 'totalRbAmt'
    | 'invoiceAmt'
    | 'voucherDate'
    | 'rsYear'
    | 'periodIdx'
    | 'voucherNo'
    | 'digest'
    | 'incomeAmt',
    Id
  >
>;

/** A monthly statement of the dealer's goods in a shared warehouse. */
export interface StockStatement {
  rowId: Id;
  sheetNo: string;
  /** 2: the dealer has to confirm it; "A": both have agreed. */
  statusFlag: Id;
  whName?: string;
  periodEndDate?: string;
  publicDate?: string;
  customerCode?: string;
  customerName?: string;
  /** The organisation that confirms the statement, its centre, and the product family. */
  rsUnitName?: string;
  fscName?: string;
  prfcName?: string;
}

/** The stock of a product family in a month. */
export interface StockBalance {
  prfcName?: string;
  /** Quantities: at the beginning, received, sent, at the end, and agreed at the end. */
  qcStock?: Id;
  tcInStock?: Id;
  tcOutStock?: Id;
  qmStock?: Id;
  adjustQmStock?: Id;
}

/** The stock of one model in a month. */
export interface ModelBalance extends StockBalance {
  mastnName?: string;
  modelName?: string;
  colorname?: string;
  wmrBatch?: string;
}
