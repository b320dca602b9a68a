import type { Page } from 'playwright-core';
import type { Params, RouteName } from '../app/core/NavigationService';

interface Navigator {
  getRootState: () => {
    routeNames: RouteName[];
    routes: { state?: { routeNames: RouteName[] } }[];
  };
  navigate: (name: 'MainTab', params: object, options: object) => void;
  reset: (state: object) => void;
}

/** What React keeps of each part of the page. */
interface Drawn {
  child?: Drawn;
  sibling?: Drawn;
  memoizedProps?: { value?: Partial<Navigator> };
}

interface Sent {
  route: RouteName;
  params: Params;
  /** The params that are functions: they do nothing. */
  callbacks: string[];
}

/** Runs in the page, again and again until its first tab is ready. */
function open({ route, params, callbacks }: Sent) {
  const root: Record<string, { stateNode: { current: Drawn } }> = {
    ...(document.getElementById('root') as object),
  };
  const top = Object.entries(root).find(([name]) => name.startsWith('__reactContainer$'))?.[1];
  const ahead = top ? [top.stateNode.current] : [];
  let drawn = ahead.pop();
  while (drawn && !drawn.memoizedProps?.value?.getRootState) {
    if (drawn.sibling) ahead.push(drawn.sibling);
    if (drawn.child) ahead.push(drawn.child);
    drawn = ahead.pop();
  }
  const navigator = drawn?.memoizedProps?.value as Navigator | undefined;
  const { routeNames = [], routes: [tabs] = [] } = navigator?.getRootState() ?? {};
  if (!navigator || !tabs?.state) return false;
  for (const name of callbacks) params[name] = () => {};
  performance.mark('opened');
  if (tabs.state.routeNames.includes(route))
    navigator.navigate('MainTab', { screen: route, params }, { pop: true });
  else navigator.reset({ index: 1, routes: [tabs, { name: route, params }] });
  return [...routeNames, ...tabs.state.routeNames];
}

/**
 * Opens a route above the tabs as a screen would: any route, and with params that keep their types.
 * The app's navigator is found in what React has drawn, so that a release build needs no entrance
 * for tests. Gives the names of all routes.
 */
export async function openRoute(page: Page, route: RouteName, params: Params = {}) {
  const callbacks = Object.keys(params).filter(name => typeof params[name] === 'function');
  const sent = { route, callbacks, params: JSON.parse(JSON.stringify(params)) };
  // Pages behind others are seldom drawn, and a busy machine starts the app slowly.
  const names = await page.waitForFunction(open, sent, { polling: 100, timeout: 90_000 });
  return (await names.jsonValue()) as RouteName[];
}
