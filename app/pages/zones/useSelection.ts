import { useState } from 'react';

export interface Picked<Row> {
  row: Row;
  quantity: number;
}

const idOf = (row: unknown) => (row as { id: unknown }).id;

/**
 * The selected rows of a list, and their quantities. They survive reloads of the list, and can be
 * shown alone: `<ListScreen onlyRows={picks.only} …>`.
 */
export function useSelection<Row>(
  keyOf: (row: Row) => unknown = idOf,
  initial: Picked<Row>[] = [],
) {
  const keyOfPick = ({ row }: Picked<Row>) => `${keyOf(row)}`;
  const [picks, setPicks] = useState(() => new Map(initial.map(pick => [keyOfPick(pick), pick])));
  const [showsOnlyPicked, setShowsOnlyPicked] = useState(false);
  const nonZeroPicks = new Map([...picks].filter(([, { quantity }]) => quantity > 0));
  return {
    quantityOf: (row: Row) => picks.get(`${keyOf(row)}`)?.quantity ?? 0,
    set: (row: Row, quantity: number) =>
      setPicks(previous => new Map(previous).set(`${keyOf(row)}`, { row, quantity })),
    /** Call this with rows that were loaded again: their prices and limits may have changed. */
    renew: (rows: Row[]) =>
      setPicks(previous => {
        const renewed = new Map(previous);
        for (const row of rows) {
          const pick = previous.get(`${keyOf(row)}`);
          if (pick) renewed.set(`${keyOf(row)}`, { ...pick, row });
        }
        return renewed;
      }),
    /** In the order of selection. */
    picked: [...nonZeroPicks.values()],
    /** The selected rows, while only they are shown. Rows that are set to 0 meanwhile stay. */
    only: showsOnlyPicked ? [...picks.values()].map(({ row }) => row) : undefined,
    showOnlyPicked(isOn: boolean) {
      if (isOn) setPicks(nonZeroPicks);
      setShowsOnlyPicked(isOn);
    },
    clear() {
      setPicks(new Map());
      setShowsOnlyPicked(false);
    },
  };
}

export type Selection<Row> = ReturnType<typeof useSelection<Row>>;
