import { beforeChange, outcome, UnknownResult } from './outcome';
import { NoAnswer } from './request';

test('outcome, beforeChange: only a change without an answer has an unknown result', async () => {
  const lost = () => Promise.reject(new NoAnswer('服务器发生错误502'));
  const failureOf = (work: () => Promise<never>): Promise<Error> =>
    outcome(work).catch(failure => failure);
  expect(await failureOf(lost)).toBeInstanceOf(UnknownResult);
  const failure = await failureOf(() => beforeChange(lost()));
  expect([failure instanceof UnknownResult, failure.message]).toEqual([false, '服务器发生错误502']);
});
