// Plays journeys against the app as it is being written: no build, and no half-written page of
// somebody else in the way. `npm run journey -- cart`
import { spawnSync } from 'node:child_process';
import { readdirSync } from 'node:fs';
import { devServer } from './lib/devServer';

const words = process.argv.slice(2);
const files = readdirSync('e2e')
  .filter(file => file.endsWith('.journey.ts') && words.every(word => file.includes(word)))
  .map(file => `e2e/${file}`);

if (!files.length) {
  console.error(`No journey has all of these words in its file's name: ${words.join(' ')}`);
  process.exit(1);
}

devServer().then(address => {
  const test = ['--import', 'tsx', '--test', '--test-reporter', 'spec', ...files];
  const env = { ...process.env, WEB_BUILD: address };
  process.exit(spawnSync(process.execPath, test, { env, stdio: 'inherit' }).status ?? 1);
});
