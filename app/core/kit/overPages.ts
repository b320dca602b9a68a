import { useSyncExternalStore } from 'react';
import { isInFront, onMove } from '../inFront';

interface Dialog {
  /** The page that it belongs to. */
  page?: string;
  /** Nothing can be typed into it. */
  cover?: boolean;
}

/** The popups over the pages, the newest last. */
let standing: Dialog[] = [];
const watchers = new Set<() => void>();

function stand(next: Dialog[]) {
  standing = next;
  for (const tell of watchers) tell();
}

/** Adds a popup. Returns the function that removes it. */
export function addPopup(dialog: Dialog) {
  stand([...standing, dialog]);
  return () => stand(standing.filter(one => one !== dialog));
}

const topmost = () => standing.findLast(({ page }) => isInFront(page));

/** Whether a popup gets what is typed. */
export const isPopupOpen = () => standing.some(({ page, cover }) => !cover && isInFront(page));

function watch(tell: () => void) {
  watchers.add(tell);
  const release = onMove(tell);
  return () => {
    watchers.delete(tell);
    release();
  };
}

function isUnder(dialog?: Dialog) {
  const top = topmost();
  // One that isn't added yet will be above all others.
  return !!top && top !== dialog && (!dialog || standing.includes(dialog));
}

/** Whether another popup is above this one; without one, whether any is above the pages. */
export const useCovered = (dialog?: Dialog) => useSyncExternalStore(watch, () => isUnder(dialog));
