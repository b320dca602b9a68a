import type { Page } from 'playwright-core';
import { quickUser } from './slowConnection';

const recipient = '王芳 13900000000 山东省青岛市崂山区中韩街道云岭路18号';

/** Has an order delivered to an end user, whose address is pasted as one text. */
export async function deliverToUser(page: Page, { see, tap } = quickUser) {
  await tap(page.getByRole('radio', { name: '直配到用户' }));
  await page.getByLabel('智能地址识别').fill(recipient);
  await tap(page.getByRole('button', { name: '识别', exact: true }));
  await see(page.getByText('山东省 青岛市 崂山区 中韩街道'));
}
