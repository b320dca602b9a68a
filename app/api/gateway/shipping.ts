import { operation } from '../operations';
import type { OutboundStation } from '../records/shipping';

/** The logistics of shipped documents. The odd spellings are the gateway's own. */
export const shippingOperations = {
  findOmsOrderStatus: operation('stvNum*').gives<{
    data?: { stvModelObj?: { omsOrderStatus?: OutboundStation[] } };
  }>(),
  toOmsView: operation('documentNum*').gives<{ data?: string[] }>(),
  omsOrderCancle: operation('stvId*').gives<{ msg?: string }>(),
  getListCompany: operation(),
  addShopmentDetail: operation('orderId* shipmentSerialNo* shipmentName*'),
};
