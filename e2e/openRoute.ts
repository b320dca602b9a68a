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

/** React's internal record of a component. */
interface Fiber {
  child?: Fiber;
  sibling?: Fiber;
  memoizedProps?: { value?: Partial<Navigator> };
}

interface Target {
  route: RouteName;
  params: Params;
  /** Names of the params that are functions. The page gets functions that do nothing. */
  callbacks: string[];
}

/** Runs in the page, repeatedly until its first tab is ready. Returns the names of all routes. */
function openInPage({ route, params, callbacks }: Target) {
  const rootProperties: Record<string, { stateNode: { current: Fiber } }> = {
    ...(document.getElementById('root') as object),
  };
  const container = Object.entries(rootProperties).find(([name]) =>
    name.startsWith('__reactContainer$'),
  )?.[1];
  const fibers = container ? [container.stateNode.current] : [];
  let fiber = fibers.pop();
  while (fiber && !fiber.memoizedProps?.value?.getRootState) {
    if (fiber.sibling) fibers.push(fiber.sibling);
    if (fiber.child) fibers.push(fiber.child);
    fiber = fibers.pop();
  }
  const navigator = fiber?.memoizedProps?.value as Navigator | undefined;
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
 * Opens any route, and returns the names of all. Unlike an address, it passes params with their types. It
 * takes the app's navigator from React's internal records, so release builds need no code for tests.
 */
export async function openRoute(page: Page, route: RouteName, params: Params = {}) {
  const callbacks = Object.keys(params).filter(name => typeof params[name] === 'function');
  const target = { route, callbacks, params: JSON.parse(JSON.stringify(params)) };
  // Browsers seldom render background pages, and a busy computer starts the app slowly.
  const names = await page.waitForFunction(openInPage, target, { polling: 100, timeout: 90_000 });
  return (await names.jsonValue()) as RouteName[];
}
