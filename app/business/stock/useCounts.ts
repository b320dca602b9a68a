import { useRef } from 'react';
import type { CountedMachine, CountLine } from '../../api/records/stock';
import { AppStorage } from '../../core/AppStorage';
import { byKey, isOne } from '../../core/CommonUtils';
import { useLatestState } from '../../core/frames/useLatestState';
import { session } from '../../core/store';

/** Codes that were counted on this phone and not submitted yet, by the ids of their lines. */
type Counts = Record<string, CountedMachine[]>;

export const isFrozen = ({ status }: CountLine) => isOne(status);

/** Removes codes that the back end has received meanwhile, and all codes of released lines. */
export const withoutSubmitted = (counts: Counts, lines: CountLine[]): Counts =>
  Object.fromEntries(
    lines
      .filter(({ id }) => counts[id])
      .map(line => {
        const isSubmitted = ({ barCode }: CountedMachine) => byKey(line.item, barCode, 'barCode');
        const remainingCodes = counts[line.id]?.filter(code => !isSubmitted(code)) ?? [];
        return [line.id, isFrozen(line) ? remainingCodes : []];
      }),
  );

/**
 * Counting takes hours. The phone therefore saves the codes until they are submitted, even if the
 * app is closed.
 */
export function useCounts() {
  const { latest, change } = useLatestState<Counts>({});
  const name = `inventoryCount ${session().kdvCode}`;
  const isRestored = useRef(false);
  const listedLines = useRef<CountLine[]>([]);
  /**
   * Ids of lines that are missing in the list. Their codes are kept: one bad answer must not delete
   * a day's work.
   */
  const missingIds = useRef(new Set<string>());

  const unsubmitted = () =>
    Object.entries(latest.current).filter(
      ([id, codes]) => codes.length && !missingIds.current.has(id),
    );
  const save = (changes: Counts) => {
    change(changes);
    const nonEmpty = Object.entries(latest.current).filter(([, codes]) => codes.length);
    return AppStorage.setStore(name, Object.fromEntries(nonEmpty));
  };
  return {
    of: ({ id }: CountLine) => latest.current[id] ?? [],
    total: unsubmitted().flatMap(([, codes]) => codes).length,
    /** The codes in the gateway's format. */
    items: () => unsubmitted().map(([id, barCodes]) => ({ id, barCodes })),
    set: ({ id }: CountLine, codes: (current: CountedMachine[]) => CountedMachine[]) =>
      save({ [id]: codes(latest.current[id] ?? []) }),
    /**
     * Compares the saved codes with a page of the list. `isLast` is only true if the list is
     * complete.
     */
    async compare(lines: CountLine[], isFirst: boolean, isLast: boolean) {
      if (!isRestored.current) change((await AppStorage.getStore<Counts>(name)) || {});
      isRestored.current = true;
      listedLines.current = isFirst ? lines : [...listedLines.current, ...lines];
      const listedIds = new Set(listedLines.current.map(({ id }) => `${id}`));
      const candidates = isLast ? Object.keys(latest.current) : [...missingIds.current];
      missingIds.current = new Set(candidates.filter(id => !listedIds.has(id)));
      await save(withoutSubmitted(latest.current, lines));
    },
    clear: () => save(Object.fromEntries(unsubmitted().map(([id]) => [id, []]))),
  };
}
