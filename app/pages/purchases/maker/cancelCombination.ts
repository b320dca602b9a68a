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

/** The pieces to be cancelled, by line id. Lines without an entry aren't selected. */
export type SelectedQuantities = Readonly<Record<string, number>>;

/** Selects lines with all of their remaining pieces, or deselects them. */
export function selectLines(
  selectedQuantities: SelectedQuantities,
  lines: MakerOrderLine[],
  isSelected: boolean,
): SelectedQuantities {
  const otherEntries = Object.entries(selectedQuantities).filter(
    ([id]) => !lines.some(line => `${line.id}` === id),
  );
  return Object.fromEntries([
    ...otherEntries,
    ...(isSelected ? lines.map(line => [line.id, remainingQuantity(line)]) : []),
  ]);
}

/**
 * The cancellation of the selected pieces: their amount, the pieces of each group, whether all
 * remaining pieces are selected (`isWhole`), and the params of the page that cancels them.
 */
export function cancellationOf(
  orderLines: MakerOrderLine[],
  selectedQuantities: SelectedQuantities,
  id: Id,
) {
  const groups = combineObjIntoAnArray(
    orderLines.map(line => ({
      ...line,
      checked: `${line.id}` in selectedQuantities,
      selectNum: selectedQuantities[`${line.id}`],
    })),
  );
  const lines = groups.flatMap(({ child }) => child).filter(({ selectNum }) => selectNum);
  return {
    amount: sum(lines, ({ selectNum = 0, billPrice }) => selectNum * billPrice),
    parts: groups.map(({ child, packageNum }) => ({
      count: sum(child, ({ selectNum }) => selectNum),
      each: Number(packageNum),
    })),
    isWhole: orderLines.every(
      line => (selectedQuantities[`${line.id}`] ?? 0) === remainingQuantity(line),
    ),
    params: {
      id,
      ids: lines.map(line => line.id).join(','),
      idsCancelNum: lines.map(({ selectNum }) => selectNum).join(','),
      type: '90605',
      dataList: groups,
    },
  };
}

/**
 * The rule of older pages: all remaining pieces can be cancelled, or pieces in the right ratio. With only
 * one group, one package at a time can be cancelled.
 */
export const canCancelPackage = (parts: CombinationPart[], isWhole: boolean) =>
  isWhole || (matchesRatio(parts) && (parts.length > 1 || parts[0]?.count === parts[0]?.each));
