import { accessSync, constants } from 'node:fs';
import path from 'node:path';
import { run } from './project.mjs';

const names = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'chrome'];

function findOnPath() {
  if (process.env.CHROMIUM) return process.env.CHROMIUM;
  for (const folder of (process.env.PATH ?? '').split(path.delimiter)) {
    for (const name of names) {
      const file = path.join(folder, name);
      try {
        accessSync(file, constants.X_OK);
        return file;
      } catch {
        // Not in this folder.
      }
    }
  }
}

/** Path of the Chromium for the journeys. If there is none, it is installed on Debian, if run as root. */
export async function findBrowser() {
  const present = findOnPath();
  if (present) return present;
  if (process.getuid?.() === 0) {
    console.log('Installing Chromium…');
    const env = { ...process.env, DEBIAN_FRONTEND: 'noninteractive' };
    await run('apt-get', ['update'], { env }).catch(() => {});
    await run('apt-get', ['install', '-y', 'chromium', 'fonts-noto-cjk'], { env }).catch(() => {});
  }
  const installed = findOnPath();
  if (installed) return installed;
  throw new Error(
    'The journeys need Chromium. Install it, or name its program in the setting CHROMIUM.',
  );
}
