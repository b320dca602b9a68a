/**
 * Metro replaces `import()` by this function. In the web build, the code that several pages share is a file
 * of its own. It is loaded 3 seconds after the start, or earlier if a page needs it.
 */
type Paths = Record<number, string> | null;
type ImportPart = (id: number, paths: Paths, name?: string) => Promise<unknown>;

const expoImport: ImportPart = require('expo/internal/async-require-module');

const sharedScript = globalThis.document?.querySelector('link[data-shared]')?.getAttribute('href');
const fetchShared = (): Promise<void> =>
  (globalThis as unknown as { __loadBundleAsync: (path: string) => Promise<void> }) //
    .__loadBundleAsync(sharedScript as string);

if (sharedScript) setTimeout(() => fetchShared().catch(() => {}), 3000);

async function importPart(id: number, paths: Paths, name?: string) {
  if (sharedScript && paths?.[id]) await fetchShared();
  try {
    return await expoImport(id, paths, name);
  } catch (error) {
    // The module itself may be in the shared file.
    if (!sharedScript || paths?.[id]) throw error;
    await fetchShared();
    return expoImport(id, paths, name);
  }
}

module.exports = Object.assign(importPart, expoImport);
