import type { Browser, BrowserContext, Page } from 'playwright-core';
import { openPhone } from '../e2e/browser';

export interface Conditions {
  /** How many times slower than this machine. */
  slower: number;
  /** Bytes a second. */
  network: number;
  /** Milliseconds for a request to get there and back. */
  latency: number;
}

export type Prepare = (context: BrowserContext) => Promise<void>;

export async function openPage(
  browser: Browser,
  { slower, network, latency }: Conditions,
  prepare?: Prepare,
) {
  const context = await openPhone(browser);
  context.setDefaultTimeout(120_000);
  await prepare?.(context);
  const page = await context.newPage();
  const devtools = await context.newCDPSession(page);
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: slower });
  await devtools.send('Network.emulateNetworkConditions', {
    offline: false,
    latency,
    downloadThroughput: network,
    uploadThroughput: network,
  });
  return page;
}

export const middle = (values: number[]) => values.sort((a, b) => a - b)[values.length >> 1] ?? 0;

/** Writes to the page's console when its first screen is drawn, and when the start picture is gone. */
function watchStart() {
  const text = () => document.getElementById('root')?.textContent.trim();
  /** Is there something without a word over the whole window? */
  const covered = () => {
    let top = document.elementFromPoint(innerWidth / 2, innerHeight / 2);
    while (top?.parentElement && !top.parentElement.textContent.trim()) top = top.parentElement;
    return !top?.textContent.trim() && (top?.clientHeight ?? 0) >= innerHeight;
  };
  let drawn = false;
  const look = () => {
    if (!drawn && text()) {
      drawn = true;
      console.debug('drawn', performance.now());
    }
    // Looking for it lays out the page, so not before there is one.
    if (drawn && !covered()) console.debug('usable', performance.now());
    else requestAnimationFrame(look);
  };
  requestAnimationFrame(look);
}

/**
 * Milliseconds from opening the page to a moment that it tells by itself. To ask it would put the
 * tool's own program into the page, which runs before the app's first screen.
 */
async function moment(page: Page, name: 'drawn' | 'usable') {
  const told = await page.waitForEvent('console', message => message.text().startsWith(name));
  return Number(told.text().split(' ')[1]);
}

/** Milliseconds from opening the page to its first screen: drawn, and no longer covered. */
export async function start(browser: Browser, url: string, on: Conditions, prepare?: Prepare) {
  const page = await openPage(browser, on, prepare);
  await page.addInitScript(watchStart);
  const moments = Promise.all([moment(page, 'drawn'), moment(page, 'usable')]);
  await page.goto(url);
  const [drawn, usable] = await moments;
  await page.context().close();
  return { drawn, usable };
}

type Coverage = Awaited<ReturnType<Page['coverage']['stopJSCoverage']>>;

/** Characters of the scripts, and of those the functions and branches that really ran. */
const sum = (scripts: Coverage) => {
  let loaded = 0;
  let ran = 0;
  for (const { source = '', functions } of scripts) {
    const used = new Uint8Array(source.length);
    // Inner ranges come after the outer ones that they correct.
    for (const { ranges } of functions)
      for (const { startOffset, endOffset, count } of ranges)
        used.fill(count ? 1 : 0, startOffset, endOffset);
    loaded += source.length;
    ran += used.reduce((all, one) => all + one, 0);
  }
  return { loaded, ran };
};

/** How much JavaScript the first screen takes. */
export async function scripts(browser: Browser, url: string, on: Conditions, prepare?: Prepare) {
  const page = await openPage(browser, on, prepare);
  await page.addInitScript(watchStart);
  await page.coverage.startJSCoverage();
  const drawn = moment(page, 'drawn');
  await page.goto(url);
  await drawn;
  const covered = sum(await page.coverage.stopJSCoverage());
  await page.context().close();
  return covered;
}

/** Runs in the page: flings the list for a while, and watches every frame on the way. */
async function fling() {
  const list = [...document.querySelectorAll<HTMLElement>('#root *')].find(
    element =>
      element.scrollHeight > element.clientHeight &&
      /auto|scroll/.test(getComputedStyle(element).overflowY),
  );
  if (!list) throw new Error('No long list on the page');
  const frame = () => new Promise<number>(requestAnimationFrame);
  let slowest = 0;
  let rows = 0;
  let last = await frame();
  for (let at = 0; at < 300; at++) {
    list.scrollTop += 100;
    const now = await frame();
    slowest = Math.max(slowest, now - last);
    last = now;
    rows = Math.max(rows, list.querySelectorAll('img').length);
  }
  return { slowest, rows };
}

/** The frames of a fling through a long list, and the highest number of rows in the page. */
export async function scroll(browser: Browser, url: string, on: Conditions) {
  const page = await openPage(browser, on);
  await page.goto(url);
  await page.getByText('KFR-0GW').waitFor();
  const seen = await page.evaluate(fling);
  await page.context().close();
  return seen;
}
