import dayjs from 'dayjs';
import { MainApiClient as api, ask, terminal } from '../../../api';
import type { Id } from '../../../api/records/common';
import type { Store } from '../../../api/records/stores';
import { isSameKey } from '../../../core/CommonUtils';
import { deviceIdentity } from '../../../core/deviceIdentity';
import type { Place } from '../../../core/place';
import { session, setUserInfo } from '../../../core/store';
import { spotNamed } from '../usePlace';

/** The terminal system tells who visits by the phone. Those who review the app have none at first. */
async function nameThisPhone() {
  const { unionid } = session();
  if (unionid && unionid !== '审核') return;
  const { info } = await ask(api.appVersionnd_POST, { apptype: 'android' });
  if (!unionid || info?.codepush === 'Y') setUserInfo({ unionid: await deviceIdentity() });
}

/** The user's visits that aren't over yet: to this store, and all of them. */
export async function openVisits(storeCode: string) {
  await nameThisPhone();
  const { returnData } = await terminal('getCheckInRecordByUserCode', {
    loginType: 'CS',
    storeCode,
  });
  const { storeCheckInRecordStore: here = [], allCheckInRecord: all = [] } = returnData ?? {};
  return { here, all };
}

export async function signIn({ shopKdvCode, shopFullName }: Store, here: Place) {
  await ask(api.custShop_checkClockPermissionnd_GET);
  await terminal('addCheckInRecord', {
    storeCode: shopKdvCode,
    storeName: shopFullName,
    beginAddress: spotNamed(here),
    beginLongitude: here.longitude,
    beginLatitude: here.latitude,
  });
}

/** Where all visits to a store stand, each with how it was judged. */
export const visitsTo = (shop: Store) => {
  const { shopKdvCode: storeCode, shopFullName: storeName, shAddress: storeAddress } = shop;
  const params = { storeCode, storeName, storeAddress };
  return { name: '巡店记录', route: 'ClockinDetailInfo', params } as const;
};

/** One that was given at a store, for a task of this month. */
export interface Training {
  id: Id;
  title: string;
  /** Its number among the task's trainings, under which those who came are asked about it. */
  num?: Id;
}

export async function trainingNum(id: Id): Promise<Id | undefined> {
  const asked = { loginType: 'CS', months: dayjs().format('YYYY-MM') };
  const { returnData: tasks = [] } = await terminal('getTrainingTaskListV3', asked);
  return tasks.find(task => isSameKey(task.id, id))?.num;
}
