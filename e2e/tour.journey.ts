import { readdirSync } from 'node:fs';
import path from 'node:path';
import type { BrowserContext, Page, Response } from 'playwright-core';
import type { Params, RouteName } from '../app/core/NavigationService';
import { devPages } from '../app/pages/dev/routes';
import type { Standin } from '../server/standin';
import { calmOf } from './browser';
import { complaintOf } from './complaint';
import { hindrance } from './hindrance';
import { journey } from './journey';
import { openRoute } from './openRoute';

export type World = Standin['world'];

/**
 * One route of the tour: its params, or how they are found in the world, and who opens it ("demo"
 * without it, "none" for nobody signed in). Each area has its lines in a file of `tour/`.
 */
export type Line = [
  route: RouteName,
  params?: Params | ((world: World) => Params),
  account?: string,
];

/** So many pages stand side by side, and so many routes are opened by one before the next begins. */
const abreast = 8;
const stretch = 12;

/** For those who want to look at every page: pictures of all, as most phones show them. */
const pictures = !!process.env.PICTURES;
const smallest = { width: 320, height: 568 };

/** Opens a route, and tells all that is wrong with it. */
async function visit(page: Page, route: RouteName, params: Params, seen: () => Promise<void>) {
  const faults: string[] = [];
  const onError = (error: Error) => faults.push(`breaks: ${error.message}`);
  const onAnswer = async (answer: Response) => {
    if (answer.status() >= 400)
      faults.push(
        `is refused ${new URL(answer.url()).pathname}: ${await answer.text().catch(() => '')}`,
      );
  };
  page.on('pageerror', onError).on('response', onAnswer);
  const calm = calmOf(page, 150);
  const routes = await openRoute(page, route, params);
  const found = [await complaintOf(page, calm)];
  await seen();
  for (const look of [hindrance, hindrance]) found.push(await complaintOf(page, calm, look));
  page.off('pageerror', onError).off('response', onAnswer);
  const isShown = ({ pathname }: URL) => pathname.endsWith(`/${route}`);
  await page
    .waitForURL(isShown, { timeout: 5000 })
    .catch(() => faults.push(`leads to ${new URL(page.url()).pathname} at once`));
  for (const fault of new Set(found)) if (fault) faults.push(fault);
  return { faults, routes };
}

/** The lines of all areas, in stretches of one user each. */
async function plan() {
  const stretches: { account: string; lines: Line[] }[] = [];
  for (const file of readdirSync(path.join('e2e', 'tour'))) {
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

journey('every page of the app opens', async ({ standin, phone, shot }) => {
  const stretches = await plan();
  const missing = new Set<string>();
  const known = stretches.flatMap(({ lines }) => lines.map(([route]) => route));
  const phones: Record<string, Promise<BrowserContext>> = {};
  const faults: string[] = [];

  /** Its user may be located, and stands in one of the dealer's towns. */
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
      await page.goto('/');
      // Behind the start picture nothing can be looked at.
      await page.locator('#root > *').first().waitFor({ state: 'attached' });
      await page.locator('#root img[src*=launch_image]').waitFor({ state: 'detached' });
      for (const [route, given = {}] of lines) {
        const params = typeof given === 'function' ? given(standin.world) : given;
        const seen = async () => {
          if (pictures) await shot(`${route} ${account}`, page);
        };
        const found = await visit(page, route, params, seen).catch(({ message }: Error) => ({
          faults: [`can't be looked at: ${message}`],
          routes: [],
        }));
        for (const name of found.routes) missing.add(name);
        faults.push(...found.faults.map(fault => `${route} (${account}) ${fault}`));
        if (found.faults.length) await shot(`tour: ${route}`, page);
      }
      await page.close();
    }
  }
  await Promise.all(Array.from({ length: abreast }, walk));

  for (const name of ['MainTab', ...known, ...Object.keys(devPages)]) missing.delete(name);
  faults.push(...[...missing].map(name => `${name} has no line in e2e/tour`));
  if (faults.length) throw new Error(faults.join('\n'));
});
