import type { Id, RegionFields } from './common';

/** A row of the dealer's stores; flags are "1" and "0". */
export interface Store extends Omit<RegionFields, 'districtCode' | 'districtName'> {
  shopId: Id;
  shopKdvCode: string;
  shopFullName: string;
  fullName?: string;
  countyCode?: string;
  countyName?: string;
  shAddress?: string;
  img?: string;
  isMe?: boolean;
  lastyearSales?: number | string;
  /** Kilometres from the position in the request. */
  distance?: number | string;
  longitude?: number | string;
  latitude?: number | string;
  matkls?: string[];
  isSpecialShop?: string;
  isSinkChannel?: string;
  managerTels?: string[];
}

/** A member of a store's staff. */
export interface StoreContact {
  positionName?: string;
  name?: string;
  tel?: Id;
}

/** A store with the data that the dealer entered. */
export interface StatedStore
  extends Partial<Pick<Store, 'fullName' | 'shAddress' | 'longitude' | 'latitude'>>,
    Omit<RegionFields, 'districtCode' | 'districtName'> {
  id?: Id;
  searchTerm?: string;
  countyCode?: string;
  countyName?: string;
  managerName?: string;
  managerTel?: string;
  remark?: string;
  isSinkShop?: Id;
}

/** A new store with the result of its approval. */
export interface AddedStore {
  checkStatus?: string;
  custAddShopReqDto?: StatedStore;
}

export interface ModelSales {
  modelCode: string;
  sumSales: Id;
  sumPrice: Id;
  materialGroupName: string;
}

/** A store's total sales. */
export interface SoldInStore {
  sumSales?: Id;
  sumPrice?: Id;
}

/** The data of a product family in a store. */
export type StoreArchive = Partial<
  Record<
    | ('materialGroupName' | 'shopLevelName' | 'brandCode' | 'shopArea' | 'sample' | 'highSample')
    | ('highProportion' | 'yearSum' | 'lastPlaceCost' | 'lastPlaceTime')
    | ('lastStationCost' | 'lastStationTime'),
    Id
  >
>;

export interface StoreRank {
  rankTotal?: Id;
  rankSqeAmt?: Id;
  rankSqeQty?: Id;
  increaseAmtRank?: Id;
  increaseQtyRank?: Id;
}

export interface ApprovalStep {
  activityName: string;
  isFinish?: Id;
}

/** The service providers of a specialty store, with their customers' ratings. */
export interface ServiceProvider {
  serviceProviderName: string;
  storeServiceProviderManagerList?: {
    serviceProviderManagerName: string;
    serviceProviderManagerPhone: string;
  }[];
  storeServiceProviderNpsList?: {
    serviceProviderManufacturer: string;
    serviceProviderNps?: number;
  }[];
}
