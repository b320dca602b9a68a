import type { Id } from './common';

/** A line of a dealer's stock: the pieces of a product with the same grade in the same warehouse. */
export interface StockRow {
  productCode: Id;
  productName?: string;
  model: string;
  zzprdmodel?: string;
  colour?: string;
  /** Contains the codes of its badges. */
  productLabel?: string;
  brandName?: string;
  uom?: string;
  /** The material code of the model. */
  modelSap?: string;
  /** Some lists have `materialCode`, others `material`. */
  materialCode?: string;
  material?: string;
  dmsProductModel?: { materialCode?: string };
  materialGroupCode?: Id;
  materialGroupName?: string;
  priceGroupNumber?: Id;
  priceGroupName?: string;
  orgCode?: Id;
  orgName?: string;
  wmrWarehouse?: Id;
  wmrWarehouseName?: string;
  wmrWarehouseType?: Id;
  warehouseName?: string;
  /** Its grade, and the type of price difference that comes with it. */
  wmrInvStatusName?: string;
  invStatusId?: Id;
  invStatusName?: string;
  invStatusType?: Id;
  invStatusTypeName?: string;
  invTypeName?: string;
  /** Available, in stock, and reserved. */
  bigQty?: Id;
  totalBig?: Id;
  bigQtyLock?: Id;
  ownerNumber?: Id;
  ownerName?: string;
  isChooseOwnerNumber?: boolean | Id;
  inInvDate?: string;
  /** Volume of one piece in m³. */
  volume?: number;
  /** Sold as a set of several pieces. */
  taoji?: boolean | Id;
  /** The retail price, if the request asked for it. */
  xsjg?: Id;
  /** The operation that returned it. */
  defaultUrl?: 'findMaterialInventoryList' | 'findMobileSingleMaterialInvList' | 'findSampleNoPage';
  /** Only for samples: their store and status. */
  storeCode?: string;
  alertInvStatus?: string;
  alertInvStatusType?: string;
  upWorkOrderDetailNo?: string;
  machineSn?: string;
}

/** A scanned machine. It gets an id once the back end has saved it. */
export interface CountedMachine {
  id?: Id;
  barCode: string;
  outTime?: string;
}

/** Pieces of a product in one warehouse that must be counted. */
export interface CountLine {
  id: Id;
  /** 1: frozen until the pieces are counted. */
  status: Id;
  item?: CountedMachine[];
}

/** Goods that are counted machine by machine. */
export interface StockCount extends CountLine {
  model: string;
  invStatusName?: string;
  wmrInvStatusName?: string;
  /** Quantities: to be counted in total, still frozen, and released. */
  totalQty: Id;
  djQty?: Id;
  jdQty?: Id;
  materialGroupName?: string;
  warehouseName?: string;
}

/** Stock that is reserved for a document, and still in the warehouse. */
export interface StockReservation extends StockRow {
  documentNum: string;
  createDate: string;
}
