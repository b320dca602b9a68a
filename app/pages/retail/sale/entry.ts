import { MainApiClient as api, ask, dms, optionsOf } from '../../../api';
import type { Id } from '../../../api/records/common';
import { usualSource } from '../../../business/order/endUser';
import { ifNotRefused, loadPledge, regionsIn } from '../../../ComponentLibrary';
import { byKey, isOne } from '../../../core/CommonUtils';
import { session } from '../../../core/store';
import { storeAddress } from './fields';
import { loadStoreLimits } from './pick';
import { newSale, type RetailSale } from './sale';
import { loadSavedSale } from './savedSale';

/** A sale is entered from the menu, or from a residential community that the store visits. */
export interface EntryParams {
  isCommunity?: boolean | Id;
  /** Id of the community, or of the saved sale. */
  id?: Id;
  type?: 'Retailorders';
  shopCode?: string;
  sourceName?: string;
  taskName?: string;
  taskId?: Id;
  activityId?: Id;
}

/** The source of customers from a community. */
const communitySource = { id: 5007683, source: '小区拓展' };

export const sourceFor = ({ isCommunity, sourceName }: EntryParams) =>
  isOne(isCommunity) || sourceName ? communitySource : usualSource;

async function loadChoices(): Promise<RetailSale['choices']> {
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

/** A new sale with default values: the first option of each list, and the store's address. */
async function loadNewSale(params: EntryParams): Promise<RetailSale> {
  const isFromCommunity = isOne(params.isCommunity);
  const [choices, pledge, limits, house] = await Promise.all([
    loadChoices(),
    loadPledge(),
    loadStoreLimits(),
    isFromCommunity &&
      ifNotRefused(ask(api.compassHouse_infond_GET, { id: params.id, status: 1 }, { ok: [0] })),
  ]);
  const { taskName, taskId, activityId: specialActivityId } = params;
  const { stores, billFroms, sellers } = choices;
  const store = isFromCommunity ? byKey(stores, params.shopCode) : stores[0];
  const communityAddress = house
    ? { regions: regionsIn(house), street: house.address ?? '' }
    : undefined;
  return {
    ...newSale,
    ...pledge,
    choices,
    store,
    ...(!isFromCommunity && store && storeAddress(store)),
    ...communityAddress,
    communityAddress,
    billFrom: billFroms[0],
    seller: sellers[0],
    limits,
    source: sourceFor(params),
    task: { taskName, taskId, specialActivityId },
  };
}

export async function loadRetailSale(params: EntryParams): Promise<RetailSale> {
  const sale = await loadNewSale(params);
  return params.type === 'Retailorders' ? loadSavedSale(sale, params.id) : sale;
}
