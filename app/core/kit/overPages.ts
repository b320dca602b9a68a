import { useSyncExternalStore } from 'react';
import { isInFront, onMove } from '../inFront';

interface Dialog {
  /** The page that it belongs to. */
  page?: string;
  /** Stands over every other, and takes no text. */
  cover?: boolean;
}

/** What stands over the pages, the newest last. */
let standing: Dialog[] = [];
const watchers = new Set<() => void>();

function stand(next: Dialog[]) {
  standing = next;
  for (const tell of watchers) tell();
}

/** Until the function that comes back is called. */
export function standOver(dialog: Dialog) {
  stand([...standing, dialog]);
  return () => stand(standing.filter(one => one !== dialog));
}

const topmost = () =>
  standing.findLast(({ cover }) => cover) ?? standing.findLast(({ page }) => isInFront(page));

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
  // One that is still to be put there comes above all others.
  return !!top && top !== dialog && (!dialog || standing.includes(dialog));
}

/** Whether something stands above this one; above the pages, without it. */
export const useUnder = (dialog?: Dialog) => useSyncExternalStore(watch, () => isUnder(dialog));
