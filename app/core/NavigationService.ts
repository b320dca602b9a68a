import {
  CommonActions,
  createNavigationContainerRef,
  StackActions,
} from '@react-navigation/native';
import { reportPageView } from './pageView';
import { routePaths } from './routePaths';
import { paramsKey } from './router/params';

/** The page registry names the routes; opening one that it lacks does not compile. */
// biome-ignore lint/suspicious/noEmptyInterface: filled by the registry
export interface RouteTable {}
export type RouteName = keyof RouteTable & string;
export type Params = Record<string, unknown>;

/** What a page is opened with; any takes a title. Anything, where only the running app knows the page. */
export type ParamsOf<R extends RouteName> = RouteName extends R
  ? Params
  : RouteTable[R] & { title?: string };

/** The params argument: required if the page needs any. */
type With<R extends RouteName> =
  Partial<ParamsOf<R>> extends ParamsOf<R> ? [params?: ParamsOf<R>] : [params: ParamsOf<R>];

/** A page, and what it is opened with. */
export interface Target {
  route: RouteName;
  params?: Params;
}

export const navigator = createNavigationContainerRef<Record<string, Params | undefined>>();

type Intercept = (name: string, params: Params, kind: 'navigate') => unknown;

let intercept: Intercept = () => false;

const dispatch = (action: Parameters<typeof navigator.dispatch>[0]) => {
  if (navigator.isReady()) navigator.dispatch(action);
};

const tabs = new Set(['home', 'task', 'procurement', 'Renovation', 'me']);

/** The params of an open page, or of the tab that is open. */
function paramsOf(name: string) {
  const { routes = [] } = (navigator.isReady() && navigator.getRootState()) || {};
  return [...(routes[0]?.state?.routes ?? []), ...routes].findLast(route => route.name === name)
    ?.params;
}

/**
 * A page that is already open is returned to. It keeps its params, unless it is asked for something
 * else: then it has the new ones alone.
 */
function open(name: string, params: object = {}): void {
  if (!navigator.isReady()) {
    const forget = navigator.addListener('ready', () => {
      forget();
      open(name, params);
    });
    return;
  }
  const shown = paramsOf(name);
  const merge = paramsKey({ ...shown, ...params }) === paramsKey(shown);
  // The tabs are in a frame of their own, which exists only once.
  if (tabs.has(name))
    dispatch(CommonActions.navigate('MainTab', { screen: name, params, merge }, { pop: true }));
  else dispatch(CommonActions.navigate(name, params, { merge, pop: true }));
}

const onStack =
  (move: typeof StackActions.push | typeof StackActions.replace) =>
  <R extends RouteName>(name: R, ...[params]: With<R>) =>
    tabs.has(name) ? open(name, params) : dispatch(move(name, params));

/** Whether nothing is open above the main pages. */
export const atTabs = () =>
  navigator.isReady() && navigator.getRootState()?.routes.at(-1)?.name === 'MainTab';

/**
 * Opens and closes pages from code that is not a screen. Pages opened before the first page is ready open
 * above it.
 */
export const NavigationService = {
  navigate<R extends RouteName>(name: R, ...[given]: With<R>) {
    const params: Params = { ...given };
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
  /** The tabs are never replaced: from there the page opens above them. */
  replace: <R extends RouteName>(name: R, ...params: With<R>) =>
    onStack(atTabs() ? StackActions.push : StackActions.replace)(name, ...params),
  /** For a page that is done: back to this one if it is open, else this one in its place. */
  leaveFor: <R extends RouteName>(name: R, ...params: With<R>) =>
    NavigationService[NavigationService.isOpen(name) ? 'navigate' : 'replace'](name, ...params),
  push: onStack(StackActions.push),
  jumpTo<R extends RouteName>(name: R, ...[params]: With<R>) {
    reportPageView(name, { ...params });
    open(name, params);
  },
  switchTab: <R extends RouteName>(name: R, ...[params]: With<R>) => open(name, params),
  /** Opens a page without reporting a page view. */
  open: <R extends RouteName>(name: R, ...[params]: With<R>) => open(name, params),

  /** Whether this page is open, even under other pages. */
  isOpen: (name: RouteName) =>
    navigator.isReady() && !!navigator.getRootState()?.routes.some(route => route.name === name),
  getCurrentNav: () => (navigator.isReady() ? navigator.getCurrentRoute() : undefined),
  setParams: (params: Params = {}) => dispatch(CommonActions.setParams(params)),
  getParams: (): Params => NavigationService.getCurrentNav()?.params ?? {},
  setNavIntercept(hook: Intercept) {
    if (typeof hook === 'function') intercept = hook;
  },

  ...routePaths,
};
