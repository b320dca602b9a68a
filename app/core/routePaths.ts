import type { Params } from './NavigationService';

interface RoutePathEntry {
  path?: string;
  isTabScreen: boolean;
  /** A path pattern with named parameters: "order/:id". */
  alias?: string;
}

let paths: Record<string, RoutePathEntry> = {};

function decode(text: string) {
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
}

/** The parameters of a path that matches the pattern; undefined if it doesn't. */
function match(alias: string, path: string): Params | undefined {
  const patternParts = `/${alias}`.split('/');
  const pathParts = path.split('/');
  if (patternParts.length !== pathParts.length) return undefined;
  const params: Params = {};
  for (const [index, part] of patternParts.entries()) {
    const value = pathParts[index] ?? '';
    if (part.startsWith(':') && value) params[part.slice(1)] = decode(value);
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
      const pathParams = alias === undefined ? undefined : match(alias, path);
      if (pathParams) return { routeName: name, params: { ...pathParams, ...params } };
    }
    return { routeName: '', params };
  },
};
