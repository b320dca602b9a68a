import type { Browser, BrowserContext, Page } from 'playwright-core';
import { openPhone } from '../e2e/browser';

export interface Conditions {
  /** How many times slower than this machine the processor is. */
  cpuSlowdown: number;
  /** -1: unlimited. */
  bytesPerSecond: number;
  /** Milliseconds from a request to the first byte of its answer. */
  latency: number;
}

export type Prepare = (context: BrowserContext) => Promise<void>;

export async function openPage(
  browser: Browser,
  { cpuSlowdown, bytesPerSecond, latency }: Conditions,
  prepare?: Prepare,
) {
  const context = await openPhone(browser);
  context.setDefaultTimeout(120_000);
  await prepare?.(context);
  const page = await context.newPage();
  const devtools = await context.newCDPSession(page);
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: cpuSlowdown });
  await devtools.send('Network.emulateNetworkConditions', {
    offline: false,
    latency,
    downloadThroughput: bytesPerSecond,
    uploadThroughput: bytesPerSecond,
  });
  return page;
}

export const median = (values: number[]) => values.sort((a, b) => a - b)[values.length >> 1] ?? 0;

/** Runs in the page: logs when the first screen is drawn, and when the start picture is gone. */
function watchStart() {
  const rootText = () => document.getElementById('root')?.textContent.trim();
  /** Whether an element without text covers the whole window. */
  const isCovered = () => {
    let element = document.elementFromPoint(innerWidth / 2, innerHeight / 2);
    while (element?.parentElement && !element.parentElement.textContent.trim())
      element = element.parentElement;
    return !element?.textContent.trim() && (element?.clientHeight ?? 0) >= innerHeight;
  };
  let drawn = false;
  const check = () => {
    if (!drawn && rootText()) {
      drawn = true;
      console.debug('drawn', performance.now());
    }
    // `isCovered` makes the browser lay out the page, so it is only called once the page is drawn.
    if (drawn && !isCovered()) console.debug('usable', performance.now());
    else requestAnimationFrame(check);
  };
  requestAnimationFrame(check);
}

/**
 * Milliseconds from opening the page to an event that `watchStart` logs. Polling the page instead would run
 * Playwright's own scripts in it, before the first screen.
 */
async function timeOf(page: Page, name: 'drawn' | 'usable') {
  const message = await page.waitForEvent('console', message => message.text().startsWith(name));
  return Number(message.text().split(' ')[1]);
}

/** Milliseconds from opening the page until the first screen is drawn, and until it is no longer covered. */
export async function measureStart(
  browser: Browser,
  url: string,
  conditions: Conditions,
  prepare?: Prepare,
) {
  const page = await openPage(browser, conditions, prepare);
  await page.addInitScript(watchStart);
  const times = Promise.all([timeOf(page, 'drawn'), timeOf(page, 'usable')]);
  await page.goto(url);
  const [drawn, usable] = await times;
  await page.context().close();
  return { drawn, usable };
}

type Coverage = Awaited<ReturnType<Page['coverage']['stopJSCoverage']>>;

/** Counts the characters of all loaded scripts, and of the functions and branches that ran. */
const sumCoverage = (scripts: Coverage) => {
  let loadedCharacters = 0;
  let ran = 0;
  for (const { source = '', functions } of scripts) {
    const usedCharacters = new Uint8Array(source.length);
    // Inner ranges come after the outer ones that they correct.
    for (const { ranges } of functions)
      for (const { startOffset, endOffset, count } of ranges)
        usedCharacters.fill(count ? 1 : 0, startOffset, endOffset);
    loadedCharacters += source.length;
    ran += usedCharacters.reduce((total, count) => total + count, 0);
  }
  return { loaded: loadedCharacters, ran };
};

/** How much JavaScript is loaded and run before the first screen. */
export async function measureScripts(
  browser: Browser,
  url: string,
  conditions: Conditions,
  prepare?: Prepare,
) {
  const page = await openPage(browser, conditions, prepare);
  await page.addInitScript(watchStart);
  await page.coverage.startJSCoverage();
  const drawn = timeOf(page, 'drawn');
  await page.goto(url);
  await drawn;
  const coverage = sumCoverage(await page.coverage.stopJSCoverage());
  await page.context().close();
  return coverage;
}

/** Runs in the page: scrolls the list fast, and measures every frame. */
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
  let previous = await frame();
  for (let step = 0; step < 300; step++) {
    list.scrollTop += 100;
    const time = await frame();
    slowest = Math.max(slowest, time - previous);
    previous = time;
    rows = Math.max(rows, list.querySelectorAll('img').length);
  }
  return { slowest, rows };
}

/** Scrolls through a long list; returns the slowest frame in ms, and the highest number of mounted rows. */
export async function measureScrolling(browser: Browser, url: string, conditions: Conditions) {
  const page = await openPage(browser, conditions);
  await page.goto(url);
  await page.getByText('KFR-0GW').waitFor();
  const result = await page.evaluate(fling);
  await page.context().close();
  return result;
}
