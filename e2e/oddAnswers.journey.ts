import type { Page } from 'playwright-core';
import type { Params, RouteName } from '../app/core/NavigationService';
import type { Alteration } from '../server/standin/alterAnswer';
import { trackRequests } from './browser';
import { faultOnPage } from './faultOnPage';
import { journey } from './journey';
import { openRoute } from './openRoute';
import { visitEveryPage } from './visitEveryPage';
import { wrongText } from './wrongText';

const alter: Alteration[] = ['missing', 'null', 'texts', 'numbers'];

/** A page may leave out missing data, but must not show texts like "undefined". */
async function visit(page: Page, route: RouteName, params: Params) {
  const untilIdle = trackRequests(page, 150);
  const routes = await openRoute(page, route, params);
  const fault = await faultOnPage(page, untilIdle, wrongText);
  return { faults: fault ? [fault] : [], routes };
}

// Together, these journeys omit every value once.
for (const lostThird of [0, 1, 2])
  journey(
    `oddAnswers: every page works without a third of the fields (${lostThird})`,
    async tools => {
      tools.standin.faults.add({ on: '', alter, lostThird });
      await visitEveryPage(tools, visit);
    },
  );
