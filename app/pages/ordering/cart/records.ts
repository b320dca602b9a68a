import type { CartLine } from '../../../api/records/cart';
import type {
  AgentPrice,
  DealerStock,
  MakerPrice,
  MakerStock,
  PricePolicy,
} from '../../../api/records/products';
import type { PolicyOfLine } from '../../../business/goods/policies';

/** What its supplier says of a line. */
export interface Offer {
  /** Nothing where no price is known. */
  prices?: Partial<MakerPrice & AgentPrice>;
  stocks?: Partial<MakerStock & DealerStock> & { myNum?: number };
}

/** A line of the cart, with the policy chosen for it. */
export interface CartRow extends CartLine, Partial<PolicyOfLine>, Offer {
  /** Its supplier has answered. */
  isOffered?: boolean;
}

/** What one supplier sells of one material group. */
export interface CartSection {
  /** Both ids joined by "-"; the requests name it `orgAndGroup`. */
  code: string;
  /** The buying dealer. */
  kdvCode?: string;
  lines: CartRow[];
  /** The policies open to each product, by its id. */
  policies: Record<string, PricePolicy[]>;
}
