import type { Id } from '../../api/records/common';

/** A variant of a model, with one value for each attribute. */
interface Variant {
  id: Id;
  values: string[];
}

/** The keys are the variants' product ids, the texts are their values, separated by commas. */
export const variantsIn = (attributes: Record<string, string> = {}): Variant[] =>
  Object.entries(attributes).map(([id, values]) => ({ id, values: values.split(',') }));

/** The values that can be chosen for each attribute. */
export const choicesOf = (variants: Variant[]): string[][] =>
  (variants[0]?.values ?? []).map((_, attributeIndex) => [
    ...new Set(variants.flatMap(({ values }) => values[attributeIndex] || [])),
  ]);

/** The variant with the new value that has most other values in common with the previous one. */
export function changedVariant(
  variants: Variant[],
  previous: Variant,
  attributeIndex: number,
  value: string,
): Variant {
  const commonValues = ({ values }: Variant) =>
    values.filter((otherValue, index) => otherValue === previous.values[index]).length;
  const [nearest] = variants
    .filter(({ values }) => values[attributeIndex] === value)
    .sort((variant, otherVariant) => commonValues(otherVariant) - commonValues(variant));
  return nearest ?? previous;
}
