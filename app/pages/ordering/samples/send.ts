import { goodsTotals } from '../../../business/order/order';
import { submitPurchase } from '../../../business/order/purchaseOrder';
import { roundToCents } from '../../../ComponentLibrary';
import { sendWithoutCart } from '../orderWithoutCart';
import type { Params, SampleOrder } from './order';

const dayOf = ({ day }: SampleOrder) => day && `${day} 00:00:00`;

export function sendToAgent(order: SampleOrder, { shopKdvCode, currentGoods }: Partial<Params>) {
  const { lines, chosen, terms } = order;
  const { amount, quantity } = goodsTotals(lines);
  return submitPurchase('submitPurchaseOrder', {
    yjStoreCode: shopKdvCode,
    orgCode: currentGoods?.[0]?.orgId,
    contact: order.contact,
    contactInfo: order.phone,
    supplierCode: terms.supplierKdvCode,
    kdvAddressId: chosen.address?.key,
    address: chosen.address?.name,
    userId: chosen.clerk?.key ?? '',
    warehouseId: chosen.warehouse?.key ?? '',
    totalAmount: amount,
    totalOrderedQty: quantity,
    deliveryMode: order.method?.code,
    message: order.remark,
    edt: dayOf(order),
    isProtoType: true,
    validTown: order.addedTown?.key ?? '',
    purchaseOrderItem: lines.map(line => ({
      productCode: line.productId,
      model: line.name,
      orderedQty: line.quantity,
      price: line.price,
      amount: roundToCents(line.quantity * line.price),
      version: line.sample.pricePolicyId,
    })),
  });
}

/** Display samples for a distributor are sent directly to the distributor. */
export function sendToMaker(order: SampleOrder, { orderCode = '' }: Partial<Params>) {
  const { lines, chosen, terms } = order;
  return sendWithoutCart(order, {
    prototypeShopId: terms.shopInfoId,
    warehouseCode: chosen.warehouse?.key ?? '',
    remark: order.remark,
    orderType: '8320',
    orderCode,
    purchaseType: '',
    weekName: '',
    orgAndGroup: `${order.orgId}-${order.matklId}`,
    products: lines.map(({ productId }) => productId).join(','),
    productNumbers: lines.map(({ quantity }) => quantity).join(','),
    versions: lines.map(({ sample }) => sample.pricePolicyId).join(','),
    billTo: terms.billToId,
    ...(orderCode
      ? { address1: terms.agentAddressId, address4: terms.shippingAddressId }
      : { address4: '' }),
    endDate: terms.expireTime,
    maxEndDate: terms.expireTime,
    arrivalTimeStr: dayOf(order),
  });
}
