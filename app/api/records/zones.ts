import type { Id } from './common';
import type { PricePolicy } from './products';

/** A product that the maker sells for less for some time: by grade, with a limit for each dealer. */
export interface SpecialOffer {
  id: Id;
  /** The offer that it belongs to. */
  preferentialId?: Id;
  reportCode: string;
  fwOrgId: Id;
  fwOrgName?: string;
  matklId: Id;
  matklName?: string;
  productId?: Id;
  productModel: string;
  productLabel?: string;
  importInfo?: string;
  batch?: string;
  billPrice?: number;
  standPrice?: number;
  loadVolume?: number;
  status?: string | number;
  statusName?: string;
  /** How many were agreed, and how many ordered. */
  count: number;
  buyCount: number;
  modifiedDate?: string;
  startDate?: string;
  endDate?: string;
}

/** A model that a store can put on display. */
export interface OfferedSample {
  productInfoId: Id;
  /** The agent that sells it, and its supplier. */
  agentAndSupplier?: string;
  productLabel?: string;
  productModel: string;
  sellingPoint?: string;
  /** "1": there is no price yet. */
  priceFlag?: string;
  price: number | string;
  strikethroughPrice?: number | string;
  priceExpiredTime?: string;
  materialGroupId: Id;
  orgId: Id;
  productVolume?: number | string;
}

/** A project of an agent's, for which its distributors can order. */
export interface EngineeringProject {
  PROJECT_CODE: string;
  CUSTOMER_NAME: string;
  CUSTOMER_ADDR?: string;
  ORG_ID: Id;
}

/** A model that is made to order. */
export interface CustomisedModel {
  modelId?: Id;
  id?: Id;
  modelName?: string;
  productName?: string;
  productId?: Id;
  importInfo?: string;
  orgName?: string;
}

/** The options of such a model, and its terms. */
export interface CustomisedVariants {
  product: { id: Id; orgId: Id; orgCode?: string; productName?: string; importInfo?: string };
  modelInfo?: {
    matklId?: Id;
    productAttr?: { attrProduct?: Record<string, string>; productId?: Id };
  };
  versionList?: PricePolicy[];
}

export interface PackedProduct {
  id: Id;
  productId: Id;
  productName: string;
  productLabel?: string;
  brandName?: string;
  color?: string;
  loadVolume?: number;
  batch?: string;
  /** Per piece: the discount, and the price in the package and outside of it. */
  deductShow?: number;
  billPriceShow: number;
  price?: number;
  /** How many of it make one set. */
  qty: number;
}

/** Products that the maker sells together, by the set. */
export interface GoodsPackage {
  id: Id;
  packageCode: string;
  packageName: string;
  /** "init", "begin" or "end". */
  statusName?: string;
  fwOrgName?: string;
  startDate?: string;
  endDate?: string;
  /** How many sets were sold. */
  total?: number;
  /** What one set costs. */
  amount?: number;
  packageProduct?: string;
  /** How many models it has, and how many pieces one set. */
  productNum?: number;
  productQty?: number;
  productList?: PackedProduct[];
}

/** A product that was agreed for a building site. */
export interface AgreedSiteProduct {
  id: Id;
  zzprdmodel?: string;
  productName: string;
  productLabel?: string;
  freeDelivery?: number | string;
  brandName?: string;
  color?: string;
  loadVolume?: number;
  batchId_name?: string;
  singlePrice: number;
  /** How many were agreed, and how many ordered. */
  amount: number;
  finishOrder?: number;
}

/** A building site that a dealer may order for. */
export interface BuildingSite {
  id: Id;
  projectCode: string;
  /** "0" to come, "1" running, "2" over. */
  status: string | number;
  /** 1: each piece is delivered by itself. */
  isOneDistribution?: number;
  orgId_name?: string;
  customerName?: string;
  customerAddr?: string;
  customerContact?: string;
  customerTel?: string;
  contractOrg_name?: string;
  agent?: string;
  bidOrg?: string;
  beginDate?: string;
  endDate?: string;
  totalNum?: number;
  finishOrder?: number;
  epInfoDetail?: AgreedSiteProduct[];
}
