import type { Id } from './common';
import type { PricePolicy } from './products';

/** A temporary special price for a product of a certain grade, with a limit for each dealer. */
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
  /** The agreed quantity, and the ordered quantity. */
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

/** An agent's building project, for which its distributors can order. */
export interface EngineeringProject {
  PROJECT_CODE: string;
  CUSTOMER_NAME: string;
  CUSTOMER_ADDR?: string;
  ORG_ID: Id;
}

export interface CustomisedModel {
  modelId?: Id;
  id?: Id;
  modelName?: string;
  productName?: string;
  productId?: Id;
  importInfo?: string;
  orgName?: string;
}

/** The variants of a model that is made to order, and its price policies. */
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
  /** The quantity in one package. */
  qty: number;
}

/** A package of products that the maker only sells together. */
export interface GoodsPackage {
  id: Id;
  packageCode: string;
  packageName: string;
  /** "init", "begin" or "end". */
  statusName?: string;
  fwOrgName?: string;
  startDate?: string;
  endDate?: string;
  /** The number of packages that were sold. */
  total?: number;
  /** The price of one package. */
  amount?: number;
  packageProduct?: string;
  /** The number of models, and of pieces in one package. */
  productNum?: number;
  productQty?: number;
  productList?: PackedProduct[];
}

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
  /** The agreed quantity, and the ordered quantity. */
  amount: number;
  finishOrder?: number;
}

/** A building site for which a dealer can order. */
export interface BuildingSite {
  id: Id;
  projectCode: string;
  /** "0" to come, "1" running, "2" over. */
  status: string | number;
  /** 1: drop-shipped (一件代发). */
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
