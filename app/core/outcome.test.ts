import { beforeChange, outcome, UnknownResult } from './outcome';
import { NoAnswer } from './request';

test('only what changes something has an unknown result without an answer', async () => {
  const lost = () => Promise.reject(new NoAnswer('服务器发生错误502'));
  const failureOf = (work: () => Promise<never>): Promise<Error> =>
    outcome(work).catch(failure => failure);
  expect(await failureOf(lost)).toBeInstanceOf(UnknownResult);
  const asked = await failureOf(() => beforeChange(lost()));
  expect([asked instanceof UnknownResult, asked.message]).toEqual([false, '服务器发生错误502']);
});
