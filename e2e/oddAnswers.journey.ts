import type { Page } from 'playwright-core';
import type { Params, RouteName } from '../app/core/NavigationService';
import type { Way } from '../server/standin/altered';
import { calmOf } from './browser';
import { everyPage } from './everyPage';
import { faultOnPage } from './faultOnPage';
import { journey } from './journey';
import { openRoute } from './openRoute';
import { wrongText } from './wrongText';

const ways: Record<string, Way[]> = {
  'leave a third of all fields out, or send null': ['missing', 'null'],
  'write numbers as texts, and texts as numbers': ['texts', 'numbers'],
};

/** A page may leave out missing data, but must not show texts like "undefined". */
async function glance(page: Page, route: RouteName, params: Params) {
  const calm = calmOf(page, 150);
  const routes = await openRoute(page, route, params);
  const found = await faultOnPage(page, calm, wrongText);
  return { faults: found ? [found] : [], routes };
}

for (const [what, alter] of Object.entries(ways))
  journey(`every page stands back ends that ${what}`, async given => {
    given.standin.faults.add({ on: '', alter });
    await everyPage(given, glance);
  });
