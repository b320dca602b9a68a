import { MainApiClient as api, ask } from '../../api';
import type { PotentialUser } from '../../api/records/potentialUsers';
import { type Order, usualLabels, usualSource } from './order';

/** A mobile number, as far as one can tell by its digits. */
export const isMobile = (phone: string) => /^1[3456789]\d{9}$/.test(phone);

type Known = Pick<PotentialUser, 'userName' | 'sourceId' | 'sourceName' | 'userLableList'> & {
  genderName?: string;
};

/** The end user whom the store knows by this number. */
export const knownUser = async (phone: string, shopInfoId = ''): Promise<Known | undefined> => {
  const list = await ask(
    api.fast_potential_shopPotentialUser_pagend_POST,
    { phone, shopInfoId },
    { ok: [0], pick: 'list' },
  );
  return list?.[0];
};

type Told = Pick<Order, 'contact' | 'gender' | 'source' | 'labels'>;

/** What is known of the user, less what the dealer has entered since it was asked for. */
export function withKnownUser(order: Told, asked: Told, user?: Known): Partial<Told> {
  const { sourceId, sourceName, userLableList } = user ?? {};
  const found: Partial<Told> = {
    source: sourceId && sourceName ? { id: sourceId, source: sourceName } : usualSource,
    labels: userLableList?.length
      ? userLableList.map(({ labelId, labelName }) => ({ id: labelId, label: labelName }))
      : usualLabels,
    ...(user && { gender: user.genderName === '男' ? '1' : '2' }),
  };
  const fields = Object.keys(found) as (keyof Told)[];
  return {
    ...Object.fromEntries(
      fields.filter(field => order[field] === asked[field]).map(field => [field, found[field]]),
    ),
    ...(!order.contact && user?.userName && { contact: user.userName }),
  };
}
