import { allInOrder } from './allInOrder';

const later = (ms: number, failure?: string) =>
  new Promise<number>((done, fail) =>
    setTimeout(() => (failure ? fail(new Error(failure)) : done(ms)), ms),
  );

test('answers stand in the order of their questions, and so do failures', async () => {
  expect(await allInOrder(later(10), 'known', later(0))).toEqual([10, 'known', 0]);
  await expect(allInOrder(later(0), later(20, 'first'), later(0, 'second'))).rejects.toThrow(
    'first',
  );
});
