import { NavigationRouteContext } from '@react-navigation/native';
import {
  createContext,
  use,
  useContext,
  useLayoutEffect,
  useRef,
  useSyncExternalStore,
} from 'react';
import { isInFront, onNavigate } from '../inFront';
import { blockSecondTap } from './SecondTap';

/**
 * A `popup` waits for the user, who waits for a `cover`; both are above the pages. A page draws a `menu`
 * itself. What has no kind isn't drawn: a question that will be asked before the page is left.
 */
export type PopupKind = 'popup' | 'cover' | 'menu';

export interface Popup {
  /** The page that it belongs to. */
  page?: string;
  kind?: PopupKind;
  close?: () => void;
}

/** All that the back key closes before it leaves a page, the newest last. */
let open: Popup[] = [];
const watchers = new Set<() => void>();

function change(next: Popup[]) {
  open = next;
  for (const changed of watchers) changed();
}

function watch(changed: () => void) {
  watchers.add(changed);
  const release = onNavigate(changed);
  return () => {
    watchers.delete(changed);
    release();
  };
}

/** The one popup that gets the back key and Escape. */
export const uppermost = () => open.findLast(({ page }) => isInFront(page));

/** Returns false when there is none: then the back key is meant for the page. */
export function closeUppermost(): boolean {
  const popup = uppermost();
  popup?.close?.();
  return !!popup;
}

/** Whether a popup gets what is typed. */
export const isPopupOpen = () => open.some(({ kind, page }) => kind === 'popup' && isInFront(page));

/** Registers a popup while it is drawn. Even one without `close` keeps the back key from the page. */
export function usePopup(close?: () => void, kind?: PopupKind): Popup {
  const page = useContext(NavigationRouteContext)?.key;
  const popup = useRef<Popup>({}).current;
  Object.assign(popup, { page, kind, close });
  useLayoutEffect(() => {
    change([...open, popup]);
    if (kind) blockSecondTap();
    return () => {
      change(open.filter(other => other !== popup));
      if (kind) blockSecondTap();
    };
  }, [popup, kind]);
  return popup;
}

/** The popup that a component is drawn in; none for what pages draw. */
export const AroundPopup = createContext<Popup | undefined>(undefined);

/** Whether a popup or a cover is above this one; without one, whether any is above the pages. */
export const useCovered = (popup?: Popup) =>
  useSyncExternalStore(watch, () => {
    // One that isn't registered yet will be above all others.
    if (popup && !open.includes(popup)) return false;
    return open
      .slice(popup ? open.indexOf(popup) + 1 : 0)
      .some(({ kind, page }) => (kind === 'popup' || kind === 'cover') && isInFront(page));
  });

/** The same for the component that calls it. */
export const useUnderPopup = () => useCovered(use(AroundPopup));
