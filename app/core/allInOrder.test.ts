import { allInOrder } from './allInOrder';

const settleAfter = (ms: number, failure?: string) =>
  new Promise<number>((done, fail) =>
    setTimeout(() => (failure ? fail(new Error(failure)) : done(ms)), ms),
  );

test('allInOrder: rejects with the first failure in the order of the arguments', async () => {
  expect(await allInOrder(settleAfter(10), 'known', settleAfter(0))).toEqual([10, 'known', 0]);
  await expect(
    allInOrder(settleAfter(0), settleAfter(20, 'first'), settleAfter(0, 'second')),
  ).rejects.toThrow('first');
});
