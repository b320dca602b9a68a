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

/** The pages that stand on each other, the uppermost last; nothing before the first one stands. */
const standing = () =>
  (navigator.isReady() ? navigator.getRootState() : undefined)?.routes.map(route =>
    keysOf(route as Route),
  );

/** What no page has opened is in front of them all. */
export const isInFront = (page?: string) => !page || (standing()?.at(-1)?.includes(page) ?? true);

export const isLeft = (page?: string) =>
  !!page && !(standing()?.some(keys => keys.includes(page)) ?? true);

export const onMove = (moved: () => void) => navigator.addListener('state', moved);

/** Who waits for a page to be left, or for an answer given on it. */
const waiting = new Set<(stop: Promise<never>) => void>();

/** Calls it when the page is left, until the function that comes back is called. */
export function onLeft(page: string | undefined, left: (stop?: Promise<never>) => void) {
  const release = onMove(() => {
    if (isLeft(page)) left();
  });
  waiting.add(left);
  return () => {
    release();
    waiting.delete(left);
  };
}

/**
 * All pages are closed, for somebody else has signed in. Whoever waits is stopped without a word: what
 * they would do next would happen in the new user's name.
 */
export function stopWaiting() {
  for (const left of [...waiting]) left(Promise.reject(new ShownError('', 'silent')));
}

/**
 * Called before something is asked for: what the answer leads to then happens only while the user is
 * still on the same page. `const here = fromHere(); …; here(() => open(question))`
 */
export function fromHere() {
  const page = NavigationService.getCurrentNav()?.key;
  return <T>(go: () => T) => (isInFront(page) ? go() : undefined);
}

/** Whether the page that draws this is the one that is seen. */
export function useInFront(): boolean {
  const page = useContext(NavigationRouteContext)?.key;
  return useSyncExternalStore(onMove, () => isInFront(page));
}
