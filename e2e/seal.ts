import type { Page } from 'playwright-core';
import { persist } from './persist';

/** Seals the statement that the sealing service shows. Its page may be too new to feel the first click. */
export async function seal(page: Page) {
  const service = page.frameLocator('iframe');
  await persist(page, service.getByText('已签章'), () =>
    service.getByText('确认签章').click({ timeout: 700 }),
  );
}
