import { useRef } from 'react';
import type { Id } from '../../api/records/common';
import { AppStorage } from '../../core/AppStorage';
import { isOne } from '../../core/CommonUtils';
import { useRecord } from '../../core/frames/useRecord';
import { session } from '../../core/store';

/** A machine that was seen. The back end gives it an id once it has heard of it. */
export interface Seen {
  id?: Id;
  barCode: string;
  outTime?: string;
}

/** Pieces of a product in one warehouse that must be counted. */
export interface CountLine {
  id: Id;
  /** 1: frozen until they are. */
  status: Id;
  item?: Seen[];
}

/** What was counted on this phone and not handed in yet, by the ids of the lines. */
type Counts = Record<string, Seen[]>;

export const isFrozen = ({ status }: CountLine) => isOne(status);

/**
 * What is left to be handed in, now that the back end has told what it knows of some lines, or of
 * `all` there are.
 */
export function stillOpen(counts: Counts, lines: CountLine[], all?: boolean): Counts {
  const told = new Map(lines.map(line => [`${line.id}`, line]));
  return Object.fromEntries(
    Object.entries(counts).map(([id, codes]) => {
      const line = told.get(id);
      if (!line) return [id, all ? [] : codes];
      const known = new Set(line.item?.map(({ barCode }) => barCode));
      return [id, isFrozen(line) ? codes.filter(({ barCode }) => !known.has(barCode)) : []];
    }),
  );
}

/**
 * Counting takes hours: what was counted outlives the list, the page and the app, until it was handed
 * in.
 */
export function useCounts() {
  const { now, change } = useRecord<Counts>({});
  const name = `inventoryCount ${session().kdvCode}`;
  const read = useRef(false);
  const told = useRef<CountLine[]>([]);
  const keep = (changes: Counts) => {
    change(changes);
    return AppStorage.setStore(name, now.current);
  };
  return {
    of: ({ id }: CountLine) => now.current[id] ?? [],
    total: Object.values(now.current).flat().length,
    /** As the gateway wants it. */
    items: () =>
      Object.entries(now.current)
        .filter(([, barCodes]) => barCodes.length)
        .map(([id, barCodes]) => ({ id, barCodes })),
    set: ({ id }: CountLine, codes: (before: Seen[]) => Seen[]) =>
      keep({ [id]: codes(now.current[id] ?? []) }),
    /** Compares what the phone has kept with a page of the list; `last`: of the whole list. */
    async settle(lines: CountLine[], first: boolean, last: boolean) {
      if (!read.current) change((await AppStorage.getStore<Counts>(name)) || {});
      read.current = true;
      told.current = first ? lines : [...told.current, ...lines];
      await keep(stillOpen(now.current, told.current, last));
    },
    clear: () => keep(stillOpen(now.current, [], true)),
  };
}
