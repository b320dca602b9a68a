import type { Id, RegionFields } from './common';

interface UserLabel {
  labelId: Id;
  labelName: string;
  /** The colours of the chip's background (despite the name) and text. */
  fontColor?: string;
  color?: string;
}

export interface CustomerLabel {
  id: Id;
  label: string;
  remark?: string;
}

export interface CustomerSource {
  id: Id;
  source: string;
}

/** Whether a person's record was saved ("success"), with a message. */
export interface PersonSaved {
  type: string;
  text: string;
}

/** A product category in which people are interested. */
export type IntendedCategory = Partial<Record<'code' | 'name' | 'spartCode' | 'spartName', string>>;

/** The number of people recorded in a period, by status. */
export type CustomerCounts = Partial<
  Record<'userNum' | 'transactionUserNum' | 'potentialUserNum' | 'conversionNum', number>
>;

/** A possible customer, entered by a store's staff or passed on by the maker. */
export interface PotentialUser extends RegionFields {
  id: Id;
  userId?: Id;
  custInfoId?: Id;
  shopInfoId?: Id;
  shopFullName?: string;
  shopKdvCode?: string;
  userName: string;
  phone: string;
  /** "1": a WeChat friend. */
  wechat?: string;
  /** "1" male, "2" female. */
  gender?: string;
  /** "男" or "女". */
  genderName?: string;
  address?: string;
  headImg?: string;
  sourceId?: Id;
  sourceName?: string;
  remark?: string;
  labelList?: number[];
  userLableList?: UserLabel[];
  userType?: string;
  userTypeName?: string;
  dataSource?: string;
  memberGrade?: number;
  compassHouseTaskId?: number;
  specialActivityInfoId?: Id;
  specialActivityName?: string;
  followPeople?: string;
  followPeopleAccount?: string;
  followPeopleName?: string;
  intentionProductNum?: number;
  creator?: string;
  createDateStr?: string;
  modifyDateStr?: string;
}

/** A product in which someone is interested. */
export interface OpportunityLine {
  id?: Id;
  spartId: string;
  spartName?: string;
  product?: string;
  budget?: string;
  planBuyTimeStr?: string;
  /** The planned time as a timestamp; only in lists. */
  planBuyTime?: number | string;
  type?: string;
}

export interface Opportunity extends RegionFields {
  id: Id;
  userId: Id;
  userName?: string;
  phone?: string;
  /** "套购": a whole set. */
  type?: string;
  /** "3" followed, "1" bought, "2" lost. */
  status: string;
  statusStr?: string;
  budget?: string | number;
  planBuyTimeStr?: string;
  product?: string;
  followPeopleName?: string;
  creator?: string;
  createdDateStr?: string;
  address?: string;
  addressFull?: string;
  detailList?: OpportunityLine[];
}

export interface Appliance {
  spartId: string;
  spartName?: string;
  brand?: string;
  product?: string;
  /** Years. */
  productAge?: string | number;
  remark?: string;
  creator?: string;
  createdDateStr?: string;
  /** "已成交": bought from the store. */
  statusStr?: string;
}

export interface CustomerHome extends RegionFields {
  id: Id;
  community?: string;
  hourseTypeName?: string;
  address?: string;
  addressFull?: string;
  hourseProductDtoList?: Appliance[];
}

/** A talk with a possible or former customer: planned, missed or held. */
export interface Contact {
  id: Id;
  finish: '未完成' | '超时' | '完成' | '新建';
  visitWayName?: string;
  visitDateStr?: string;
  /** The subject of the planned contact. */
  visitResult?: string;
  finishVisitWayName?: string;
  finishVisitResult?: string;
  createDateStr?: string;
  /** The status change, as a text. */
  statusMemo?: string;
  updateMemo?: string;
  labelMemo?: string;
  /** The addresses of its photos, joined by commas. */
  pictureId?: string;
  creator?: string;
}

/** A customer's purchase, from this dealer or elsewhere. */
export interface CustomerPurchase {
  id: Id;
  userId: Id;
  /** "Y": from the dealer's own store. */
  selfOrder?: string;
  spartName?: string;
  product?: string;
  price?: Id;
  productNum?: Id;
  buyTimeStr?: string;
  receiver?: string;
  addressFull?: string;
  colour?: string;
  installFlag?: string;
  repairFlag?: string;
}

/** An installation or repair at a customer's home. */
export type CustomerService = Partial<
  Record<'spartName' | 'serviceTypeName' | 'statusName' | 'product' | 'serviceTimeStr', string>
>;

/** The number of unread leads from the maker, and the group of their notices. */
export interface UnreadLeads {
  total: number;
  /** The group of notices, and the kind within it. */
  oneId: string;
  oneName: string;
  twoName: string;
}
