import type { Id } from '../../../api/records/common';
import type { UserLabel, UserSource } from '../../../business/order/endUser';
import type { Order, OrderLine, Supplier } from '../../../business/order/order';
import type { Region } from '../../../components/region/cascade';

/** A line as it is passed by the cart, by a product's card or by the review of an end user's order. */
export interface LineParams {
  /** Id in the cart; undefined for the lines of an end user's order. */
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

export type AgentLine = Omit<LineParams, 'id'> & OrderLine & { cartId: Id };

export interface Params {
  /** Dealer codes of the buyer and of the agent, and the agent's name. */
  kdvCode?: string;
  agentKdvCode?: string;
  classname?: string;
  orgAndGroup: string;
  cartDTOs: LineParams[];
  /** The agents to choose from, if there are several. */
  agentDealers?: (Omit<Supplier, 'key' | 'name'> & { value: string })[];
  /** The end user's order that is reviewed, and the end user's details. */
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

export interface BaseAgentOrder<Line extends OrderLine = OrderLine>
  extends Order<Line & { productLabel?: string }> {
  /** True if the dealer forwards an end user's order to the agent, who delivers to the end user. */
  isForwarded?: boolean;
  /** The agent's organisation that sells the goods. */
  orgId?: Id;
  /** The employee who enters the purchase. */
  clerk?: Id;
  /** Set by the checks: premium goods go to a pilot region. */
  vexaFlag?: boolean;
}

export type OrderFromAgent = BaseAgentOrder<AgentLine>;
