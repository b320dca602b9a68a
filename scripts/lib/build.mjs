import { createHash } from 'node:crypto';
import { existsSync, readdirSync, readFileSync, statSync, utimesSync } from 'node:fs';
import { readdir, readFile, rename, rm, writeFile } from 'node:fs/promises';
import path from 'node:path';
import { promisify } from 'node:util';
import { brotliCompress, constants, gzip } from 'node:zlib';
import { expo, root } from './project.mjs';

const builds = path.join(root, 'build/web');
const day = 24 * 60 * 60 * 1000;

/** The files that the web build is made of. */
const sources = [
  'index.ts',
  'app',
  'public',
  'app.config.js',
  'babel.config.js',
  'metro.config.js',
  'package-lock.json',
];

const filesIn = source => {
  const full = path.join(root, source);
  if (!existsSync(full)) return [];
  if (!statSync(full).isDirectory()) return [source];
  return readdirSync(full, { recursive: true, withFileTypes: true })
    .filter(entry => entry.isFile() && !/\.test\.tsx?$/.test(entry.name))
    .map(entry => path.relative(root, path.join(entry.parentPath ?? entry.path, entry.name)))
    .sort();
};

function fingerprint() {
  const hash = createHash('sha256');
  for (const file of sources.flatMap(filesIn)) {
    hash.update(`${file}\0`).update(readFileSync(path.join(root, file)));
  }
  // Only these settings are part of a build.
  const settings = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'));
  return hash.update(JSON.stringify(settings.sort())).digest('hex').slice(0, 16);
}

/** Writes a compressed copy of each text file, because many users have slow networks. */
export async function compress(folder) {
  const entries = await readdir(folder, { recursive: true, withFileTypes: true });
  const texts = entries.filter(e => e.isFile() && /\.(js|css|html|json|svg|ttf)$/.test(e.name));
  await Promise.all(
    texts.map(async entry => {
      const file = path.join(entry.parentPath ?? entry.path, entry.name);
      const plain = await readFile(file);
      const params = {
        [constants.BROTLI_PARAM_QUALITY]: 11,
        [constants.BROTLI_PARAM_SIZE_HINT]: plain.length,
      };
      await writeFile(`${file}.br`, await promisify(brotliCompress)(plain, { params }));
      await writeFile(`${file}.gz`, await promisify(gzip)(plain, { level: 9 }));
    }),
  );
}

/**
 * Expo loads the code that several pages share before the first screen. This replaces its <script> by a
 * <link>, from which `app/platform/importPart.ts` loads it later.
 */
async function deferShared(folder) {
  const page = path.join(folder, 'index.html');
  const html = await readFile(page, 'utf8');
  const deferred = html.replace(
    /<script src="([^"]*\/__common-[^"]*)" defer><\/script>/,
    '<link data-shared href="$1">',
  );
  await writeFile(page, deferred);
}

/**
 * Removes builds that are older than a day, except for the ten newest. Today's may still be in use by tests,
 * and users who have the app open still load code from the build with which they started it.
 */
async function forgetOldBuilds() {
  const times = new Map(
    readdirSync(builds).map(name => [name, statSync(path.join(builds, name)).mtimeMs]),
  );
  const newestFirst = [...times.keys()].sort((a, b) => times.get(b) - times.get(a));
  // A build that was killed has left a folder with a dot in its name.
  const kept = newestFirst.filter(name => !name.includes('.')).slice(0, 10);
  for (const name of newestFirst)
    if (!kept.includes(name) && Date.now() - times.get(name) > day)
      await rm(path.join(builds, name), { recursive: true });
}

/**
 * Builds the web app, unless a build of the current sources exists. Each state of the sources has its own
 * folder, so a build never changes while it is being served.
 */
export async function webBuild(log = () => {}) {
  const folder = path.join(builds, fingerprint());
  if (existsSync(folder)) {
    log('Nothing changed since the last web build: it is used again.');
    try {
      utimesSync(folder, new Date(), new Date());
    } catch {
      // The folder may be read-only.
    }
    return { ok: true, folder, output: '' };
  }
  log('Building the web app… (the first time takes about a minute)');
  const temporary = `${folder}.${process.pid}`;
  try {
    const exported = await expo('export', '--platform', 'web', '--output-dir', temporary);
    if (!exported.ok) return { ...exported, folder };
    const missing = /^A release build without.*$/m.exec(exported.output);
    if (missing) log(missing[0]);
    await deferShared(temporary);
    await compress(temporary);
    // Fails if another process has built the same sources in the meantime.
    await rename(temporary, folder).catch(() => {});
    await forgetOldBuilds();
    return { ...exported, folder };
  } finally {
    await rm(temporary, { recursive: true, force: true });
  }
}
