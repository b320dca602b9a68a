import assert from 'node:assert/strict';
import type { Locator } from 'playwright-core';

/** A slow double tap. Something new may have appeared there before the second tap. */
export async function tapTwice(target: Locator, delay = 250) {
  const page = target.page();
  await target.tap({ trial: true });
  const box = await target.boundingBox();
  assert.ok(box);
  const tap = () => page.touchscreen.tap(box.x + box.width / 2, box.y + box.height / 2);
  // On a slow phone the second tap comes while the first is still being handled.
  await Promise.all([tap(), page.waitForTimeout(delay).then(tap)]);
}
