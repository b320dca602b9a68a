import { MainApiClient as api, ask, type Option, options } from '../../../api';
import type { Id } from '../../../api/records/common';
import { found } from '../../../ComponentLibrary';
import { byKey } from '../../../core/CommonUtils';
import { type AgentActivity, type AgentActivityRecord, activityOf } from './record';

/** Offices are asked for by their centre's code, and both are sent by their ids. */
const byId = { key: 'id' };

export const centres = () => options(api.custAgentActivity_getMarketCenternd_POST, {}, byId);

export const officesOf = async (centre?: Option) =>
  centre
    ? options(api.custAgentActivity_getOfficend_POST, { orgCode: `${centre.code}` }, byId)
    : [];

/** A new activity begins with the first centre and its first office. */
export async function newActivity(): Promise<AgentActivity> {
  const [centre] = await centres();
  const [office] = await officesOf(centre);
  return { ...activityOf(), centre, office };
}

export async function openActivity(id?: Id): Promise<AgentActivity> {
  const [stored, known]: [AgentActivityRecord, Option[]] = await Promise.all([
    ask(api.custAgentActivity_getActivityByIdnd_POST, { id }),
    centres(),
  ]);
  const activity = activityOf(found(stored));
  const centre = byKey(known, activity.centre?.key);
  return { ...activity, centre: centre ?? activity.centre };
}
