import { abreast } from './abreast';

const later = (ms: number, failure?: string) =>
  new Promise<number>((done, fail) =>
    setTimeout(() => (failure ? fail(new Error(failure)) : done(ms)), ms),
  );

test('answers stand in the order of their questions, and so do failures', async () => {
  expect(await abreast(later(10), 'known', later(0))).toEqual([10, 'known', 0]);
  await expect(abreast(later(0), later(20, 'first'), later(0, 'second'))).rejects.toThrow('first');
});
