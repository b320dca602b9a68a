// Runs journeys against the development server, without a build. Unfinished pages of other people don't
// break them. `npm run journey -- buying`; `npm run journey -- tour finance` opens one area's pages.
import { spawnSync } from 'node:child_process';
import { readdirSync } from 'node:fs';
import { devServer } from './lib/devServer';

const [first = '', ...others] = process.argv.slice(2);
const opensEveryPage = ['tour', 'oddAnswers'].includes(first);
const words = opensEveryPage ? [first] : [first, ...others];
const area = opensEveryPage ? others[0] : '';
const files = readdirSync('e2e')
  .filter(file => file.endsWith('.journey.ts') && words.some(word => file.includes(word)))
  .map(file => `e2e/${file}`);

if (!files.length) {
  console.error(`No journey's file name contains ${words.join(' or ')}.`);
  process.exit(1);
}

devServer().then(address => {
  const test = ['--import', 'tsx', '--test', '--test-reporter', 'spec', ...files];
  const env = { ...process.env, WEB_BUILD: address, AREA: area };
  process.exit(spawnSync(process.execPath, test, { env, stdio: 'inherit' }).status ?? 1);
});
