import type { Id } from '../../../api/records/common';
import type { AgentSold } from '../../../business/order/agent';
import type { Order, OrderLine } from '../../../business/order/order';

/** A product as an agent agreed to sell it for one building site. */
export interface Agreed {
  id: Id;
  model: string;
  brand?: string;
  color?: string;
  volume?: number;
  price: number;
  /** How many can still be ordered. */
  num: number;
  label?: string;
}

export interface ChannelLine extends OrderLine {
  agreed: Agreed;
}

/** An order from an agent for one building site, before it is placed. */
export interface ChannelOrder extends Order<ChannelLine>, Pick<AgentSold, 'orgId'> {
  /** Who enters the purchase. */
  clerk?: Id;
}
