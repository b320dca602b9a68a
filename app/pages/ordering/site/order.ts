import type { Id } from '../../../api/records/common';
import type { Balance, ZoneLine } from '../../../api/records/orderForms';
import type { MakerOrderFields } from '../../../business/order/maker';
import type { Order, OrderLine } from '../../../business/order/order';
import type { Invoice } from './invoice';

export interface Params {
  /** Id of the building site. */
  mainId: Id;
  /** A JSON list with the building site and its selected lines. */
  shopSelected?: string;
}

export interface SiteOrderLine extends OrderLine {
  /** The agreed terms. */
  agreed: ZoneLine;
  /** The quantity was selected on the previous page. */
  fixed: boolean;
}

/** The agreed pieces that aren't ordered yet. */
export const agreedPiecesLeft = ({ amount, buyCount }: ZoneLine) =>
  Number(amount) - (Number(buyCount) || 0);

/** An order from the maker for a building site. */
export interface SiteOrder extends Order<SiteOrderLine>, MakerOrderFields {
  projectId: Id;
  balance: Balance;
  /** Whether delivery to an end user is charged separately. */
  charged: boolean;
  /** The requested delivery date, and the latest possible one. */
  endDate: string;
  latest: string;
  /** Whether rebates can be used. That depends on the kind of trade. */
  hasRebate: boolean;
  invoice: Invoice;
}
