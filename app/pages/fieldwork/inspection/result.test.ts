import { resultOf } from './result';

const standards = (...ids: string[]) => [
  { checkProject: '门头', listStandar: ids.map(id => ({ id, standard: id })) },
];

test.each([
  ['every standard is met', standards('A', 'B'), ['A', 'B'], 'T'],
  ['one isn’t', standards('A', 'B'), ['A'], 'F'],
  ['there are none', standards(), [], 'F'],
])('a store’s judgement where %s', (_, projects, passed, judged) => {
  expect(resultOf(projects, passed).checkResult).toBe(judged);
});
