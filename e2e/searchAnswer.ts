import type { Page } from 'playwright-core';

/**
 * Waits for the answer to a search. Call this before typing, and await it before tapping a row: a tap while the
 * rows change hits nothing.
 */
export async function searchAnswer(page: Page, text: string) {
  const response = await page.waitForResponse(answer =>
    `${answer.url()} ${answer.request().postData()}`.includes(text),
  );
  await response.finished();
}
