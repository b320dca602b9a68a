import { readdirSync } from 'node:fs';
import path from 'node:path';
import type { BrowserContext, Page } from 'playwright-core';
import type { Params, ParamsOf, RouteName } from '../app/core/NavigationService';
import { devPages } from '../app/pages/dev/routes';
import type { Standin } from '../server/standin';
import { openPath } from './browser';
import type { Journey } from './journey';

export type World = Standin['world'];

/** Unlike the app, the tour may leave out params and pass incomplete records. */
type PartialParams<R extends RouteName> = { [name in keyof ParamsOf<R>]?: unknown };

/**
 * One line of the files in `tour/`: a route, its params or a function that finds them in the stand-in's
 * data, and the account that opens it. Default: "demo"; "none" opens it without signing in.
 */
export type Line = {
  [R in RouteName]: [
    route: R,
    params?: PartialParams<R> | ((world: World) => PartialParams<R>),
    account?: string,
  ];
}[RouteName];

/** Browser pages that are open at the same time, and the number of routes that each visits. */
const pagesAtOnce = 8;
const routesPerPage = 12;

/** Saves a picture of every page, in the size of a common phone. */
const takesPictures = !!process.env.PICTURES;
/** Visits only this area's pages. Default: all. */
const area = process.env.AREA ?? '';
const smallPhone = { width: 320, height: 568 };

/** Splits the tour into batches. Each batch has one account. */
async function planBatches() {
  const batches: { account: string; lines: Line[] }[] = [];
  const areas = readdirSync(path.join('e2e', 'tour')).filter(file => file.startsWith(area));
  if (!areas.length) throw new Error(`There is no area "${area}" in e2e/tour`);
  for (const file of areas) {
    const { default: lines }: { default: Line[] } = await import(`./tour/${file}`);
    for (const line of lines) {
      const [, , account = 'demo'] = line;
      const openBatch = batches.findLast(batch => batch.account === account);
      if (openBatch && openBatch.lines.length < routesPerPage) openBatch.lines.push(line);
      else batches.push({ account, lines: [line] });
    }
  }
  return batches;
}

/** Opens a route. Returns its faults, and the names of all routes of the app. */
type Visit = (
  page: Page,
  route: RouteName,
  params: Params,
  takePicture: () => Promise<void>,
) => Promise<{ faults: string[]; routes: RouteName[] }>;

/** Visits every page of the app. Throws a list of all faults. */
export async function visitEveryPage({ standin, phone, shot }: Journey, visit: Visit) {
  const batches = await planBatches();
  const missing = new Set<string>();
  const visited = batches.flatMap(({ lines }) => lines.map(([route]) => route));
  const phones: Record<string, Promise<BrowserContext>> = {};
  const faults: string[] = [];

  /** The phone is in a town with stores, and shares its position. */
  async function openPhoneFor(account: string) {
    const context = await phone(account, takesPictures ? {} : { viewport: smallPhone });
    await context.setGeolocation({ latitude: 36.1, longitude: 120.4 });
    await context.grantPermissions(['geolocation']);
    return context;
  }

  async function visitBatches() {
    for (let batch = batches.pop(); batch; batch = batches.pop()) {
      const { account, lines } = batch;
      phones[account] ??= openPhoneFor(account);
      const page = await (await phones[account]).newPage();
      await openPath(page, '/');
      for (const [route, paramSource = {}] of lines) {
        const params = typeof paramSource === 'function' ? paramSource(standin.world) : paramSource;
        const errors: string[] = [];
        const onError = (error: Error) => errors.push(`breaks: ${error.message}`);
        page.on('pageerror', onError);
        const takePicture = async () => {
          if (takesPictures) await shot(`${route} ${account}`, page);
        };
        const result = await visit(page, route, params, takePicture).catch(
          ({ message }: Error) => ({
            faults: [`can't be looked at: ${message}`],
            routes: [],
          }),
        );
        page.off('pageerror', onError);
        for (const name of result.routes) missing.add(name);
        const routeFaults = [...errors, ...result.faults];
        faults.push(...routeFaults.map(fault => `${route} (${account}) ${fault}`));
        if (routeFaults.length) await shot(`tour: ${route}`, page);
      }
      await page.close();
    }
  }
  await Promise.all(Array.from({ length: pagesAtOnce }, visitBatches));

  for (const name of ['MainTab', ...visited, ...Object.keys(devPages)]) missing.delete(name);
  if (!area) for (const name of missing) faults.push(`${name} has no line in e2e/tour`);
  if (faults.length) throw new Error(faults.join('\n'));
}
