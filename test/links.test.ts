import { existsSync, readdirSync, readFileSync } from 'node:fs';
import path from 'node:path';
import type { PageEntry } from '../app/core/router/registry';
import { moduleOf } from '../scripts/lib/directImports';

const app = path.resolve(__dirname, '../app');
const binding = [
  'business/payment/finishOrder.ts',
  'business/payment/payPassword.tsx',
  'components/SignatureCapture.tsx',
].map(file => path.join(app, file));
const web = ['components/WebView.tsx', 'components/screen/WebPage.tsx', 'platform/WebView.tsx'].map(
  file => path.join(app, file),
);

/** Hundreds of pages share their files. */
function once<Found>(find: (file: string) => Found) {
  const found = new Map<string, Found>();
  return (file: string) => {
    const known = found.get(file) ?? find(file);
    found.set(file, known);
    return known;
  };
}

const textOf = once(file => readFileSync(file, 'utf8'));
const fileOf = (module: string) =>
  ['.ts', '.tsx', '/index.ts'].map(end => module + end).filter(existsSync);

/** The files whose code one takes; of the component library those behind the names alone. */
const importsOf = once((file): string[] => {
  const imports = /^(?:im|ex)port (?!type )([^';]*)'(\.[^']+)'|import\('(\.[^']+)'\)/gm;
  return [...textOf(file).matchAll(imports)].flatMap(([, what = '', now, later = '']) => {
    const module = path.resolve(file, '..', now ?? later);
    if (!module.endsWith('/ComponentLibrary')) return fileOf(module);
    const names = what.replace(/type \w+|as \w+|from/g, '').match(/\w+/g) ?? [];
    return names.flatMap(name => fileOf(moduleOf(`${module}?${name}`) ?? ''));
  });
});

/** The file of a module, and all that it needs. */
function codeOf(module: string) {
  const files = new Set(fileOf(module));
  for (const file of files) for (const next of importsOf(file)) files.add(next);
  return [...files];
}

/** Requests that cost money when sent twice are never repeated: their submission or form says so. */
const costs = /\bnever: true\b|^\s+never$/m;

/** Why a link from outside must not open a page with params. */
function danger(page: string) {
  const files = codeOf(page);
  const act = files.find(file => binding.includes(file) || costs.test(textOf(file)));
  if (act) return path.basename(act);
  const own = files.filter(file => file.startsWith(path.join(app, 'pages')));
  if (!own.some(file => /\buseParams\b/.test(textOf(file)))) return;
  // An address that begins with a site of the settings, or is asked for by a path that stands in the
  // page, leads nowhere else.
  const open = /\b(url=\{|uri: )(?!`\$\{(HostConfig|settings)\.|\(\) => \w+\(')/;
  const shows = own.find(
    file => importsOf(file).some(part => web.includes(part)) && open.test(textOf(file)),
  );
  return shows && 'a given address';
}

test('no link opens a page that orders, pays, signs or shows an address from its params', () => {
  const tables = readdirSync(path.join(app, 'pages'), { recursive: true })
    .map(file => path.join(app, 'pages', `${file}`))
    .filter(file => /\/(?!dev\/)\w+\/(routes|registry)\.ts$/.test(file));
  const routes = tables.flatMap(table =>
    Object.entries<PageEntry>(Object.assign({}, ...Object.values(require(table)))).flatMap(
      ([route, { load, inside }]) => {
        const [, module] = /require\('(.+?)'/.exec(`${load}`) ?? [];
        const why = module && danger(path.resolve(table, '..', module));
        return why ? [{ route, why, inside }] : [];
      },
    ),
  );
  expect(routes.filter(({ inside }) => !inside)).toEqual([]);
  expect(routes.length).toBeGreaterThan(5);
  expect([...binding, ...web].filter(file => !existsSync(file))).toEqual([]);
});
