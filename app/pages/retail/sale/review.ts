import { dms, optionFor } from '../../../api';
import type { Id } from '../../../api/records/common';
import type { OrderedItem, OutsideOrder } from '../../../api/records/sales';
import { type UserLabel, usualLabels } from '../../../business/order/endUser';
import { loadPledge, mustExist } from '../../../ComponentLibrary';
import { byKey } from '../../../core/CommonUtils';
import { loadStoreLimits } from './pick';
import { newSale, type RetailSale, type SaleLine, saleKinds } from './sale';

/** The source of customers who come from the maker's recycling programme. */
export const makerRecycling = { id: '5007687', source: '澜岳栖屿' };
export const tradeInLabel: UserLabel = { id: 5007820, label: '旧机换新' };

const regionOption = (key = '', name = '') => (key ? { key, name } : undefined);

/** Some orders only have the whole address. The form shows its region separately. */
const streetOf = ({ addressDesc, address = '', province, city, county, town }: OutsideOrder) =>
  addressDesc || address.replace([province, city, county, town].join(''), '');

/** The values that every review takes from the order. */
export async function readOutsideOrder(
  order: OutsideOrder,
  documentNum?: string,
): Promise<RetailSale> {
  const { storeCode = '', storeName = '', isSpeclalShop } = order;
  return {
    ...newSale,
    ...(await loadPledge()),
    reviewed: order,
    documentNum,
    store: { key: storeCode, name: storeName, isSpeclalShop },
    seller: optionFor(order.sellerCode, order.sellerCode),
    kind: byKey(saleKinds, order.retailType) ?? newSale.kind,
    contact: order.customerName ?? '',
    phone: order.phone ?? '',
    regions: {
      province: regionOption(order.provinceId, order.province),
      city: regionOption(order.cityId, order.city),
      district: regionOption(order.countyId, order.county),
      town: regionOption(order.townId, order.town),
    },
    street: streetOf(order),
  };
}

export interface ReviewParams {
  id: Id;
  documentNum: string;
}

const lineWithoutStock = (item: OrderedItem): SaleLine => ({
  quantity: 0,
  price: '',
  codes: [],
  item,
  ordered: {
    productCode: item.productCode,
    model: item.model,
    productLabel: item.productLabel,
    quantity: Number(item.borderedQty) || undefined,
    couponId: item.couponId,
    couponName: item.couponName,
    couponAmount: item.couponAmount,
    recycleOrderNum: item.recycleOrderNum,
    baseSpartId: item.baseSpartId,
  },
});

export const defaultLabels = ({ tradeIn }: Partial<RetailSale>) =>
  tradeIn ? [...usualLabels, tradeInLabel] : usualLabels;

/** An order that an end user entered. The dealer must pick stock for its lines. */
export async function loadEndUserOrder({
  id,
  documentNum,
}: Partial<ReviewParams>): Promise<RetailSale> {
  const [{ data }, limits] = await Promise.all([
    dms('findSalesOrderDetail', { salesOrderId: id }, { as: 'dealer' }),
    loadStoreLimits(),
  ]);
  const order = mustExist(data);
  const { recycleWay, oldMachCategory, oldMachCategoryName } = order;
  const tradeIn = !!recycleWay;
  return {
    ...(await readOutsideOrder(order, documentNum)),
    limits,
    kind: newSale.kind,
    source: makerRecycling,
    labels: defaultLabels({ tradeIn }),
    recycleWay,
    tradeIn,
    isOldComplete: tradeIn,
    oldKind: tradeIn ? optionFor(oldMachCategory, oldMachCategoryName) : undefined,
    lines: (order.salesOrderItem ?? []).map(lineWithoutStock),
  };
}
