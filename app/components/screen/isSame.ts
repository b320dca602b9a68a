/** Some back ends send a key as a number, others as a text. */
const keyOf = ({ key }: { key: unknown }) => (typeof key === 'number' ? `${key}` : key);

const content = (value: unknown) =>
  JSON.stringify(value, (_, part) => (part?.key === undefined ? part : keyOf(part)));

/** Whether two values have the same content. Of options, only the keys are compared. */
export function isSame(one: unknown, other: unknown): boolean {
  if (one === other) return true;
  // Typing changes one line of hundreds. The others are still the same objects.
  if (Array.isArray(one) && Array.isArray(other))
    return one.length === other.length && one.every((part, index) => isSame(part, other[index]));
  return content(one) === content(other);
}
