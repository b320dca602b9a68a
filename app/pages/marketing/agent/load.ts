import { MainApiClient as api, ask, type Option, options } from '../../../api';
import type { Id } from '../../../api/records/common';
import { ifNotRefused, mustExist } from '../../../ComponentLibrary';
import { byKey } from '../../../core/CommonUtils';
import { type AgentActivity, activityOf } from './record';

/** Centres and offices are sent by id. A centre's code is only needed to load its offices. */
const byId = { key: 'id' };

export const loadCentres = () => options(api.custAgentActivity_getMarketCenternd_POST, {}, byId);

/** Loads a centre's offices. Stored activities don't contain the centre's code, so it is looked up first. */
export async function loadCentreOffices(centre?: Option) {
  if (!centre) return [];
  const { code } = centre.code ? centre : (byKey(await loadCentres(), centre.key) ?? centre);
  return options(api.custAgentActivity_getOfficend_POST, { orgCode: `${code}` }, byId);
}

/** A new activity for the first centre and its first office. */
export async function newActivity(): Promise<AgentActivity> {
  const [centre] = (await ifNotRefused(loadCentres())) ?? [];
  const [office] = (await ifNotRefused(loadCentreOffices(centre))) ?? [];
  return { ...activityOf(), centre, office };
}

export async function openAgentActivity(id?: Id): Promise<AgentActivity> {
  const storedActivity = await ask(api.custAgentActivity_getActivityByIdnd_POST, { id });
  return activityOf(mustExist(storedActivity));
}
