import type { Page } from 'playwright-core';
import { retryUntil } from './retryUntil';

/** Seals a statement on the sealing service's page, which may miss the first click while it loads. */
export async function sealStatement(page: Page) {
  const service = page.frameLocator('iframe');
  await retryUntil(page, service.getByText('已签章'), () =>
    service.getByText('确认签章').click({ timeout: 5000 }),
  );
}
