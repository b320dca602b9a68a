import { onPageLeft } from '../inFront';
import { NavigationService, type Params, type RouteName } from '../NavigationService';
import { reportPageView } from '../pageView';

/** Opens a page above the present one, and waits until it is left. */
export const visitPage = (route: RouteName, params: Params = {}) =>
  new Promise<void>(resolve => {
    reportPageView(route, params);
    // A new page, even if this one is already open below.
    NavigationService.push(route, params);
    const page = NavigationService.getCurrentNav()?.key;
    const release = onPageLeft(page, stop => {
      release();
      resolve(stop);
    });
  });

/**
 * Opens a page that hands a value back through a function among its params. Gives that value once
 * the page is left; nothing when it was left without one: `const store = await askPage<Store>('StoreList')`
 */
export async function askPage<T>(route: RouteName, params: Params = {}, callback = 'callBack') {
  let value: T | undefined;
  await visitPage(route, {
    ...params,
    [callback]: (given: T) => {
      value = given;
    },
  });
  return value;
}
