/** Some back ends write a key as a number, others as a text. */
const keyOf = ({ key }: { key: unknown }) => (typeof key === 'number' ? `${key}` : key);

const content = (value: unknown) =>
  JSON.stringify(value, (_, part) => (part?.key === undefined ? part : keyOf(part)));

/** The same answer, though it may have come anew: choices are told apart by their keys. */
export function isSame(one: unknown, other: unknown): boolean {
  if (one === other) return true;
  // A typed letter changes one line of hundreds: the others are still the same objects.
  if (Array.isArray(one) && Array.isArray(other))
    return one.length === other.length && one.every((part, at) => isSame(part, other[at]));
  return content(one) === content(other);
}
