// Every check of the project. `npm test -- e2e unit` runs only those steps; any other word narrows
// them to the test files whose path holds it: `npm test -- e2e cart`.
import { existsSync, mkdirSync, readdirSync, readFileSync, rmSync } from 'node:fs';
import path from 'node:path';
import { findBrowser } from './lib/browser.mjs';
import { webBuild } from './lib/build.mjs';
import { expo, install, root, run } from './lib/project.mjs';

const total = { passed: 0, failed: 0 };
let pages;

async function unit() {
  const report = path.join(root, 'build/unit-tests.json');
  mkdirSync(path.dirname(report), { recursive: true });
  rmSync(report, { force: true });
  // Timers that a screen left behind must not keep the whole run waiting.
  const how = ['--forceExit', '--json', '--outputFile', report];
  const { ok, output } = await run('jest', [...how, ...only]);
  if (!existsSync(report)) return { ok, output };
  const told = JSON.parse(readFileSync(report, 'utf8'));
  total.passed += told.numPassedTests;
  // A file that doesn't load counts as a failure: none of its tests ran.
  total.failed += told.numFailedTests + told.numRuntimeErrorTestSuites;
  const failures = told.testResults.map(file => file.message).filter(Boolean);
  return { ok, output: failures.join('\n') || output };
}

async function web() {
  const built = await webBuild();
  pages = built.folder;
  return built;
}

const phones = () =>
  expo('export', '--platform', 'android', '--platform', 'ios', '--output-dir', 'build/phones');

async function e2e() {
  const CHROMIUM = await findBrowser();
  const files = readdirSync(path.join(root, 'e2e'))
    .filter(file => file.endsWith('.journey.ts'))
    .filter(file => !only.length || only.some(word => file.includes(word)))
    .map(file => `e2e/${file}`);
  // Without a file, Node would look for tests by itself.
  if (!files.length) return { output: `No journey's file name holds ${only.join(' or ')}.` };
  const { ok, output } = await run(
    'node',
    ['--import', 'tsx', '--test', '--test-reporter', 'spec', '--test-concurrency', '4', ...files],
    { env: { ...process.env, CHROMIUM, WEB_BUILD: pages } },
  );
  const count = outcome => Number(new RegExp(`^\\S+ ${outcome} (\\d+)$`, 'm').exec(output)?.[1]);
  total.passed += count('pass') || 0;
  total.failed += count('fail') || 0;
  return { ok: ok && count('pass') > 0, output };
}

const steps = {
  style: { title: 'format and lint', work: () => run('biome', ['ci', '.']) },
  unused: { title: 'unused code', work: () => run('knip', []) },
  types: { title: 'types', work: () => run('tsc', ['--noEmit', '-p', '.']) },
  unit: { title: 'unit and screen tests', work: unit },
  web: { title: 'web bundle', work: web },
  phones: { title: 'Android and iOS bundles', work: phones },
  e2e: { title: 'journeys in a browser', work: e2e, after: 'web' },
};

const words = process.argv.slice(2);
const only = words.filter(word => !(word in steps));
const asked = words.filter(word => word in steps);
if (only.length && !asked.length) {
  console.error(`Name a step first: ${Object.keys(steps).join(', ')}.`);
  process.exit(2);
}

await install();

const started = {};
const seconds = since => `${((Date.now() - since) / 1000).toFixed(1)} s`;

async function take({ title, work, after }) {
  if (after && !(await start(after))) {
    console.log(`✗ ${title}: not run, for want of the ${steps[after].title}`);
    return false;
  }
  const since = Date.now();
  const { ok, output } = await work().catch(error => ({ ok: false, output: error.message }));
  console.log(`${ok ? '✓' : '✗'} ${title} (${seconds(since)})`);
  if (!ok) console.log(output);
  return ok;
}

/** Others may wait for the same step: it runs once. */
function start(name) {
  started[name] ??= take(steps[name]);
  return started[name];
}

const since = Date.now();
const outcomes = await Promise.all((asked.length ? asked : Object.keys(steps)).map(start));
console.log(`Everything took ${seconds(since)}.`);
console.log(`${total.passed} passed, ${total.failed} failed`);
process.exit(outcomes.every(Boolean) ? 0 : 1);
