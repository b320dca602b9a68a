const contents = new WeakMap<object, string>();

/** What a record came as; it stays the same when the screen changes the record in place. */
function content(row: unknown) {
  if (typeof row !== 'object' || !row) return row;
  const known = contents.get(row) ?? JSON.stringify(row);
  contents.set(row, known);
  return known;
}

const recordOf = (row: unknown): unknown => (row as { id?: unknown })?.id ?? content(row);

/**
 * A key for each row: what the user typed into one stays with its record, and never stands at
 * another after a reload. A record that two pages hold is there twice.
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
