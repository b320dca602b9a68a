import type { Page } from 'playwright-core';

/** Users read what is new before they tap the same place again. Buttons that send ignore quicker taps. */
export const readFirst = (page: Page) => page.waitForTimeout(1300);
