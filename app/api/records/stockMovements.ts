import type { Id } from './common';

/** A movement into or out of the dealer's warehouses. */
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

/** A movement into or out of the shared warehouses. */
export interface SharedStockMovement {
  materialmodel: string;
  color?: string;
  /** The reason for the movement. */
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

/** The stock in the shared warehouses at the beginning and at the end of a period. */
export interface SharedStockBalance {
  ownername: string;
  qualitylvName?: string;
  orgName: string;
  materialGroupName?: string;
  materialmodel?: string;
  color?: string;
  warehouseName?: string;
  /** Quantities: at the beginning, at the end, received, and sent. */
  bgnqty?: Id;
  endqty?: Id;
  inqty?: Id;
  outqty?: Id;
}
