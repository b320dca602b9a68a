import type { Id } from './common';
import type { Store } from './stores';

/** A finished visit, as lists show it. */
export interface StoreVisit extends Partial<Record<`img${1 | 2 | 3 | 4 | 5}`, string>> {
  id: Id;
  userName?: string;
  storeCode: string;
  storeName: string;
  storeAddress?: string;
  signAddress?: string;
  signTime?: string;
  /** "T": it didn't end properly. */
  invalid?: string;
  /** "T" passed, "F" failed. */
  xjResult?: string;
}

/** A store that wasn't visited yet this month. */
export type DueStore = Store & { address?: string };

/** The progress of a month's visits. */
export interface VisitMonth {
  /** The number of stores to visit, and of visited stores. */
  shouldCheckIn?: number;
  checkIn?: number;
  noCheckList?: DueStore[];
}

/** Also contains the addresses of the photos: `doorImg1`, `boothImg2`… */
export type VisitDetail = Partial<
  Record<
    | 'storeName'
    | 'storeAddress'
    | 'submiterAddress'
    | 'addTime'
    | 'userName'
    | 'recoveryStatus'
    | 'recoveryAddress'
    | 'mem',
    string
  >
>;

/** The result of a visit, and the repairs that followed. */
export interface VisitResult {
  checkResult?: string;
  checkTime?: string;
  listStandard?: { contentRead?: string; ispass?: string }[];
  /** The people who have to fix the failed points, and their reports. */
  storeProComplaintModel?: Record<
    'proType' | 'proContent' | 'creatorName' | 'dutyUserName',
    string
  >;
  storeProPlanModel?: Record<'creatorName' | 'createDate' | 'planConent', string> & {
    imgList?: { imgName?: string }[];
  };
}

/** The number of visits, and of days with visits. */
export interface VisitCounts {
  signCount?: number;
  signDay?: number;
}

/** An item that the maker checks in stores, with its standards. */
export interface CheckProject {
  checkProject: string;
  listStandar?: { id: Id; standard: string; contentRead?: string }[];
}

/** The failed points of a store's inspection. */
export interface FailedCheck {
  storeName?: string;
  checkTime?: string;
  checkUserName?: string;
  listStandard?: { standard: string }[];
}

export interface OpenVisit {
  storeCode: string;
  storeName: string;
}

/** The terminal system's answer about a picture that it has stored. */
export interface StoredPicture {
  id: string;
  fileMapperPath?: string;
}

/** The inspector of a store, and the result. */
export interface StoreInspection {
  taskUserName?: string;
  createDate?: string;
  title?: string;
}
