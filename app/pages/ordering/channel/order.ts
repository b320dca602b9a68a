import type { Id } from '../../../api/records/common';
import type { AgreedProduct } from '../../../api/records/orderForms';
import type { SoldByAgent } from '../../../business/order/agent';
import type { Order, OrderLine } from '../../../business/order/order';

export interface ChannelLine extends OrderLine {
  agreed: AgreedProduct;
}

/** An order from an agent for a building site. */
export interface ChannelOrder extends Order<ChannelLine>, Pick<SoldByAgent, 'orgId'> {
  /** The employee who enters the purchase. */
  clerk?: Id;
}
