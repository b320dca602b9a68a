import type { Id } from '../../../api/records/common';
import type { UserLabel, UserSource } from '../../../business/order/endUser';
import type { Order, OrderLine, Supplier } from '../../../business/order/order';
import type { Region } from '../../../components/region/cascade';

/** A line as the cart, a card or the review of a consumer's order hands it over. */
export interface HandedLine {
  /** Its place in the cart; none for what comes from a consumer's order. */
  id?: Id;
  productId: Id;
  productName: string;
  fullName?: string;
  b2bName?: string;
  model?: string;
  modelSap?: string;
  brandName?: string;
  color?: string;
  loadVolume?: number;
  quantity: number;
  num?: number;
  prices?: { standardPrice?: number | string; retailPrice?: number | string };
  priceId?: Id;
  orgId: Id;
  orgCode?: string;
  agentCode?: string;
  materialGroup?: Id;
  materialGroupId?: Id;
  productLabel?: string;
  picture?: string;
}

export type AgentLine = Omit<HandedLine, 'id'> & OrderLine & { cartId: Id };

export interface Params {
  /** Who orders, and from which agent. */
  kdvCode?: string;
  agentKdvCode?: string;
  classname?: string;
  orgAndGroup: string;
  cartDTOs: HandedLine[];
  /** The agents that can supply it, where there is a choice. */
  agentDealers?: (Omit<Supplier, 'key' | 'name'> & { value: string })[];
  /** The consumer's order that is being reviewed, and all that is known of the consumer. */
  saleOrderId?: Id;
  skuOrderId?: Id;
  storeCode?: Id;
  fullAddress?: string;
  province?: Region;
  city?: Region;
  country?: Region;
  town?: Region;
  user?: string;
  phone?: string;
  gender?: string;
  source?: UserSource;
  labels?: (UserLabel & { select?: unknown })[];
}

/** An order from an agent, before it is placed. */
export interface FromAgent<Line extends OrderLine = OrderLine>
  extends Order<Line & { productLabel?: string }> {
  /** It sends a consumer's order on, straight to the consumer. */
  reviews?: boolean;
  /** By which of the agent's organisations it is sold. */
  orgId?: Id;
  /** Who enters the purchase. */
  clerk?: Id;
  /** Told by the checks: premium goods go to a pilot region. */
  vexaFlag?: boolean;
}

export type OrderFromAgent = FromAgent<AgentLine>;

/** The organisation that sells a line: the chosen agent's where one was chosen. */
export const sellerOf = ({ chosen }: OrderFromAgent, orgId?: Id) => chosen.supplier?.orgId ?? orgId;
