import type { RegionFields as Coded } from '../../api/records/common';

export const allLevels = ['province', 'city', 'district', 'town'] as const;
export type RegionLevel = (typeof allLevels)[number];

export interface Region {
  /** Sent in requests. */
  key: string;
  name: string;
  [more: string]: unknown;
}

export type Regions = { [level in RegionLevel]?: Region };

export interface Cascade {
  chosen: Regions;
  lists: { [level in RegionLevel]?: Region[] };
  /** The level whose list is shown. */
  level: RegionLevel;
}

/** The lowest of `count` levels. */
export const lastOf = (count: number): RegionLevel => allLevels[count - 1] ?? 'town';

const levelAbove = (level: RegionLevel): RegionLevel | undefined =>
  allLevels[allLevels.indexOf(level) - 1];
const levelBelow = (level: RegionLevel): RegionLevel | undefined =>
  allLevels[allLevels.indexOf(level) + 1];

/** The chosen region above this level. Undefined for provinces. */
export function parentOf(
  { chosen }: Pick<Cascade, 'chosen'>,
  level: RegionLevel,
): Region | undefined {
  const parent = levelAbove(level);
  return parent && chosen[parent];
}

/** A level can be shown once the region above it is chosen. */
export const canShow = (cascade: Cascade, level: RegionLevel) =>
  level === 'province' || !!parentOf(cascade, level);

const upTo = <T>(record: { [level in RegionLevel]?: T }, lastLevel: RegionLevel) =>
  Object.fromEntries(
    allLevels.slice(0, allLevels.indexOf(lastLevel) + 1).map(level => [level, record[level]]),
  ) as { [level in RegionLevel]?: T };

/** Chooses a region. If it is another one, the lower levels and their lists are cleared. */
export function chooseRegion(cascade: Cascade, region: Region, lastLevel: RegionLevel): Cascade {
  const { chosen, lists, level } = cascade;
  const isSame = chosen[level]?.name === region.name;
  return {
    chosen: { ...(isSame ? chosen : upTo(chosen, level)), [level]: region },
    lists: isSame ? lists : upTo(lists, level),
    level: level === lastLevel ? level : (levelBelow(level) ?? level),
  };
}

/** Adds a loaded list, unless another parent region has been chosen since. */
export function withList(
  cascade: Cascade,
  level: RegionLevel,
  parent: Region | undefined,
  list: Region[],
) {
  if (parentOf(cascade, level)?.key !== parent?.key) return cascade;
  return { ...cascade, lists: { ...cascade.lists, [level]: list } };
}

/** The regions of a record, which contains their codes and names. */
export const regionsIn = (record: Coded): Regions =>
  Object.fromEntries(
    allLevels
      .filter(level => record[`${level}Code`])
      .map(level => [level, { key: record[`${level}Code`], name: record[`${level}Name`] ?? '' }]),
  );

export const regionNames = (regions: Regions, separator = '') =>
  allLevels
    .map(level => regions[level]?.name)
    .filter(Boolean)
    .join(separator);
