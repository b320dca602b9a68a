/** Some back ends write a key as a number, others as a text. */
const keyOf = ({ key }: { key: unknown }) => (typeof key === 'number' ? `${key}` : key);

const content = (value: unknown) =>
  JSON.stringify(value, (_, part) => (part?.key === undefined ? part : keyOf(part)));

/** The same answer, though it may have come anew: choices are told apart by their keys. */
export const isSame = (one: unknown, other: unknown) => content(one) === content(other);
