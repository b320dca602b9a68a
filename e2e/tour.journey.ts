import type { Page, Response } from 'playwright-core';
import type { Params, RouteName } from '../app/core/NavigationService';
import { calmOf } from './browser';
import { everyPage } from './everyPage';
import { faultOnPage } from './faultOnPage';
import { journey } from './journey';
import { layoutFault } from './layoutFault';
import { openRoute } from './openRoute';
import { wrongText } from './wrongText';

async function visit(page: Page, route: RouteName, params: Params, seen: () => Promise<void>) {
  const faults: string[] = [];
  const onAnswer = async (answer: Response) => {
    if (answer.status() >= 400)
      faults.push(
        `is refused ${new URL(answer.url()).pathname}: ${await answer.text().catch(() => '')}`,
      );
  };
  page.on('response', onAnswer);
  const calm = calmOf(page, 150);
  const routes = await openRoute(page, route, params);
  const found = [await faultOnPage(page, calm)];
  await seen();
  for (const look of [wrongText, layoutFault, layoutFault])
    found.push(await faultOnPage(page, calm, look));
  page.off('response', onAnswer);
  // Of a page that hands something back, the address names the page that has asked.
  const handsBack = Object.values(params).some(param => typeof param === 'function');
  const isShown = ({ pathname }: URL) => handsBack || pathname.endsWith(`/${route}`);
  await page
    .waitForURL(isShown, { timeout: 5000 })
    .catch(() => faults.push(`leads to ${new URL(page.url()).pathname} at once`));
  for (const fault of new Set(found)) if (fault) faults.push(fault);
  return { faults, routes };
}

journey('every page of the app opens', given => everyPage(given, visit));
