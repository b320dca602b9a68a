// Serves the app with its back ends: as a finished web build, or with hot reload (`npm run dev`).
import { createRequire } from 'node:module';
import { webBuild } from './lib/build.mjs';
import { install, root } from './lib/project.mjs';
import { loadSettings } from './lib/settings.mjs';

// A full disk or a closed log must not stop the server.
for (const stream of [process.stdout, process.stderr]) stream.on('error', () => {});

process.chdir(root);
const isDev = process.argv[2] === 'dev';
loadSettings(isDev ? 'development' : 'production');
await install();
// Makes it possible to load the server's TypeScript files.
await import('tsx');
const require = createRequire(import.meta.url);

if (isDev) require('../server/dev.ts');
else {
  const { readSettings } = require('../server/settings.ts');
  // Wrong settings are reported before the build, not after it.
  readSettings();
  const { ok, folder, output } = await webBuild(console.log);
  if (!ok) {
    console.error(output);
    process.exit(1);
  }
  const { serveBuild } = require('../server/index.ts');
  serveBuild(folder);
}
