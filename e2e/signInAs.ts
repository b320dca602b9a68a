import type { Page } from 'playwright-core';

export const password = 'Lanyue@2024';

/** Everything that the sign-in page asks for at first. */
export async function signInAs(page: Page, account: string, secret = password) {
  await page.getByPlaceholder('账号/手机号', { exact: true }).fill(account);
  await page.getByPlaceholder('密码', { exact: true }).fill(secret);
  const agreed = page.getByRole('checkbox', { name: '我已阅读并同意' });
  if (!(await agreed.isChecked())) await agreed.tap();
  await page.getByRole('button', { name: '登录', exact: true }).tap();
}
