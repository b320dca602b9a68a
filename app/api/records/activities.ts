import type { Id } from './common';
import type { Balance, OrderChoices } from './orderForms';

/** A product of an activity, as it is to be ordered. */
export interface ActivityLine {
  /** In the activity; or the claim's, where the dealer has one. */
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
  /** Comes back for one. */
  rebateMoney?: number;
  buyQty: number;
  /** How many packages. */
  buyCount?: number;
  /** How many make one package, or belong to this part of a combination. */
  packageNum?: number | string;
  discountTypeName?: string;
  discountTypeId?: Id;
  /** Of a combination, 1: its parts have least quantities; anything else: they keep their proportions. */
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
  /** Of the claim. */
  orderCode?: string;
  img?: string;
  defaultImg?: string;
}

/** What is to be ordered in an activity, and all that such an order can name. */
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

/** Who can supply an activity, by lists. */
export type Suppliers = Record<
  string,
  {
    code: Id;
    name: string;
    /** "Y": a deposit goes to the dealer's agent. */
    desc?: string;
  }[]
>;
