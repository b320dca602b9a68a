import { existsSync, readdirSync, readFileSync } from 'node:fs';
import path from 'node:path';
import type { PageEntry } from '../app/core/router/registry';
import { moduleOf } from '../scripts/lib/directImports';

const app = path.resolve(__dirname, '../app');
const bindingFiles = [
  'business/payment/finishOrder.ts',
  'business/payment/payPassword.tsx',
  'components/SignatureCapture.tsx',
  'components/screen/CostlyForm.tsx',
].map(file => path.join(app, file));
const webViewFiles = [
  'components/WebView.tsx',
  'components/screen/WebPage.tsx',
  'platform/WebView.tsx',
].map(file => path.join(app, file));

/** Caches results, because hundreds of pages share their files. */
function memoize<Found>(compute: (file: string) => Found) {
  const cache = new Map<string, Found>();
  return (file: string) => {
    const result = cache.get(file) ?? compute(file);
    cache.set(file, result);
    return result;
  };
}

const textOf = memoize(file => readFileSync(file, 'utf8'));
const fileOf = (module: string) =>
  ['.ts', '.tsx', '/index.ts'].map(extension => module + extension).filter(existsSync);

/** The files that a file imports. Of the component library, these are only the files of the imported names. */
const importsOf = memoize((file): string[] => {
  const imports = /^(?:im|ex)port (?!type )([^';]*)'(\.[^']+)'|import\('(\.[^']+)'\)/gm;
  return [...textOf(file).matchAll(imports)].flatMap(([, names = '', direct, lazy = '']) => {
    const module = path.resolve(file, '..', direct ?? lazy);
    if (!module.endsWith('/ComponentLibrary')) return fileOf(module);
    const exportedNames = names.replace(/type \w+|as \w+|from/g, '').match(/\w+/g) ?? [];
    return exportedNames.flatMap(name => fileOf(moduleOf(`${module}?${name}`) ?? ''));
  });
});

/** The file of a module, and all files that it imports, directly or not. */
function codeOf(module: string) {
  const files = new Set(fileOf(module));
  for (const file of files) for (const next of importsOf(file)) files.add(next);
  return [...files];
}

/** The reason why a link must not open this page with params, if there is one. */
function dangerOf(page: string) {
  const files = codeOf(page);
  const bindingFile = files.find(file => bindingFiles.includes(file));
  if (bindingFile) return path.basename(bindingFile);
  const pageFiles = files.filter(file => file.startsWith(path.join(app, 'pages')));
  if (!pageFiles.some(file => /\buseParams\b/.test(textOf(file)))) return;
  // Addresses are safe if they begin with a site from the settings, or if the page fetches them from a path
  // in its own code.
  const givenAddress = /\b(url=\{|uri: )(?!`\$\{(HostConfig|settings)\.|\(\) => \w+\(')/;
  const webPage = pageFiles.find(
    file =>
      importsOf(file).some(part => webViewFiles.includes(part)) && givenAddress.test(textOf(file)),
  );
  return webPage && 'a given address';
}

test('routes: pages that order, pay, sign or show a given address take no params from links', () => {
  const tables = readdirSync(path.join(app, 'pages'), { recursive: true })
    .map(file => path.join(app, 'pages', `${file}`))
    .filter(file => /\/(?!dev\/)\w+\/(routes|registry)\.ts$/.test(file));
  const routes = tables.flatMap(table =>
    Object.entries<PageEntry>(Object.assign({}, ...Object.values(require(table)))).flatMap(
      ([route, { load, inside }]) => {
        const [, module] = /require\('(.+?)'/.exec(`${load}`) ?? [];
        const danger = module && dangerOf(path.resolve(table, '..', module));
        return danger ? [{ route, why: danger, inside }] : [];
      },
    ),
  );
  expect(routes.filter(({ inside }) => !inside)).toEqual([]);
  expect(routes.length).toBeGreaterThan(5);
  expect([...bindingFiles, ...webViewFiles].filter(file => !existsSync(file))).toEqual([]);
});
