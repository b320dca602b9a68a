import { sum } from '../../components/screen/figures';
import { combineObjIntoAnArray } from '../../core/CommonUtils';

/** Sorts the lines of a combination, so that each group's lines follow each other. */
export const sortByGroup = <L extends { productGroup?: string }>(lines: L[]): L[] =>
  combineObjIntoAnArray(lines).flatMap(({ child }) => child);

export interface CombinationPart {
  /** Selected pieces. */
  count: number;
  /** Pieces in one package. */
  each: number;
}

/**
 * Whether the selected pieces match the combination: a single group needs whole packages, several
 * need the right ratio.
 */
export function matchesRatio(parts: CombinationPart[]): boolean {
  const [first] = parts;
  if (!first || parts.some(({ count }) => !(count > 0))) return false;
  if (parts.length === 1) return first.count % first.each === 0;
  // Multiplies instead of dividing, because a fraction like 1/3 isn't exact.
  return parts.every(({ count, each }) => count * first.each === first.count * each);
}

interface Line {
  productGroup?: string;
  /** Name of the group, and its number of pieces in one package. */
  productGroupRemark?: string;
  packageNum?: number | string;
  /** 1: each group has a minimum quantity. Otherwise the groups must keep their ratio. */
  quantityControl?: number | string;
}

/** Returns a message if the quantities don't match the combination. */
export function combinationFault<L extends Line>(lines: L[], quantityOf: (line: L) => number) {
  const groups = combineObjIntoAnArray(lines);
  const parts = groups.map(({ child, packageNum }) => ({
    count: sum(child, quantityOf),
    each: Number(packageNum),
  }));
  const hasMinimum = Number(groups[0]?.quantityControl) === 1;
  const isEnough = parts.every(({ count, each }) => count >= (hasMinimum ? each : 1));
  if (isEnough && (hasMinimum || parts.length === 1 || matchesRatio(parts))) return undefined;
  const groupNames = groups.map(({ productGroupRemark }) => productGroupRemark).join('和');
  const figures = parts.map(({ each }) => each);
  return hasMinimum
    ? `该组合活动的${groupNames}的数量的起订量分别为${figures.join('和')}`
    : `该组合活动的${groupNames}的数量要满足${figures.join(':')}的比例`;
}
