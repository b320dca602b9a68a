import { useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { type ComponentProps, type ComponentType, useEffect, useState } from 'react';
import { isOffline } from '../../platform/network';
import { updates } from '../../platform/updates';
import { ErrorBoundary } from '../frames/ErrorBoundary';
import { Retry, Spinner } from '../frames/loadStates';
import { useOnChange } from '../frames/useOnChange';
import type { Params, RouteName } from '../NavigationService';
import { NotSent } from '../request/answers';
import { inBackground, track } from '../request/requestQueue';
import { ShownError } from '../ShownError';

// biome-ignore lint/suspicious/noExplicitAny: each screen has its own params
type Screen = ComponentType<any>;

/** One route of the app. Its screen is loaded when the route is first opened. */
export interface PageEntry {
  load: () => Promise<{ default: Screen }>;
  /** The title in the header. Default: the name of the route. */
  title?: string;
  /** False for pages that have their own header. */
  headerShown?: boolean;
  options?: NativeStackNavigationOptions;
  /** The path in links. Default: the name of the route. */
  path?: string;
  /**
   * True for pages that pay, sign, show an address from their params, or send what their params say. Links
   * can't open them, because anybody can write a link. "params": links can open the page, but without
   * params.
   */
  inside?: boolean | 'params';
  /**
   * The record that the page shows, or the param with its id. Another record opens in a new page above. The
   * page itself can switch to another record with `setParams`.
   */
  recordOf?: string | ((params: Params) => string);
}

export type Pages = Record<string, PageEntry>;

/** `reads` is never set. It only tells the compiler the type of the params. */
export type PageWith<P> = PageEntry & { reads?: P };

/**
 * A page with its own header: `page<{ id: Id }>(() => import('./UserDetail'))`. Without a type, it takes no
 * params but a title.
 */
export const page = <P extends object = object>(
  load: PageEntry['load'],
  options?: Omit<PageEntry, 'load' | 'headerShown' | 'recordOf'> & {
    recordOf?: (keyof P & string) | ((params: Params) => string);
  },
): PageWith<P> => ({
  load,
  headerShown: false,
  ...options,
});

const loadFailure = '页面加载失败';

/**
 * Shown instead of a page that can't be drawn. Its own header is missing then, and on iPhones nothing else
 * leads back.
 */
function Failure({ page, ...retryProps }: ComponentProps<typeof Retry> & { page: PageEntry }) {
  const { setOptions, getParent } = useNavigation();
  useOnChange([], () => {
    // Tabs need no way back. Only they are inside of another page.
    if (getParent()) return;
    setOptions({ headerShown: true });
    return () => setOptions({ headerShown: page.headerShown });
  });
  return <Retry {...retryProps} />;
}

const screens = new Map<PageEntry, Screen>();
const loadedScreens = new Map<PageEntry, Screen>();

/** Loads the code of a page in advance, so that it opens at once. */
export async function loadPage(page: PageEntry) {
  const { default: screen } = await track(page.load);
  loadedScreens.set(page, screen);
}

let registeredPages: Pages = {};
let orderFlow: RouteName[] = [];

/** Call this once, with all pages, and with those that most users open one after another when they order. */
export function registerPages(pages: Pages, usualOrder: RouteName[]) {
  registeredPages = pages;
  orderFlow = usualOrder;
}

/** Loads the pages that show a result. Call this before the request that leads to them. */
export async function fetchPages(...names: RouteName[]) {
  try {
    await Promise.all(names.map(name => registeredPages[name] && loadPage(registeredPages[name])));
  } catch {
    throw isOffline() ? new NotSent() : new ShownError('订单未提交，请重试。多次失败时请刷新页面');
  }
}

/** When the first page of the order flow opens, loads the code of the others. */
function fetchOrderFlow(page: PageEntry) {
  if (!orderFlow.some(name => registeredPages[name] === page)) return;
  inBackground(...orderFlow.map(name => () => fetchPages(name)));
  orderFlow = [];
}

/**
 * The component of a route, which is the same at each render. It has its own spinner, because React would
 * delay suspended content by 300 ms, even if it came at once.
 */
export function screenOf(page: PageEntry): Screen {
  const existing = screens.get(page);
  if (existing) return existing;
  const Screen = (props: object) => {
    const Loaded = loadedScreens.get(page);
    const [draws, setDraws] = useState(0);
    const [failures, setFailures] = useState(0);
    const fetchCode = () =>
      loadPage(page).then(
        () => setDraws(draws + 1),
        () => setFailures(isOffline() ? 1 : failures + 1),
      );
    useOnChange([], () => {
      if (!loadedScreens.has(page)) fetchCode();
    });
    useEffect(() => {
      if (Loaded) fetchOrderFlow(page);
    }, [Loaded]);
    if (Loaded) {
      return (
        <ErrorBoundary
          key={draws}
          resetKey={page}
          fallback={<Failure page={page} message={loadFailure} load={() => setDraws(draws + 1)} />}
        >
          <Loaded {...props} />
        </ErrorBoundary>
      );
    }
    if (!failures) return <Spinner />;
    // After an update, the server may no longer have the code of this build. Then only a restart helps.
    const retry = () => (failures > 1 && !isOffline() ? updates.restart() : fetchCode());
    const message = isOffline() ? new NotSent().message : loadFailure;
    return <Failure page={page} message={message} load={retry} />;
  };
  screens.set(page, Screen);
  return Screen;
}
