import { useRef } from 'react';
import type { CountedMachine, CountLine } from '../../api/records/stock';
import { AppStorage } from '../../core/AppStorage';
import { byKey, isOne } from '../../core/CommonUtils';
import { useRecord } from '../../core/frames/useRecord';
import { session } from '../../core/store';

/** What was counted on this phone and not handed in yet, by the ids of the lines. */
type Counts = Record<string, CountedMachine[]>;

export const isFrozen = ({ status }: CountLine) => isOne(status);

/** What is left to be handed in, now that the back end has told what it knows of some lines. */
export const stillOpen = (counts: Counts, lines: CountLine[]): Counts =>
  Object.fromEntries(
    lines
      .filter(({ id }) => counts[id])
      .map(line => {
        const isKnown = ({ barCode }: CountedMachine) => byKey(line.item, barCode, 'barCode');
        const open = counts[line.id]?.filter(code => !isKnown(code)) ?? [];
        return [line.id, isFrozen(line) ? open : []];
      }),
  );

/**
 * Counting takes hours: what was counted outlives the list, the page and the app, until it was handed
 * in.
 */
export function useCounts() {
  const { now, change } = useRecord<Counts>({});
  const name = `inventoryCount ${session().kdvCode}`;
  const read = useRef(false);
  const told = useRef<CountLine[]>([]);
  /**
   * Lines that are missing in the list. They are kept, for they may come back: one bad answer must not
   * delete a day's work.
   */
  const gone = useRef(new Set<string>());

  const open = () =>
    Object.entries(now.current).filter(([id, codes]) => codes.length && !gone.current.has(id));
  const keep = (changes: Counts) => {
    change(changes);
    const counted = Object.entries(now.current).filter(([, codes]) => codes.length);
    return AppStorage.setStore(name, Object.fromEntries(counted));
  };
  return {
    of: ({ id }: CountLine) => now.current[id] ?? [],
    total: open().flatMap(([, codes]) => codes).length,
    /** As the gateway wants it. */
    items: () => open().map(([id, barCodes]) => ({ id, barCodes })),
    set: ({ id }: CountLine, codes: (before: CountedMachine[]) => CountedMachine[]) =>
      keep({ [id]: codes(now.current[id] ?? []) }),
    /** Compares what the phone has kept with a page of the list; `last`: of the whole list. */
    async settle(lines: CountLine[], first: boolean, last: boolean) {
      if (!read.current) change((await AppStorage.getStore<Counts>(name)) || {});
      read.current = true;
      told.current = first ? lines : [...told.current, ...lines];
      const there = new Set(told.current.map(({ id }) => `${id}`));
      const missing = last ? Object.keys(now.current) : [...gone.current];
      gone.current = new Set(missing.filter(id => !there.has(id)));
      await keep(stillOpen(now.current, lines));
    },
    clear: () => keep(Object.fromEntries(open().map(([id]) => [id, []]))),
  };
}
