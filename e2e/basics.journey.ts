import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { journey } from './journey';

async function signInAs(page: Page, account: string) {
  await page.getByPlaceholder('账号/手机号').fill(account);
  await page.getByPlaceholder('密码').fill('Lanyue@2024');
  await page.getByRole('checkbox', { name: '我已阅读并同意' }).tap();
  await page.getByRole('button', { name: '登录', exact: true }).tap();
}

journey('basics: two browser tabs can have different accounts', async ({ page, open, signIn }) => {
  await signIn('demo');
  await open('/MainTab/me');
  await page.getByText('周海', { exact: true }).waitFor();

  const otherTab = await page.context().newPage();
  await otherTab.goto('/Login');
  await signInAs(otherTab, 'agent');
  await otherTab.getByRole('tab', { name: '首页' }).waitFor();
  await page.reload();
  await page.getByText('周海', { exact: true }).waitFor();
});

journey('basics: a long list stays in place when more rows fail to load', async tools => {
  const { page, standin, open, signIn } = tools;
  const { world } = standin;
  const movement = world.movements.find(({ customerId }) => customerId === 501);
  assert.ok(movement);
  // More rows than the first request loads.
  for (let count = 0; count < 50; count++)
    world.movements.unshift({ ...movement, id: world.nextId() });
  await signIn();
  await open('/InventoryLog');
  const rows = page.getByTestId('rows').last();
  const timestamps = rows.getByText(/^20\d\d-\d\d-\d\d /);
  await timestamps.first().waitFor();
  standin.faults.add({ on: 'findAllInventoryLog', refuse: '网络繁忙', times: 1 });
  const scroll = (top: number) =>
    rows.evaluate((list, to) => {
      list.scrollTop = to;
    }, top);
  const errorMessage = page.getByText('网络繁忙');
  // On a slow computer the list may still be growing, so its end moves down.
  for (let tries = 0; tries < 100 && !(await errorMessage.isVisible()); tries++)
    await Promise.all([scroll(10_000), page.waitForTimeout(100)]);
  await errorMessage.tap();
  await timestamps.nth(10).waitFor();
  assert.ok(await rows.evaluate(list => list.scrollTop > 300));

  await scroll(0);
  const devtools = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', y?: number) =>
    devtools.send('Input.dispatchTouchEvent', { type, touchPoints: y ? [{ x: 180, y }] : [] });
  await touch('touchStart', 200);
  for (let y = 220; y <= 400; y += 20) await touch('touchMove', y);
  await Promise.all([page.waitForResponse(/findAllInventoryLog/), touch('touchEnd')]);

  // If the first rows don't fill the window, more are loaded without scrolling.
  await page.setViewportSize({ width: 800, height: 3200 });
  await page.reload();
  await timestamps.nth(10).waitFor();
});
