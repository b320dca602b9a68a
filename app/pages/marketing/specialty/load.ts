import { MainApiClient as api, ask, type Option, options } from '../../../api';
import type { Id } from '../../../api/records/common';
import type { StoredStoreActivity } from '../../../api/records/storeActivities';
import { ifNotRefused, mustExist } from '../../../ComponentLibrary';
import { byKey } from '../../../core/CommonUtils';
import { session } from '../../../core/store';
import { type Follower, formValuesOf, type StoreActivity } from './record';

export const loadStores = async (shopId?: Id) => {
  const stores = await options(api.comm_querySalesShopInfoListnd_GET, { exclusiveShop: 1 });
  return shopId ? stores.filter(({ key }) => `${key}` === `${shopId}`) : stores;
};

export const loadTypes = () =>
  options(api.specialShopActivity_getDictBytypend_POST, { categoryName: 'specialActivityType' });

export async function loadStaff(): Promise<Follower[]> {
  const custCode = session().customer?.customerCode;
  const people = await options(api.customer_findFollowPeoplend_GET, { custCode }, { key: 'id' });
  return people.map(person => ({
    ...person,
    title: person.name,
    name: `${person.name}-${person.account}`,
  }));
}

/** A target of 0 for each of the store's material groups. */
export async function loadEmptyTargets(store?: Option): Promise<Pick<StoreActivity, 'targets'>> {
  const groups = store
    ? await options(
        api.specialShopActivity_getMatklByShopnd_POST,
        { shopId: store.key },
        { key: 'matklId', name: 'matklName' },
      )
    : [];
  return {
    targets: groups.map(group => ({ group, sales: '0', guests: '0', followers: [] })),
  };
}

const loadStoredActivity = async (activityId: Id): Promise<StoredStoreActivity> =>
  mustExist(await ask(api.exclusiveActivity_detailnd_GET, { activityId }));

export interface ActivityParams {
  activityId?: Id;
  /** Residential community of the activity. `id` is the community's, `taskId` that of its task. */
  communityName?: string;
  id?: Id;
  taskId?: Id;
  shopId?: Id;
  changeStatus?: () => void;
}

const communityType = '小区拓展';

/** Form values of a stored activity, or of a new one in the first store. */
export async function openActivity(params: Partial<ActivityParams>): Promise<StoreActivity> {
  const { activityId, communityName: community = '', shopId } = params;
  const [stores = [], types, people, storedActivity] = await Promise.all([
    ifNotRefused(loadStores(shopId)),
    // In a community the type can't be chosen, so it must be loaded.
    community ? loadTypes() : ifNotRefused(loadTypes()),
    community ? loadStaff() : [],
    activityId ? loadStoredActivity(activityId) : undefined,
  ]);
  const newActivity = {
    id: '',
    posterId: '',
    theme: '',
    start: '',
    programme: [],
    targets: [],
    community,
    dealer: session().customer?.customerName,
    type: community ? types?.find(({ name }) => name === communityType) : undefined,
  };
  if (!storedActivity)
    return { ...newActivity, store: stores[0], ...(await loadEmptyTargets(stores[0])) };
  // Keeps the activity's store, even if the options no longer contain it.
  const store = byKey(stores, storedActivity.shopInfoId) ?? {
    key: storedActivity.shopInfoId,
    name: storedActivity.shopInfoName,
  };
  return {
    ...newActivity,
    type: byKey(types, storedActivity.activityLabelId) ?? {
      key: storedActivity.activityLabelId,
      name: '已选类型',
    },
    ...formValuesOf(storedActivity, people, store),
  };
}
