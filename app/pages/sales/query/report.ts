import type { Id } from '../../../api/records/common';
import type { SalesOrder, SalesOrderLine } from '../../../api/records/sales';
import { boughtProduct, chooseSeveral, openServiceReport } from '../../../ComponentLibrary';
import { byKey } from '../../../core/CommonUtils';

/** Of several products the user picks; the same one on two lines is picked once. */
async function pick(lines: SalesOrderLine[]) {
  if (lines.length === 1) return lines;
  const products = new Map(lines.map(({ productCode, model }) => [productCode, model]));
  const options = [...products].map(([key, name]) => ({ key, name }));
  const picked = (await chooseSeveral('选择产品', options)) ?? [];
  return lines.filter(({ productCode }) => byKey(picked, productCode));
}

const region = (name?: string, key?: Id) => (name && key ? { name, key: `${key}` } : undefined);

/** Has something of a sale installed or repaired. */
export async function report(order: SalesOrder) {
  const { salesOrderItem, documentNum, documentDate, storeName, storeCode } = order;
  const lines = await pick(
    salesOrderItem.filter(({ installFlag, repairFlag }) => [installFlag, repairFlag].includes('Y')),
  );
  if (!lines.length) return;
  openServiceReport({
    type: '2',
    documentNum,
    userPhone: order.phone,
    userName: order.customerName,
    userAddress: order.addressDesc,
    province: region(order.province, order.provinceId),
    city: region(order.city, order.cityId),
    district: region(order.county, order.countyId),
    town: region(order.town, order.townId),
    store: { fullName: storeName, kdvCode: storeCode },
    productArr: lines.map(line => boughtProduct(line, documentDate)),
  });
}
