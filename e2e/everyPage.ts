import { readdirSync } from 'node:fs';
import path from 'node:path';
import type { BrowserContext, Page } from 'playwright-core';
import type { Params, ParamsOf, RouteName } from '../app/core/NavigationService';
import { devPages } from '../app/pages/dev/routes';
import type { Standin } from '../server/standin';
import { openPath } from './browser';
import type { Journey } from './journey';

export type World = Standin['world'];

/** The tour may pass less of a record than the app does. */
type Given<R extends RouteName> = { [name in keyof ParamsOf<R>]?: unknown };

/**
 * One route of the tour: its params, or how they are found in the world, and who opens it ("demo"
 * without it, "none" for nobody signed in). Each area has its lines in a file of `tour/`.
 */
export type Line = {
  [R in RouteName]: [route: R, params?: Given<R> | ((world: World) => Given<R>), account?: string];
}[RouteName];

/** The number of pages at the same time, and of routes that each opens before the next one begins. */
const abreast = 8;
const stretch = 12;

/** For those who want to look at every page: pictures of all, as most phones show them. */
const pictures = !!process.env.PICTURES;
/** The one area whose pages are visited; all without it. */
const area = process.env.AREA ?? '';
const smallest = { width: 320, height: 568 };

/** The lines of all areas, in stretches of one user each. */
async function plan() {
  const stretches: { account: string; lines: Line[] }[] = [];
  const areas = readdirSync(path.join('e2e', 'tour')).filter(file => file.startsWith(area));
  if (!areas.length) throw new Error(`There is no area "${area}" in e2e/tour`);
  for (const file of areas) {
    const { default: lines }: { default: Line[] } = await import(`./tour/${file}`);
    for (const line of lines) {
      const [, , account = 'demo'] = line;
      const open = stretches.findLast(one => one.account === account);
      if (open && open.lines.length < stretch) open.lines.push(line);
      else stretches.push({ account, lines: [line] });
    }
  }
  return stretches;
}

/** Opens a route, and gives all that is wrong with it, and the names of all routes. */
type Visit = (
  page: Page,
  route: RouteName,
  params: Params,
  seen: () => Promise<void>,
) => Promise<{ faults: string[]; routes: RouteName[] }>;

/** Visits every page of the app, and fails with whatever is wrong with any of them. */
export async function everyPage({ standin, phone, shot }: Journey, visit: Visit) {
  const stretches = await plan();
  const missing = new Set<string>();
  const known = stretches.flatMap(({ lines }) => lines.map(([route]) => route));
  const phones: Record<string, Promise<BrowserContext>> = {};
  const faults: string[] = [];

  /** A phone that may be located, in one of the dealer's towns. */
  async function phoneOf(account: string) {
    const context = await phone(account, pictures ? {} : { viewport: smallest });
    await context.setGeolocation({ latitude: 36.1, longitude: 120.4 });
    await context.grantPermissions(['geolocation']);
    return context;
  }

  async function walk() {
    for (let next = stretches.pop(); next; next = stretches.pop()) {
      const { account, lines } = next;
      phones[account] ??= phoneOf(account);
      const page = await (await phones[account]).newPage();
      await openPath(page, '/');
      for (const [route, given = {}] of lines) {
        const params = typeof given === 'function' ? given(standin.world) : given;
        const broken: string[] = [];
        const onError = (error: Error) => broken.push(`breaks: ${error.message}`);
        page.on('pageerror', onError);
        const seen = async () => {
          if (pictures) await shot(`${route} ${account}`, page);
        };
        const found = await visit(page, route, params, seen).catch(({ message }: Error) => ({
          faults: [`can't be looked at: ${message}`],
          routes: [],
        }));
        page.off('pageerror', onError);
        for (const name of found.routes) missing.add(name);
        const wrong = [...broken, ...found.faults];
        faults.push(...wrong.map(fault => `${route} (${account}) ${fault}`));
        if (wrong.length) await shot(`tour: ${route}`, page);
      }
      await page.close();
    }
  }
  await Promise.all(Array.from({ length: abreast }, walk));

  for (const name of ['MainTab', ...known, ...Object.keys(devPages)]) missing.delete(name);
  if (!area) for (const name of missing) faults.push(`${name} has no line in e2e/tour`);
  if (faults.length) throw new Error(faults.join('\n'));
}
