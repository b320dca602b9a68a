import type { Id } from '../../../api/records/common';
import type { Balance, ZoneLine } from '../../../api/records/orderForms';
import type { MakerOrderFields } from '../../../business/order/maker';
import type { Order, OrderLine } from '../../../business/order/order';
import type { Invoice } from './invoice';

export interface Params {
  /** The project. */
  mainId: Id;
  /** The same with the lines that are wanted, written as a list of one. */
  shopSelected?: string;
}

export interface SiteOrderLine extends OrderLine {
  /** What was agreed. */
  agreed: ZoneLine;
  /** Its quantity was decided on the page before. */
  fixed: boolean;
}

/** An order from the maker for one building site, before it is placed. */
export interface SiteOrder extends Order<SiteOrderLine>, MakerOrderFields {
  projectId: Id;
  balance: Balance;
  /** Its way to an end user is charged by itself. */
  charged: boolean;
  /** Until when it is to be delivered, and until when it can be. */
  endDate: string;
  latest: string;
  /** Only some kinds of trade know rebates. */
  hasRebate: boolean;
  invoice: Invoice;
}
