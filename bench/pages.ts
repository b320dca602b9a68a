import type { Page } from 'playwright-core';
import type { Params, RouteName } from '../app/core/NavigationService';
import { calmOf } from '../e2e/browser';
import { openRoute } from '../e2e/openRoute';
import { middle } from './measure';

export interface Visit {
  route: string;
  params?: Params;
  /** The page is ready once this text is on it. */
  text?: string;
}

/** Runs in the page: milliseconds from the navigator's order to the frame that shows the text. */
function standing(text: string) {
  const order = performance.getEntriesByName('opened').at(-1)?.startTime ?? 0;
  return document.getElementById('root')?.textContent?.includes(text) && performance.now() - order;
}

/** Milliseconds until a page and its data are shown; its code is loaded already. */
export async function opening(page: Page, { route, params, text = '' }: Visit) {
  const times: number[] = [];
  for (let turn = 0; turn < 8; turn++) {
    const shown = page.waitForFunction(standing, text);
    await openRoute(page, route as RouteName, params);
    times.push(Number(await (await shown).jsonValue()));
    await openRoute(page, 'home');
    await page.waitForFunction(gone => !document.body.textContent?.includes(gone), text);
  }
  return middle(times.slice(1));
}

/** Bytes of memory that are still in use after these visits, when all their pages are closed. */
export async function held(page: Page, visits: Visit[]) {
  const calm = calmOf(page, 100);
  for (const { route, params } of visits) {
    await openRoute(page, route as RouteName, params);
    await calm();
    await openRoute(page, 'home');
  }
  await calm();
  const devtools = await page.context().newCDPSession(page);
  await devtools.send('HeapProfiler.collectGarbage');
  const { usedSize } = await devtools.send('Runtime.getHeapUsage');
  await devtools.detach();
  return usedSize;
}
