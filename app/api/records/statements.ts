import type { Id } from './common';

interface Statement {
  rowId: Id;
  /** 1 new, 2 to confirm, 3 confirmed, 4 confirmed by hand, 5 void, "A" signed, "C" closed. */
  statusFlag: string | number;
  rsUnitName?: string;
  customerName?: string;
  prfcName?: string;
  /** 0: sealed with a USB key on a PC, not signed in the app. */
  ssqBind?: string | number;
}

/** What the dealer owes for a month. */
export interface FundStatement extends Statement {
  sheetNo: string;
  rsYear?: string | number;
  periodIdx?: string | number;
  arBalance?: number;
}

/** Rebates confirmed and not yet paid out. */
export interface PolicyStatement extends Statement {
  sheetNo: string;
  periodEndDate?: string;
  rbBalance?: number;
}

/** The confirmation of one policy's rebate. */
export interface PolicyCheck extends Statement {
  docNo: string;
  policyName?: string;
  sendTime?: string;
  adjustAmt?: number;
}

/** A month's stock that the dealer hasn't confirmed in time, and for how many days. */
export interface OverdueStatement {
  sheetNo: string;
  days: Id;
}
