// Runs journeys against the development server: no build is needed, and other people's unfinished pages
// don't matter. `npm run journey -- buying`; `-- tour finance` visits one area's pages.
import { spawnSync } from 'node:child_process';
import { readdirSync } from 'node:fs';
import { devServer } from './lib/devServer';

const [word = '', area = ''] = process.argv.slice(2);
const files = readdirSync('e2e')
  .filter(file => file.endsWith('.journey.ts') && file.includes(word))
  .map(file => `e2e/${file}`);

if (!files.length) {
  console.error(`No journey has this word in its file's name: ${word}`);
  process.exit(1);
}

devServer().then(address => {
  const test = ['--import', 'tsx', '--test', '--test-reporter', 'spec', ...files];
  const env = { ...process.env, WEB_BUILD: address, AREA: area };
  process.exit(spawnSync(process.execPath, test, { env, stdio: 'inherit' }).status ?? 1);
});
