import type { Params } from './NavigationService';

interface RoutePathEntry {
  path?: string;
  isTabScreen: boolean;
  /** A path pattern with named parameters: "order/:id". */
  alias?: string;
}

let paths: Record<string, RoutePathEntry> = {};

function decoded(text: string) {
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
}

/** The parameters that a path gives for a pattern; nothing when it doesn't fit. */
function match(alias: string, path: string): Params | undefined {
  const wanted = `/${alias}`.split('/');
  const given = path.split('/');
  if (wanted.length !== given.length) return undefined;
  const params: Params = {};
  for (const [at, part] of wanted.entries()) {
    const value = given[at] ?? '';
    if (part.startsWith(':') && value) params[part.slice(1)] = decoded(value);
    else if (part !== value) return undefined;
  }
  return params;
}

/** Route names by path. */
export const routePaths = {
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
