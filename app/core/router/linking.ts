import {
  getPathFromState,
  getStateFromPath,
  type LinkingOptions,
  type PathConfigMap,
} from '@react-navigation/native';
import { getNetworkDomain } from '../HostConfig';
import type { Params } from '../NavigationService';
import { paramsFromText, paramsToText } from './params';
import type { Pages } from './registry';

type State = NonNullable<ReturnType<typeof getStateFromPath>>;
type Route = State['routes'][number];

/**
 * The maximum length of an address, because servers refuse longer ones. With longer params, a page is
 * reloaded without them.
 */
const maxLength = 4000;

const returnsValue = ({ params = {} }: Route) =>
  Object.values(params).some(param => typeof param === 'function');

/**
 * The page in front, with its params as text for the address. If that page returns a value, it is the page
 * below, because after a reload nothing would wait for the value.
 */
function shownRoute({ routes, index = routes.length - 1 }: State): Route {
  const openRoutes = routes.slice(0, index + 1) as Route[];
  const { params, state, ...route } =
    openRoutes.findLast(page => !returnsValue(page)) ?? (openRoutes[index] as Route);
  // The params of `MainTab` only say which tab was opened.
  if (state) return { ...route, state: { routes: [shownRoute(state as State)] } };
  return { ...route, params: route.name === 'MainTab' ? undefined : paramsToText(params) };
}

/** A route from an address, with the original types of its params. */
const restoredRoute = ({ params, state, ...route }: Route): Route => ({
  ...route,
  params: params && paramsFromText(params),
  state: state && { routes: (state.routes as Route[]).map(restoredRoute) },
});

/** Whether the page was opened for a record, and not from the menu. */
const showsRecord = ({ params = {} }: Route) => Object.keys(params).some(name => name !== 'title');

/** "GoodsDetail" of "/GoodsDetail?productId=1". */
const firstSegment = (path = '') => /^\/*([^/?#]*)/.exec(path)?.[1];

/** The links and web addresses of all pages. Functions among params are omitted. */
export function linking(pages: Pages, tabs: Pages): LinkingOptions<Record<string, Params>> {
  const paths = (routes: Pages) =>
    Object.fromEntries(Object.entries(routes).map(([name, page]) => [name, page.path ?? name]));
  const screens = {
    MainTab: { path: 'MainTab', screens: paths(tabs) },
    ...paths(pages),
  } as PathConfigMap<Record<string, Params>>;

  return {
    prefixes: ['http://localhost', getNetworkDomain(), 'mychat://'].filter(
      (prefix): prefix is string => !!prefix,
    ),
    // Without `initialRouteName`, a link would close all open pages.
    config: { initialRouteName: 'MainTab', screens },

    // React Navigation only gets the routes that matter, in both directions. Preparing hundreds of them
    // would slow down every start.
    getPathFromState(state) {
      const route = shownRoute(state as State);
      const { inside } = pages[route.name] ?? {};
      const withoutParams = { name: route.name };
      const options = { screens: { [route.name]: screens[route.name] } };
      const path = getPathFromState({ routes: [inside ? withoutParams : route] }, options);
      // No page has this address, so a reload leads home. An empty form would be filled in as a second record.
      if (inside === 'params' && showsRecord(route)) return `${path}/record`;
      return path.length > maxLength
        ? getPathFromState({ routes: [withoutParams] }, options)
        : path;
    },

    getStateFromPath(path) {
      const segment = firstSegment(path);
      const candidates = Object.entries(screens).filter(
        ([, screen]) =>
          firstSegment(typeof screen === 'string' ? screen : screen?.path) === segment,
      );
      const [route] =
        getStateFromPath(path, { screens: Object.fromEntries(candidates) })?.routes ?? [];
      const { inside } = (route && pages[route.name]) ?? {};
      if (!route || inside === true) return undefined;
      // The page opens above the tabs, so that going back leads to them.
      const pagesBelow = route.name === 'MainTab' ? [] : [{ name: 'MainTab' }];
      return { routes: [...pagesBelow, inside ? { name: route.name } : restoredRoute(route)] };
    },
  };
}
