import { inBackground, prefetch, track } from './requestQueue';

const rest = () => new Promise(done => setTimeout(done, 120));

test('what nobody waits for leaves lines to what the user does, and the newest goes first', async () => {
  const begun: string[] = [];
  const ends: Record<string, () => void> = {};
  const question = (name: string) => () =>
    track(
      () =>
        new Promise<void>(end => {
          begun.push(name);
          ends[name] = end;
        }),
    );

  inBackground(question('a'), question('b'), question('c'));
  await rest();
  expect(begun).toEqual(['a', 'b']);
  question('tap')();
  prefetch(question('price'));
  inBackground(question('next page'));
  await rest();
  expect(begun).toEqual(['a', 'b', 'tap', 'price']);
  for (const name of ['a', 'b', 'tap']) ends[name]?.();
  await rest();
  expect(begun.slice(4)).toEqual(['next page']);
  for (const name of ['price', 'next page']) ends[name]?.();
  await rest();
  expect(begun.slice(5)).toEqual(['c']);
  ends.c?.();
});
