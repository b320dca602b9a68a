/*
 * Checks the grouping of lines by document number. The lines without a number stand around CK1, so
 * A and C must be gathered into one group, which comes first because its key was met first.
 */
import { documentsOf } from './outbound';

test("documentsOf: goods without a document's number are shown, but can't be tracked", () => {
  const lines = [
    { productCode: 1, model: 'A' },
    { documentNum: 'CK1', productCode: 2, model: 'B' },
    { productCode: 3, model: 'C' },
  ];
  const documents = documentsOf(lines, () => ({ counts: () => [] }));
  expect(
    documents.map(({ label, goods, track }) => [label, goods.map(({ name }) => name), !!track]),
  ).toEqual([
    ['--', ['A', 'C'], false],
    ['CK1', ['B'], true],
  ]);
});
