type Fields = Record<string, unknown>;

const isObject = (value: unknown): value is object => typeof value === 'object' && value !== null;
const isRecord = (value: unknown): value is Fields =>
  Object.prototype.toString.call(value) === '[object Object]';

/** A deep copy without the given keys. Dates are shared. */
export function deepClone<T>(value: T, skipped: string[] = []): T {
  const copy = (Array.isArray(value) ? [] : {}) as Fields;
  if (isObject(value)) {
    for (const [key, part] of Object.entries(value)) {
      if (skipped.includes(key)) continue;
      copy[key] = isObject(part) && !(part instanceof Date) ? deepClone(part, skipped) : part;
    }
  }
  return copy as T;
}

function matches(first: unknown, second: unknown): boolean {
  if (Array.isArray(first)) {
    return (
      Array.isArray(second) &&
      second.length === first.length &&
      first.every((part, index) => matches(part, second[index]))
    );
  }
  if (!isRecord(first)) return first === second;
  return (
    isRecord(second) &&
    Object.keys(first).every(key => Object.hasOwn(second, key) && matches(first[key], second[key]))
  );
}

/** Whether two objects have the same content. */
export const compare = (first: unknown, second: unknown) =>
  isRecord(first) &&
  isRecord(second) &&
  Object.keys(first).length === Object.keys(second).length &&
  matches(first, second);

/**
 * Compares keys as texts, because back ends send the same key as 7 or "7". A missing key equals nothing,
 * not even another missing one.
 */
export const isSameKey = (first: unknown, second: unknown) =>
  first !== undefined && first !== null && `${first}` === `${second}`;

/** The row with this key. It may be a number or a text. */
export const byKey = <Row extends object>(
  rows: readonly Row[] | undefined,
  key: unknown,
  field: keyof Row | 'key' = 'key',
) => rows?.find(row => isSameKey(row[field as keyof Row], key));

/** Groups rows by a key, in the order of object keys: whole numbers first. */
export function groupBy<Row>(rows: Row[], keyOf: (row: Row) => unknown): [string, Row[]][] {
  const groups: Record<string, Row[]> = {};
  for (const row of rows) {
    const key = String(keyOf(row) ?? '');
    groups[key] = [...(groups[key] ?? []), row];
  }
  return Object.entries(groups);
}

interface Line {
  productGroup?: string | number;
  isActive?: boolean;
}

/** Groups lines by product. The first line of each group is the active one and represents the group. */
export const combineObjIntoAnArray = <L extends Line>(lines: L[]) =>
  groupBy(lines, ({ productGroup }) => productGroup).map(([productGroup, child]) => {
    for (const line of child) line.isActive = line === child[0];
    return { productGroup, child, ...child[0] } as L & { child: L[] };
  });
