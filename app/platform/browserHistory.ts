/** The app's navigation, as far as the browser's back and forward buttons need it. */
interface Navigation {
  address: () => string;
  /** How many times the user can go back before leaving the app. */
  depth: () => number;
  /** Whether only the tabs are open, without a page above them. */
  atTabs: () => boolean;
  back: () => void;
  /** Opens the page of an address: above the current page, or instead of it. */
  open: (address: string, how: 'push' | 'replace') => void;
}

interface Entry {
  /** The number of the app's history entries below this one. */
  place: number;
  /** When the app was started that wrote this entry. Differs from `start` after a reload. */
  start: number;
}

const { history, location, navigator } = window;
const start = Date.now();
if (history.state?.place === undefined)
  history.replaceState({ place: 0, start } satisfies Entry, '');
let position: number = history.state.place;
/** The position of the newest entry; after going back, the current one is below it. */
let lastPosition = position;
/** True while the browser goes forward again, because going back closed no page. */
let isGoingForward = false;
let navigation: Navigation | undefined;

/**
 * Positions of entries at which the user followed links in an iframe. Most browsers keep the iframe's own
 * entries after it is removed, and going back through those does nothing; so another entry is added above.
 */
const frameEntries = new Set<number>();

export const currentAddress = () => location.pathname + location.search;

/** How many of the entries below belong to no open page. */
let olderEntries = 0;

/** Whether an entry must be added: each step back in the app needs one below the current entry. */
const needsEntry = () =>
  !!navigation && (navigation.depth() > position - olderEntries || frameEntries.has(position));

const countOlderEntries = ({ depth }: Navigation) => {
  olderEntries = Math.max(0, position - depth());
};

/** Writes the current page's address into the browser's history: into the current entry, or into a new one. */
export function updateHistory() {
  if (!navigation || isGoingForward) return;
  // Going to the tabs also leaves the pages from before a reload.
  if (navigation.atTabs()) olderEntries = 0;
  // Browsers skip entries that were added before the user has touched the page.
  const addsEntry = needsEntry() && (navigator.userActivation?.hasBeenActive ?? true);
  if (addsEntry) {
    position += 1;
    lastPosition = position;
    frameEntries.delete(position);
  }
  history[addsEntry ? 'pushState' : 'replaceState'](
    { place: position, start } satisfies Entry,
    '',
    navigation.address(),
  );
}

function onPopState({ state: entry }: { state: Entry | null }) {
  if (!navigation || entry?.place === undefined) return;
  const steps = position - entry.place;
  position = entry.place;
  const isOld = olderEntries > 0 && entry.start !== start;
  const isOtherPage = currentAddress() !== navigation.address();
  if (steps < 0) {
    if (isOtherPage && !isGoingForward) navigation.open(currentAddress(), 'push');
  } else if (!navigation.depth()) {
    // Leaves the app: first goes to the app's first entry, and from there to the site before it.
    return history.go(-position || -1);
  } else if (isOld && isOtherPage) {
    // Only the address of pages from before a reload is known.
    navigation.open(currentAddress(), 'replace');
    if (currentAddress() === navigation.address()) countOlderEntries(navigation);
  } else if (isOld && position) {
    // This entry shows the same page as the last one, so go back once more.
    return history.back();
  } else {
    for (let remaining = steps; remaining > 0 && navigation.depth(); remaining--) navigation.back();
  }
  isGoingForward = needsEntry() && position < lastPosition;
  if (isGoingForward) history.forward();
  else updateHistory();
}

/** Keeps the browser's history in sync with the app's navigation; returns a function that stops it. */
export function connectHistory(newNavigation: Navigation) {
  navigation = newNavigation;
  countOlderEntries(newNavigation);
  updateHistory();
  window.addEventListener('popstate', onPopState);
  window.addEventListener('click', updateHistory, { capture: true, once: true });
  return () => window.removeEventListener('popstate', onPopState);
}

/** Call this when an iframe has opened another page, and the returned function when the iframe is removed. */
export function onFrameNavigated() {
  const framePosition = position;
  return () => {
    if (position < framePosition) return;
    frameEntries.add(framePosition);
    updateHistory();
  };
}
