import type { Id } from './common';

/** A payment that has reached the maker, and that the dealer has to claim. */
export interface Receipt {
  id: Id;
  billno: string;
  /** "account" and "pos" for transfers; a bill otherwise. */
  ruvi_flowstatus: string;
  /** A name in the list, a code on the detail page. */
  claimstatus: string;
  reamount?: Id;
  unclaimamount?: Id;
  accountbank?: string | { bankaccountnumber?: string };
  oppbanknumber?: string;
  oppunit?: string;
  tradetime?: string;
  tradedetailno?: string;
}

export interface ReceiptClaim {
  e_claimtype?: Id;
  e_actamt?: Id;
  ruvi_e_product?: { name?: string };
  /** "N" for machines that are sold, any other for samples. */
  ruvi_debeitrange?: string;
  ruvi_agency?: { name?: string };
  e_claimperson?: { name?: string };
  e_modifytime?: string;
}

/** A receipt with the further fields of its detail page. */
export interface FullReceipt extends Receipt {
  ruvi_draftbilltype?: string;
  ruvi_draftbillexpiredate?: string;
  ruvi_drawername?: string;
  ruvi_acceptername?: string;
  saleorg?: { number?: string };
  entryentity?: ReceiptClaim[];
}

export interface ReceiptAnswers {
  /** May have no list if nothing was found. */
  queryNoticeBills: { datas?: Receipt[]; pagecount?: number } | undefined;
  getNoticeBill: FullReceipt;
  genClaimBill: unknown;
}

/** The options for the lines of a claim. Each text contains JSON. */
export type ClaimChoices = Partial<
  Record<'orgData' | 'maktlData' | 'baseData' | 'financeData', string>
>;
