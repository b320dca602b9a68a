import type { Page } from 'playwright-core';
import type { Params, RouteName } from '../app/core/NavigationService';
import { trackRequests } from '../e2e/browser';
import { openRoute } from '../e2e/openRoute';
import { median } from './measure';

export interface Visit {
  route: string;
  params?: Params;
  /** The page is ready when it shows this text. */
  text?: string;
}

/** Runs in the page: milliseconds from the navigation until the text is shown. */
function timeUntilShown(text: string) {
  const openTime = performance.getEntriesByName('opened').at(-1)?.startTime ?? 0;
  return (
    document.getElementById('root')?.textContent?.includes(text) && performance.now() - openTime
  );
}

/** Milliseconds until a page and its data are shown. The first time isn't counted, because it loads the code. */
export async function measureOpening(page: Page, { route, params, text = '' }: Visit) {
  const times: number[] = [];
  for (let round = 0; round < 8; round++) {
    const openingTime = page.waitForFunction(timeUntilShown, text);
    await openRoute(page, route as RouteName, params);
    times.push(Number(await (await openingTime).jsonValue()));
    await openRoute(page, 'home');
    await page.waitForFunction(oldText => !document.body.textContent?.includes(oldText), text);
  }
  return median(times.slice(1));
}

/** Bytes of memory still in use after these pages were opened and closed. */
export async function memoryAfter(page: Page, visits: Visit[]) {
  const calm = trackRequests(page, 100);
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
