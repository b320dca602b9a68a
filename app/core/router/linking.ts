import {
  getPathFromState,
  getStateFromPath,
  type LinkingOptions,
  type PathConfigMap,
} from '@react-navigation/native';
import { getNetworkDomain } from '../HostConfig';
import type { Params } from '../NavigationService';
import { readAgain, writtenParams } from './params';
import type { Pages } from './registry';

type State = NonNullable<ReturnType<typeof getStateFromPath>>;
type Route = State['routes'][number];

/** Servers refuse longer addresses; a page with more in its params is reloaded without them. */
const longest = 4000;

const handsBack = ({ params = {} }: Route) =>
  Object.values(params).some(param => typeof param === 'function');

/**
 * The page that is shown, with its params as text for the address. For a page that picks something for
 * another one it is the page below: after a reload nothing would wait for the choice.
 */
function shown({ routes, index = routes.length - 1 }: State): Route {
  const standing = routes.slice(0, index + 1) as Route[];
  const { params, state, ...route } =
    standing.findLast(page => !handsBack(page)) ?? (standing[index] as Route);
  // The params of the tabs' frame only say which tab was opened.
  if (state) return { ...route, state: { routes: [shown(state as State)] } };
  return { ...route, params: route.name === 'MainTab' ? undefined : writtenParams(params) };
}

/** A route as it is read from an address. */
const linked = ({ params, state, ...route }: Route): Route => ({
  ...route,
  params: params && readAgain(params),
  state: state && { routes: (state.routes as Route[]).map(linked) },
});

/** "GoodsDetail" of "/GoodsDetail?productId=1". */
const head = (path = '') => /^\/*([^/?#]*)/.exec(path)?.[1];

/** Links and web addresses. Functions among params are left out. */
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
    // Without it, a link that is opened later would close every open page.
    config: { initialRouteName: 'MainTab', screens },

    // In both directions the toolkit gets only the routes in question: preparing hundreds of them would
    // slow down every start.
    getPathFromState(state) {
      const route = shown(state as State);
      const bare = { name: route.name };
      const options = { screens: { [route.name]: screens[route.name] } };
      const path = getPathFromState(
        { routes: [pages[route.name]?.inside ? bare : route] },
        options,
      );
      return path.length > longest ? getPathFromState({ routes: [bare] }, options) : path;
    },

    getStateFromPath(path) {
      const asked = head(path);
      const near = Object.entries(screens).filter(
        ([, screen]) => head(typeof screen === 'string' ? screen : screen?.path) === asked,
      );
      const [route] = getStateFromPath(path, { screens: Object.fromEntries(near) })?.routes ?? [];
      const { inside } = (route && pages[route.name]) ?? {};
      if (!route || inside === true) return undefined;
      // A linked page opens above the tabs, so that back leads to them.
      const below = route.name === 'MainTab' ? [] : [{ name: 'MainTab' }];
      return { routes: [...below, inside ? { name: route.name } : linked(route)] };
    },
  };
}
