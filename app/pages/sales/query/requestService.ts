import type { Id } from '../../../api/records/common';
import type { SalesOrder, SalesOrderLine } from '../../../api/records/sales';
import { boughtProduct, chooseSeveral, openServiceReport } from '../../../ComponentLibrary';
import { byKey } from '../../../core/CommonUtils';

/** If there are several products, the user selects some. Lines with the same product stay together. */
async function pickLines(lines: SalesOrderLine[]) {
  if (lines.length === 1) return lines;
  const products = new Map(lines.map(({ productCode, model }) => [productCode, model]));
  const options = [...products].map(([key, name]) => ({ key, name }));
  const pickedOptions =
    (await chooseSeveral('选择产品', options, { required: '请选择产品' })) ?? [];
  return lines.filter(({ productCode }) => byKey(pickedOptions, productCode));
}

const regionOption = (name?: string, key?: Id) =>
  name && key ? { name, key: `${key}` } : undefined;

/** Opens a service report to have products of a sale installed or repaired. */
export async function requestService(order: SalesOrder) {
  const { salesOrderItem, documentNum, documentDate, storeName, storeCode } = order;
  const lines = await pickLines(
    salesOrderItem.filter(({ installFlag, repairFlag }) => [installFlag, repairFlag].includes('Y')),
  );
  if (!lines.length) return;
  openServiceReport({
    type: '2',
    documentNum,
    userPhone: order.phone,
    userName: order.customerName,
    userAddress: order.addressDesc,
    province: regionOption(order.province, order.provinceId),
    city: regionOption(order.city, order.cityId),
    district: regionOption(order.county, order.countyId),
    town: regionOption(order.town, order.townId),
    store: { fullName: storeName, kdvCode: storeCode },
    productArr: lines.map(line => boughtProduct(line, documentDate)),
  });
}
