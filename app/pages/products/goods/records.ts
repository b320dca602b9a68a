import type { Id } from '../../../api/records/common';
import type { EvaluationRecord } from '../../../api/records/evaluations';
import type {
  AgentPrice,
  DealerStock,
  MakerPrice,
  MakerStock,
  PricePolicy,
  Product,
} from '../../../api/records/products';
import type { ChosenPolicy } from '../../../business/goods/policies';
import type { Supplied } from '../../../business/order/takingPart';

/** What the page is opened with. */
export interface GoodsParams {
  productId: Id;
  /** The colour chosen on the page. */
  variantId?: Id;
  orgId: Id;
  orgCode: string;
  agentKdvCode: string;
  /** A product of a snap-up or a subscription: only that activity sells it here. */
  activityProductId: Id;
  dataDetail: Supplied;
  /** What the deposit for it needs to know. */
  activityId: Id;
  propsInfo: object;
  pause: string;
  /** Chosen for it in the cart. */
  policy: ChosenPolicy;
}

export interface ExplainingFilm {
  videoUrl: string;
  videoName: string;
}

/** What a dealer shows to its customers. */
export interface Explanations {
  videoList?: ExplainingFilm[];
  /** A picture that says it all. */
  onePage?: string;
  productExplanationDescription?: string;
}

export interface GoodsProduct extends Product {
  productModel?: string;
  brandName?: string;
  upCatalogName?: string;
  onSaleDate?: string;
  /** Sold by this dealer, and by all. */
  qty?: number;
  channelQty?: number;
  /** HTML. */
  productContent?: string;
  productVideos?: Explanations;
}

export interface Variant {
  id: Id;
  color?: string;
  picture?: string;
}

export interface Activity {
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
    /** In the whole activity, and how many of them are taken. */
    qty?: number;
    purchaseQty?: number;
    /** For one dealer, where there is a limit, and how many this one took. */
    purchaseLimitQty?: number;
    custPurchaseQty?: number;
  };
}

/** One product as its page shows it; what has not arrived yet is missing. */
export interface GoodsRecord {
  product: Partial<GoodsProduct>;
  /** The product itself has arrived, not only what a list knew of it. */
  complete?: boolean;
  infoList: Variant[];
  pictures: string[];
  versionList: PricePolicy[];
  filedMap?: Record<string, string[]>;
  quantity?: number;
  /** Null where the back ends have none. */
  price?: (Partial<MakerPrice> & Partial<AgentPrice>) | null;
  /** The maker's stock with the dealer's own, and the agent's. */
  stock?: Partial<MakerStock> & { myNum?: number };
  agentStock?: Partial<DealerStock>;
  favourite?: boolean;
  returnAmount?: number;
  evaluations?: { total: number; score: number; applauseRate: string; first?: EvaluationRecord };
  video?: string;
  activity?: Activity;
  /** What the dealer is told about the activity. */
  messages?: string[];
}
