import { inBackground, prefetch, track } from './requestQueue';

const wait = () => new Promise(done => setTimeout(done, 120));

test('inBackground, prefetch: leave connections free, and start with the latest requests', async () => {
  const started: string[] = [];
  const ends: Record<string, () => void> = {};
  const request = (name: string) => () =>
    track(
      () =>
        new Promise<void>(end => {
          started.push(name);
          ends[name] = end;
        }),
    );

  inBackground(request('a'), request('b'), request('c'));
  await wait();
  expect(started).toEqual(['a', 'b']);
  request('tap')();
  prefetch(request('price'));
  inBackground(request('next page'));
  await wait();
  expect(started).toEqual(['a', 'b', 'tap', 'price']);
  for (const name of ['a', 'b', 'tap']) ends[name]?.();
  await wait();
  expect(started.slice(4)).toEqual(['next page']);
  for (const name of ['price', 'next page']) ends[name]?.();
  await wait();
  expect(started.slice(5)).toEqual(['c']);
  ends.c?.();
});
