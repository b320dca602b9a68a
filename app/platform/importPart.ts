/**
 * What `import()` becomes. The web build keeps what several pages share in a part of its own, which
 * grows with the app: it is fetched after the first screen, or when a page needs it earlier.
 */
type Paths = Record<number, string> | null;
type ImportPart = (id: number, paths: Paths, name?: string) => Promise<unknown>;

const usual: ImportPart = require('expo/internal/async-require-module');

const shared = globalThis.document?.querySelector('link[data-shared]')?.getAttribute('href');
const fetchShared = (): Promise<void> =>
  (globalThis as unknown as { __loadBundleAsync: (path: string) => Promise<void> }) //
    .__loadBundleAsync(shared as string);

if (shared) setTimeout(() => fetchShared().catch(() => {}), 3000);

async function importPart(id: number, paths: Paths, name?: string) {
  if (shared && paths?.[id]) await fetchShared();
  try {
    return await usual(id, paths, name);
  } catch (error) {
    // A shared module, asked for by itself.
    if (!shared || paths?.[id]) throw error;
    await fetchShared();
    return usual(id, paths, name);
  }
}

module.exports = Object.assign(importPart, usual);
