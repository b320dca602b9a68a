// Measures, promises nothing: how long the app takes to its first screen and to open pages beside an
// empty app of the same toolkit, how a long list scrolls, what the app holds of pages long left, and
// how many requests in a row an order takes. `npm run bench -- requests` measures only that.
import { mkdirSync, writeFileSync } from 'node:fs';
import type { AddressInfo } from 'node:net';
import type { Page } from 'playwright-core';
import { openBrowser, signIn } from '../e2e/browser';
import { buyProduct, searchBox } from '../e2e/buyProduct';
import { slowLine } from '../e2e/slowLine';
import { compress, webBuild } from '../scripts/lib/build.mjs';
import { expo } from '../scripts/lib/project.mjs';
import { createStandin } from '../server/standin';
import { builtPages, createWebServer } from '../server/web';
import { type Conditions, middle, openPage, type Prepare, scripts, scroll, start } from './measure';
import { held, opening, type Visit } from './pages';

const here: Conditions = { slower: 1, network: -1, latency: 0 };
const shop: Conditions = { slower: 4, network: 500_000, latency: 100 };
const runs = 7;

const standin = createStandin();
const signedIn: Prepare = context => signIn(context, standin);

const documentNum = standin.world.transfers[0]?.documentNum ?? '';
const emptyPage: Visit = { route: 'Page', text: 'An empty page' };
const pages: Record<string, Visit> = {
  list: { route: 'TransfersList', text: documentNum },
  form: { route: 'TransfersEntry', text: '移出仓库' },
  record: { route: 'TransfersDetail', params: { documentNum }, text: documentNum },
};
/** Twenty pages of different kinds. */
const twenty =
  'cart Search OrderList PurchaseShop Inventory StorageAge TransfersList TransfersEntry \
AccountBalance FundFlow Mystore Salesorder RetailordersNew2 DistributionOrderEntry ProblemCreation \
Notification InHandList PurchaseReport StoreSalesReport UserList'
    .split(/\s+/)
    .map(route => ({ route }));

/** A page of its own around one file of this folder. */
async function build(name: string) {
  const folder = `build/bench/${name}`;
  mkdirSync(folder, { recursive: true });
  const files = ['--bundle-output', `${folder}/app.js`, '--assets-dest', folder];
  const kind = ['--platform', 'web', '--dev', 'false', '--entry-file', `bench/${name}.tsx`];
  const { ok, output } = await expo('export:embed', ...kind, ...files);
  if (!ok) throw new Error(output);
  const style = 'html,body{height:100%;margin:0}#root{display:flex;height:100%}';
  const page = `<!doctype html><meta name="viewport" content="width=device-width"><style>${style}</style>`;
  writeFileSync(
    `${folder}/index.html`,
    `${page}<div id="root"></div><script src="app.js"></script>`,
  );
  await compress(folder);
  return folder;
}

async function buildApp() {
  const { ok, folder, output } = await webBuild(console.log);
  if (!ok) throw new Error(output);
  return folder;
}

async function serve(folder: string) {
  const server = createWebServer({ pages: builtPages(folder), standin });
  await new Promise<void>(done => server.listen(0, done));
  return `http://localhost:${(server.address() as AddressInfo).port}/`;
}

const ms = (value: number) => `${Math.round(value)} ms`;
const kb = (value: number) => `${Math.round(value / 1024)} KB`;

/** On a slow connection the number of requests in a row decides how long an order takes. */
async function road(page: Page) {
  const line = await slowLine(page, searchBox(page));
  const stages: string[] = [];
  await buyProduct(page, line, stage => stages.push(`${stage} ${line.waits()}`));
  await page.context().close();
  console.log(`Requests in a row from the search to the paid order
  ${stages.join(', ')}: at 3 s each, ${line.waits() * 3} s`);
}

async function main() {
  const app = await serve(await buildApp());
  // Watched by a tool, the browser reads the empty app twice, for the line of an error that a library
  // catches; the app escapes that. `--js-flags=--no-enable-lazy-source-positions` compares without it.
  const browser = await openBrowser();

  const openAt = async (url: string, on: Conditions, prepare?: Prepare) => {
    const page = await openPage(browser, on, prepare);
    await page.goto(url);
    return page;
  };
  await road(await openAt(`${app}Search`, here, signedIn));
  if (process.argv.includes('requests')) process.exit();

  const empty = await serve(await build('empty'));
  const list = await serve(await build('list'));
  for (const [where, on] of Object.entries({
    'This machine': here,
    'Old phone, poor network': shop,
  })) {
    const times = { empty: [] as number[], drawn: [] as number[], usable: [] as number[] };
    for (let turn = 0; turn < runs; turn++) {
      times.empty.push((await start(browser, empty, on)).usable);
      const { drawn, usable } = await start(browser, app, on, signedIn);
      times.drawn.push(drawn);
      times.usable.push(usable);
    }
    const base = middle(times.empty);
    const drawn = middle(times.drawn);
    const usable = middle(times.usable);
    const { slowest, rows } = await scroll(browser, list, on);
    const nothing = await opening(await openAt(empty, on), emptyPage);
    const phone = await openAt(app, on, signedIn);
    const opened: string[] = [];
    for (const [kind, visit] of Object.entries(pages)) {
      const time = await opening(phone, visit);
      opened.push(`${kind} ${ms(time)} (${(time / nothing).toFixed(1)})`);
    }
    console.log(`${where}
  first screen      ${ms(drawn)}, ${(drawn / base).toFixed(2)} times an empty app (${ms(base)})
  start picture     gone after ${ms(usable)}
  opening a page    ${opened.join(', ')}; an empty one ${ms(nothing)}
  2,000 rows        ${rows} mounted at most, slowest frame ${ms(slowest)}`);
  }
  const left = await openAt(app, here, signedIn);
  const after20 = await held(left, twenty);
  const after100 = await held(left, Array.from({ length: 4 }, () => twenty).flat());
  console.log(
    `Memory after 20 pages: ${kb(after20)}, after 100: ${(after100 / after20).toFixed(2)} times that`,
  );
  const { loaded, ran } = await scripts(browser, app, here, signedIn);
  console.log(`JavaScript before the first screen: ${kb(ran)} ran of ${kb(loaded)} loaded`);
  process.exit();
}

main().catch(error => {
  console.error(error);
  process.exit(1);
});
