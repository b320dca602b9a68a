import { closeUppermost, uppermost } from './uppermost';

/** In the state of the entry below the first page. */
const outside = 'outside';

const { history } = window;
const go = history.go.bind(history);
/** Steps that the app takes by itself, as after a press on a page's own back button. */
let own = 0;
history.go = steps => {
  own += 1;
  go(steps);
};

/** The browser has gone back, and is on its way forward again. */
let returning = false;

/**
 * A browser tells of its back button once it has gone back. With a popup open it is sent forward
 * again, and once it is there the popup closes in place of the page.
 */
function onPopState(event: PopStateEvent) {
  if (own) {
    own -= 1;
  } else if (uppermost()) {
    event.stopImmediatePropagation();
    returning = !returning;
    if (returning) go(1);
    else closeUppermost();
  } else {
    returning = false;
    if (!history.state?.[outside]) return;
    event.stopImmediatePropagation();
    history.replaceState({ ...history.state, [outside]: false }, '');
    history.back();
  }
}
// A window's listeners are called in their order: this one has to come before the router's.
window.addEventListener('popstate', onPopState);

/** Below the first page there is only another site: a step within the app is put between them. */
export function stayInside() {
  const { navigation } = window;
  const place = navigation?.currentEntry?.index;
  if (place === undefined || navigation.entries()[place - 1]?.sameDocument) return;
  const { state } = history;
  history.replaceState({ ...state, [outside]: true }, '');
  history.pushState(state, '');
}
