import { readFileSync } from 'node:fs';

test('.env.example: explains exactly the settings that the app reads', () => {
  const settings = readFileSync('app/core/settings.ts', 'utf8');
  const used: string[] = settings.match(/EXPO_PUBLIC_\w+/g) ?? [];
  const example = readFileSync('.env.example', 'utf8');
  const explained = example.match(/^#?EXPO_PUBLIC_\w+(?==)/gm)?.map(name => name.replace('#', ''));
  expect(used.filter(name => !explained?.includes(name))).toEqual([]);
  expect(explained?.filter(name => !used.includes(name))).toEqual([]);
});
