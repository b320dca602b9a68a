import { mkdirSync } from 'node:fs';
import path from 'node:path';
import { parseArgs } from 'node:util';
import type { Route } from 'playwright-core';
import type { RouteName } from '../app/core/NavigationService';
import { parseJson, reasonIn, refuses } from '../app/core/request/answers';
import { openBrowser, openPhone, signIn, trackRequests } from '../e2e/browser';
import { faultOnPage } from '../e2e/faultOnPage';
import { openRoute } from '../e2e/openRoute';
import { wrongText } from '../e2e/wrongText';
import { roles } from '../server/settings';
import { createStandin } from '../server/standin';
import type { Alteration } from '../server/standin/alterAnswer';
import { devServer } from './lib/devServer';

const usage = `Takes a picture of one page, with its own stand-in back end.
  npm run shot -- <route or /path> [options]
  --params <json>    params of the route
  --account <name>   the account that is signed in; "none": not signed in
  --tap <text>       taps the element with this text or label; can be repeated
  --refuse <call>    the back end refuses calls whose path or operation contains this; can be repeated
  --alter <way>      changes fields of answers as other back ends do: missing, null, texts or numbers;
                     can be repeated
  --third <0-2>      which third of the fields is missing or null; default: 0
  --at <lon>,<lat>   the phone's GPS position; without it, no position is found
  --size <w>x<h>     size of the window; default: 375x812
  --out <file>       default: shots/<route>.png`;

const standin = createStandin();

async function respond(route: Route) {
  const request = route.request();
  const method = request.method();
  const requestBody = request.postDataBuffer();
  const body = requestBody && new Uint8Array(requestBody);
  try {
    const headers = await request.allHeaders();
    const response = await standin.fetch(new Request(request.url(), { method, headers, body }));
    const responseBody = Buffer.from(await response.arrayBuffer());
    // The gateway's answers are JSON inside a text.
    const answer = parseJson(parseJson(`${responseBody}`));
    if (refuses(answer))
      console.log(`refused: ${standin.calls.at(-1)?.name}: ${reasonIn(answer) ?? ''}`);
    await route.fulfill({
      status: response.status,
      headers: Object.fromEntries(response.headers),
      body: responseBody,
    });
  } catch {
    await route.abort();
  }
}

async function main() {
  const { values, positionals } = parseArgs({
    allowPositionals: true,
    options: {
      params: { type: 'string', default: '{}' },
      account: { type: 'string' },
      tap: { type: 'string', multiple: true, default: [] },
      refuse: { type: 'string', multiple: true, default: [] },
      alter: { type: 'string', multiple: true },
      third: { type: 'string' },
      at: { type: 'string' },
      size: { type: 'string', default: '375x812' },
      out: { type: 'string' },
    },
  });
  const [target] = positionals;
  if (!target) return console.log(usage);
  const params = JSON.parse(values.params);
  const [width = 0, height = 0] = values.size.split('x').map(Number);
  const outputPath = path.resolve(values.out ?? `shots/${target.replace(/\W+/g, '-')}.png`);

  const [baseURL, browser] = await Promise.all([devServer(), openBrowser()]);
  const context = await openPhone(browser, { baseURL, viewport: { width, height } });
  if (values.at) {
    const [longitude = 0, latitude = 0] = values.at.split(',').map(Number);
    await context.setGeolocation({ longitude, latitude });
    await context.grantPermissions(['geolocation']);
  }
  const backEndPaths = new Set(Object.keys(roles));
  await context.route(url => backEndPaths.has(url.pathname.split('/')[1] ?? ''), respond);
  if (values.account !== 'none') await signIn(context, standin, values.account);
  standin.faults.add(...values.refuse.map(on => ({ on, refuse: '系统繁忙' })));
  if (values.alter)
    standin.faults.add({
      on: '',
      alter: values.alter as Alteration[],
      lostThird: Number(values.third ?? 0),
    });
  const page = await context.newPage();
  const problems = new Set<string>();
  page.on('pageerror', error => problems.add(`error: ${error.stack}`));
  page.on('console', message => {
    if (/error|warning/.test(message.type())) problems.add(`${message.type()}: ${message.text()}`);
  });

  page.on('response', async response => {
    if (response.status() === 500 && response.url().includes('.bundle'))
      console.log((await response.json()).message);
  });

  const calm = trackRequests(page);
  await page.goto(target.startsWith('/') ? target : '/');
  await calm();
  if (!target.startsWith('/')) await openRoute(page, target as RouteName, params);
  // A busy computer may draw long after an answer, and the new content may send more requests.
  const faults = [await faultOnPage(page, calm), await faultOnPage(page, calm, wrongText)];
  await calm();
  for (const text of values.tap) {
    await page.getByText(text).or(page.getByLabel(text)).last().tap({ timeout: 5000 });
    await calm();
  }
  mkdirSync(path.dirname(outputPath), { recursive: true });
  await page.screenshot({ path: outputPath });
  await browser.close();
  for (const fault of faults) if (fault) console.log(`The page ${fault}.`);
  for (const problem of [...problems].slice(0, 20)) console.log(problem.slice(0, 1000));
  console.log(path.relative('', outputPath));
}

main().catch(error => {
  console.error(error.message);
  process.exit(1);
});
