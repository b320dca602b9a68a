import type { Locator, Page } from 'playwright-core';

/** Repeats `steps`, and presses retry buttons, until `goal` is visible. */
export async function retryUntil(page: Page, goal: Locator, ...steps: (() => Promise<unknown>)[]) {
  const retry = page.getByText(/(点击重试|^知道了)$/).last();
  for (let tries = 0; tries < 60; tries++) {
    if (await goal.isVisible()) return;
    if (await retry.isVisible()) await retry.tap({ timeout: 700 }).catch(() => {});
    else for (const step of steps) await step().catch(() => {});
    await goal.waitFor({ timeout: 700 }).catch(() => {});
  }
  throw new Error('The goal was never reached');
}
