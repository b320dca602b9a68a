import type { Page } from 'playwright-core';
import type { Params, RouteName } from '../app/core/NavigationService';
import type { Alteration } from '../server/standin/alterAnswer';
import { trackRequests } from './browser';
import { faultOnPage } from './faultOnPage';
import { journey } from './journey';
import { openRoute } from './openRoute';
import { visitEveryPage } from './visitEveryPage';
import { wrongText } from './wrongText';

const ways: Record<string, Alteration[]> = {
  'omit fields or send null': ['missing', 'null'],
  'send numbers as texts and texts as numbers': ['texts', 'numbers'],
};

/** A page may leave out missing data, but must not show texts like "undefined". */
async function visit(page: Page, route: RouteName, params: Params) {
  const untilIdle = trackRequests(page, 150);
  const routes = await openRoute(page, route, params);
  const fault = await faultOnPage(page, untilIdle, wrongText);
  return { faults: fault ? [fault] : [], routes };
}

for (const [behaviour, alter] of Object.entries(ways))
  journey(`oddAnswers: every page works with back ends that ${behaviour}`, async tools => {
    tools.standin.faults.add({ on: '', alter });
    await visitEveryPage(tools, visit);
  });
