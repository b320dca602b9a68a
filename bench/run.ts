// Measures how long the app takes to its first screen and to open pages, compared with an empty app; how fast
// a long list scrolls; how much memory closed pages still use; and how many requests in a row an order takes.
// It fails no check. `npm run bench -- requests` only counts the requests.
import { mkdirSync, writeFileSync } from 'node:fs';
import type { AddressInfo } from 'node:net';
import type { Page } from 'playwright-core';
import { openBrowser, signIn } from '../e2e/browser';
import { buyProduct, searchBox } from '../e2e/buyProduct';
import { slowConnection } from '../e2e/slowConnection';
import { compress, webBuild } from '../scripts/lib/build.mjs';
import { expo } from '../scripts/lib/project.mjs';
import { createStandin } from '../server/standin';
import { builtPages, createWebServer } from '../server/web';
import {
  type Conditions,
  measureScripts,
  measureScrolling,
  measureStart,
  median,
  openPage,
  type Prepare,
} from './measure';
import { measureOpening, memoryAfter, type Visit } from './pages';

const thisMachine: Conditions = { cpuSlowdown: 1, bytesPerSecond: -1, latency: 0 };
const slowPhone: Conditions = { cpuSlowdown: 4, bytesPerSecond: 500_000, latency: 100 };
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
const twentyPages =
  'cart Search OrderList PurchaseShop Inventory StorageAge TransfersList TransfersEntry \
AccountBalance FundFlow Mystore Salesorder RetailordersNew2 DistributionOrderEntry ProblemCreation \
Notification InHandList PurchaseReport StoreSalesReport UserList'
    .split(/\s+/)
    .map(route => ({ route }));

/** Builds a web page from one file of this folder. */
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

/** Counts the requests that must wait for each other: on a slow connection they decide how long an order takes. */
async function countRequests(page: Page) {
  const line = await slowConnection(page, searchBox(page));
  const stages: string[] = [];
  await buyProduct(page, line, stage => stages.push(`${stage} ${line.roundTrips()}`));
  await page.context().close();
  console.log(`Requests in a row from the search to the paid order
  ${stages.join(', ')}: at 3 s each, ${line.roundTrips() * 3} s`);
}

async function main() {
  const app = await serve(await buildApp());
  // While DevTools are connected, the browser parses the empty app twice, because a library catches an error
  // there and the browser looks up its line. `--js-flags=--no-enable-lazy-source-positions` prevents this.
  const browser = await openBrowser();

  const openAt = async (url: string, conditions: Conditions, prepare?: Prepare) => {
    const page = await openPage(browser, conditions, prepare);
    await page.goto(url);
    return page;
  };
  await countRequests(await openAt(`${app}Search`, thisMachine, signedIn));
  if (process.argv.includes('requests')) process.exit();

  const empty = await serve(await build('empty'));
  const list = await serve(await build('list'));
  for (const [title, conditions] of Object.entries({
    'This machine': thisMachine,
    'Old phone, poor network': slowPhone,
  })) {
    const times = { empty: [] as number[], drawn: [] as number[], usable: [] as number[] };
    for (let round = 0; round < runs; round++) {
      times.empty.push((await measureStart(browser, empty, conditions)).usable);
      const { drawn, usable } = await measureStart(browser, app, conditions, signedIn);
      times.drawn.push(drawn);
      times.usable.push(usable);
    }
    const emptyStart = median(times.empty);
    const drawn = median(times.drawn);
    const usable = median(times.usable);
    const { slowest, rows } = await measureScrolling(browser, list, conditions);
    const emptyPageTime = await measureOpening(await openAt(empty, conditions), emptyPage);
    const phone = await openAt(app, conditions, signedIn);
    const openedPages: string[] = [];
    for (const [kind, visit] of Object.entries(pages)) {
      const time = await measureOpening(phone, visit);
      openedPages.push(`${kind} ${ms(time)} (${(time / emptyPageTime).toFixed(1)})`);
    }
    console.log(`${title}
  first screen      ${ms(drawn)}, ${(drawn / emptyStart).toFixed(2)} times an empty app (${ms(emptyStart)})
  start picture     gone after ${ms(usable)}
  opening a page    ${openedPages.join(', ')}; an empty one ${ms(emptyPageTime)}
  2,000 rows        ${rows} mounted at most, slowest frame ${ms(slowest)}`);
  }
  const browserPage = await openAt(app, thisMachine, signedIn);
  const after20 = await memoryAfter(browserPage, twentyPages);
  const after100 = await memoryAfter(
    browserPage,
    Array.from({ length: 4 }, () => twentyPages).flat(),
  );
  console.log(
    `Memory after 20 pages: ${kb(after20)}, after 100: ${(after100 / after20).toFixed(2)} times that`,
  );
  const { loaded, ran } = await measureScripts(browser, app, thisMachine, signedIn);
  console.log(`JavaScript before the first screen: ${kb(ran)} ran of ${kb(loaded)} loaded`);
  process.exit();
}

main().catch(error => {
  console.error(error);
  process.exit(1);
});
