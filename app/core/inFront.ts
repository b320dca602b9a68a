import { NavigationRouteContext } from '@react-navigation/native';
import { useContext, useSyncExternalStore } from 'react';
import { NavigationService, navigator } from './NavigationService';
import { ShownError } from './ShownError';

interface Route {
  key: string;
  state?: { index?: number; routes: Route[] };
}

/** A route and what is shown in it: the tabs' frame holds the chosen tab alone. */
function keysOf({ key, state }: Route): string[] {
  const shown = state?.routes[state.index ?? 0];
  return shown ? [key, ...keysOf(shown)] : [key];
}

/** The open pages, the uppermost last; undefined until the first one is open. */
const standing = () =>
  (navigator.isReady() ? navigator.getRootState() : undefined)?.routes.map(route =>
    keysOf(route as Route),
  );

/** Always true without a page: what belongs to no page is above them all. */
export const isInFront = (page?: string) => !page || (standing()?.at(-1)?.includes(page) ?? true);

export const isPageLeft = (page?: string) =>
  !!page && !(standing()?.some(keys => keys.includes(page)) ?? true);

export const onNavigate = (moved: () => void) => navigator.addListener('state', moved);

/** Functions to call when their page is left. */
const waiting = new Set<(stop: Promise<never>) => void>();

/** Calls `left` when the page is left. Returns a function that ends this. */
export function onPageLeft(page: string | undefined, left: (stop?: Promise<never>) => void) {
  const release = onNavigate(() => {
    if (isPageLeft(page)) left();
  });
  waiting.add(left);
  return () => {
    release();
    waiting.delete(left);
  };
}

/**
 * Called when another user has signed in and all pages are closed. Code that still waits for one of them
 * is stopped without a message: else it would go on in the new user's name.
 */
export function stopWaiting() {
  for (const left of [...waiting]) left(Promise.reject(new ShownError('', 'silent')));
}

/**
 * Called before something is asked for: what the answer leads to then happens only while the user is
 * still on the same page. `const here = fromHere(); …; here(() => open(question))`
 */
export function rememberPage() {
  const page = NavigationService.getCurrentNav()?.key;
  return <T>(go: () => T) => (isInFront(page) ? go() : undefined);
}

/** Whether the page that calls this is the one on the screen. */
export function useInFront(): boolean {
  const page = useContext(NavigationRouteContext)?.key;
  return useSyncExternalStore(onNavigate, () => isInFront(page));
}
