import type { Id } from './common';

/** A product of a return of damaged machines, with the maker's decision. */
export interface DefectLine {
  productModel: string;
  color?: string;
  batch?: string;
  prdMatnrId?: Id;
  prdMatnrName?: string;
  wmrWarehouse?: string;
  wmrWarehouseName?: string;
  brand?: string;
  loadVolume?: number;
  qty?: number;
  discountNum?: number;
  agreeReturnNum?: number;
  disagreeReturnNum?: number;
}

/** Damaged machines that a dealer, or one of its distributors, returns to the maker. */
export interface DefectReturn {
  id: Id;
  serialCode: string;
  crmStatus: string;
  crmStatusName: string;
  /** Which side created it. */
  creator_type?: string;
  cancelFlag?: string;
  /** "分销商退残": of a distributor. */
  salesType?: string;
  detailList?: DefectLine[];
  orgName?: string;
  matklName?: string;
  pickUpOrg?: string;
  rebackText?: string;
  officeName?: string;
  createPeople?: string;
  creator?: string;
  customerName?: string;
  proposerName?: string;
  proposerTel?: string;
  reAddress?: string;
  applyDate?: string;
  orderSourceName?: string;
  /** The settlement document, and its status. */
  jsdCode?: string;
  jsdStatus?: string;
  delegationCode?: string;
  regectReason?: string;
  auditRemark?: string;
}

export interface DefectMachine {
  machineNum?: string;
  crmCode?: string;
  identifyDate?: string;
  reMachineName?: string;
  discount?: string;
  remarks?: string;
  specialFlag?: string;
  duplicateCause?: string;
  reportInstallCode?: string;
  reportInstallStatus?: string;
}

/** The result of a look-up for a machine by one of its codes. */
export interface VerifiedMachine {
  machineCodeList?: Id[];
  /** "true": it has been returned before. */
  manyTimesReturn?: unknown;
  duplicateRecord?: unknown;
  returnTypeId?: Id;
  finishTime?: string;
}

/** A return with its machines, grouped by model, material and warehouse. */
export interface DefectDetail {
  salesDefective?: DefectReturn;
  itemList?: Record<string, DefectMachine[]>;
}

/** The data of a new application; the lists are options. */
export interface DefectOffers {
  uuid?: string;
  defectiveProductModel?: { customerName?: string; proposerName?: string; proposerTel?: string };
  custList?: unknown;
  orgList?: unknown;
  edtList?: unknown;
}
