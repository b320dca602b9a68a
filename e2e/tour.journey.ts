/*
 * Opens one page of the tour, takes its picture and returns its faults as texts, together with the
 * routes that openRoute gave. The visit function only collects faults and leaves judging them to
 * visitEveryPage.
 */
import type { Page, Response } from 'playwright-core';
import type { Params, RouteName } from '../app/core/NavigationService';
import { trackRequests } from './browser';
import { faultOnPage } from './faultOnPage';
import { journey } from './journey';
import { layoutFault } from './layoutFault';
import { openRoute } from './openRoute';
import { visitEveryPage } from './visitEveryPage';
import { wrongText } from './wrongText';

async function visit(
  page: Page,
  route: RouteName,
  params: Params,
  takePicture: () => Promise<void>,
) {
  const faults: string[] = [];
  const onAnswer = async (answer: Response) => {
    if (answer.status() >= 400)
      faults.push(
        `gets an error from ${new URL(answer.url()).pathname}: ${await answer.text().catch(() => '')}`,
      );
  };
  // Listening starts before the page opens, so that failed answers during loading are caught too.
  page.on('response', onAnswer);
  const untilIdle = trackRequests(page, 150);
  const routes = await openRoute(page, route, params);
  const pageFaults = [await faultOnPage(page, untilIdle)];
  await takePicture();
  // These checks run after the picture, one after another. A fault that both layout checks report
  // is listed once, thanks to the Set below.
  for (const findFault of [wrongText, layoutFault, layoutFault])
    pageFaults.push(await faultOnPage(page, untilIdle, findFault));
  page.off('response', onAnswer);
  // The address doesn't change when a page opens another one to get a value from it.
  const hasCallback = Object.values(params).some(param => typeof param === 'function');
  // Compares whole path segments, so a route doesn't match a longer name that merely contains it.
  const isShown = ({ pathname }: URL) => hasCallback || pathname.split('/').includes(route);
  await page
    .waitForURL(isShown, { timeout: 5000 })
    .catch(() => faults.push(`redirects to ${new URL(page.url()).pathname}`));
  for (const fault of new Set(pageFaults)) if (fault) faults.push(fault);
  return { faults, routes };
}

journey('tour: every page opens without faults', tools => visitEveryPage(tools, visit));
