import { useEffect, useRef } from 'react';
import { MainApiClient as api, ask } from '../../api';
import type { PotentialUser } from '../../api/records/potentialUsers';
import { regionsIn } from '../../components/region/cascade';
import { isMobile } from '../../core/CommonUtils';
import { useCurrent } from '../../core/frames/useCurrent';
import { type EndUser, usualLabels, usualSource } from './endUser';

type Known = Partial<PotentialUser>;

/** The end user whom the store knows by this number. */
const knownUser = async (phone: string, shopInfoId = ''): Promise<Known | undefined> => {
  const list = await ask(
    api.fast_potential_shopPotentialUser_pagend_POST,
    { phone, shopInfoId },
    { ok: [0] },
  );
  return list?.[0];
};

type Told = Pick<EndUser, 'contact' | 'gender' | 'source' | 'labels' | 'regions' | 'street'>;

type Usual = Partial<Pick<EndUser, 'source' | 'labels'>>;

export interface Manner {
  /** What stands there where nothing else is known. A source that it lacks isn't asked for. */
  usual?: Usual;
  /** What stands in its place for whoever the store doesn't know. */
  stranger?: Usual;
  /** The goods go to where the user lives. */
  home?: boolean;
}

const asEver = { source: usualSource, labels: usualLabels };

/** What is known of the user, less what the dealer has entered since it was asked for. */
export function withKnownUser(
  now: Partial<Told>,
  asked: Partial<Told>,
  user?: Known,
  { usual: known = asEver, stranger, home }: Manner = {},
): Partial<Told> {
  const { sourceId, sourceName, userLableList } = user ?? {};
  const usual = user ? known : { ...known, ...stranger };
  // A street that was typed lies in the region that stands above it.
  const placed = now.regions !== asked.regions || now.street !== asked.street;
  const found: Partial<Told> = {
    ...('source' in usual && {
      source: sourceId && sourceName ? { id: sourceId, source: sourceName } : usual.source,
    }),
    labels: userLableList?.length
      ? userLableList.map(({ labelId, labelName }) => ({ id: labelId, label: labelName }))
      : usual.labels,
    ...(user && { gender: user.genderName === '男' ? '1' : '2' }),
    ...(home &&
      !placed &&
      user?.provinceCode && { regions: regionsIn(user), street: user.address ?? '' }),
  };
  const fields = Object.keys(found) as (keyof Told)[];
  return {
    ...Object.fromEntries(
      fields.filter(field => now[field] === asked[field]).map(field => [field, found[field]]),
    ),
    ...(!now.contact && user?.userName && { contact: user.userName }),
  };
}

/**
 * Whoever the store knows by the number is filled in, but never over what was typed meanwhile, or
 * came with the number out of one text.
 * Without a user nobody is looked up.
 */
export function useKnownUser(
  user: EndUser | undefined,
  store: string | undefined,
  change: (changes: Partial<EndUser>) => unknown,
  manner?: Manner,
) {
  const now = useCurrent({ user, change, manner });
  const phone = user && isMobile(user.phone) ? user.phone : '';
  const former = useRef(user);
  useEffect(() => {
    const { user: given } = now.current;
    if (!phone || !given) return;
    const asked = former.current && former.current.phone !== phone ? former.current : given;
    let current = true;
    knownUser(phone, store).then(
      found => {
        const { user: latest, change: fill, manner: how } = now.current;
        if (current && latest) fill(withKnownUser(latest, asked, found, how));
      },
      // The dealer knows the customer too.
      () => {},
    );
    return () => {
      current = false;
    };
  }, [phone, store, now]);
  useEffect(() => {
    former.current = user;
  });
}
