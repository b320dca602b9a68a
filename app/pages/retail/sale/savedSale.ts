import { dms, type Option, optionFor } from '../../../api';
import type { Id } from '../../../api/records/common';
import type { CouponCode } from '../../../api/records/sales';
import type { SavedSaleLine } from '../../../api/records/savedSales';
import { loadRetailRule } from '../../../business/order/retail';
import {
  listOfSamples,
  listOfSets,
  listOfSingles,
  loadStockPage,
} from '../../../business/stock/loadStock';
import { ifNotRefused, isSameStock, type StockQuery, stockFields } from '../../../ComponentLibrary';
import { today } from '../../../components/dayOf';
import { byKey, isOne, splitByComma } from '../../../core/CommonUtils';
import { codeTypes } from './findCoupons';
import { type RetailSale, type SaleLine, saleKinds } from './sale';
import { loadSavedLine } from './savedLine';

const comparedFields = stockFields.filter(field => field !== 'isChooseOwnerNumber');

/** The current stock for a saved line; undefined if it is gone or can't be loaded. */
async function findCurrentStock(item: SavedSaleLine, storeCode: string) {
  const lists = isOne(item.isSampleToSales)
    ? ([listOfSamples] as const)
    : ([listOfSets, listOfSingles] as const);
  const query: StockQuery = { defaultUrl: listOfSets, productCode: item.productCode, storeCode };
  const requests = lists.map(list => loadStockPage(query, { list, pageSize: 1000 }, 1));
  const savedStock = { ...item, invStatusId: item.invStatus };
  const pages = await Promise.allSettled(requests);
  return pages
    .flatMap(page => (page.status === 'fulfilled' ? page.value.list : []))
    .find(row => isSameStock(row, savedStock, comparedFields));
}

/** The coupons of a saved line, as `findCoupons` would return them. */
function readCodes(item: SavedSaleLine): CouponCode[] {
  const { couponList = [], couponId, couponName, couponAmount, recycleOrderNum = '' } = item;
  if (!couponName) return couponList;
  const { baseSpartId } = item;
  const discount = { couponId: couponName, promotionId: couponId, couponTitle: couponAmount };
  return [{ couponName: recycleOrderNum, recycleOrderNum, baseSpartId, ...discount }];
}

async function loadLine(item: SavedSaleLine, storeCode: string): Promise<SaleLine> {
  const [line, stock, rule] = await Promise.all([
    loadSavedLine(item),
    findCurrentStock(item, storeCode),
    ifNotRefused(loadRetailRule(item.productCode, isOne(item.isSampleToSales) ? '1' : '0')),
  ]);
  const codes = readCodes(item);
  // With the maker's card, the line's price is the reduced one. The form needs the price without it.
  const price = `${codes[0]?.retailPrice || line.price}`;
  return { ...line, ...(stock && { stock }), rule, price, codes };
}

/** The saved option, even if it isn't available any more. */
const optionOrSaved = (available: Option[], id?: Id, name?: string) =>
  byKey(available, id) ?? optionFor(id, name);

/** Fills a new sale with a saved one. The gateway returns only ids for source and labels. */
export async function loadSavedSale(blankSale: RetailSale, salesOrderId?: Id): Promise<RetailSale> {
  const { salesOrder: order } = await dms('toRetailOrderEdit', { salesOrderId });
  const { stores, billFroms, sellers } = blankSale.choices;
  const { sourceId, customerLabels, taskName, taskId, specialActivityId, edt = '' } = order;
  return {
    ...blankSale,
    id: order.id,
    store: byKey(stores, order.storeCode) ?? {
      key: order.storeCode,
      name: order.storeName,
    },
    billFrom: optionOrSaved(billFroms, order.billFromId, order.billFromName),
    seller: optionOrSaved(sellers, order.sellerCode, order.sellerName),
    kind: byKey(saleKinds, order.retailType) ?? blankSale.kind,
    couponType: byKey(codeTypes, order.couponType),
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
    source: sourceId ? { id: sourceId, source: '已选来源' } : blankSale.source,
    labels: customerLabels
      ? splitByComma(customerLabels).map(id => ({ id, label: '已选标签' }))
      : blankSale.labels,
    task: { taskName, taskId, specialActivityId },
    pickedMethod: order.deliveryMode,
    tradeIn: isOne(order.isOldNew),
    isOldComplete: isOne(order.isCompleteOld),
    oldKind: optionFor(order.oldMachCategory, order.oldMachCategoryName),
    oldDisposal: optionFor(order.oldMachTreatWay, order.oldMachTreatWayName),
    day: edt >= today() ? edt.slice(0, 10) : '',
    remark: order.message ?? '',
    // They can't be shown, but are sent again.
    files: splitByComma(order.attachmentIds).map(businessId => ({ businessId })),
    lines: await Promise.all<SaleLine>(
      (order.salesOrderItem ?? []).map((item: SavedSaleLine) => loadLine(item, order.storeCode)),
    ),
  };
}
