/*
 * Provides interchangeable loaders for `useRegions`, which passes the level to load and the region
 * chosen above it. Each turns backend rows into regions whose `key` identifies the parent in the
 * next request, so a choice must stay with the loader that made it. Failed requests reject, and
 * the hook shows the reason.
 */
import { MainApiClient as api } from '../../api';
import { ask } from '../../api/ask';
import { registrationLists } from '../../api/lookups';
import type { RegionRow } from '../../api/records/common';
import { allLevels, type Region } from './cascade';
import type { LoadRegions } from './useRegions';

/** All regions, for signed-in users. */
export const allRegions: LoadRegions = async (_, parent) => {
  // The level is ignored: the parent's code alone selects the list, and 0 stands in when there is
  // no parent.
  const regions = await ask(api.customer_getReginnd_GET, { pCode: parent?.key ?? 0 });
  return (regions ?? []).map(region => ({ ...region, key: region.code }));
};

/**
 * Field names are built from the level: `city` reads `cityCode` and `cityName`.
 */
const toRegion =
  (kind: string) =>
  (row: RegionRow): Region => ({
    key: row.id ?? '',
    code: row[`${kind}Code`],
    name: row[`${kind}Name`] ?? '',
  });

/**
 * An undefined answer becomes an empty list, which counts as loaded.
 */
const toRegions = (kind: string, request: Promise<RegionRow[] | undefined>) =>
  request.then((list = []) => list.map(toRegion(kind)));

/** The same regions with the ids by which stores are found. */
export const storeRegions: LoadRegions = (level, parent) =>
  toRegions(
    level,
    ask(api.comm_regionnd_POST, {
      regionType: `${allLevels.indexOf(level) + 1}`,
      id: parent?.key ?? '',
    }),
  );

/** The same regions for registration, which needs no account. They have other ids, too. */
export const registrationRegions: LoadRegions = (level, parent) => {
  const id = parent?.key;
  switch (level) {
    case 'province':
      return toRegions(
        'province',
        registrationLists().then(lists => lists.provicesList),
      );
    case 'city':
      return toRegions('city', ask(api.IntentionCust_getCitynd_POST, { proviceId: id }));
    case 'district':
      return toRegions('district', ask(api.IntentionCust__getDistrictnd_POST, { cityId: id }));
    default:
      return toRegions('town', ask(api.IntentionCust__getTownnd_POST, { districtId: id }));
  }
};
