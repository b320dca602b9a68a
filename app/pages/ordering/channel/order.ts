import type { Id } from '../../../api/records/common';
import type { AgreedProduct } from '../../../api/records/orderForms';
import type { OrderFromAgent } from '../../../business/order/agent';
import type { Order, OrderLine } from '../../../business/order/order';

export interface ChannelLine extends OrderLine {
  agreed: AgreedProduct;
}

/** An order from an agent for one building site, before it is placed. */
export interface ChannelOrder extends Order<ChannelLine>, Pick<OrderFromAgent, 'orgId'> {
  /** Who enters the purchase. */
  clerk?: Id;
}
