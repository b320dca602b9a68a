import { useState } from 'react';

export interface Picked<Row> {
  row: Row;
  quantity: number;
}

const idOf = (row: unknown) => (row as { id: unknown }).id;

/**
 * How many are wanted of which rows. What was picked outlives all that a list loads anew, and can be
 * looked at alone: `<ListScreen only={picks.only} …>`.
 */
export function useSelection<Row>(keyOf: (row: Row) => unknown = idOf, begun: Picked<Row>[] = []) {
  const by = ({ row }: Picked<Row>) => `${keyOf(row)}`;
  const [kept, keep] = useState(() => new Map(begun.map(one => [by(one), one])));
  const [alone, setAlone] = useState(false);
  const wanted = new Map([...kept].filter(([, { quantity }]) => quantity > 0));
  return {
    of: (row: Row) => kept.get(`${keyOf(row)}`)?.quantity ?? 0,
    set: (row: Row, quantity: number) =>
      keep(was => new Map(was).set(`${keyOf(row)}`, { row, quantity })),
    /** In the order in which they were picked. */
    picked: [...wanted.values()],
    /** The rows to look at alone: what is put back to 0 meanwhile stays in sight. */
    only: alone ? [...kept.values()].map(({ row }) => row) : undefined,
    look(picksAlone: boolean) {
      if (picksAlone) keep(wanted);
      setAlone(picksAlone);
    },
    clear() {
      keep(new Map());
      setAlone(false);
    },
  };
}

export type Selection<Row> = ReturnType<typeof useSelection<Row>>;
