/** A model around what was typed: before, the match, after. Nothing when it isn't in there. */
export function marked(model: string, typed: string): [string, string, string] | undefined {
  const at = model.indexOf(typed.toUpperCase());
  return at < 0 ? undefined : [model.slice(0, at), typed, model.slice(at + typed.length)];
}
