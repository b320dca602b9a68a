import { sum } from '../../components/screen/figures';
import { combineObjIntoAnArray } from '../../core/CommonUtils';

/** The lines of a combination, each beside those that it goes with. */
export const byGroups = <L extends { productGroup?: string }>(lines: L[]): L[] =>
  combineObjIntoAnArray(lines).flatMap(({ child }) => child);

export interface CombinationPart {
  /** How many pieces of it were chosen. */
  count: number;
  /** How many make one package. */
  each: number;
}

/** Whether chosen pieces make whole packages of a combination; of several parts, whether they keep its proportions. */
export function ratioHolds(parts: CombinationPart[]): boolean {
  const [first] = parts;
  if (!first || parts.some(({ count }) => !(count > 0))) return false;
  if (parts.length === 1) return first.count % first.each === 0;
  // Multiplied, not divided: 1/3 has no exact value.
  return parts.every(({ count, each }) => count * first.each === first.count * each);
}

interface Line {
  productGroup?: string;
  /** What the group is called, and how many of it make one package. */
  productGroupRemark?: string;
  packageNum?: number | string;
  /** 1: each group has a least quantity; anything else: they keep their proportions. */
  quantityControl?: number | string;
}

/** What is wrong with the chosen quantities; undefined when they fit. */
export function combinationFault<L extends Line>(lines: L[], quantityOf: (line: L) => number) {
  const groups = combineObjIntoAnArray(lines);
  const parts = groups.map(({ child, packageNum }) => ({
    count: sum(child, quantityOf),
    each: Number(packageNum),
  }));
  const least = Number(groups[0]?.quantityControl) === 1;
  const enough = parts.every(({ count, each }) => count >= (least ? each : 1));
  if (enough && (least || parts.length === 1 || ratioHolds(parts))) return undefined;
  const names = groups.map(({ productGroupRemark }) => productGroupRemark).join('和');
  const figures = parts.map(({ each }) => each);
  return least
    ? `该组合活动的${names}的数量的起订量分别为${figures.join('和')}`
    : `该组合活动的${names}的数量要满足${figures.join(':')}的比例`;
}
