/*
 * Checks the overall result of `resultOf`. The last row matters because `every` is true for an
 * empty list, which alone would give "T".
 */
import { resultOf } from './result';

const standards = (...ids: string[]) => [
  { checkProject: '门头', listStandar: ids.map(id => ({ id, standard: id })) },
];

test.each([
  ['passes if every standard is met', standards('A', 'B'), ['A', 'B'], 'T'],
  ['fails if one isn’t met', standards('A', 'B'), ['A'], 'F'],
  ['fails without any standards', standards(), [], 'F'],
])('resultOf: %s', (_, projects, passed, expected) => {
  expect(resultOf(projects, passed).checkResult).toBe(expected);
});
