import {
  CommonActions,
  createNavigationContainerRef,
  StackActions,
} from '@react-navigation/native';
import { reportPageView } from './pageView';

/** The page registry names the routes; opening one that it lacks does not compile. */
// biome-ignore lint/suspicious/noEmptyInterface: filled by the registry
export interface RouteTable {}
export type RouteName = keyof RouteTable & string;
export type Params = Record<string, unknown>;

/** A page, and what it is opened with. */
export interface Target {
  route: RouteName;
  params?: Params;
}

interface RoutePathEntry {
  path?: string;
  isTabScreen: boolean;
  /** A path pattern with named parameters: "order/:id". */
  alias?: string;
}

export const navigator = createNavigationContainerRef<Record<string, Params | undefined>>();

type Intercept = (name: string, params: Params, kind: 'navigate') => unknown;

let intercept: Intercept = () => false;
let paths: Record<string, RoutePathEntry> = {};

const dispatch = (action: Parameters<typeof navigator.dispatch>[0]) => {
  if (navigator.isReady()) navigator.dispatch(action);
};

const tabs = new Set(['home', 'task', 'procurement', 'Renovation', 'me']);

/** A screen that is already open is returned to, with the new params over its own. */
function open(name: string, params: Params = {}) {
  const how = { merge: true, pop: true };
  const tab = tabs.has(name);
  dispatch(
    CommonActions.navigate(tab ? 'MainTab' : name, tab ? { screen: name, params } : params, how),
  );
}

/** The parameters that a path gives for a pattern; nothing when it doesn't fit. */
function match(alias: string, path: string): Params | undefined {
  const wanted = `/${alias}`.split('/');
  const given = path.split('/');
  if (wanted.length !== given.length) return undefined;
  const params: Params = {};
  for (const [at, part] of wanted.entries()) {
    const value = given[at] ?? '';
    if (part.startsWith(':') && value) params[part.slice(1)] = decodeURIComponent(value);
    else if (part !== value) return undefined;
  }
  return params;
}

/** Moves between pages from code that is not a screen. Before the first page stands it does nothing. */
export const NavigationService = {
  navigate(name: RouteName, params: Params = {}) {
    if (intercept(name, params, 'navigate') === true) return;
    reportPageView(name, params);
    open(name, params);
  },
  goBack: () => {
    if (navigator.isReady() && navigator.canGoBack()) navigator.goBack();
  },
  back: () => NavigationService.goBack(),
  pop: (count = 1) => dispatch(StackActions.pop(count)),
  popToTop: () => dispatch(StackActions.popToTop()),
  replace: (name: RouteName, params: Params = {}) => dispatch(StackActions.replace(name, params)),
  push: (name: RouteName, params: Params = {}) => dispatch(StackActions.push(name, params)),
  jumpTo(name: RouteName, params: Params = {}) {
    reportPageView(name, params);
    open(name, params);
  },
  switchTab: (name: RouteName, params: Params = {}) => open(name, params),
  /** As a page's own navigator does: the collector of page views hears nothing of it. */
  open: (name: RouteName, params?: Params) => open(name, params),

  getCurrentNav: () => (navigator.isReady() ? navigator.getCurrentRoute() : undefined),
  setParams: (params: Params = {}) => dispatch(CommonActions.setParams(params)),
  getParams: (): Params => NavigationService.getCurrentNav()?.params ?? {},
  setNavIntercept(hook: Intercept) {
    if (typeof hook === 'function') intercept = hook;
  },

  pathKey: (registry: Record<string, RoutePathEntry>) => {
    paths = registry;
    return paths;
  },
  pathKeyForTabBar(name: string, path: string) {
    paths[name] = { path, isTabScreen: false };
  },
  pathSoloKey(name: string, entry: string | Partial<RoutePathEntry>) {
    paths[name] =
      typeof entry === 'string'
        ? { path: entry, isTabScreen: false }
        : { ...entry, isTabScreen: entry.isTabScreen ?? false };
  },
  getRouteNameByPathAndParams(path: string, params: Params = {}) {
    for (const [name, { alias }] of Object.entries(paths)) {
      const found = alias === undefined ? undefined : match(alias, path);
      if (found) return { routeName: name, params: { ...found, ...params } };
    }
    return { routeName: '', params };
  },
};
