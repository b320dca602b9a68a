import type { CartLine } from '../../../api/records/cart';
import type {
  AgentPrice,
  DealerStock,
  MakerPrice,
  MakerStock,
  PricePolicy,
} from '../../../api/records/products';
import type { PolicyOfLine } from '../../../business/goods/policies';

/** The supplier's data for a line. */
export interface Offer {
  /** Undefined if no price is known. */
  prices?: Partial<MakerPrice & AgentPrice>;
  stocks?: Partial<MakerStock & DealerStock> & { myNum?: number };
}

/** A line of the cart, with its selected policy. */
export interface CartRow extends CartLine, Partial<PolicyOfLine>, Offer {
  /** Whether the supplier has answered. */
  isOffered?: boolean;
}

/** The lines of one supplier and material group. */
export interface CartSection {
  /** Ids of supplier and material group, joined by "-". Requests call it `orgAndGroup`. */
  code: string;
  /** Dealer code of the buyer. */
  kdvCode?: string;
  lines: CartRow[];
  /** The available policies by product id. */
  policies: Record<string, PricePolicy[]>;
}
