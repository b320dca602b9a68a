import type { Page } from 'playwright-core';

/** Runs in the page: what a user would complain about; "busy" while something is loading. */
function visibleFault(): string | undefined {
  const header = 60;
  const parts = [...document.querySelectorAll<HTMLElement>('#root *')].filter(
    part =>
      part.checkVisibility({ visibilityProperty: true, opacityProperty: true }) &&
      part.getBoundingClientRect().bottom > header,
  );
  // A list spins below its rows while there are more of them.
  const isSeen = (part: HTMLElement) => part.getBoundingClientRect().top < innerHeight;
  if (parts.some(part => part.role === 'progressbar' && isSeen(part))) return 'busy';

  const texts = parts.filter(part => [...part.childNodes].some(node => node.nodeType === 3));
  const retry = texts.findIndex(part => part.textContent === '点击重试');
  if (retry >= 0) return `says "${texts[retry - 1]?.textContent}"`;
  if (!texts.length && !parts.some(part => part.matches('svg, img, canvas, video, iframe, input')))
    return 'is blank';

  /** Tables and carousels are wider than what is seen of them. */
  const slides = (part: HTMLElement | null): boolean => {
    if (!part) return false;
    const { overflowX, transform } = getComputedStyle(part);
    const moved = transform !== 'none' && new DOMMatrix(transform).m41 !== 0;
    return moved || /auto|scroll/.test(overflowX) || slides(part.parentElement);
  };
  for (const part of texts) {
    const { left, right } = part.getBoundingClientRect();
    if ((left < -1 || right > innerWidth + 1) && !slides(part))
      return `is wider than the phone at "${part.textContent}"`;
  }
}

/** A page may be caught while it is being drawn; what it lacks for longer is missed by its user, too. */
const patience = 5000;
/** A page is looked at this often before it fails: maybe only the machine is slow. */
const fair = 8;

/**
 * What a user would complain about on the page, or what another `look` finds, once the page is `calm`;
 * nothing if all is well.
 */
export async function faultOnPage(page: Page, calm: () => Promise<void>, look = visibleFault) {
  let found: string | undefined;
  let since = { looks: 0, time: 0 };
  const end = Date.now() + 30_000;
  for (let looks = 0; looks < 2 * fair || Date.now() < end; looks++) {
    await calm();
    const before = found;
    // Pages with frames of others can't always answer at once.
    found = await page.evaluate(look).catch(() => 'busy');
    if (!found) return;
    if (found !== before) since = { looks, time: Date.now() };
    const stands = looks - since.looks > fair && Date.now() - since.time > patience;
    if (stands && found !== 'busy') return found;
  }
  return found === 'busy' ? 'loads without an end' : found;
}
