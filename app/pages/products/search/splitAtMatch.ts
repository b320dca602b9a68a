/** Splits a model into the parts before, in and after the typed text, if it contains that text. */
export function splitAtMatch(
  model: string,
  typedText: string,
): [string, string, string] | undefined {
  const index = model.indexOf(typedText.toUpperCase());
  return index < 0
    ? undefined
    : [model.slice(0, index), typedText, model.slice(index + typedText.length)];
}
