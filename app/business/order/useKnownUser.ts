import { useEffect, useRef, useState } from 'react';
import { MainApiClient as api, ask } from '../../api';
import type { PotentialUser } from '../../api/records/potentialUsers';
import { regionsIn } from '../../components/region/cascade';
import { isSame } from '../../components/screen/isSame';
import { useCountAsUpload } from '../../components/upload/pageUploads';
import { isMobile, sleep } from '../../core/CommonUtils';
import { useLatest } from '../../core/frames/useLatest';
import { type EndUser, usualLabels, usualSource } from './endUser';

type StoreUser = Partial<PotentialUser>;

/** How long a form waits for the user's data, in milliseconds. */
const timeout = 10_000;

/** Finds the end user with this phone number among those that the store knows. */
const findUser = async (phone: string, shopInfoId = ''): Promise<StoreUser | undefined> => {
  const list = await ask(
    api.fast_potential_shopPotentialUser_pagend_POST,
    { phone, shopInfoId },
    { ok: [0] },
  );
  return list?.[0];
};

type UserAddress = Pick<EndUser, 'regions' | 'street'>;
type KnownFields = Pick<EndUser, 'contact' | 'gender' | 'source' | 'labels'> & UserAddress;

type Usual = Partial<Pick<EndUser, 'source' | 'labels'>>;

export interface KnownUserOptions {
  /** Defaults for source and labels. Without a key `source`, the form has no such field. */
  defaults?: Usual;
  /** Replaces these defaults for users that the store doesn't know. */
  newUserDefaults?: Usual;
  /** The form asks for the user's home address, and contains this one until that is known. */
  home?: UserAddress;
}

const usualDefaults = { source: usualSource, labels: usualLabels };

/**
 * The changes to a form once the store's record of the user is loaded. They only replace what the
 * form has filled in itself, never what the dealer has entered.
 */
export function fillKnownUser(
  current: Partial<KnownFields>,
  filled: Partial<KnownFields>,
  user?: StoreUser,
  { defaults = usualDefaults, newUserDefaults, home }: KnownUserOptions = {},
): Partial<KnownFields> {
  const { sourceId, sourceName, userLableList } = user ?? {};
  const fallback = user ? defaults : { ...defaults, ...newUserDefaults };
  const userFields: Partial<KnownFields> = {
    ...('source' in fallback && {
      source: sourceId && sourceName ? { id: sourceId, source: sourceName } : fallback.source,
    }),
    labels: userLableList?.length
      ? userLableList.map(({ labelId, labelName }) => ({ id: labelId, label: labelName }))
      : fallback.labels,
    ...(user && { gender: user.genderName === '男' ? '1' : '2' }),
    ...(user?.userName && { contact: user.userName }),
  };
  const fields = Object.keys(userFields) as (keyof KnownFields)[];
  const isReplaceable = (field: keyof KnownFields) =>
    isSame(current[field], filled[field]) || (field === 'contact' && !current.contact);
  const takesAddress = home && (hasAddress(current, home) || hasAddress(current, filled));
  return {
    ...Object.fromEntries(fields.filter(isReplaceable).map(field => [field, userFields[field]])),
    ...(takesAddress &&
      user?.provinceCode && { regions: regionsIn(user), street: user.address ?? '' }),
  };
}

/** Whether the form still contains this address. Region and street only make sense together. */
const hasAddress = ({ regions, street }: Partial<UserAddress>, address: Partial<UserAddress>) =>
  isSame(regions, address.regions) && (!street || street === address.street);

/**
 * Removes what was filled in for another phone number, unless the dealer has changed it. A pasted address was
 * entered, even if it is the same: its region is another object.
 */
export function clearKnownUser(
  current: KnownFields,
  filled: Partial<KnownFields>,
  initial: Partial<KnownFields>,
): Partial<KnownFields> {
  const isUnchanged = (field: keyof KnownFields) =>
    field === 'regions' || field === 'street'
      ? current.regions === filled.regions && hasAddress(current, filled)
      : isSame(current[field], filled[field]);
  const fields = Object.keys(filled) as (keyof KnownFields)[];
  return Object.fromEntries(fields.filter(isUnchanged).map(field => [field, initial[field]]));
}

/**
 * Looks the user up by phone number, and fills in what the store knows. When the number changes,
 * what was filled in for the previous one is removed. Without a user nothing is looked up.
 * Returns the latest look-up, which may still change the form.
 */
export function useKnownUser(
  user: EndUser | undefined,
  store: string | undefined,
  change: (changes: Partial<EndUser>) => unknown,
  options?: KnownUserOptions,
) {
  const latest = useLatest({ user, change, options });
  const phone = user && isMobile(user.phone) ? user.phone : '';
  /** The form's own values, and what was found for `lookedUpPhone`. */
  const initialValues = useRef<Partial<KnownFields>>(undefined);
  const foundValues = useRef<Partial<KnownFields>>(undefined);
  const lookedUpPhone = useRef('');
  const lookUp = useRef<Promise<unknown>>(undefined);
  const [isLookingUp, setIsLookingUp] = useState(false);
  // The form must not be sent with an address that is about to be replaced.
  useCountAsUpload(isLookingUp);
  if (user) {
    const { gender, source, labels } = user;
    initialValues.current ??= { contact: '', gender, source, labels };
  }

  useEffect(() => {
    lookUp.current = undefined;
    const { user: currentUser, change: clear, options: currentOptions } = latest.current;
    if (!currentUser) return;
    if (lookedUpPhone.current !== phone && foundValues.current) {
      clear(
        clearKnownUser(currentUser, foundValues.current, {
          ...initialValues.current,
          ...currentOptions?.home,
        }),
      );
      foundValues.current = undefined;
    }
    lookedUpPhone.current = phone;
    if (!phone) return;
    let isLatest = true;
    const end = () => {
      isLatest = false;
      setIsLookingUp(false);
    };
    setIsLookingUp(true);
    lookUp.current = Promise.race([
      findUser(phone, store),
      sleep(timeout).then(() => Promise.reject()),
    ]).then(
      found => {
        const { user: latestUser, change: fill, options: latestOptions } = latest.current;
        if (!isLatest || !latestUser) return;
        const changes = fillKnownUser(
          latestUser,
          { ...initialValues.current, ...foundValues.current },
          found,
          latestOptions,
        );
        foundValues.current = { ...foundValues.current, ...changes };
        fill(changes);
        end();
      },
      // Without an answer, the dealer fills in the form by hand.
      () => isLatest && end(),
    );
    return end;
  }, [phone, store, latest]);
  return lookUp;
}
