const contents = new WeakMap<object, string>();

/** The record as it was first seen: its key stays the same when the screen changes it in place. */
function content(row: unknown) {
  if (typeof row !== 'object' || !row) return row;
  const known = contents.get(row) ?? JSON.stringify(row);
  contents.set(row, known);
  return known;
}

const recordOf = (row: unknown): unknown => (row as { id?: unknown })?.id ?? content(row);

/**
 * A key for each row, so that what the user typed into one stays with its record after a reload. If two
 * pages of the list hold the same record, its second row gets a key of its own.
 */
export function rowKeys<Row>(rows: Row[], keyOf: (row: Row) => unknown = recordOf): string[] {
  const times = new Map<unknown, number>();
  return rows.map(row => {
    const key = keyOf(row);
    const before = times.get(key) ?? 0;
    times.set(key, before + 1);
    return before ? `${key} ${before}` : `${key}`;
  });
}
