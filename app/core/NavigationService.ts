import {
  CommonActions,
  createNavigationContainerRef,
  StackActions,
} from '@react-navigation/native';
import { reportPageView } from './pageView';
import { routePaths } from './routePaths';
import { paramsKey } from './router/params';

/** The table of all routes. A route that isn't in it doesn't compile. */
// biome-ignore lint/suspicious/noEmptyInterface: filled by the registry
export interface RouteTable {}
export type RouteName = keyof RouteTable & string;
export type Params = Record<string, unknown>;

/** The params of a page, plus a title. Any params if the route is only known at runtime. */
export type ParamsOf<R extends RouteName> = RouteName extends R
  ? Params
  : RouteTable[R] & { title?: string };

/** The params argument. It is required if the page needs any. */
type ParamsArgument<R extends RouteName> =
  Partial<ParamsOf<R>> extends ParamsOf<R> ? [params?: ParamsOf<R>] : [params: ParamsOf<R>];

/** A page and its params. */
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

/** The last open page or tab with this name. */
function findOpen(name: string) {
  const { routes = [] } = (navigator.isReady() && navigator.getRootState()) || {};
  return [...(routes[0]?.state?.routes ?? []), ...routes].findLast(route => route.name === name);
}

/** The keys of open pages that `navigate` neither returns to nor closes. */
const setAside = new Set<string | undefined>();

/** Whether the last open page with this name, or one above it, is set aside. */
function isKept(name: string) {
  const { routes } = navigator.getRootState() ?? { routes: [] };
  const index = routes.findLastIndex(route => route.name === name);
  return index >= 0 && routes.slice(index).some(({ key }) => setAside.has(key));
}

/**
 * If the page is already open, goes back to it. It keeps its params, unless the new ones open other
 * content: those replace them.
 */
function open(name: string, params: object = {}): void {
  if (!navigator.isReady()) {
    const removeListener = navigator.addListener('ready', () => {
      removeListener();
      open(name, params);
    });
    return;
  }
  const openPage = findOpen(name);
  const merge = paramsKey({ ...openPage?.params, ...params }) === paramsKey(openPage?.params);
  // The tabs are in a navigator of their own, which exists only once.
  if (tabs.has(name))
    dispatch(CommonActions.navigate('MainTab', { screen: name, params, merge }, { pop: true }));
  else if (isKept(name)) dispatch(StackActions.push(name, params));
  else dispatch(CommonActions.navigate(name, params, { merge, pop: true }));
}

const changeStack =
  (move: typeof StackActions.push | typeof StackActions.replace) =>
  <R extends RouteName>(name: R, ...[params]: ParamsArgument<R>) =>
    tabs.has(name) ? open(name, params) : dispatch(move(name, params));

/** Whether no page is open above the tabs. */
export const atTabs = () =>
  navigator.isReady() && navigator.getRootState()?.routes.at(-1)?.name === 'MainTab';

/**
 * Opens and closes pages from code outside of components. Pages that are opened before the first page is
 * ready open above it.
 */
export const NavigationService = {
  navigate<R extends RouteName>(name: R, ...[givenParams]: ParamsArgument<R>) {
    const params: Params = { ...givenParams };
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
  /** The tabs are never replaced. From there, the page opens above them. */
  replace: <R extends RouteName>(name: R, ...params: ParamsArgument<R>) =>
    changeStack(atTabs() ? StackActions.push : StackActions.replace)(name, ...params),
  /**
   * For a finished page: goes back to this page if it is open, and otherwise replaces the current one by
   * it.
   */
  leaveFor: <R extends RouteName>(name: R, ...params: ParamsArgument<R>) =>
    NavigationService[NavigationService.isOpen(name) ? 'navigate' : 'replace'](name, ...params),
  push: changeStack(StackActions.push),
  jumpTo<R extends RouteName>(name: R, ...[params]: ParamsArgument<R>) {
    reportPageView(name, { ...params });
    open(name, params);
  },
  switchTab: <R extends RouteName>(name: R, ...[params]: ParamsArgument<R>) => open(name, params),
  /** Opens a page without reporting a page view. */
  open: <R extends RouteName>(name: R, ...[params]: ParamsArgument<R>) => open(name, params),

  /**
   * Until the returned function is called, only going back leads to the current page: `navigate` opens a new
   * one instead of this one or of those below.
   */
  setPageAside() {
    const key = NavigationService.getCurrentNav()?.key;
    setAside.add(key);
    return () => void setAside.delete(key);
  },
  /** Whether this page is open, maybe below others. */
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
