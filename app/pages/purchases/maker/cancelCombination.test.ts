import type { MakerOrderLine } from '../../../api/records/orders';
import { matchesRatio } from '../../../ComponentLibrary';
import { canCancelPackage, cancellationOf, selectLines } from './cancelCombination';

const line = (
  id: number,
  productGroup: string,
  packageNum: number,
  changes = {},
): MakerOrderLine => ({
  id,
  productId: id,
  productGroup,
  packageNum,
  qty: 4,
  billPrice: 100,
  canCancel: 'Y',
  ...changes,
});

/** Whether these pieces can be cancelled. `each` is the number of pieces per package, by group. */
const matches = (counts: number[], each: number[]) =>
  matchesRatio(
    cancellationOf(
      each.map((packageNum, index) => line(index, `${index}`, packageNum)),
      Object.fromEntries(counts.entries()),
      7,
    ).parts,
  );

test.each([
  [[1, 2], [2, 4], true],
  [[2, 4, 6], [1, 2, 3], true],
  [[2, 4, 3], [1, 2, 3], false],
  [[1, 0], [2, 4], false],
  [[0, 0], [2, 4], false],
  [[4], [2], true],
  [[3], [2], false],
  [[], [2], false],
])(
  'cancellationOf: %p pieces of groups with %p per package match the ratio: %p',
  (counts, each, allowed) => {
    expect(matches(counts, each)).toBe(allowed);
  },
);

test('selectLines, cancellationOf: cancel the selected pieces', () => {
  const lines = [line(11, 'B', 2), line(12, 'A', 1, { cancelQty: 2 })];
  const selectedQuantities = selectLines({}, lines, true);
  expect(selectedQuantities).toEqual({ 11: 4, 12: 2 });
  expect(cancellationOf(lines, selectedQuantities, 7)).toMatchObject({
    amount: 600,
    isWhole: true,
    params: { id: 7, ids: '11,12', idsCancelNum: '4,2', type: '90605' },
  });
  expect(cancellationOf(lines, { 11: 4, 12: 0 }, 7)).toMatchObject({
    isWhole: false,
    params: { ids: '11' },
  });
  expect(selectLines(selectedQuantities, lines, false)).toEqual({});
});

test.each([
  [[{ count: 2, each: 2 }], false, true],
  [[{ count: 4, each: 2 }], false, false],
  [[{ count: 4, each: 2 }], true, true],
  [
    [
      { count: 2, each: 1 },
      { count: 4, each: 2 },
    ],
    false,
    true,
  ],
  [
    [
      { count: 1, each: 1 },
      { count: 1, each: 2 },
    ],
    false,
    false,
  ],
])(
  'canCancelPackage: for parts %j (all remaining pieces: %p) returns %p',
  (parts, isWhole, allowed) => {
    expect(canCancelPackage(parts, isWhole)).toBe(allowed);
  },
);
