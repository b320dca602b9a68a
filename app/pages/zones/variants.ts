import type { Id } from '../../api/records/common';

/** One way in which a model can be made, by what it is in each of its attributes. */
interface Variant {
  id: Id;
  values: string[];
}

/** The back end names a product for the values that it has, joined by ",". */
export const variantsIn = (attributes: Record<string, string> = {}): Variant[] =>
  Object.entries(attributes).map(([id, values]) => ({ id, values: values.split(',') }));

/** What can be chosen in each attribute. */
export const choicesOf = (variants: Variant[]): string[][] =>
  (variants[0]?.values ?? []).map((_, place) => [
    ...new Set(variants.flatMap(({ values }) => values[place] || [])),
  ]);

/** The variant with another value: as it was otherwise, or as near to that as there is one. */
export function changedVariant(
  variants: Variant[],
  was: Variant,
  place: number,
  value: string,
): Variant {
  const shared = ({ values }: Variant) => values.filter((one, at) => one === was.values[at]).length;
  const [nearest] = variants
    .filter(({ values }) => values[place] === value)
    .sort((one, other) => shared(other) - shared(one));
  return nearest ?? was;
}
