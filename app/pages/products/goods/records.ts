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

/** Route params of `GoodsDetail`. */
export interface GoodsParams {
  productId: Id;
  /** The colour that is selected on the page. */
  variantId?: Id;
  orgId: Id;
  orgCode?: string;
  agentKdvCode?: string;
  /** Id of the product's line in a snap-up or subscription. The page then only sells it there. */
  activityProductId?: Id;
  dataDetail?: ActivitySupply;
  /** The subscription's deposit needs these three. */
  activityId?: Id;
  propsInfo?: Record<string, unknown> & { onOrdered?: () => void };
  pause?: string;
  /** Price policy that was chosen in the cart. */
  policy?: ChosenPolicy;
}

/** Everything that the page shows. Missing fields aren't loaded yet. */
export interface GoodsRecord {
  product: Partial<GoodsProduct>;
  /** The product itself is loaded, not only a list's data. */
  complete?: boolean;
  infoList: Variant[];
  pictures: string[];
  versionList: PricePolicy[];
  filedMap?: Record<string, string[]>;
  quantity?: number;
  /** Null: the back ends have no price. */
  price?: (Partial<MakerPrice> & Partial<AgentPrice>) | null;
  /** The maker's stock, and the dealer's own (`myNum`). */
  stock?: Partial<MakerStock> & { myNum?: number };
  agentStock?: Partial<DealerStock>;
  favourite?: boolean;
  returnAmount?: number;
  evaluations?: { total: number; score: number; applauseRate: string; first?: EvaluationRecord };
  video?: string;
  activity?: GoodsActivity;
  /** Messages about the activity. */
  messages?: string[];
}
