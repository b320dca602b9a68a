import { useEffect, useRef } from 'react';
import { MainApiClient as api, ask } from '../../api';
import type { PotentialUser } from '../../api/records/potentialUsers';
import { regionsIn } from '../../components/region/cascade';
import { isSame } from '../../components/screen/isSame';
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

type Place = Pick<EndUser, 'regions' | 'street'>;
type KnownFields = Pick<EndUser, 'contact' | 'gender' | 'source' | 'labels'> & Place;

type Usual = Partial<Pick<EndUser, 'source' | 'labels'>>;

export interface KnownUserOptions {
  /** Used where nothing else is known. Without a `source` here, the form doesn't ask for one. */
  usual?: Usual;
  /** Used instead for users whom the store doesn't know. */
  stranger?: Usual;
  /** The goods go to the user's home; until that is known, to this place. */
  home?: Place;
}

const asEver = { source: usualSource, labels: usualLabels };

/**
 * What the store knows of the user. It replaces only what the form itself has filled in: what the dealer
 * has entered stays.
 */
export function withKnownUser(
  now: Partial<KnownFields>,
  filled: Partial<KnownFields>,
  user?: Known,
  { usual: known = asEver, stranger, home }: KnownUserOptions = {},
): Partial<KnownFields> {
  const { sourceId, sourceName, userLableList } = user ?? {};
  const usual = user ? known : { ...known, ...stranger };
  const found: Partial<KnownFields> = {
    ...('source' in usual && {
      source: sourceId && sourceName ? { id: sourceId, source: sourceName } : usual.source,
    }),
    labels: userLableList?.length
      ? userLableList.map(({ labelId, labelName }) => ({ id: labelId, label: labelName }))
      : usual.labels,
    ...(user && { gender: user.genderName === '男' ? '1' : '2' }),
    ...(user?.userName && { contact: user.userName }),
  };
  const fields = Object.keys(found) as (keyof KnownFields)[];
  const isOpen = (field: keyof KnownFields) =>
    isSame(now[field], filled[field]) || (field === 'contact' && !now.contact);
  const isUnplaced = home && (isAt(now, home) || isAt(now, filled));
  return {
    ...Object.fromEntries(fields.filter(isOpen).map(field => [field, found[field]])),
    ...(isUnplaced &&
      user?.provinceCode && { regions: regionsIn(user), street: user.address ?? '' }),
  };
}

/** A street lies in the region that stands above it: both are the same, or neither. */
const isAt = ({ regions, street }: Partial<Place>, place: Partial<Place>) =>
  isSame(regions, place.regions) && (!street || street === place.street);

/** Takes back what was filled in for another phone number, unless the dealer has changed it. */
export function withoutKnown(
  now: KnownFields,
  found: Partial<KnownFields>,
  initial: Partial<KnownFields>,
): Partial<KnownFields> {
  const isUnchanged = (field: keyof KnownFields) =>
    field === 'regions' || field === 'street' ? isAt(now, found) : isSame(now[field], found[field]);
  const fields = Object.keys(found) as (keyof KnownFields)[];
  return Object.fromEntries(fields.filter(isUnchanged).map(field => [field, initial[field]]));
}

/**
 * Looks the user up by phone number, and fills in what the store knows. When the number changes, what was
 * filled in for the former one is removed. Without a user nothing is looked up.
 */
export function useKnownUser(
  user: EndUser | undefined,
  store: string | undefined,
  change: (changes: Partial<EndUser>) => unknown,
  manner?: KnownUserOptions,
) {
  const now = useCurrent({ user, change, manner });
  const phone = user && isMobile(user.phone) ? user.phone : '';
  /** The form's own values, and what was found for `number` since. */
  const initialValues = useRef<Partial<KnownFields>>(undefined);
  const foundValues = useRef<Partial<KnownFields>>(undefined);
  const number = useRef('');
  if (user) {
    const { gender, source, labels } = user;
    initialValues.current ??= { contact: '', gender, source, labels };
  }

  useEffect(() => {
    const { user: given, change: clear, manner: how } = now.current;
    if (!given) return;
    if (number.current !== phone && foundValues.current) {
      clear(withoutKnown(given, foundValues.current, { ...initialValues.current, ...how?.home }));
      foundValues.current = undefined;
    }
    number.current = phone;
    if (!phone) return;
    let current = true;
    knownUser(phone, store).then(
      found => {
        const { user: latest, change: fill, manner: asked } = now.current;
        if (!current || !latest) return;
        const told = withKnownUser(
          latest,
          { ...initialValues.current, ...foundValues.current },
          found,
          asked,
        );
        foundValues.current = { ...foundValues.current, ...told };
        fill(told);
      },
      // Without an answer the dealer fills the form in by hand.
      () => {},
    );
    return () => {
      current = false;
    };
  }, [phone, store, now]);
}
