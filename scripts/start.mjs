// Serves the app with its back ends: the finished web build, or (`npm run dev`) what is being written.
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
// From here on, the server's own files can be loaded, too.
await import('tsx');
const load = createRequire(import.meta.url);

if (isDev) load('../server/dev.ts');
else {
  const { readSettings } = load('../server/settings.ts');
  // Wrong settings are reported before the build, not after it.
  readSettings();
  const { ok, folder, output } = await webBuild(console.log);
  if (!ok) {
    console.error(output);
    process.exit(1);
  }
  const { serveBuild } = load('../server/index.ts');
  serveBuild(folder);
}
