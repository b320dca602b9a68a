type Fields = Record<string, unknown>;

const isObject = (value: unknown): value is object => typeof value === 'object' && value !== null;
const isRecord = (value: unknown): value is Fields =>
  Object.prototype.toString.call(value) === '[object Object]';

/** A copy at every depth, less the named keys; dates are shared. */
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

function matches(one: unknown, other: unknown): boolean {
  if (Array.isArray(one)) {
    return (
      Array.isArray(other) &&
      other.length === one.length &&
      one.every((part, place) => matches(part, other[place]))
    );
  }
  if (!isRecord(one)) return one === other;
  return (
    isRecord(other) &&
    Object.keys(one).every(key => Object.hasOwn(other, key) && matches(one[key], other[key]))
  );
}

/** Whether two records hold the same. */
export const compare = (one: unknown, other: unknown) =>
  isRecord(one) &&
  isRecord(other) &&
  Object.keys(one).length === Object.keys(other).length &&
  matches(one, other);

/** Back ends write the same key as 7 or as "7". A missing key equals no other, not even a missing one. */
export const isSameKey = (one: unknown, other: unknown) =>
  one !== undefined && one !== null && `${one}` === `${other}`;

/** The row with this key, whether it is written as a number or as a text. */
export const byKey = <Row extends object>(
  rows: readonly Row[] | undefined,
  key: unknown,
  field: keyof Row | 'key' = 'key',
) => rows?.find(row => isSameKey(row[field as keyof Row], key));

/** Rows by what this gives of them, in the order of an object's keys: whole numbers first. */
export function grouped<Row>(rows: Row[], keyOf: (row: Row) => unknown): [string, Row[]][] {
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

/** The lines by their product group. The first line of a group is the active one, and represents it. */
export const combineObjIntoAnArray = <L extends Line>(lines: L[]) =>
  grouped(lines, ({ productGroup }) => productGroup).map(([productGroup, child]) => {
    for (const line of child) line.isActive = line === child[0];
    return { productGroup, child, ...child[0] } as L & { child: L[] };
  });
