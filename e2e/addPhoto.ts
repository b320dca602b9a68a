import type { Page } from 'playwright-core';

const drawing = Buffer.from('<svg xmlns="http://www.w3.org/2000/svg" width="9" height="9"/>');
export const photo = { name: 'store.svg', mimeType: 'image/svg+xml', buffer: drawing };

/** The nth place for a photo gets one, and says that there is room for more. */
export async function addPhoto(page: Page, stored: number) {
  const choosing = page.waitForEvent('filechooser');
  await page.getByText('上传图片').first().tap();
  await (await choosing).setFiles(photo);
  await page.getByText('可再添加2张').nth(stored).waitFor();
}
