import { useEffect, useState } from 'react';
import { failureMessage } from '../../core/frames/failure';
import {
  allLevels,
  type Cascade,
  parentOf,
  type Region,
  type RegionLevel,
  type Regions,
  withList,
} from './cascade';

export type LoadRegions = (level: RegionLevel, parent?: Region) => Promise<Region[]>;

/** Keeps the chosen regions, and loads the list of the current level. It starts at the first one without a choice. */
export function useRegions(load: LoadRegions, value: Regions = {}, levels = 4) {
  const [cascade, setCascade] = useState<Cascade>(() => ({
    chosen: value,
    lists: {},
    level: allLevels.slice(0, levels).find(level => !value[level]) ?? 'province',
  }));
  const [failure, setFailure] = useState('');
  const { level, lists } = cascade;
  const parent = parentOf(cascade, level);
  const needsList = !lists[level] && !failure;

  useEffect(() => {
    if (!needsList) return;
    let isCurrent = true;
    load(level, parent).then(
      list => setCascade(current => withList(current, level, parent, list)),
      error => isCurrent && setFailure(failureMessage(error)),
    );
    return () => {
      isCurrent = false;
    };
  }, [needsList, level, parent, load]);

  return {
    cascade,
    /** Why the current list couldn't be loaded. */
    failure,
    retry: () => setFailure(''),
    change(newCascade: Cascade) {
      setFailure('');
      setCascade(newCascade);
    },
  };
}

export type RegionState = ReturnType<typeof useRegions>;
