import { isLeft, onMove } from '../inFront';
import { NavigationService, type Params, type RouteName } from '../NavigationService';
import { reportPageView } from '../pageView';

/**
 * Opens a page that hands a value back through a function among its params. Gives that value once
 * the page is left; nothing when it was left without one: `const store = await askPage<Store>('StoreList')`
 */
export const askPage = <T>(route: RouteName, params: Params = {}, callback = 'callBack') =>
  new Promise<T | undefined>(resolve => {
    let value: T | undefined;
    function take(given: T) {
      value = given;
    }
    reportPageView(route, params);
    // Above the page that asks, also when this one is open below it already.
    NavigationService.push(route, { ...params, [callback]: take });
    const page = NavigationService.getCurrentNav()?.key;
    const release = onMove(() => {
      if (!isLeft(page)) return;
      release();
      resolve(value);
    });
  });
