import { MainApiClient as api, ask, type Option, options } from '../../../api';
import type { Id } from '../../../api/records/common';
import type { StoredStoreActivity } from '../../../api/records/storeActivities';
import { ifNotRefused, mustExist } from '../../../ComponentLibrary';
import { byKey } from '../../../core/CommonUtils';
import { session } from '../../../core/store';
import { editable, type Follower, type StoreActivity } from './record';

export const storesOf = async (shopId?: Id) => {
  const stores = await options(api.comm_querySalesShopInfoListnd_GET, { exclusiveShop: 1 });
  return shopId ? stores.filter(({ key }) => `${key}` === `${shopId}`) : stores;
};

export const types = () =>
  options(api.specialShopActivity_getDictBytypend_POST, { categoryName: 'specialActivityType' });

export async function staff(): Promise<Follower[]> {
  const custCode = session().customer?.customerCode;
  const people = await options(api.customer_findFollowPeoplend_GET, { custCode }, { key: 'id' });
  return people.map(person => ({
    ...person,
    title: person.name,
    name: `${person.name}-${person.account}`,
  }));
}

/** What can be reached in a store: each material group begins at nothing. */
export async function targetsOf(store?: Option): Promise<Pick<StoreActivity, 'targets'>> {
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

const storedActivity = async (activityId: Id): Promise<StoredStoreActivity> =>
  mustExist(await ask(api.exclusiveActivity_detailnd_GET, { activityId }));

export interface ActivityParams {
  activityId?: Id;
  /** The community in which customers are looked for, and the task that asks for it. */
  communityName?: string;
  id?: Id;
  taskId?: Id;
  shopId?: Id;
  changeStatus?: () => void;
}

const expansion = '小区拓展';

/** The activity that the form was opened for, or a new one in the first store. */
export async function openActivity(params: Partial<ActivityParams>): Promise<StoreActivity> {
  const { activityId, communityName: community = '', shopId } = params;
  const [stores = [], known, people, stored] = await Promise.all([
    ifNotRefused(storesOf(shopId)),
    // That of a community can't be chosen later.
    community ? types() : ifNotRefused(types()),
    community ? staff() : [],
    activityId ? storedActivity(activityId) : undefined,
  ]);
  const fresh = {
    id: '',
    posterId: '',
    theme: '',
    start: '',
    programme: [],
    targets: [],
    community,
    dealer: session().customer?.customerName,
    type: community ? known?.find(({ name }) => name === expansion) : undefined,
  };
  if (!stored) return { ...fresh, store: stores[0], ...(await targetsOf(stores[0])) };
  // It stays where it is, also in a store that is no longer offered.
  const store = byKey(stores, stored.shopInfoId) ?? {
    key: stored.shopInfoId,
    name: stored.shopInfoName,
  };
  return {
    ...fresh,
    type: byKey(known, stored.activityLabelId) ?? { key: stored.activityLabelId, name: '已选类型' },
    ...editable(stored, people, store),
  };
}
