import type { Id } from './common';

/** A shop's payment details, field by field. */
export type PayeeEntries = Record<string, string | undefined>;

/** The mall's answer; for a new shop it is empty. */
export interface StatedPayee {
  invoiceInfoMap?: PayeeEntries;
  cpcnInfoMap?: PayeeEntries;
  companyAttestMap?: PayeeEntries;
  type?: unknown;
  status?: number | string;
  cpcnStatus?: number | string;
  rejectReason?: string;
}

/** A kind of notice from headquarters to the shops. */
export interface O2OArticleCategory {
  id: Id;
  name: string;
  level?: Id;
  typeId?: number;
  noRead?: number;
  updatedAt?: string;
  content?: string;
}

/** A notice from headquarters with its content. */
export interface O2OArticle {
  velmoraMenu?: { name?: string };
  name?: string;
  updatedAt?: string;
  readTime?: number;
  content?: string;
}

/** A notice from headquarters in a list. */
export interface O2OArticleItem {
  id: Id;
  name?: string;
  /** "0": not read yet. */
  status?: Id;
  updatedAt?: string;
  orgName?: string;
  /** A page of the mall. */
  url?: string;
}

/** The status of a shop's payment account. */
export interface MallAccountStatus {
  isOpenAccountSuccess?: boolean;
  /** A bank card is bound. */
  bankStatus?: boolean;
  /** 0: there is no pay password yet. */
  payStatus?: number | string;
  /** "0" has pages of its own. */
  businessType?: number | string;
}

/** The mall's money, in hundredths of a yuan. */
export interface MallWalletAmount {
  usableAmount?: number | string;
  allUnsettledAmount?: number | string;
  unsettledAmount?: number | string;
}
