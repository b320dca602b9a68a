import type { Page } from 'playwright-core';
import { retryUntil } from './retryUntil';

/** Seals the statement that the sealing service shows. Its page may be too new to feel the first click. */
export async function sealStatement(page: Page) {
  const service = page.frameLocator('iframe');
  await retryUntil(page, service.getByText('已签章'), () =>
    service.getByText('确认签章').click({ timeout: 700 }),
  );
}
