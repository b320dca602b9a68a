import { MainApiClient as api, ask, dms, optionsOf } from '../../../api';
import type { Id } from '../../../api/records/common';
import { usualSource } from '../../../business/order/endUser';
import { ifNotRefused, loadPledge, regionsIn } from '../../../ComponentLibrary';
import { byKey, isOne } from '../../../core/CommonUtils';
import { session } from '../../../core/store';
import { addressOf } from './fields';
import { storeLimits } from './pick';
import { newSale, type RetailSale } from './sale';
import { savedSale } from './savedSale';

/** From where a sale is entered: the menu, or a community where the store looks for customers. */
export interface EntryParams {
  isCommunity?: boolean | Id;
  /** Of the community's house, or of the order that is changed. */
  id?: Id;
  type?: 'Retailorders';
  shopCode?: string;
  sourceName?: string;
  taskName?: string;
  taskId?: Id;
  activityId?: Id;
}

/** How a community's people became customers. */
const fromCommunity = { id: 5007683, source: '小区拓展' };

export const sourceFor = ({ isCommunity, sourceName }: EntryParams) =>
  isOne(isCommunity) || sourceName ? fromCommunity : usualSource;

/** Who can sell, for whom it is invoiced and in which stores. */
async function offersOf(): Promise<RetailSale['offers']> {
  const { account } = session();
  const answer = await dms(
    'getRetailOrderBaseInfo',
    { orgId: '', userAccount: account?.account, _loading: true },
    { as: 'dealer' },
  );
  const { storeInfo = {} } = answer.baseInfo;
  return {
    stores: Object.entries(storeInfo).map(([key, store]) => ({ ...store, key })),
    billFroms: optionsOf(answer, { from: 'baseInfo.billFrom' }),
    sellers: optionsOf(answer, { from: 'baseInfo.seller' }),
  };
}

/** Everything that a new sale begins with: the first of each, and the store's own address. */
async function newEntry(params: EntryParams): Promise<RetailSale> {
  const community = isOne(params.isCommunity);
  const [offers, pledge, limits, house] = await Promise.all([
    offersOf(),
    loadPledge(),
    storeLimits(),
    community &&
      ifNotRefused(ask(api.compassHouse_infond_GET, { id: params.id, status: 1 }, { ok: [0] })),
  ]);
  const { taskName, taskId, activityId: specialActivityId } = params;
  const { stores, billFroms, sellers } = offers;
  const store = community ? byKey(stores, params.shopCode) : stores[0];
  return {
    ...newSale,
    ...pledge,
    offers,
    store,
    // Where a community lies only its own record tells, never the store's.
    ...(!community && store && addressOf(store)),
    ...(house && { regions: regionsIn(house), street: house.address }),
    billFrom: billFroms[0],
    seller: sellers[0],
    limits,
    source: sourceFor(params),
    task: { taskName, taskId, specialActivityId },
  };
}

export async function beginSale(params: EntryParams): Promise<RetailSale> {
  const entry = await newEntry(params);
  return params.type === 'Retailorders' ? savedSale(entry, params.id) : entry;
}
