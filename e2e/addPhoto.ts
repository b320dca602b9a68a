import type { Page } from 'playwright-core';

const svg = Buffer.from('<svg xmlns="http://www.w3.org/2000/svg" width="9" height="9"/>');
export const photo = { name: 'store.svg', mimeType: 'image/svg+xml', buffer: svg };

/** Adds a photo to the first upload field without one. `index`: the number of fields with photos. */
export async function addPhoto(page: Page, index: number) {
  const fileChooser = page.waitForEvent('filechooser');
  await page.getByText('上传图片').first().tap();
  await (await fileChooser).setFiles(photo);
  await page.getByText('可再添加2张').nth(index).waitFor();
}
