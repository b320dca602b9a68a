import { NavigationRouteContext } from '@react-navigation/native';
import { useContext, useSyncExternalStore } from 'react';
import { NavigationService, navigator } from './NavigationService';
import { ShownError } from './ShownError';

interface Route {
  key: string;
  state?: { index?: number; routes: Route[] };
}

/** The keys of a route and of what it shows. Of the tabs, only the selected one counts. */
function keysOf({ key, state }: Route): string[] {
  const shownRoute = state?.routes[state.index ?? 0];
  return shownRoute ? [key, ...keysOf(shownRoute)] : [key];
}

/** The keys of the open pages, from the bottom to the top. Undefined until the first one is open. */
const openPages = () =>
  (navigator.isReady() ? navigator.getRootState() : undefined)?.routes.map(route =>
    keysOf(route as Route),
  );

/** Whether this page is the one on the screen. Always true for popups that belong to no page. */
export const isInFront = (page?: string) => !page || (openPages()?.at(-1)?.includes(page) ?? true);

export const isPageLeft = (page?: string) =>
  !!page && !(openPages()?.some(keys => keys.includes(page)) ?? true);

export const onNavigate = (callback: () => void) => navigator.addListener('state', callback);

/** Functions to call when their page is left. */
const callbacks = new Set<(stop: Promise<never>) => void>();

/** Calls `callback` when the page is left. Returns a function that removes the callback. */
export function onPageLeft(page: string | undefined, callback: (stop?: Promise<never>) => void) {
  const release = onNavigate(() => {
    if (isPageLeft(page)) callback();
  });
  callbacks.add(callback);
  return () => {
    release();
    callbacks.delete(callback);
  };
}

/**
 * Called when another user has signed in and all pages are closed. Code that still waits for one of them is
 * stopped without a message. Otherwise it would continue in the name of the new user.
 */
export function cancelWaiting() {
  for (const callback of [...callbacks]) callback(Promise.reject(new ShownError('', 'silent')));
}

/**
 * Call this before a request. The function that it returns runs its callback only if the user is still on
 * the same page: `const ifStillHere = rememberPage(); …; ifStillHere(() => open(question))`
 */
export function rememberPage() {
  const page = NavigationService.getCurrentNav()?.key;
  return <T>(callback: () => T) => (isInFront(page) ? callback() : undefined);
}

/** Whether the surrounding page is the one on the screen. */
export function useInFront(): boolean {
  const page = useContext(NavigationRouteContext)?.key;
  return useSyncExternalStore(onNavigate, () => isInFront(page));
}
