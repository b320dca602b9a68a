/** What the browser's back and forward buttons need from the app. */
interface ShownPage {
  address: () => string;
  /** How often the user can go back before leaving the app. */
  depth: () => number;
  /** Whether no page is open above the main ones. */
  atTabs: () => boolean;
  back: () => void;
  /** Opens the page of an address: above the present one, or in its place. */
  open: (address: string, how: 'push' | 'replace') => void;
}

interface Entry {
  /** How many of the app's history entries are below it. */
  place: number;
  /** When the app that wrote it was started: it differs after a reload. */
  start: number;
}

const { history, location, navigator } = window;
const start = Date.now();
if (history.state?.place === undefined)
  history.replaceState({ place: 0, start } satisfies Entry, '');
let place: number = history.state.place;
/** The newest entry. After going back, the present one is below it. */
let last = place;
/** True while the browser goes forward again, after a back that closed no page. */
let returning = false;
let shown: ShownPage | undefined;

/**
 * Entries at which the user followed links in a frame. Most browsers keep the frame's steps after it is
 * gone, and going back over them does nothing: so another entry is added above these.
 */
const worn = new Set<number>();

export const here = () => location.pathname + location.search;

/** How many of the entries below belong to no open page. */
let older = 0;

/** Whether entries are missing: each way back in the app needs one below. */
const isLow = () => !!shown && (shown.depth() > place - older || worn.has(place));

const countOlder = ({ depth }: ShownPage) => {
  older = Math.max(0, place - depth());
};

/** Writes the shown page into the browser's history: into the present entry, or a new one. */
export function follow() {
  if (!shown || returning) return;
  // Going home also leaves the pages from before a reload.
  if (shown.atTabs()) older = 0;
  // Browsers skip entries that a page adds before the user has touched it.
  const adds = isLow() && (navigator.userActivation?.hasBeenActive ?? true);
  if (adds) {
    place += 1;
    last = place;
    worn.delete(place);
  }
  history[adds ? 'pushState' : 'replaceState'](
    { place, start } satisfies Entry,
    '',
    shown.address(),
  );
}

function onPopState({ state: entry }: { state: Entry | null }) {
  if (!shown || entry?.place === undefined) return;
  const steps = place - entry.place;
  place = entry.place;
  const old = older > 0 && entry.start !== start;
  const elsewhere = here() !== shown.address();
  if (steps < 0) {
    if (elsewhere && !returning) shown.open(here(), 'push');
  } else if (!shown.depth()) {
    // Leaves the app: first to the app's own first entry, and from there out of it.
    return history.go(-place || -1);
  } else if (old && elsewhere) {
    // Pages from before a reload are only known by their address.
    shown.open(here(), 'replace');
    if (here() === shown.address()) countOlder(shown);
  } else if (old && place) {
    // Two entries of the same page: go on to the one before.
    return history.back();
  } else {
    for (let left = steps; left > 0 && shown.depth(); left--) shown.back();
  }
  returning = isLow() && place < last;
  if (returning) history.forward();
  else follow();
}

/** Keeps the browser's history in step with the app from now on. */
export function show(what: ShownPage) {
  shown = what;
  countOlder(what);
  follow();
  window.addEventListener('popstate', onPopState);
  window.addEventListener('click', follow, { capture: true, once: true });
  return () => window.removeEventListener('popstate', onPopState);
}

/** Called when a frame has opened another page. Call what it returns once the frame is gone. */
export function ledOn() {
  const at = place;
  return () => {
    if (place < at) return;
    worn.add(at);
    follow();
  };
}
