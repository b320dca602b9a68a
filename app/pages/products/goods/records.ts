import type { ActivitySupply } from '../../../api/records/activities';
import type { Id } from '../../../api/records/common';
import type { EvaluationRecord } from '../../../api/records/evaluations';
import type {
  AgentPrice,
  DealerStock,
  GoodsActivity,
  GoodsProduct,
  MakerPrice,
  MakerStock,
  PricePolicy,
  Variant,
} from '../../../api/records/products';
import type { ChosenPolicy } from '../../../business/goods/policies';

/** What the page is opened with. */
export interface GoodsParams {
  productId: Id;
  /** The colour chosen on the page. */
  variantId?: Id;
  orgId: Id;
  orgCode?: string;
  agentKdvCode?: string;
  /** A product of a snap-up or a subscription: only that activity sells it here. */
  activityProductId?: Id;
  dataDetail?: ActivitySupply;
  /** What the deposit for it needs to know. */
  activityId?: Id;
  propsInfo?: object;
  pause?: string;
  /** Chosen for it in the cart. */
  policy?: ChosenPolicy;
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
  activity?: GoodsActivity;
  /** What the dealer is told about the activity. */
  messages?: string[];
}
