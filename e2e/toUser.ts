import type { Page } from 'playwright-core';

const user = '王芳 13900000000 山东省青岛市崂山区中韩街道云岭路18号';

/** Has an order brought to somebody's door, whose address was copied from a chat. */
export async function bringToUser(page: Page) {
  await page.getByRole('radio', { name: '直配到用户' }).tap();
  await page.getByLabel('智能地址识别').fill(user);
  await page.getByRole('button', { name: '识别', exact: true }).tap();
  await page.getByText('山东省 青岛市 崂山区 中韩街道').waitFor();
}
