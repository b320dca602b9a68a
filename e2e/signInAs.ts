import type { Page } from 'playwright-core';

export const password = 'Lanyue@2024';

/** Fills in the sign-in page and submits it. */
export async function signInAs(page: Page, account: string, secret = password) {
  await page.getByPlaceholder('账号/手机号', { exact: true }).fill(account);
  await page.getByPlaceholder('密码', { exact: true }).fill(secret);
  const agreement = page.getByRole('checkbox', { name: '我已阅读并同意' });
  if (!(await agreement.isChecked())) await agreement.tap();
  await page.getByRole('button', { name: '登录', exact: true }).tap();
}
