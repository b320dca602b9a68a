import {
  getPathFromState,
  getStateFromPath,
  type LinkingOptions,
  type PathConfigMap,
} from '@react-navigation/native';
import { getNetworkDomain } from '../HostConfig';
import type { Params } from '../NavigationService';
import type { Pages } from './registry';

type State = NonNullable<ReturnType<typeof getStateFromPath>>;
type Route = State['routes'][number];

/** Marks what is not text, so that a page finds its params again after a reload. */
const mark = '~';

const write = (value: unknown) =>
  typeof value === 'string' && !value.startsWith(mark) ? value : mark + JSON.stringify(value);

function read(value: unknown) {
  if (typeof value !== 'string' || !value.startsWith(mark)) return value;
  try {
    return JSON.parse(value.slice(mark.length));
  } catch {
    return value;
  }
}

const mapParams = (params: Params, change: (value: unknown) => unknown) =>
  Object.fromEntries(
    Object.entries(params)
      .filter(([, value]) => value !== undefined && typeof value !== 'function')
      .map(([name, value]) => [name, change(value)]),
  );

const withParams = (route: Route, change: (value: unknown) => unknown): Route =>
  ({ ...route, params: route.params && mapParams(route.params as Params, change) }) as Route;

/** Links and web addresses. Callbacks in params never leave the memory. */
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
    config: { screens },

    getPathFromState(state, options) {
      const route = state.routes[state.index ?? state.routes.length - 1];
      if (!route) return '/';
      const { params: _, ...bare } = route;
      const shown = pages[route.name]?.inside ? bare : withParams(route as Route, write);
      return getPathFromState({ routes: [shown as Route] }, options);
    },

    getStateFromPath(path, options) {
      const state = getStateFromPath(path, options);
      const [route] = state?.routes ?? [];
      if (!state || !route || route.name === 'MainTab') return state;
      if (pages[route.name]?.inside) return undefined;
      // A linked page opens above the tabs, so that going back leads to them.
      return { ...state, routes: [{ name: 'MainTab' }, withParams(route, read)] };
    },
  };
}
