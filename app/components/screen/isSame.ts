/** Some back ends send a key as a number, others as a text. */
const keyOf = ({ key }: { key: unknown }) => (typeof key === 'number' ? `${key}` : key);

const content = (value: unknown) =>
  JSON.stringify(value, (_, part) => (part?.key === undefined ? part : keyOf(part)));

/** Whether two values have the same content. Of options, only the keys are compared. */
export function isSame(first: unknown, second: unknown): boolean {
  if (first === second) return true;
  // Typing changes one line of hundreds. The others are still the same objects.
  if (Array.isArray(first) && Array.isArray(second))
    return (
      first.length === second.length && first.every((part, index) => isSame(part, second[index]))
    );
  return content(first) === content(second);
}
