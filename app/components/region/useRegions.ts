import { useEffect, useState } from 'react';
import { failureMessage } from '../../core/frames/failure';
import {
  arrived,
  type Cascade,
  parentOf,
  type Region,
  type RegionLevel,
  type Regions,
} from './cascade';

/** Asks for the regions of a level, below the one chosen above it. */
export type LoadRegions = (level: RegionLevel, parent?: Region) => Promise<Region[]>;

/** The regions chosen so far; the list on show is loaded when it isn't there. */
export function useRegions(load: LoadRegions, value: Regions = {}) {
  const [cascade, setCascade] = useState<Cascade>({ chosen: value, lists: {}, level: 'province' });
  const [failure, setFailure] = useState('');
  const { level, lists } = cascade;
  const parent = parentOf(cascade, level);
  const wanted = !lists[level] && !failure;

  useEffect(() => {
    if (!wanted) return;
    let mine = true;
    load(level, parent).then(
      list => setCascade(now => arrived(now, level, parent, list)),
      error => mine && setFailure(failureMessage(error)),
    );
    return () => {
      mine = false;
    };
  }, [wanted, level, parent, load]);

  return {
    cascade,
    /** Why the list on show can't be had. */
    failure,
    retry: () => setFailure(''),
    change(next: Cascade) {
      setFailure('');
      setCascade(next);
    },
  };
}

export type RegionState = ReturnType<typeof useRegions>;
