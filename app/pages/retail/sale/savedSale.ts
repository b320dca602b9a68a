import { dms, type Option, optionFor } from '../../../api';
import type { Id } from '../../../api/records/common';
import type { CouponCode } from '../../../api/records/sales';
import type { SavedSaleLine } from '../../../api/records/savedSales';
import { loadRetailRule } from '../../../business/order/retail';
import { loadStockPage, samples, sets, singles } from '../../../business/stock/loadStock';
import { ifNotRefused, isSameStock, type StockQuery, stockFields } from '../../../ComponentLibrary';
import { byKey, isOne, splitByComma } from '../../../core/CommonUtils';
import { codeTypes } from './codes';
import { type RetailSale, type SaleLine, saleKinds, today } from './sale';
import { savedLine } from './saved';

const places = stockFields.filter(field => field !== 'isChooseOwnerNumber');

/** The stock that a saved line was to take, as it is now; nothing where it has gone, or isn't told. */
async function stockNow(item: SavedSaleLine, storeCode: string) {
  const lists = isOne(item.isSampleToSales) ? ([samples] as const) : ([sets, singles] as const);
  const question: StockQuery = { defaultUrl: sets, productCode: item.productCode, storeCode };
  const asked = lists.map(list => loadStockPage(question, { list, pageSize: 1000 }, 1));
  const taken = { ...item, invStatusId: item.invStatus };
  const pages = await Promise.allSettled(asked);
  return pages
    .flatMap(page => (page.status === 'fulfilled' ? page.value.list : []))
    .find(row => isSameStock(row, taken, places));
}

/** The codes of a line as they were looked up. */
function codesOf(item: SavedSaleLine): CouponCode[] {
  const { couponList = [], couponId, couponName, couponAmount, recycleOrderNum = '' } = item;
  if (!couponName) return couponList;
  const { baseSpartId } = item;
  const worth = { couponId: couponName, promotionId: couponId, couponTitle: couponAmount };
  return [{ couponName: recycleOrderNum, recycleOrderNum, baseSpartId, ...worth }];
}

async function lineOf(item: SavedSaleLine, storeCode: string): Promise<SaleLine> {
  const [line, stock, rule] = await Promise.all([
    savedLine(item),
    stockNow(item, storeCode),
    ifNotRefused(loadRetailRule(item.productCode, isOne(item.isSampleToSales) ? '1' : '0')),
  ]);
  const codes = codesOf(item);
  // The maker's own card was taken off already.
  const price = `${codes[0]?.retailPrice ?? line.price}`;
  return { ...line, ...(stock && { stock }), rule, price, codes };
}

/** What is offered no more still stands in the sale. */
const one = (offered: Option[], id?: Id, name?: string) =>
  byKey(offered, id) ?? optionFor(id, name);

/** A new sale with what was saved of another; of some things the gateway only tells the ids. */
export async function savedSale(entry: RetailSale, salesOrderId?: Id): Promise<RetailSale> {
  const { salesOrder: order } = await dms('toRetailOrderEdit', { salesOrderId });
  const { stores, billFroms, sellers } = entry.offers;
  const { sourceId, customerLabels, taskName, taskId, specialActivityId, edt = '' } = order;
  return {
    ...entry,
    id: order.id,
    store: byKey(stores, order.storeCode) ?? {
      key: order.storeCode,
      name: order.storeName,
    },
    billFrom: one(billFroms, order.billFromId, order.billFromName),
    seller: one(sellers, order.sellerCode, order.sellerName),
    kind: byKey(saleKinds, order.retailType) ?? entry.kind,
    coupons: byKey(codeTypes, order.couponType),
    contact: order.customerName ?? '',
    phone: order.phone ?? '',
    street: order.fullAddress ?? '',
    regions: {
      province: optionFor(order.provinceId, order.province),
      city: optionFor(order.cityId, order.city),
      district: optionFor(order.countryId, order.country),
      town: optionFor(order.townId, order.town),
    } as RetailSale['regions'],
    gender: order.gender ?? '',
    subsidy: order.isCountrySubsidy || undefined,
    source: sourceId ? { id: sourceId, source: '已选来源' } : entry.source,
    labels: customerLabels
      ? splitByComma(customerLabels).map(id => ({ id, label: '已选标签' }))
      : entry.labels,
    task: { taskName, taskId, specialActivityId },
    way: order.deliveryMode,
    tradeIn: isOne(order.isOldNew),
    whole: isOne(order.isCompleteOld),
    oldKind: optionFor(order.oldMachCategory, order.oldMachCategoryName),
    oldWay: optionFor(order.oldMachTreatWay, order.oldMachTreatWayName),
    day: edt >= today() ? edt.slice(0, 10) : '',
    remark: order.message ?? '',
    // No picture shows them, but they go along.
    files: splitByComma(order.attachmentIds).map(businessId => ({ businessId })),
    lines: await Promise.all<SaleLine>(
      (order.salesOrderItem ?? []).map((item: SavedSaleLine) => lineOf(item, order.storeCode)),
    ),
  };
}
