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
