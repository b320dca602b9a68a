import { readdirSync, readFileSync } from 'node:fs';
import path from 'node:path';

const app = path.resolve(__dirname, '../app');
const pages = path.join(app, 'pages');
const areaOf = (file: string) => path.relative(pages, file).split(path.sep)[0];

it('app/pages: areas import nothing from each other', () => {
  const files = readdirSync(pages, { recursive: true })
    .map(file => path.join(pages, `${file}`))
    .filter(file => /\.tsx?$/.test(file) && path.dirname(file) !== pages);
  const forbidden = files.flatMap(file =>
    [...readFileSync(file, 'utf8').matchAll(/(?:from |import\()'(\.[^']+)'/g)]
      .map(([, target = '']) => path.resolve(path.dirname(file), target))
      .filter(target => target.startsWith(pages + path.sep) && areaOf(target) !== areaOf(file))
      .map(target => `${path.relative(pages, file)} → ${path.relative(pages, target)}`),
  );
  expect(files.length).toBeGreaterThan(50);
  expect(forbidden).toEqual([]);
});

it("app: uses the app's own Text and TextInput, which ignore the phone's font size", () => {
  const files = readdirSync(app, { recursive: true })
    .map(String)
    .filter(file => /\.tsx$/.test(file) && !/^core.controls|\.test\./.test(file));
  const violations = files.filter(file =>
    [
      ...readFileSync(path.join(app, file), 'utf8').matchAll(
        /import \{([^}]*)\} from 'react-native'/g,
      ),
    ]
      .flatMap(([, names = '']) => names.split(',').map(name => name.trim()))
      .some(name => name === 'Text' || name === 'TextInput'),
  );
  expect(files.length).toBeGreaterThan(50);
  expect(violations).toEqual([]);
});

it('app: every exported name is unique', () => {
  const files = readdirSync(app, { recursive: true })
    .map(String)
    .filter(file => /\.tsx?$/.test(file) && !/\.test\.|^pages.dev/.test(file));
  const filesByName = new Map<string, Set<string>>();
  for (const file of files) {
    const text = readFileSync(path.join(app, file), 'utf8');
    const names = text.matchAll(
      /^export (?:async |abstract )?(?:const|let|function|class|interface|type) (\w+)/gm,
    );
    // Files for different platforms export the same names.
    const commonName = file.replace(/\.(web|ios|android)\./, '.');
    for (const [, name = ''] of names)
      filesByName.set(name, (filesByName.get(name) ?? new Set()).add(commonName));
  }
  // Many pages export a type with this name.
  filesByName.delete('Params');
  const duplicates = [...filesByName].filter(([, files]) => files.size > 1);
  expect(filesByName.size).toBeGreaterThan(1000);
  expect(duplicates.map(([name, files]) => `${name}: ${[...files].join(', ')}`)).toEqual([]);
});
