import type { RegionFields as Coded } from '../../api/records/common';

/** From the widest region to the narrowest. */
export const allLevels = ['province', 'city', 'district', 'town'] as const;
export type RegionLevel = (typeof allLevels)[number];

export interface Region {
  /** What requests send. */
  key: string;
  name: string;
  [more: string]: unknown;
}

export type Regions = { [level in RegionLevel]?: Region };

export interface Cascade {
  chosen: Regions;
  /** The regions to choose from, as far as they are loaded. */
  lists: { [level in RegionLevel]?: Region[] };
  /** The level whose list is shown. */
  level: RegionLevel;
}

/** The last of so many levels. */
export const lastOf = (count: number): RegionLevel => allLevels[count - 1] ?? 'town';

const above = (level: RegionLevel): RegionLevel | undefined =>
  allLevels[allLevels.indexOf(level) - 1];
const down = (level: RegionLevel): RegionLevel | undefined =>
  allLevels[allLevels.indexOf(level) + 1];

/** The chosen region that a level's list lies in; none for the provinces. */
export function parentOf(
  { chosen }: Pick<Cascade, 'chosen'>,
  level: RegionLevel,
): Region | undefined {
  const parent = above(level);
  return parent && chosen[parent];
}

/** A level can be shown once the region above it is chosen. */
export const canShow = (cascade: Cascade, level: RegionLevel) =>
  level === 'province' || !!parentOf(cascade, level);

const upTo = <T>(record: { [level in RegionLevel]?: T }, last: RegionLevel) =>
  Object.fromEntries(
    allLevels.slice(0, allLevels.indexOf(last) + 1).map(level => [level, record[level]]),
  ) as { [level in RegionLevel]?: T };

/** Another region empties all below it, with their lists; the same one keeps them. */
export function chooseRegion(cascade: Cascade, region: Region, last: RegionLevel): Cascade {
  const { chosen, lists, level } = cascade;
  const same = chosen[level]?.name === region.name;
  return {
    chosen: { ...(same ? chosen : upTo(chosen, level)), [level]: region },
    lists: same ? lists : upTo(lists, level),
    level: level === last ? level : (down(level) ?? level),
  };
}

/** Regions that were asked for below a region which is no longer the chosen one are dropped. */
export function arrived(
  cascade: Cascade,
  level: RegionLevel,
  parent: Region | undefined,
  list: Region[],
) {
  if (parentOf(cascade, level)?.key !== parent?.key) return cascade;
  return { ...cascade, lists: { ...cascade.lists, [level]: list } };
}

/** Those that a record holds, each as a code with its name. */
export const regionsIn = (record: Coded): Regions =>
  Object.fromEntries(
    allLevels
      .filter(level => record[`${level}Code`])
      .map(level => [level, { key: record[`${level}Code`], name: record[`${level}Name`] ?? '' }]),
  );

export const regionNames = (regions: Regions, between = '') =>
  allLevels
    .map(level => regions[level]?.name)
    .filter(Boolean)
    .join(between);
