import { MainApiClient as api } from '../../api';
import { ask } from '../../api/ask';
import { registrationLists } from '../../api/lookups';
import type { RegionRow } from '../../api/records/common';
import { allLevels, type Region } from './cascade';
import type { LoadRegions } from './useRegions';

/** The country as the back end keeps it, for everybody who is signed in. */
export const allRegions: LoadRegions = async (_, parent) => {
  const below = await ask(api.customer_getReginnd_GET, { pCode: parent?.key ?? 0 });
  return (below ?? []).map(region => ({ ...region, key: region.code }));
};

const named =
  (kind: string) =>
  (row: RegionRow): Region => ({
    key: row.id ?? '',
    code: row[`${kind}Code`],
    name: row[`${kind}Name`] ?? '',
  });

const rows = (kind: string, asked: Promise<RegionRow[] | undefined>) =>
  asked.then((list = []) => list.map(named(kind)));

/** The same under ids of its own, by which stores are found. */
export const storeRegions: LoadRegions = (level, parent) =>
  rows(
    level,
    ask(api.comm_regionnd_POST, {
      regionType: `${allLevels.indexOf(level) + 1}`,
      id: parent?.key ?? '',
    }),
  );

/** The same for those who register and have no account yet. Its keys are ids of its own. */
export const registrationRegions: LoadRegions = (level, parent) => {
  const id = parent?.key;
  switch (level) {
    case 'province':
      return rows(
        'province',
        registrationLists().then(lists => lists.provicesList),
      );
    case 'city':
      return rows('city', ask(api.IntentionCust_getCitynd_POST, { proviceId: id }));
    case 'district':
      return rows('district', ask(api.IntentionCust__getDistrictnd_POST, { cityId: id }));
    default:
      return rows('town', ask(api.IntentionCust__getTownnd_POST, { districtId: id }));
  }
};
