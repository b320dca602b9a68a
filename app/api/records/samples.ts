import type { Id, RegionFields } from './common';

/** A machine that is, should be or was on display in a store. */
export interface SampleLine extends RegionFields {
  workOrderDetailNo: string;
  modeName: string;
  baseMatklName?: string;
  productId?: Id;
  machineSn?: string;
  storeCode?: Id;
  storeName?: string;
  storeKdvCode?: string;
  storeOrderStatus: string;
  /** "T": it is being removed from the store. */
  isYjDown?: 'T' | 'F';
  isEnjoyPolicy?: 'T' | 'F';
  qvzSyStartDate?: string;
  qvzSyEndDate?: string;
  startDate?: string;
  yjCheckPicture?: string;
  yjCheckPictureHref?: string;
  errMsg?: string;
  /** 1: a repair can be reported; 2: a repair was reported. */
  button?: Id;
  sourceStockId?: Id;
  /** The sales organisation that it comes from. */
  fgsCode?: string;
  address?: string;
  kdvOrderCode?: string;
}

export interface SampleRepair extends RegionFields {
  yjId: Id;
  orgCode?: string;
  productId?: Id;
  productCode: string;
  yjStatus: Id;
  yjStatusName: string;
  shopId?: Id;
  shopName?: string;
  userName?: string;
  userPhone?: string;
  userAddress?: string;
  buyDate?: Id;
  bodyCode?: string;
  describe?: string;
  scripUrl?: string;
  reportDateStr?: string;
  reportCode?: string;
  checkPeople?: string;
  rejectReason?: string;
  serviceName?: string;
  managerName?: string;
  servicePhone?: string;
  endTime?: Id;
  cancelTime?: Id;
  cancelReason?: string;
}

/** The stores of a dealer, and the dealer's name and codes. */
export interface DisplayStores {
  list?: unknown;
  custmerCode?: string;
  custmerMdmCode?: string;
  custmerName?: string;
}

/** A model that a store has sold but doesn't have on display. */
export interface UnshownModel {
  zzprdmodel: string;
  matklName?: string;
}
