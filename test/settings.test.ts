import { readFileSync } from 'node:fs';

test('every setting that the app reads is explained in the example', () => {
  const settings = readFileSync('app/core/settings.ts', 'utf8');
  const read: string[] = settings.match(/EXPO_PUBLIC_\w+/g) ?? [];
  const example = readFileSync('.env.example', 'utf8');
  const explained = example.match(/^#?EXPO_PUBLIC_\w+(?==)/gm)?.map(name => name.replace('#', ''));
  expect(read.filter(name => !explained?.includes(name))).toEqual([]);
  expect(explained?.filter(name => !read.includes(name))).toEqual([]);
});
