import { NavigationRouteContext } from '@react-navigation/native';
import { useContext, useEffect, useRef } from 'react';
import { isInFront } from '../inFront';

interface Popup {
  /** The page that it belongs to. */
  page?: string;
  close?: () => void;
}

/** What is open, the newest last. */
const open: Popup[] = [];

/** The one popup that gets the back key and Escape. */
export const uppermost = () => open.findLast(({ page }) => isInFront(page));

/** Returns false when there is none: then the back key is meant for the page. */
export function closeUppermost(): boolean {
  const popup = uppermost();
  popup?.close?.();
  return !!popup;
}

/** Registers a popup while it is drawn. Even one without `close` keeps the back key from the page. */
export function usePopup(close?: () => void): Popup {
  const page = useContext(NavigationRouteContext)?.key;
  const popup = useRef<Popup>({}).current;
  Object.assign(popup, { page, close });
  useEffect(() => {
    open.push(popup);
    return () => void open.splice(open.indexOf(popup), 1);
  }, [popup]);
  return popup;
}
