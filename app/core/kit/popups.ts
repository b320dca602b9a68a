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
import { blockImpatientTap, blockSecondTap } from './SecondTap';

/**
 * popup: a dialog or a sheet above the pages, which the user has to close.
 * cover: a spinner above the pages, which disappears by itself.
 * menu: options that a page draws itself.
 * Without a kind, nothing is drawn: a page handles the back key itself, for instance to ask before it closes.
 */
export type PopupKind = 'popup' | 'cover' | 'menu';

export interface Popup {
  page?: string;
  kind?: PopupKind;
  close?: () => void;
}

/** Everything that can get the back key, the newest last. */
let open: Popup[] = [];
const watchers = new Set<() => void>();

function change(next: Popup[]) {
  open = next;
  for (const callback of watchers) callback();
}

function watch(callback: () => void) {
  watchers.add(callback);
  const release = onNavigate(callback);
  return () => {
    watchers.delete(callback);
    release();
  };
}

/** What gets the back key and Escape: the newest popup, or the page if none is open. */
export function uppermost() {
  const inFront = open.filter(({ page }) => isInFront(page));
  return inFront.findLast(({ kind }) => kind) ?? inFront.at(-1);
}

/** Returns false if no popup is open. The back key then leaves the page. */
export function closeUppermost(): boolean {
  const popup = uppermost();
  popup?.close?.();
  return !!popup;
}

/** Whether a dialog or a sheet is open, above the given popup if there is one. */
export const isPopupOpen = (below?: Popup) =>
  open
    .slice(below ? open.indexOf(below) + 1 : 0)
    .some(({ kind, page }) => kind === 'popup' && isInFront(page));

/** Registers a popup while it is mounted. Without `close`, the back key does nothing. */
export function usePopup(close?: () => void, kind?: PopupKind): Popup {
  const page = useContext(NavigationRouteContext)?.key;
  const popup = useRef<Popup>({}).current;
  Object.assign(popup, { page, kind, close });
  useLayoutEffect(() => {
    change([...open, popup]);
    const block = kind === 'cover' ? blockSecondTap : blockImpatientTap;
    if (kind) block();
    return () => {
      change(open.filter(other => other !== popup));
      if (kind) block();
    };
  }, [popup, kind]);
  return popup;
}

/** The popup around a component. Undefined for components of pages. */
export const AroundPopup = createContext<Popup | undefined>(undefined);

/** Whether another popup or cover is above this one. Without an argument: whether any is above the pages. */
export const useCovered = (popup?: Popup) =>
  useSyncExternalStore(watch, () => {
    // A popup that isn't registered yet will be above all others.
    if (popup && !open.includes(popup)) return false;
    return open
      .slice(popup ? open.indexOf(popup) + 1 : 0)
      .some(({ kind, page }) => (kind === 'popup' || kind === 'cover') && isInFront(page));
  });

/** Whether another popup or cover is above the component that calls this. */
export const useUnderPopup = () => useCovered(use(AroundPopup));
