import dayjs from 'dayjs';
import { MainApiClient as api, ask, terminal } from '../../../api';
import type { Id } from '../../../api/records/common';
import type { Store } from '../../../api/records/stores';
import { isSameKey } from '../../../core/CommonUtils';
import { deviceIdentity } from '../../../core/deviceIdentity';
import type { Place } from '../../../core/geocoding';
import { session, setUserInfo } from '../../../core/store';
import { placeName } from '../usePlace';

/**
 * Sets the phone's id, by which the terminal system recognises the user. App reviewers have "审核"
 * instead, until `codepush` is "Y".
 */
async function ensurePhoneId() {
  const { unionid } = session();
  if (unionid && unionid !== '审核') return;
  const { info } = await ask(api.appVersionnd_POST, { apptype: 'android' });
  if (!unionid || info?.codepush === 'Y') setUserInfo({ unionid: await deviceIdentity() });
}

/** The user's visits that haven't ended: those to this store, and all. */
export async function openVisits(storeCode: string) {
  await ensurePhoneId();
  const { returnData } = await terminal('getCheckInRecordByUserCode', {
    loginType: 'CS',
    storeCode,
  });
  const { storeCheckInRecordStore: storeVisits = [], allCheckInRecord: allVisits = [] } =
    returnData ?? {};
  return { storeVisits, allVisits };
}

export async function checkIn({ shopKdvCode, shopFullName }: Store, userPlace: Place) {
  await ask(api.custShop_checkClockPermissionnd_GET);
  await terminal('addCheckInRecord', {
    storeCode: shopKdvCode,
    storeName: shopFullName,
    beginAddress: placeName(userPlace),
    beginLongitude: userPlace.longitude,
    beginLatitude: userPlace.latitude,
  });
}

/** The list of a store's visits, for a user who wants to see whether a visit was saved. */
export const visitListOf = (shop: Store) => {
  const { shopKdvCode: storeCode, shopFullName: storeName, shAddress: storeAddress } = shop;
  const params = { storeCode, storeName, storeAddress };
  return { name: '巡店记录', route: 'ClockinDetailInfo', params } as const;
};

/** A training that is held during a visit, for one of this month's tasks. */
export interface Training {
  id: Id;
  title: string;
  /** The task's number. The code with which participants rate the training contains it. */
  num?: Id;
}

export async function loadTrainingNum(id: Id): Promise<Id | undefined> {
  const query = { loginType: 'CS', months: dayjs().format('YYYY-MM') };
  const { returnData: tasks = [] } = await terminal('getTrainingTaskListV3', query);
  return tasks.find(task => isSameKey(task.id, id))?.num;
}
