import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { type ComponentType, useEffect, useState } from 'react';
import { updates } from '../../platform/updates';
import { ErrorBoundary } from '../frames/ErrorBoundary';
import { Retry, Spinner } from '../frames/loadStates';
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
   * link may open them, because anybody can write a link. "params": a link may open it, but without
   * params.
   */
  inside?: boolean | 'params';
  /**
   * Which record the page shows, or the param that names it. Another record opens in a new page above; the
   * page itself switches to another one with `setParams`.
   */
  recordOf?: string | ((params: Params) => string);
}

export type Pages = Record<string, PageEntry>;

/** `reads` is never set: it only tells the compiler which params the page takes. */
export type PageWith<P> = PageEntry & { reads?: P };

/**
 * A page that draws its own header: `page<{ id: Id }>(() => import('./UserDetail'))`. Without a type it
 * takes no params but a title.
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

/** Loads a page's code ahead, so that the page opens at once later. */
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

/** Loads the pages that show a result, before the request is sent that leads to them. */
export async function fetchPages(...names: RouteName[]) {
  try {
    await Promise.all(names.map(name => registered[name] && loadPage(registered[name])));
  } catch {
    throw new ShownError('订单未提交，请刷新页面后重试');
  }
}

/** Once the first page of the usual order is open, the code of the next ones is loaded. */
function fetchOrderFlow(page: PageEntry) {
  if (!orderFlow.some(name => registered[name] === page)) return;
  inBackground(...orderFlow.map(name => () => fetchPages(name)));
  orderFlow = [];
}

/**
 * The route's component, the same at every draw. It shows its own waiting state, since React delays what
 * was suspended by 300 ms, even if it came at once.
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
        <ErrorBoundary
          key={draws}
          resetKey={page}
          fallback={<Retry message={broken} load={() => setDraws(draws + 1)} />}
        >
          <Loaded {...props} />
        </ErrorBoundary>
      );
    }
    if (!failures) return <Spinner />;
    // After an update the server may no longer have this build's code: only a restart loads the new one.
    return <Retry message={broken} load={failures > 1 ? updates.restart : fetchCode} />;
  };
  screens.set(page, Screen);
  return Screen;
}
