import { combineObjIntoAnArray } from '../../core/CommonUtils';

/** The lines of a combination, each beside those that it goes with. */
export const byGroups = <L extends { productGroup?: string }>(lines: L[]): L[] =>
  combineObjIntoAnArray(lines).flatMap(({ child }) => child);

interface Part {
  /** How many pieces of it were chosen. */
  count: number;
  /** How many make one package. */
  each: number;
}

/** Whether chosen pieces make whole packages of a combination; of several parts, whether they keep its proportions. */
export function ratioHolds(parts: Part[]): boolean {
  const [first] = parts;
  if (!first || parts.some(({ count }) => !(count > 0))) return false;
  if (parts.length === 1) return first.count % first.each === 0;
  // Crosswise, since a third is no number.
  return parts.every(({ count, each }) => count * first.each === first.count * each);
}
