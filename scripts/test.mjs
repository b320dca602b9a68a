// Runs every check of the project, or only the steps named: `npm test -- unit e2e`.
import { existsSync, readFileSync, rmSync } from 'node:fs';
import path from 'node:path';
import { findBrowser } from './lib/browser.mjs';
import { webBuild } from './lib/build.mjs';
import { install, quietEnv, root, run } from './lib/project.mjs';

const results = path.join(root, 'build/unit-tests.json');
const total = { passed: 0, failed: 0 };

async function unit() {
  rmSync(results, { force: true });
  const { ok, output } = await run('jest', ['--json', '--outputFile', results, '--silent']);
  if (!existsSync(results)) return { ok, output };
  const told = JSON.parse(readFileSync(results, 'utf8'));
  total.passed += told.numPassedTests;
  // A file that doesn't even load holds no test that could fail.
  total.failed += told.numFailedTests + told.numRuntimeErrorTestSuites;
  const failures = told.testResults.map(file => file.message).filter(Boolean);
  return { ok, output: failures.join('\n') || (ok ? '' : output) };
}

async function e2e() {
  await findBrowser();
  const { ok, output } = await run('tsx', ['e2e/run.ts']);
  total.passed += Number(/^# pass (\d+)$/m.exec(output)?.[1] ?? 0);
  total.failed += Number(/^# fail (\d+)$/m.exec(output)?.[1] ?? 0);
  return { ok, output };
}

const phones = () =>
  run(
    'expo',
    ['export', '--platform', 'android', '--platform', 'ios', '--output-dir', 'build/phones'],
    { env: quietEnv },
  );

const steps = {
  style: { title: 'format and lint', run: () => run('biome', ['ci', '.']) },
  types: { title: 'types', run: () => run('tsc', ['--noEmit', '-p', '.']) },
  unit: { title: 'unit and screen tests', run: unit },
  web: { title: 'web bundle', run: () => webBuild() },
  phones: { title: 'Android and iOS bundles', run: phones },
  e2e: { title: 'journeys in a browser', run: e2e, after: 'web' },
};

const asked = process.argv.slice(2);
const unknown = asked.filter(name => !(name in steps));
if (unknown.length) {
  console.error(`No step "${unknown[0]}". There are: ${Object.keys(steps).join(', ')}.`);
  process.exit(2);
}

await install();

const running = {};
const seconds = since => `${((Date.now() - since) / 1000).toFixed(1)} s`;

/** Starts a step once, after the one it builds on. */
function start(name) {
  running[name] ??= (async () => {
    const step = steps[name];
    if (step.after && !(await start(step.after))) {
      console.log(`- ${step.title}: not run, since the ${steps[step.after].title} failed`);
      return false;
    }
    const since = Date.now();
    const { ok, output } = await step.run().catch(error => ({ ok: false, output: String(error) }));
    console.log(`${ok ? '✓' : '✗'} ${step.title} (${seconds(since)})`);
    if (!ok) console.log(output);
    return ok;
  })();
  return running[name];
}

const since = Date.now();
const outcomes = await Promise.all((asked.length ? asked : Object.keys(steps)).map(start));
console.log(`All steps took ${seconds(since)}.`);
console.log(`${total.passed} passed, ${total.failed} failed`);
process.exit(outcomes.every(Boolean) ? 0 : 1);
