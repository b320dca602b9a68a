import { mkdirSync } from 'node:fs';
import path from 'node:path';
import { parseArgs } from 'node:util';
import type { Route } from 'playwright-core';
import type { RouteName } from '../app/core/NavigationService';
import { calmOf, openBrowser, openPhone, signIn } from '../e2e/browser';
import { faultOnPage } from '../e2e/faultOnPage';
import { openRoute } from '../e2e/openRoute';
import { wrongText } from '../e2e/wrongText';
import { roles } from '../server/settings';
import { createStandin } from '../server/standin';
import type { Way } from '../server/standin/altered';
import { devServer } from './lib/devServer';

const usage = `A picture of one screen, with a stand-in back end of its own.
  npm run shot -- <route or /path> [options]
  --params <json>    the route's params
  --account <name>   who is signed in; "none" for nobody
  --tap <text>       presses what shows this text or has this label; may be given again
  --refuse <call>    the back end refuses calls whose path or operation holds this; may be given again
  --alter <way>      answers as other back ends write them: missing, null, texts or numbers;
                     may be given again
  --at <lon>,<lat>   where the phone is, by satellite; it can't be located without this
  --size <w>x<h>     of the window, 375x812 without it
  --out <file>       shots/<route>.png without it`;

const standin = createStandin();

async function answer(route: Route) {
  const request = route.request();
  const method = request.method();
  const sent = request.postDataBuffer();
  const body = sent && new Uint8Array(sent);
  try {
    const headers = await request.allHeaders();
    const answered = await standin.fetch(new Request(request.url(), { method, headers, body }));
    const text = Buffer.from(await answered.arrayBuffer());
    const { code, msg } = JSON.parse(/^\{.*\}$/s.exec(`${text}`)?.[0] ?? '{}');
    if (msg && code) console.log(`refused: ${standin.calls.at(-1)?.name}: ${msg}`);
    await route.fulfill({
      status: answered.status,
      headers: Object.fromEntries(answered.headers),
      body: text,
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
      at: { type: 'string' },
      size: { type: 'string', default: '375x812' },
      out: { type: 'string' },
    },
  });
  const [target] = positionals;
  if (!target) return console.log(usage);
  const params = JSON.parse(values.params);
  const [width = 0, height = 0] = values.size.split('x').map(Number);
  const out = path.resolve(values.out ?? `shots/${target.replace(/\W+/g, '-')}.png`);

  const [baseURL, browser] = await Promise.all([devServer(), openBrowser()]);
  const context = await openPhone(browser, { baseURL, viewport: { width, height } });
  if (values.at) {
    const [longitude = 0, latitude = 0] = values.at.split(',').map(Number);
    await context.setGeolocation({ longitude, latitude });
    await context.grantPermissions(['geolocation']);
  }
  const back = new Set(Object.keys(roles));
  await context.route(url => back.has(url.pathname.split('/')[1] ?? ''), answer);
  if (values.account !== 'none') await signIn(context, standin, values.account);
  standin.faults.add(...values.refuse.map(on => ({ on, refuse: '系统繁忙' })));
  if (values.alter) standin.faults.add({ on: '', alter: values.alter as Way[] });
  const page = await context.newPage();
  const complaints = new Set<string>();
  page.on('pageerror', error => complaints.add(`error: ${error.stack}`));
  page.on('console', said => {
    if (/error|warning/.test(said.type())) complaints.add(`${said.type()}: ${said.text()}`);
  });

  page.on('response', async broken => {
    if (broken.status() === 500 && broken.url().includes('.bundle'))
      console.log((await broken.json()).message);
  });

  const calm = calmOf(page);
  await page.goto(target.startsWith('/') ? target : '/');
  await calm();
  if (!target.startsWith('/')) await openRoute(page, target as RouteName, params);
  // A busy computer draws long after an answer, and what it has drawn may ask for more.
  const found = [await faultOnPage(page, calm), await faultOnPage(page, calm, wrongText)];
  await calm();
  for (const text of values.tap) {
    await page.getByText(text).or(page.getByLabel(text)).last().tap({ timeout: 5000 });
    await calm();
  }
  mkdirSync(path.dirname(out), { recursive: true });
  await page.screenshot({ path: out });
  await browser.close();
  for (const fault of found) if (fault) console.log(`The page ${fault}.`);
  for (const complaint of [...complaints].slice(0, 20)) console.log(complaint.slice(0, 1000));
  console.log(path.relative('', out));
}

main().catch(error => {
  console.error(error.message);
  process.exit(1);
});
