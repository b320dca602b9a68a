import {
  type Browser,
  type BrowserContext,
  type BrowserContextOptions,
  chromium,
  type Page,
} from 'playwright-core';
import { findBrowser } from '../scripts/lib/browser.mjs';
import type { Standin } from '../server/standin';
import { sessionFor } from '../test/session';

/** `slowMo`: milliseconds between two actions of its user. */
export const openBrowser = async (slowMo = 0) =>
  chromium.launch({
    slowMo,
    executablePath: await findBrowser(),
    args: ['--disable-quic', '--disable-background-networking', '--disable-component-update'],
  });

/** Opens a browser like that of a common phone, with empty storage. */
export async function openPhone(browser: Browser, options: BrowserContextOptions = {}) {
  const context = await browser.newContext({
    viewport: { width: 375, height: 812 },
    locale: 'zh-CN',
    hasTouch: true,
    isMobile: true,
    ...options,
  });
  // The compiler adds calls of this helper to functions, also to those that run in the page.
  await context.addInitScript('globalThis.__name = named => named');
  // Texts in a row don't shrink on phones, so a long one can push others off the page.
  await context.addInitScript(() => {
    addEventListener('DOMContentLoaded', () => {
      const style = document.createElement('style');
      style.textContent = ':where(#root [dir=auto]) { flex-shrink: 0; max-width: 100% }';
      document.head.append(style);
    });
  });
  // The development server would reload the page whenever a file is saved.
  await context.routeWebSocket(/./, () => {});
  if (process.env.BARS) await addBars(context);
  return context;
}

/** In pixels: the highest that phones have. */
const barHeights = { top: 44, bottom: 48 };

/** Covers the page's edges like a phone's system bars, which also take the taps there. */
async function addBars(context: BrowserContext) {
  context.on('page', async page => {
    const devtools = await context.newCDPSession(page);
    await devtools.send('Emulation.setSafeAreaInsetsOverride', { insets: barHeights });
  });
  await context.addInitScript(heights => {
    if (self !== top) return;
    for (const [side, height] of Object.entries(heights)) {
      const bar = document.createElement('div');
      bar.ariaLabel = `system bar (${side})`;
      bar.style.cssText = `position:fixed;${side}:0;height:${height}px;width:100%;z-index:9;background:#0003`;
      addEventListener('load', () => document.body.append(bar));
    }
  }, barHeights);
}

/** Signs an account in on all pages that are opened afterwards. */
export async function signIn(context: BrowserContext, standin: Standin, account?: string) {
  const value = JSON.stringify(await sessionFor(standin, account));
  await context.addInitScript(session => {
    // Sandboxed frames have no storage. What the app has stored since, also after signing out, stays.
    if (origin !== 'null' && !localStorage.getItem('userModel'))
      localStorage.setItem('userModel', session);
  }, JSON.stringify({ value }));
}

/** Opens a path of the app, and waits until the start picture no longer covers it. */
export async function openPath(page: Page, path: string) {
  await page.goto(path);
  await page.locator('#welcome-animation').waitFor({ state: 'hidden' });
  await page.locator('#root img[src*=launch_image]').waitFor({ state: 'detached' });
}

/** Returns a function that waits until the page has had no open requests for `quietTime` ms. */
export function trackRequests(page: Page, quietTime = 400) {
  let pending = 0;
  let lastChange = Date.now();
  const count = (change: number) => () => {
    pending += change;
    lastChange = Date.now();
  };
  page.on('request', count(1));
  page.on('requestfinished', count(-1));
  page.on('requestfailed', count(-1));
  return async () => {
    lastChange = Date.now();
    const deadline = lastChange + 60_000;
    while ((pending > 0 || Date.now() - lastChange < quietTime) && Date.now() < deadline)
      await page.waitForTimeout(50);
  };
}
