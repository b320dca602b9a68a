/** What the browser's back and forward buttons have to do with. */
interface ShownPage {
  address: () => string;
  /** How often back can be pressed before it leads out of the app. */
  depth: () => number;
  back: () => void;
  /** Shows what an address names: above what is there, or in its place. */
  open: (address: string, how: 'push' | 'replace') => void;
}

interface Entry {
  /** How many entries of the app stand below it. */
  place: number;
  /** When the app was started that wrote it. */
  start: number;
}

const { history, location, navigator } = window;
const start = Date.now();
if (history.state?.place === undefined)
  history.replaceState({ place: 0, start } satisfies Entry, '');
let place: number = history.state.place;
/** The last entry that was added: back has left those above the present one. */
let last = place;
/** After a back that closed no page the browser is on its way forward again. */
let returning = false;
let shown: ShownPage | undefined;

/**
 * Entries on which a frame was led on. Most browsers keep the frame's steps when it is gone, and going
 * back over them does nothing: nobody is left standing there.
 */
const worn = new Set<number>();

/** The browser's address. */
export const here = () => location.pathname + location.search;

/** How many entries below are older than the pages that stand on each other now. */
let older = 0;

/** There must be as many entries below as there are ways back. */
const isLow = () => !!shown && (shown.depth() > place - older || worn.has(place));

const countOlder = ({ depth }: ShownPage) => {
  older = Math.max(0, place - depth());
};

/** Lets the browser's entry say what is shown, or adds one. */
export function follow() {
  if (!shown || returning) return;
  // Browsers skip entries that a page adds before anybody has touched it.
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
  const old = entry.start !== start;
  const elsewhere = here() !== shown.address();
  if (steps < 0) {
    if (elsewhere && !returning) shown.open(here(), 'push');
  } else if (!shown.depth()) {
    // Out of the app; or to its first entry, from where it goes on.
    return history.go(-place || -1);
  } else if (old && elsewhere) {
    // What stood below before the app was loaded anew is only known by its address.
    shown.open(here(), 'replace');
    if (here() === shown.address()) countOlder(shown);
  } else if (old && place) {
    // The same page twice: the press means the one before.
    return history.back();
  } else {
    for (let left = steps; left > 0 && shown.depth(); left--) shown.back();
  }
  returning = isLow() && place < last;
  if (returning) history.forward();
  else follow();
}

/** Tells what is shown from now on. */
export function show(what: ShownPage) {
  shown = what;
  countOlder(what);
  follow();
  window.addEventListener('popstate', onPopState);
  window.addEventListener('click', follow, { capture: true, once: true });
  return () => window.removeEventListener('popstate', onPopState);
}

/** A frame was led on. What comes back is called once it is gone. */
export function ledOn() {
  const at = place;
  return () => {
    if (place < at) return;
    worn.add(at);
    follow();
  };
}
