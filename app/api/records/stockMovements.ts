import type { Id } from './common';

/** What has come into the dealer's warehouses, or left them. */
export interface StockMovement {
  model: string;
  colour?: string;
  transactionType: string;
  btransQty: Id;
  warehouseName: string;
  invStatusName?: string;
  invStatusTypeName?: string;
  transactionTime?: string;
  stvNum?: string;
  price?: Id;
  supplierName?: string;
  orgName?: string;
  operator?: string;
  dataSource?: string;
}

/** The same in the shared warehouses. */
export interface SharedStockMovement {
  materialmodel: string;
  color?: string;
  /** What it was for. */
  biztypename: string;
  baseqty: Id;
  warehousename: string;
  qualitylvName?: string;
  invtypename?: string;
  invstatusname?: string;
  pricegroupname?: string;
  biztime?: string;
  billno?: string;
  orgname?: string;
}

/** What lay in the shared warehouses when a period began, and when it ended. */
export interface SharedStockBalance {
  ownername: string;
  qualitylvName?: string;
  orgName: string;
  materialGroupName?: string;
  materialmodel?: string;
  color?: string;
  warehouseName?: string;
  /** What there was, what there is, and what came and left in between. */
  bgnqty?: Id;
  endqty?: Id;
  inqty?: Id;
  outqty?: Id;
}
