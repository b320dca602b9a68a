import { dms, optionFor } from '../../../api';
import type { Id } from '../../../api/records/common';
import type { OrderedItem, OutsideOrder } from '../../../api/records/sales';
import { type UserLabel, usualLabels } from '../../../business/order/endUser';
import { loadPledge, mustExist } from '../../../ComponentLibrary';
import { byKey } from '../../../core/CommonUtils';
import { storeLimits } from './pick';
import { newSale, type RetailSale, type SaleLine, saleKinds } from './sale';

/** Under it the maker's own recycling files its customers. */
export const makerRecycling = { id: '5007687', source: '澜岳栖屿' };
export const forNew: UserLabel = { id: 5007820, label: '旧机换新' };

const region = (key = '', name = '') => (key ? { key, name } : undefined);

/** What every review takes from the order. */
export async function outsideReview(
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
      province: region(order.provinceId, order.province),
      city: region(order.cityId, order.city),
      district: region(order.countyId, order.county),
      town: region(order.townId, order.town),
    },
    street: order.addressDesc ?? order.address ?? '',
  };
}

export interface ReviewParams {
  id: Id;
  documentNum: string;
}

const waiting = (item: OrderedItem): SaleLine => ({
  quantity: 0,
  price: '',
  codes: [],
  ordered: {
    productCode: item.productCode,
    model: item.model,
    productLabel: item.productLabel,
    quantity: Number(item.borderedQty),
    couponId: item.couponId,
    couponName: item.couponName,
    couponAmount: item.couponAmount,
    recycleOrderNum: item.recycleOrderNum,
    baseSpartId: item.baseSpartId,
  },
});

export const labelsFor = ({ tradeIn }: Partial<RetailSale>) =>
  tradeIn ? [...usualLabels, forNew] : usualLabels;

/** What a consumer ordered by himself: its lines wait for stock. */
export async function consumersOrder({
  id,
  documentNum,
}: Partial<ReviewParams>): Promise<RetailSale> {
  const [{ data }, limits] = await Promise.all([
    dms('findSalesOrderDetail', { salesOrderId: id }, { as: 'dealer' }),
    storeLimits(),
  ]);
  const order = mustExist(data);
  const { recycleWay, oldMachCategory, oldMachCategoryName } = order;
  const tradeIn = !!recycleWay;
  return {
    ...(await outsideReview(order, documentNum)),
    limits,
    kind: newSale.kind,
    source: makerRecycling,
    labels: labelsFor({ tradeIn }),
    recycleWay,
    tradeIn,
    whole: tradeIn,
    oldKind: tradeIn ? optionFor(oldMachCategory, oldMachCategoryName) : undefined,
    lines: (order.salesOrderItem ?? []).map(waiting),
  };
}
