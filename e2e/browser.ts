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

/** `slowMo`: how long its user rests after each tap, in milliseconds. */
export const openBrowser = async (slowMo = 0) =>
  chromium.launch({
    slowMo,
    executablePath: await findBrowser(),
    args: ['--disable-quic', '--disable-background-networking', '--disable-component-update'],
  });

/** A browser as the phone that most shop people hold has it, and as empty as after its purchase. */
export async function openPhone(browser: Browser, options: BrowserContextOptions = {}) {
  const context = await browser.newContext({
    viewport: { width: 375, height: 812 },
    locale: 'zh-CN',
    hasTouch: true,
    isMobile: true,
    ...options,
  });
  // Functions that are sent into a page call this helper of the compiler.
  await context.addInitScript('globalThis.__name = named => named');
  // The development server would reload the page whenever a file is saved.
  await context.routeWebSocket(/./, () => {});
  if (process.env.BARS) await addBars(context);
  return context;
}

/** As high as phones have them at most. */
const bars = { top: 44, bottom: 48 };

/** The system's own bars, over the pages: they hide what lies behind them, and take its taps. */
async function addBars(context: BrowserContext) {
  context.on('page', async page => {
    const devtools = await context.newCDPSession(page);
    await devtools.send('Emulation.setSafeAreaInsetsOverride', { insets: bars });
  });
  await context.addInitScript(heights => {
    if (self !== top) return;
    for (const [side, height] of Object.entries(heights)) {
      const bar = document.createElement('div');
      bar.ariaLabel = `system bar (${side})`;
      bar.style.cssText = `position:fixed;${side}:0;height:${height}px;width:100%;z-index:9;background:#0003`;
      addEventListener('load', () => document.body.append(bar));
    }
  }, bars);
}

/** Lets the pages opened from now on find an account signed in. */
export async function signIn(context: BrowserContext, standin: Standin, account?: string) {
  const value = JSON.stringify(await sessionFor(standin, account));
  await context.addInitScript(kept => {
    // Frames of other sites have no storage here. A later session, or its end, is kept.
    if (origin !== 'null' && !localStorage.getItem('userModel'))
      localStorage.setItem('userModel', kept);
  }, JSON.stringify({ value }));
}

/** Opens a path of the app. Behind the start picture nothing can be looked at, nor tapped by its place. */
export async function openPath(page: Page, path: string) {
  await page.goto(path);
  await page.locator('#welcome-animation').waitFor({ state: 'hidden' });
  await page.locator('#root img[src*=launch_image]').waitFor({ state: 'detached' });
}

/** Gives a function that waits until the page has asked for nothing for a while. */
export function calmOf(page: Page, rest = 400) {
  let open = 0;
  let last = Date.now();
  const count = (change: number) => () => {
    open += change;
    last = Date.now();
  };
  page.on('request', count(1));
  page.on('requestfinished', count(-1));
  page.on('requestfailed', count(-1));
  return async () => {
    last = Date.now();
    const end = last + 60_000;
    while ((open > 0 || Date.now() - last < rest) && Date.now() < end)
      await page.waitForTimeout(50);
  };
}
