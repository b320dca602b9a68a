import { MainApiClient as api, ask, raw } from '../../../api';
import { makerFields, readPlacedOrder } from '../../../business/order/maker';
import type { PlacedOrder } from '../../../business/order/spec';
import { invoiceFields } from './invoice';
import type { SiteOrder } from './order';

/** The fields of the request. Many of them have other names than in an order from the cart. */
function requestFields(order: SiteOrder) {
  const { lines, chosen, day, endDate, invoice } = order;
  const { trans, billTo, address1, address3, mobile, orderCode, ...commonFields } =
    makerFields(order);
  // Orders for building sites have no subsidies and no delivery fees.
  const { haveDeliveryFee, isCountrySubsidy, ...otherFields } = commonFields;
  return {
    ...otherFields,
    id: order.projectId,
    orgMatkl: `${order.orgId}-${order.matklId}`,
    count: JSON.stringify(
      lines.map(({ id, quantity, retailPrice }) => ({ id, count: quantity, retailPrice })),
    ),
    deliveryTypeId: trans,
    billToId: billTo,
    shipToId: address1,
    address: address3,
    contactPhone: mobile,
    purchaseCode: orderCode,
    maxEndDate: endDate,
    endDate,
    arrivalTimeStr: day && `${day} 00:00:00`,
    ifDistributionSales: chosen.store?.ifDistributorShop ?? '',
    fxShipToId: chosen.store?.customerInfoId,
    ...(invoice.invoiceTitle && invoiceFields(invoice)),
  };
}

export const sendSiteOrder = async (order: SiteOrder): Promise<PlacedOrder> =>
  readPlacedOrder(await ask(api.engineering_saveEngineerOrdernd_POST, requestFields(order), raw));
