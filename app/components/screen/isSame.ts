const content = (value: unknown) =>
  JSON.stringify(value, (_, part) => (part?.key === undefined ? part : part.key));

/** The same answer, though it may have come anew: choices are told apart by their keys. */
export const isSame = (one: unknown, other: unknown) => content(one) === content(other);
