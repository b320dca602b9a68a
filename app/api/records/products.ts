import type { Id } from './common';

interface Named {
  name: string;
}

/** A price comparison with an online retailer. */
interface OnlinePrice {
  pagePrice?: number | string;
  lowHandPrice?: number | string;
  goodsLink?: string;
}

/** A product in the catalogue, the search and the favourites. */
export interface Product {
  id: Id;
  productCode: string;
  productName: string;
  b2bName?: string;
  modelSap?: string;
  orgId: Id;
  orgCode: string;
  orgName?: string;
  /** "Y": bought through an agent; "N": from the maker. */
  isFenXiao: 'Y' | 'N';
  agentKdvCode?: string;
  agentMdmCode?: string;
  /** "Y": the agent's goods are in the shared warehouse. */
  agentShareFlag?: string;
  importInfo?: string;
  productLabel?: string;
  productLabelList?: Named[];
  zzcpjdMap?: Named;
  zzcpdcMap?: Named;
  productSerial?: Named;
  /** The name "1" marks a key model. */
  mainModelMap?: Named;
  /** 1 emergency, 2 routine, 3 both. */
  purchaseType?: number;
  retailPriceL?: number | string;
  jdProductPrice?: OnlinePrice;
  tmProductPrice?: OnlinePrice;
  tradeCompanySalesQty?: number;
  officeSalesQty?: number;
}

/** A product in a list, with the price and stock that were loaded from its suppliers. */
export interface OfferedProduct extends Product {
  price?: number | string;
  /** Whether the price has been loaded. */
  loadPrice?: boolean;
  /** Whether the price couldn't be loaded. */
  priceFailed?: boolean;
  fxRetailPrice?: number | string;
  isShowRebate?: boolean;
  /** The maker's stock, and the dealer's own. */
  inventory?: number;
  myNum?: number;
  /** The agent's, in warehouses of its own and in the shared one. */
  invQty?: number;
  wmrInvQty?: number;
}

/** The price of a product bought from the maker; -1 if there is none. */
export interface MakerPrice {
  productCode: string;
  orgId?: Id;
  standardPrice: number;
  retailPrice: number;
  fixedDiscount?: number;
  makeUpType?: string;
  pricingGroupName?: string;
  pricingGroupCode?: string;
}

/** The price of a product bought through an agent; -1 if there is none. */
export interface AgentPrice {
  productId: Id;
  orgId: Id;
  standardPrice: number;
  retailPrice: number;
}

export interface MakerStock {
  productCode: string;
  orgId?: Id;
  inventory?: number;
  sharedInv?: number;
  invQty?: number;
  shareFlag?: string;
  /** Volume of one unit in m³. */
  loadVolume?: number;
}

/** Stock at an agent or in the dealer's own warehouses. */
export interface DealerStock {
  productCode: string;
  /** In the agent's or dealer's own warehouses. */
  invQty?: number;
  /** In the shared warehouse. */
  wmrInvQty?: number;
  inventory?: number;
}

/** A price policy under which a product can be bought. */
export interface PricePolicy {
  id: Id;
  productCode?: Id;
  policyName: string;
  versionCode?: string;
  /** Percent. */
  discount?: number;
  /** A fixed amount off the price. */
  reduce?: number;
  price?: number;
  total?: number;
  /** The quantity that can still be bought under the policy, and the quantity that was bought. */
  canQuantity?: number;
  remain?: number;
  fixedDiscount?: number;
  pricingGroupCode?: string;
}

/** Whether commercial displays, as shops and hotels use them, are sold in a region; 0: no. */
export interface DisplayRule {
  configAddress?: unknown;
  message?: string;
}

export interface ExplanationVideo {
  videoUrl: string;
  videoName: string;
}

/** Explanations of a product that a dealer can show to customers. */
export interface Explanations {
  videoList?: ExplanationVideo[];
  /** A picture that summarises everything. */
  onePage?: string;
  productExplanationDescription?: string;
}

/** A product with the further fields of its own page. */
export interface GoodsProduct extends Product {
  productModel?: string;
  brandName?: string;
  upCatalogName?: string;
  onSaleDate?: string;
  /** The quantities sold by this dealer, and by all dealers. */
  qty?: number;
  channelQty?: number;
  /** HTML. */
  productContent?: string;
  productVideos?: Explanations;
}

/** The same model in one colour. */
export interface Variant {
  id: Id;
  color?: string;
  picture?: string;
}

/** A product's terms in an activity, and the status of the activity. */
export interface GoodsActivity {
  detail: {
    /** "抢购" or "认购". */
    activityType: string;
    deposit?: number;
    billPrice?: number;
    purchaseMinLimitQty?: number;
  };
  status: {
    startDate: string;
    endDate: string;
    /** "Y" */
    pause?: string;
    /** The quantity in the whole activity, and how much of it is taken. */
    qty?: number;
    purchaseQty?: number;
    /** The limit for each dealer, if there is one, and the quantity that this dealer has taken. */
    purchaseLimitQty?: number;
    custPurchaseQty?: number;
  };
}

/** The first answer for a product's page. */
export interface GoodsInfo {
  product: GoodsProduct;
  infoList?: Variant[];
  pictures?: string[];
  versionList?: PricePolicy[];
  filedMap?: Record<string, string[]>;
  quantity?: number;
}

/** The later rebate for a product that was bought. */
export interface ProductRebate {
  model: string;
  /** Per piece. */
  returnAmount?: number;
}

/** The filters for goods. */
export interface ProductProperties {
  /** The search keys of the properties, by name. */
  nameMap?: Record<string, string>;
  map?: Record<string, { value: string }[]>;
}
