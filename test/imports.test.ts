import { readdirSync, readFileSync } from 'node:fs';
import path from 'node:path';

const app = path.resolve(__dirname, '../app');
const pages = path.join(app, 'pages');
const areaOf = (file: string) => path.relative(pages, file).split(path.sep)[0];

it('lets no area reach into the folder of another', () => {
  const files = readdirSync(pages, { recursive: true })
    .map(file => path.join(pages, `${file}`))
    .filter(file => /\.tsx?$/.test(file) && path.dirname(file) !== pages);
  const trespasses = files.flatMap(file =>
    [...readFileSync(file, 'utf8').matchAll(/(?:from |import\()'(\.[^']+)'/g)]
      .map(([, target = '']) => path.resolve(path.dirname(file), target))
      .filter(target => target.startsWith(pages + path.sep) && areaOf(target) !== areaOf(file))
      .map(target => `${path.relative(pages, file)} → ${path.relative(pages, target)}`),
  );
  expect(files.length).toBeGreaterThan(50);
  expect(trespasses).toEqual([]);
});

it("draws no letters but the app's own, which a phone's font scale can't cut", () => {
  const files = readdirSync(app, { recursive: true })
    .map(String)
    .filter(file => /\.tsx$/.test(file) && !/^core.controls|\.test\./.test(file));
  const strangers = files.filter(file =>
    [
      ...readFileSync(path.join(app, file), 'utf8').matchAll(
        /import \{([^}]*)\} from 'react-native'/g,
      ),
    ]
      .flatMap(([, names = '']) => names.split(',').map(name => name.trim()))
      .some(name => name === 'Text' || name === 'TextInput'),
  );
  expect(files.length).toBeGreaterThan(50);
  expect(strangers).toEqual([]);
});

it('gives every exported name to one thing', () => {
  const files = readdirSync(app, { recursive: true })
    .map(String)
    .filter(file => /\.tsx?$/.test(file) && !/\.test\.|^pages.dev/.test(file));
  const homes = new Map<string, Set<string>>();
  for (const file of files) {
    const text = readFileSync(path.join(app, file), 'utf8');
    const names = text.matchAll(
      /^export (?:async |abstract )?(?:const|let|function|class|interface|type) (\w+)/gm,
    );
    // Each platform has a file of its own for the same thing.
    const home = file.replace(/\.(web|ios|android)\./, '.');
    for (const [, name = ''] of names) homes.set(name, (homes.get(name) ?? new Set()).add(home));
  }
  // What a page is opened with is called so everywhere.
  homes.delete('Params');
  const shared = [...homes].filter(([, files]) => files.size > 1);
  expect(homes.size).toBeGreaterThan(1000);
  expect(shared.map(([name, files]) => `${name}: ${[...files].join(', ')}`)).toEqual([]);
});
