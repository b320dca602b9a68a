import type { Locator, Page, Request, Route } from 'playwright-core';
import { calmOf } from './browser';

/** For so long the page stirs no more before its requests pass. */
const rest = 300;

/** For so long a user waits for one thing; a busy machine takes its time. */
const patience = 120_000;

/** Users don't wait for pictures. */
const isAwaited = (request: Request) => /xhr|fetch|script/.test(request.resourceType());

/** What a user does on a page. */
export interface User {
  see: (what: Locator) => Promise<unknown>;
  tap: (what: Locator) => Promise<unknown>;
}

/** One whose line is as quick as the machine. */
export const quickUser: User = { see: what => what.waitFor(), tap: what => what.tap() };

/**
 * A user whose line is so slow that nothing else counts. Requests pass only while the user waits, and
 * then together: so many times in a row as `waits` tells, however busy the machine is. It begins once
 * `from` is shown.
 */
export async function slowLine(page: Page, from: Locator) {
  await from.waitFor();
  // What the app fetches ahead by itself has come, too.
  await calmOf(page, 1500)();
  let held: Route[] = [];
  let waits = 0;
  let stirred = Date.now();
  const stir = () => {
    stirred = Date.now();
  };
  page.on('request', stir);
  page.on('requestfinished', stir);
  await page.route(/./, route =>
    isAwaited(route.request()) ? void held.push(route) : route.fallback(),
  );

  /** What was answered is drawn, and what follows from it is asked. */
  async function isCalm() {
    await page.evaluate(() => new Promise(done => requestIdleCallback(done)));
    return Date.now() - stirred > rest;
  }

  async function pass() {
    waits += 1;
    const passing = held;
    held = [];
    await Promise.all(
      passing.map(async route => {
        await route.continue();
        await (await route.request().response())?.finished();
      }),
    );
  }

  async function until(isDone: () => Promise<boolean>) {
    const end = Date.now() + patience;
    while (Date.now() < end) {
      if (await isDone()) return;
      if (held.length && (await isCalm()) && !(await isDone())) await pass();
      await page.waitForTimeout(30);
    }
    throw new Error('What the user waits for never came');
  }

  const see = (what: Locator) => until(() => what.isVisible());
  const user: User = {
    see,
    async tap(what) {
      await see(what);
      // What is not ready yet waits for an answer, too. Only the tap itself is never tried twice.
      await until(() =>
        what.tap({ trial: true, timeout: 1500 }).then(
          () => true,
          () => false,
        ),
      );
      await what.tap();
      stir();
    },
  };
  return { ...user, waits: () => waits };
}
