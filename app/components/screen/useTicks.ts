import { useState } from 'react';

interface TickOptions<Row> {
  keyOf?: (row: Row) => unknown;
  /** "Select all" ignores rows that can't be ticked. */
  canTick?: (row: Row) => unknown;
}

const idOf = (row: unknown) => (row as { id: unknown }).id;

/**
 * Ticked rows. They stay ticked when the list is loaded again, and `ticked` contains their latest versions.
 * If only the list has the rows, pass them in its footer: `<BatchBar ticks={ticks.of(rows)} …/>`
 */
export function useTicks<Row>(
  rows: Row[] = [],
  { keyOf = idOf, canTick = () => true }: TickOptions<Row> = {},
) {
  const [tickedRows, setTickedRows] = useState<ReadonlyMap<unknown, Row>>(new Map());
  const has = (row: Row) => tickedRows.has(keyOf(row));
  const areAllTicked = (rowsToCheck: Row[]) => {
    const tickable = rowsToCheck.filter(canTick);
    return tickable.length > 0 && tickable.every(has);
  };
  function set(changed: Row[], ticked: boolean) {
    setTickedRows(previous => {
      const next = new Map(previous);
      for (const row of changed) {
        if (ticked) next.set(keyOf(row), row);
        else next.delete(keyOf(row));
      }
      return next;
    });
  }

  function of(shownRows: Row[]) {
    const rowsByKey = new Map(shownRows.map(row => [keyOf(row), row]));
    return {
      allTicked: areAllTicked(shownRows),
      canTickAny: shownRows.some(canTick),
      /** Ticks these rows, or unticks them if all are ticked. Default: all rows. */
      toggleAll: (rowsToToggle = shownRows) =>
        set(rowsToToggle.filter(canTick), !areAllTicked(rowsToToggle)),
      /** In the order in which they were ticked. */
      ticked: [...tickedRows].map(([key, row]) => rowsByKey.get(key) ?? row),
    };
  }

  return {
    has,
    canTick: (row: Row) => !!canTick(row),
    toggle: (row: Row) => canTick(row) && set([row], !has(row)),
    allOf: areAllTicked,
    /** Ticks rows, even if users can't tick them. */
    add: (rowsToAdd: Row[]) => set(rowsToAdd, true),
    /** Unticks all other rows. */
    keep(rowsToKeep: Row[]) {
      const keys = new Set(rowsToKeep.filter(canTick).map(keyOf));
      setTickedRows(previous =>
        previous.size ? new Map([...previous].filter(([key]) => keys.has(key))) : previous,
      );
    },
    clear: () => setTickedRows(new Map()),
    of,
    ...of(rows),
  };
}

export type Ticks<Row = unknown> = ReturnType<typeof useTicks<Row>>;
