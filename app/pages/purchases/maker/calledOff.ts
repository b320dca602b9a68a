import type { Id } from '../../../api/records/common';
import type { MakerOrderDetail, MakerOrderLine } from '../../../api/records/orders';
import {
  type CombinationPart,
  matchesRatio,
  remainingQuantity,
  sum,
} from '../../../ComponentLibrary';
import { combineObjIntoAnArray } from '../../../core/CommonUtils';

export const isCombination = ({ orderHeader }: MakerOrderDetail) =>
  orderHeader.productGroupFlag === 'Y';

/** How many pieces are to be called off, by line; a line without an entry isn't ticked. */
export type CalledOffQuantities = Readonly<Record<string, number>>;

/** Ticks lines, with all that is left of them, or gives them up. */
export function ticked(
  chosen: CalledOffQuantities,
  lines: MakerOrderLine[],
  on: boolean,
): CalledOffQuantities {
  const others = Object.entries(chosen).filter(([id]) => !lines.some(line => `${line.id}` === id));
  return Object.fromEntries([
    ...others,
    ...(on ? lines.map(line => [line.id, remainingQuantity(line)]) : []),
  ]);
}

/**
 * What was chosen of a combination: what it is worth, how much of each part that is, whether it is all
 * that is left, and the params with which its cancellation is asked for.
 */
export function calledOff(orderLines: MakerOrderLine[], chosen: CalledOffQuantities, id: Id) {
  const groups = combineObjIntoAnArray(
    orderLines.map(line => ({
      ...line,
      checked: `${line.id}` in chosen,
      selectNum: chosen[`${line.id}`],
    })),
  );
  const lines = groups.flatMap(({ child }) => child).filter(({ selectNum }) => selectNum);
  return {
    amount: sum(lines, ({ selectNum = 0, billPrice }) => selectNum * billPrice),
    parts: groups.map(({ child, packageNum }) => ({
      count: sum(child, ({ selectNum }) => selectNum),
      each: Number(packageNum),
    })),
    whole: orderLines.every(line => (chosen[`${line.id}`] ?? 0) === remainingQuantity(line)),
    params: {
      id,
      ids: lines.map(line => line.id).join(','),
      idsCancelNum: lines.map(({ selectNum }) => selectNum).join(','),
      type: '90605',
      dataList: groups,
    },
  };
}

/** Older pages call off one package at a time, unless nothing of the combination is to be left. */
export const onePackage = (parts: CombinationPart[], whole: boolean) =>
  whole || (matchesRatio(parts) && (parts.length > 1 || parts[0]?.count === parts[0]?.each));
