import { MainApiClient as api, ask, dms, optionsOf } from '../../../api';
import type { Id } from '../../../api/records/common';
import { usualSource } from '../../../business/order/endUser';
import { retailRule } from '../../../business/order/retail';
import { isSameStock, pledgeOf, type StockQuestion, stockFields } from '../../../ComponentLibrary';
import { regionsIn } from '../../../components/region/cascade';
import { isOne } from '../../../core/CommonUtils';
import { session } from '../../../core/store';
import { samples, sets, singles, stockPage } from '../stockPage';
import { addressOf } from './fields';
import { kinds, newSale, type Sale, type SaleLine, type Store } from './sale';
import { option, type SavedItem, savedLine } from './saved';

/** From where a sale is entered: the menu, or a community where the store looks for customers. */
export interface EntryParams {
  isCommunity: boolean | Id;
  /** Of the community's house, or of the order that is changed. */
  id: Id;
  type: 'Retailorders';
  shopCode: string;
  sourceName: string;
  taskName: string;
  taskId: Id;
  activityId: Id;
}

type Params = Partial<EntryParams>;

/** How a community's people became customers. */
const fromCommunity = { id: 5007683, source: '小区拓展' };

export const sourceFor = ({ isCommunity, sourceName }: Params) =>
  isOne(isCommunity) || sourceName ? fromCommunity : usualSource;

/** Who can sell, for whom it is invoiced and in which stores. */
async function offersOf(): Promise<Sale['offers']> {
  const { account } = session();
  const answer = await dms(
    'getRetailOrderBaseInfo',
    { orgId: '', userAccount: account?.account, _loading: true },
    { as: 'dealer' },
  );
  const { storeInfo = {} } = answer.baseInfo;
  return {
    stores: Object.entries<Omit<Store, 'key'>>(storeInfo).map(
      ([key, store]) => ({ ...store, key }) as Store,
    ),
    billFroms: optionsOf(answer, { from: 'baseInfo.billFrom' }),
    sellers: optionsOf(answer, { from: 'baseInfo.seller' }),
  };
}

const limitOf = (key: string) => ask(api.comm_sysconfignd_GET, { key }).then(Number, () => 0);

/** Everything that a new sale begins with: the first of each, and the store's own address. */
async function newEntry(params: Params): Promise<Sale> {
  const community = isOne(params.isCommunity);
  const [offers, pledge, limitTotal, limitSingleQuantity, house] = await Promise.all([
    offersOf(),
    pledgeOf(),
    limitOf('ORDER_ALL_NUMBER'),
    limitOf('ORDER_MODEL_NUMBER'),
    community && ask(api.compassHouse_infond_GET, { id: params.id, status: 1 }, { ok: [0] }),
  ]);
  const { taskName, taskId, activityId: specialActivityId } = params;
  const { stores, billFroms, sellers } = offers;
  const store = community ? stores.find(({ key }) => key === params.shopCode) : stores[0];
  return {
    ...newSale,
    ...pledge,
    offers,
    store,
    ...(store && addressOf(store)),
    ...(house && { regions: regionsIn(house), street: house.address }),
    billFrom: billFroms[0],
    seller: sellers[0],
    limits: { limitTotal, limitSingleQuantity },
    source: sourceFor(params),
    task: { taskName, taskId, specialActivityId },
  };
}

const places = stockFields.filter(field => field !== 'isChooseOwnerNumber');

/** The stock that a saved line was to take, as it is now; nothing where it has gone. */
async function stockNow(item: SavedItem, storeCode: string) {
  const lists = isOne(item.isSampleToSales) ? ([samples] as const) : ([sets, singles] as const);
  const question: StockQuestion = { defaultUrl: sets, productCode: item.productCode, storeCode };
  const found = await Promise.all(lists.map(list => stockPage(question, { list }, 1)));
  const taken = { ...item, invStatusId: item.invStatus };
  return found.flatMap(({ list }) => list).find(row => isSameStock(row, taken, places));
}

async function lineOf(item: SavedItem, storeCode: string): Promise<SaleLine> {
  const [line, stock, rule] = await Promise.all([
    savedLine(item),
    stockNow(item, storeCode),
    retailRule(item.productCode, isOne(item.isSampleToSales) ? '1' : '0'),
  ]);
  return { ...line, ...(stock && { stock }), rule, codes: [] };
}

/** The same with what was saved before. */
async function saved(entry: Sale, salesOrderId?: Id): Promise<Sale> {
  const { salesOrder: order } = await dms('toRetailOrderEdit', { salesOrderId });
  const { stores } = entry.offers;
  return {
    ...entry,
    id: order.id,
    store: stores.find(({ key }) => key === order.storeCode) ?? {
      ...{ key: order.storeCode, name: order.storeName },
    },
    billFrom: option(order.billFromId, order.billFromName),
    seller: option(order.sellerCode, order.sellerName),
    kind: kinds.find(({ key }) => key === order.retailType) ?? entry.kind,
    ...{ contact: order.customerName, phone: order.phone, street: order.fullAddress },
    regions: {
      province: option(order.provinceId, order.province),
      city: option(order.cityId, order.city),
      district: option(order.countryId, order.country),
      town: option(order.townId, order.town),
    } as Sale['regions'],
    ...{ gender: order.gender ?? '', subsidy: order.isCountrySubsidy || undefined },
    way: order.deliveryMode,
    ...{ tradeIn: isOne(order.isOldNew), whole: isOne(order.isCompleteOld) },
    oldKind: option(order.oldMachCategory, order.oldMachCategoryName),
    oldWay: option(order.oldMachTreatWay, order.oldMachTreatWayName),
    ...{ day: order.edt?.slice(0, 10) ?? '', remark: order.message ?? '' },
    lines: await Promise.all<SaleLine>(
      (order.salesOrderItem ?? []).map((item: SavedItem) => lineOf(item, order.storeCode)),
    ),
  };
}

export async function begin(params: Params): Promise<Sale> {
  const entry = await newEntry(params);
  return params.type === 'Retailorders' ? saved(entry, params.id) : entry;
}
