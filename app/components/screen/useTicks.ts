import { useState } from 'react';

interface TickOptions<Row> {
  keyOf?: (row: Row) => unknown;
  /** Rows that can't be ticked count for nothing, "all" included. */
  canTick?: (row: Row) => unknown;
}

const idOf = (row: unknown) => (row as { id: unknown }).id;

/**
 * Ticked rows. They stay ticked when the list loads again, and `ticked` gives them as last loaded. If
 * only the list knows its rows, pass them in its footer: `<BatchBar ticks={ticks.of(rows)} …/>`
 */
export function useTicks<Row>(
  rows: Row[] = [],
  { keyOf = idOf, canTick = () => true }: TickOptions<Row> = {},
) {
  const [kept, setKept] = useState<ReadonlyMap<unknown, Row>>(new Map());
  const has = (row: Row) => kept.has(keyOf(row));
  const areAllTicked = (some: Row[]) => {
    const tickable = some.filter(canTick);
    return tickable.length > 0 && tickable.every(has);
  };
  function set(changed: Row[], ticked: boolean) {
    setKept(was => {
      const next = new Map(was);
      for (const row of changed) {
        if (ticked) next.set(keyOf(row), row);
        else next.delete(keyOf(row));
      }
      return next;
    });
  }

  function of(known: Row[]) {
    const loaded = new Map(known.map(row => [keyOf(row), row]));
    return {
      allTicked: areAllTicked(known),
      /** Ticks all of some rows, or none when they are; without a list of them, of all rows. */
      toggleAll: (some = known) => set(some.filter(canTick), !areAllTicked(some)),
      /** In the order in which they were ticked. */
      ticked: [...kept].map(([key, row]) => loaded.get(key) ?? row),
    };
  }

  return {
    has,
    canTick: (row: Row) => !!canTick(row),
    toggle: (row: Row) => canTick(row) && set([row], !has(row)),
    allOf: areAllTicked,
    /** Ticks them whether they can be ticked by hand or not. */
    add: (some: Row[]) => set(some, true),
    /** Forgets all others. */
    keep(some: Row[]) {
      const keys = new Set(some.filter(canTick).map(keyOf));
      setKept(was => (was.size ? new Map([...was].filter(([key]) => keys.has(key))) : was));
    },
    clear: () => setKept(new Map()),
    of,
    ...of(rows),
  };
}

export type Ticks<Row = unknown> = ReturnType<typeof useTicks<Row>>;
