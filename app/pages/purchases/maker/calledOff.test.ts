import type { MakerOrderLine } from '../../../api/records/orders';
import { matchesRatio } from '../../../ComponentLibrary';
import { calledOff, onePackage, ticked } from './calledOff';

const line = (id: number, productGroup: string, packageNum: number, more = {}): MakerOrderLine => ({
  id,
  productId: id,
  productGroup,
  packageNum,
  qty: 4,
  billPrice: 100,
  canCancel: 'Y',
  ...more,
});

/** Counts that are chosen of groups with so many in a package each. */
const holds = (counts: number[], each: number[]) =>
  matchesRatio(
    calledOff(
      each.map((packageNum, at) => line(at, `${at}`, packageNum)),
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
])('pieces %p of a combination %p can be called off: %p', (counts, each, allowed) => {
  expect(holds(counts, each)).toBe(allowed);
});

test('what is ticked, judged and sent is one thing', () => {
  const lines = [line(11, 'B', 2), line(12, 'A', 1, { cancelQty: 2 })];
  const all = ticked({}, lines, true);
  expect(all).toEqual({ 11: 4, 12: 2 });
  expect(calledOff(lines, all, 7)).toMatchObject({
    amount: 600,
    whole: true,
    params: { id: 7, ids: '11,12', idsCancelNum: '4,2', type: '90605' },
  });
  expect(calledOff(lines, { 11: 4, 12: 0 }, 7)).toMatchObject({
    whole: false,
    params: { ids: '11' },
  });
  expect(ticked(all, lines, false)).toEqual({});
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
  'of a combination %j, all that is left: %p, older pages call off: %p',
  (parts, whole, allowed) => {
    expect(onePackage(parts, whole)).toBe(allowed);
  },
);
