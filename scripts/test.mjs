// Runs all checks. `npm test -- e2e unit` runs only these steps. Other words select the test files whose path
// contains them: `npm test -- e2e cart`.
import { existsSync, mkdirSync, readdirSync, readFileSync, rmSync } from 'node:fs';
import path from 'node:path';
import { findBrowser } from './lib/browser.mjs';
import { webBuild } from './lib/build.mjs';
import { expo, install, root, run } from './lib/project.mjs';

const total = { passed: 0, failed: 0 };
let webBuildFolder;

async function unit() {
  const report = path.join(root, 'build/unit-tests.json');
  mkdirSync(path.dirname(report), { recursive: true });
  rmSync(report, { force: true });
  // `--forceExit`: timers that a screen has left behind would keep Jest running.
  const options = ['--forceExit', '--json', '--outputFile', report];
  const { ok, output } = await run('jest', [...options, ...filters]);
  if (!existsSync(report)) return { ok, output };
  const results = JSON.parse(readFileSync(report, 'utf8'));
  total.passed += results.numPassedTests;
  // A file that doesn't load counts as a failure: none of its tests ran.
  total.failed += results.numFailedTests + results.numRuntimeErrorTestSuites;
  const failures = results.testResults.map(file => file.message).filter(Boolean);
  return { ok, output: failures.join('\n') || output };
}

async function web() {
  const built = await webBuild();
  webBuildFolder = built.folder;
  return built;
}

const phones = () =>
  expo('export', '--platform', 'android', '--platform', 'ios', '--output-dir', 'build/phones');

async function e2e() {
  const CHROMIUM = await findBrowser();
  const files = readdirSync(path.join(root, 'e2e'))
    .filter(file => file.endsWith('.journey.ts'))
    .filter(file => !filters.length || filters.some(word => file.includes(word)))
    .map(file => `e2e/${file}`);
  // Without files, Node would search for tests itself.
  if (!files.length) return { output: `No journey's file name contains ${filters.join(' or ')}.` };
  const { ok, output } = await run(
    'node',
    ['--import', 'tsx', '--test', '--test-reporter', 'spec', '--test-concurrency', '4', ...files],
    { env: { ...process.env, CHROMIUM, WEB_BUILD: webBuildFolder } },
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

const args = process.argv.slice(2);
const filters = args.filter(word => !(word in steps));
const chosenSteps = args.filter(word => word in steps);
if (filters.length && !chosenSteps.length) {
  console.error(`Name a step first: ${Object.keys(steps).join(', ')}.`);
  process.exit(2);
}

await install();

const running = {};
const seconds = startTime => `${((Date.now() - startTime) / 1000).toFixed(1)} s`;

async function runStep({ title, work, after }) {
  if (after && !(await start(after))) {
    console.log(`✗ ${title}: not run, because the ${steps[after].title} failed`);
    return false;
  }
  const startTime = Date.now();
  const { ok, output } = await work().catch(error => ({ ok: false, output: error.message }));
  console.log(`${ok ? '✓' : '✗'} ${title} (${seconds(startTime)})`);
  if (!ok) console.log(output);
  return ok;
}

/** Runs a step once, also if other steps wait for it. */
function start(name) {
  running[name] ??= runStep(steps[name]);
  return running[name];
}

const startTime = Date.now();
const outcomes = await Promise.all(
  (chosenSteps.length ? chosenSteps : Object.keys(steps)).map(start),
);
console.log(`Everything took ${seconds(startTime)}.`);
console.log(`${total.passed} passed, ${total.failed} failed`);
process.exit(outcomes.every(Boolean) ? 0 : 1);
