import type { Id } from './common';
import type { Balance, OrderChoices } from './orderForms';

/** A product of an activity in an order. */
export interface ActivityLine {
  /** The product's id in the activity, or the claim's id if the dealer has one. */
  id: Id;
  productInfoId: Id;
  /** The model. */
  productCode?: string;
  productInfoZzprdmodel?: string;
  productName: string;
  modelSap?: string;
  brand?: string;
  color?: string;
  volume?: number;
  productLabel?: string;
  priceGroupCode?: string;
  priceGroupName?: string;
  priceId?: Id;
  billPrice: number;
  standardPrice?: number;
  deposit?: number;
  /** The rebate for one piece, paid back later. */
  rebateMoney?: number;
  buyQty: number;
  /** The number of packages. */
  buyCount?: number;
  /** The quantity in one package, or in this part of a combination. */
  packageNum?: number | string;
  discountTypeName?: string;
  discountTypeId?: Id;
  /** For combinations; 1: the parts have minimum quantities, otherwise fixed proportions. */
  quantityControl?: number | string;
  productGroup?: string;
  productGroupRemark?: string;
  /** "抢购" or "认购". */
  activityType?: string;
  activityId?: Id;
  activityCode?: string;
  activityName?: string;
  fwOrgId: Id;
  fwOrgCode?: string;
  fwOrgName?: string;
  matklId: Id;
  matklCode?: string;
  packageCode?: string;
  mainOrderCode?: string;
  custTag?: string;
  /** The claim's number, and the time until which it can be ordered. */
  orderCode?: string;
  transferExpireDateDesc?: string;
  img?: string;
  defaultImg?: string;
}

export interface ActivityOrder extends OrderChoices {
  activityList: ActivityLine[];
  /** "Y": the goods come from an agent. */
  isFenXiao?: string;
  /** The agent's code and name, joined by "-". */
  agentName?: string;
  agentCode?: string;
  orgId?: Id;
  shareFlag?: string;
  actCode?: string;
  maxEndDate?: string;
  balanceDTO?: Balance;
}

/** The possible suppliers for an activity, by list. */
export type Suppliers = Record<
  string,
  {
    code: Id;
    name: string;
    /** "Y": a deposit goes to the dealer's agent. */
    desc?: string;
  }[]
>;

export interface ActivitySupply {
  fwOrgId?: Id;
  orgDict?: Suppliers;
  /** The agent, if the activity is ordered from one. */
  custId?: Id;
}

export interface ActivityProduct extends Partial<ActivityLine> {
  /** The product's id in the activity. */
  id: Id;
  productInfoId: Id;
  activityId: Id;
  productSubtitle?: string;
  importInfo?: string;
  /** The quantity for all dealers together. */
  qty?: number;
  /** The maximum and the minimum quantity of an order. */
  purchaseLimitQty?: number;
  purchaseMinLimitQty?: number;
  pause?: string;
  agentKdvCode?: string;
}

export interface ActivityRecord extends ActivitySupply {
  id: Id;
  activityName: string;
  /** "抢购": ordered at once; "认购": secured with a deposit. */
  activityType: string;
  discountTypeName?: string;
  fwOrgName?: string;
  isFenXiao?: string;
  startDateDesc?: string;
  endDateDesc?: string;
  productDtoList?: ActivityProduct[];
}

/** The quantity of a product, and how much of it all dealers and this dealer have taken. */
export interface ActivityStock {
  id: Id;
  qty: number;
  purchaseQty: number;
  custPurchaseQty: number;
}

export interface ClaimedProduct extends Partial<ActivityLine> {
  endDate?: string;
}

export interface ClaimedPieces extends Partial<ActivityLine> {
  id: Id;
  buyNum: number;
  /** The pieces that were already ordered. */
  transNum?: number;
  actPro: ClaimedProduct;
}

/** A claim of an activity's products, and its status. */
export interface Participation extends ClaimedPieces {
  orderCode: string;
  /** The dealer that made it. */
  mdmCode?: string;
  custInfoName?: string;
  activityTime?: string;
  orgName?: string;
  isFenXiao?: string;
  transferExpireDateDesc?: string;
  /** 0 not ordered yet, 1 all ordered, 2 under way, 3 not paid, 4 paying, 11 ordered in part. */
  transFlag: number;
  /** 1: it has expired. */
  status?: number;
  /** "待付款": its deposit must be paid before `purchasePaymentTimeLimitStr`. */
  statusName?: string;
  purchasePaymentTimeLimitStr?: string;
  /** The single products of a package or a combination. */
  slaveList?: ClaimedPieces[];
}

/** The claim, and the page on which its deposit is paid; or the reason for a refusal. */
export interface ClaimAnswer {
  code?: Id;
  msg?: string;
  /** The claim's number, and the products that can be ordered with it. */
  orderCode?: string;
  id?: Id;
  data?: { orderCode?: string; packageMainInfoId?: Id };
  /** One entry for each claim, if there are several. */
  activityList?: { orderCode?: string }[];
  payInfo?: string;
}
