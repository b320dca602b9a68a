import { onPageLeft } from '../inFront';
import { isImpatientTap } from '../kit/SecondTap';
import { NavigationService, type Params, type RouteName } from '../NavigationService';
import { reportPageView } from '../pageView';
import { ShownError } from '../ShownError';

/** Opens a page above the current one, and waits until the user leaves it. */
export const visitPage = (route: RouteName, params: Params = {}) =>
  new Promise<void>(resolve => {
    reportPageView(route, params);
    // Always a new page, even if the same one is already open below.
    NavigationService.push(route, params);
    const page = NavigationService.getCurrentNav()?.key;
    const release = onPageLeft(page, stop => {
      release();
      resolve(stop);
    });
  });

/**
 * Opens a page that returns a value through a callback in its params. Returns that value once the user has
 * left the page, or undefined: `const store = await askPage<Store>('StoreList')`
 */
export async function askPage<T>(route: RouteName, params: Params = {}, callback = 'callBack') {
  let value: T | undefined;
  await visitPage(route, {
    ...params,
    [callback]: (returned: T) => {
      // Most pages return the first thing that is tapped. This keeps them open.
      if (isImpatientTap()) throw new ShownError('', 'silent');
      value = returned;
    },
  });
  return value;
}
