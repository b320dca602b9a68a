import type { Locator, Page, Request, Route } from 'playwright-core';
import { trackRequests } from './browser';

/** Milliseconds for which the page must be idle before its requests pass. */
const quietTime = 300;

/** In ms: a busy computer may take long. */
const timeout = 120_000;

/** Users don't wait for pictures. */
const isAwaited = (request: Request) => /xhr|fetch|script/.test(request.resourceType());

/** Both functions wait until the element is visible. */
export interface User {
  see: (target: Locator) => Promise<unknown>;
  tap: (target: Locator) => Promise<unknown>;
}

/** A user without a slow connection. */
export const quickUser: User = { see: target => target.waitFor(), tap: target => target.tap() };

/**
 * A user with a very slow connection. The page's requests are held until the user has to wait for one of
 * them, and then pass together. `roundTrips` counts how often that happens, which doesn't depend on the
 * computer's speed. Starts when `startElement` is visible.
 */
export async function slowConnection(page: Page, startElement: Locator) {
  await startElement.waitFor();
  // Waits for data that the app preloads.
  await trackRequests(page, 1500)();
  let heldRoutes: Route[] = [];
  let roundTrips = 0;
  let lastActivity = Date.now();
  const markActivity = () => {
    lastActivity = Date.now();
  };
  page.on('request', markActivity);
  page.on('requestfinished', markActivity);
  await page.route(/./, route =>
    isAwaited(route.request()) ? void heldRoutes.push(route) : route.fallback(),
  );

  /** True once the page has rendered the last answers and sent all requests that follow from them. */
  async function isIdle() {
    await page.evaluate(() => new Promise(done => requestIdleCallback(done)));
    return Date.now() - lastActivity > quietTime;
  }

  async function releaseRequests() {
    roundTrips += 1;
    const releasedRoutes = heldRoutes;
    heldRoutes = [];
    await Promise.all(
      releasedRoutes.map(async route => {
        await route.continue();
        await (await route.request().response())?.finished();
      }),
    );
  }

  async function waitUntil(isDone: () => Promise<boolean>) {
    const deadline = Date.now() + timeout;
    while (Date.now() < deadline) {
      if (await isDone()) return;
      if (heldRoutes.length && (await isIdle()) && !(await isDone())) await releaseRequests();
      await page.waitForTimeout(30);
    }
    throw new Error('The user waited in vain');
  }

  const see = (target: Locator) => waitUntil(() => target.isVisible());
  const user: User = {
    see,
    async tap(target) {
      await see(target);
      // A disabled element may be waiting for an answer. The trial taps press nothing.
      await waitUntil(() =>
        target.tap({ trial: true, timeout: 1500 }).then(
          () => true,
          () => false,
        ),
      );
      await target.tap();
      markActivity();
    },
  };
  return { ...user, roundTrips: () => roundTrips };
}
