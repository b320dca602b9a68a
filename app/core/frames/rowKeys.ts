const contents = new WeakMap<object, string>();

/** The original content of a record, so that its key stays the same when the screen changes the record. */
function contentOf(row: unknown) {
  if (typeof row !== 'object' || !row) return row;
  const text = contents.get(row) ?? JSON.stringify(row);
  contents.set(row, text);
  return text;
}

const recordOf = (row: unknown): unknown => (row as { id?: unknown })?.id ?? contentOf(row);

/**
 * A key for each row, so that typed text stays with its record after a reload. If the list contains a
 * record twice, its second row gets another key.
 */
export function rowKeys<Row>(rows: Row[], keyOf: (row: Row) => unknown = recordOf): string[] {
  const counts = new Map<unknown, number>();
  return rows.map(row => {
    const key = keyOf(row);
    const count = counts.get(key) ?? 0;
    counts.set(key, count + 1);
    return count ? `${key} ${count}` : `${key}`;
  });
}
