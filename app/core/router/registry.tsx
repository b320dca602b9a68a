import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { type ComponentType, useEffect, useState } from 'react';
import { updates } from '../../platform/updates';
import { Boundary } from '../frames/Boundary';
import { Retry, Spinner } from '../frames/parts';
import { useOnChange } from '../frames/useOnChange';
import type { Params, RouteName } from '../NavigationService';
import { inBackground, track } from '../request/requestQueue';
import { ShownError } from '../ShownError';

// biome-ignore lint/suspicious/noExplicitAny: each screen knows its own params
type Screen = ComponentType<any>;

/** One route of the app. Its screen is loaded when the route is first opened. */
export interface PageEntry {
  load: () => Promise<{ default: Screen }>;
  /** The header's text; the route's name without one. */
  title?: string;
  /** False for screens that draw their own header. */
  headerShown?: boolean;
  options?: NativeStackNavigationOptions;
  /** The path of links to it; the route's name without one. */
  path?: string;
  /**
   * True for pages that pay, sign, show an address given as a param, or send what their params say: no
   * link may open them, for anybody could have written it. "params": a link opens it as the menu does,
   * with none.
   */
  inside?: boolean | 'params';
  /**
   * Which record it shows, or the param that names it. Another one opens above it, in place of
   * starting the page anew; the page itself goes on to another with `setParams`.
   */
  recordOf?: string | ((params: Params) => string);
}

export type Pages = Record<string, PageEntry>;

/** `reads` is never there: it tells the compiler what the page is opened with. */
export type PageWith<P> = PageEntry & { reads?: P };

/**
 * A page that draws its own header: `page<{ id: Id }>(() => import('./UserDetail'))`. Without a
 * type it is opened with nothing but a title.
 */
export const page = <P extends object = object>(
  load: PageEntry['load'],
  more?: Omit<PageEntry, 'load' | 'headerShown' | 'recordOf'> & {
    recordOf?: (keyof P & string) | ((params: Params) => string);
  },
): PageWith<P> => ({
  load,
  headerShown: false,
  ...more,
});

const broken = '页面加载失败';

const screens = new Map<PageEntry, Screen>();
const loaded = new Map<PageEntry, Screen>();

/** Fetches a page's code, so that it is drawn at once when its turn comes. */
export async function loadPage(page: PageEntry) {
  const { default: screen } = await track(page.load);
  loaded.set(page, screen);
}

let registered: Pages = {};
let orderFlow: RouteName[] = [];

/** Called once with all pages, and with those that most users open one after another to order. */
export function registerPages(pages: Pages, usual: RouteName[]) {
  registered = pages;
  orderFlow = usual;
}

/** For what may only be sent once the pages that show its result are loaded. */
export async function fetchPages(...names: RouteName[]) {
  try {
    await Promise.all(names.map(name => registered[name] && loadPage(registered[name])));
  } catch {
    throw new ShownError('订单未提交，请刷新页面后重试');
  }
}

/** With the first page of the way on which most orders are made, the code of the others is fetched. */
function fetchOrderFlow(page: PageEntry) {
  if (!orderFlow.some(name => registered[name] === page)) return;
  inBackground(...orderFlow.map(name => () => fetchPages(name)));
  orderFlow = [];
}

/**
 * The route's component, the same at every draw. It waits by itself, since React holds back what
 * suspended for 300 ms, even if it came at once.
 */
export function screenOf(page: PageEntry): Screen {
  const made = screens.get(page);
  if (made) return made;
  const Screen = (props: object) => {
    const Loaded = loaded.get(page);
    const [draws, setDraws] = useState(0);
    const [failures, setFailures] = useState(0);
    const fetchCode = () =>
      loadPage(page).then(
        () => setDraws(draws + 1),
        () => setFailures(failures + 1),
      );
    useOnChange([], () => {
      if (!loaded.has(page)) fetchCode();
    });
    useEffect(() => {
      if (Loaded) fetchOrderFlow(page);
    }, [Loaded]);
    if (Loaded) {
      return (
        <Boundary
          key={draws}
          of={page}
          instead={<Retry message={broken} load={() => setDraws(draws + 1)} />}
        >
          <Loaded {...props} />
        </Boundary>
      );
    }
    if (!failures) return <Spinner />;
    // In a browser the code may be gone with an older build: only a new start finds it again.
    return <Retry message={broken} load={failures > 1 ? updates.restart : fetchCode} />;
  };
  screens.set(page, Screen);
  return Screen;
}
