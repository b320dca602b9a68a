import type { Page } from 'playwright-core';

/** Runs in the page. Returns what a user would complain about, or "busy" while something is loading. */
function visibleFault(): string | undefined {
  const headerHeight = 60;
  const elements = [...document.querySelectorAll<HTMLElement>('#root *')].filter(
    element =>
      element.checkVisibility({ visibilityProperty: true, opacityProperty: true }) &&
      element.getBoundingClientRect().bottom > headerHeight,
  );
  // A list with more rows always has a spinner below them, usually outside the window.
  const isInWindow = (element: HTMLElement) => element.getBoundingClientRect().top < innerHeight;
  if (elements.some(element => element.role === 'progressbar' && isInWindow(element)))
    return 'busy';

  const texts = elements.filter(element =>
    [...element.childNodes].some(node => node.nodeType === 3),
  );
  const retryIndex = texts.findIndex(element => element.textContent === '点击重试');
  if (retryIndex >= 0) return `says "${texts[retryIndex - 1]?.textContent}"`;
  if (
    !texts.length &&
    !elements.some(element => element.matches('svg, img, canvas, video, iframe, input'))
  )
    return 'is blank';

  /** Contents of tables and carousels may be wider than the window. */
  const isInScroller = (element: HTMLElement | null): boolean => {
    if (!element) return false;
    const { overflowX, transform } = getComputedStyle(element);
    const isTranslated = transform !== 'none' && new DOMMatrix(transform).m41 !== 0;
    return isTranslated || /auto|scroll/.test(overflowX) || isInScroller(element.parentElement);
  };
  for (const element of texts) {
    const { left, right } = element.getBoundingClientRect();
    if ((left < -1 || right > innerWidth + 1) && !isInScroller(element))
      return `is wider than the phone at "${element.textContent}"`;
  }
}

/** Milliseconds after which a fault counts. Before, the page may still be rendering. */
const minDuration = 5000;
/** How often a fault must be found in a row. On a slow computer, the time alone isn't enough. */
const minLooks = 8;

/** Returns the fault that `findFault` finds on the page, if it lasts. Waits with `untilIdle` before each look. */
export async function faultOnPage(
  page: Page,
  untilIdle: () => Promise<void>,
  findFault = visibleFault,
) {
  let fault: string | undefined;
  let firstSeen = { looks: 0, time: 0 };
  const deadline = Date.now() + 30_000;
  for (let looks = 0; looks < 2 * minLooks || Date.now() < deadline; looks++) {
    await untilIdle();
    const previousFault = fault;
    // `evaluate` may fail while a frame is loading.
    fault = await page.evaluate(findFault).catch(() => 'busy');
    if (!fault) return;
    if (fault !== previousFault) firstSeen = { looks, time: Date.now() };
    const isLasting =
      looks - firstSeen.looks > minLooks && Date.now() - firstSeen.time > minDuration;
    if (isLasting && fault !== 'busy') return fault;
  }
  return fault === 'busy' ? 'loads without an end' : fault;
}
