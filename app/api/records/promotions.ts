import type { Id } from './common';

export interface PromotedProduct {
  productInfoId: Id;
  productName: string;
  productSubtitle?: string;
  color?: string;
  qty?: Id;
  discountTypeId?: Id;
  billPrice?: Id;
  standardPrice?: Id;
  purchaseLimitQty?: Id;
  rebateMoney?: Id;
  remark?: string;
  /** The package of the product, and its quantity in one package. */
  packageCode?: Id;
  packageNum?: Id;
  /** For combinations: the part for which the product can be chosen. */
  productGroup?: string;
  productGroupRemark?: string;
  defaultFlag?: Id;
}

/** A temporary offer for distributors. */
export interface Promotion {
  id: Id;
  activityCode: string;
  statusDesc: string;
  activityName: string;
  discountTypeName?: string;
  discountTypeId?: Id;
  startDate: string;
  endDate: string;
  custTagName?: string;
  productDtoList?: PromotedProduct[];
  custDtoList?: { custInfoName: string; channelName?: string }[];
}
