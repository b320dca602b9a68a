import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { journey } from './journey';

async function signInAs(page: Page, account: string) {
  await page.getByPlaceholder('账号/手机号').fill(account);
  await page.getByPlaceholder('密码').fill('Lanyue@2024');
  await page.getByRole('checkbox', { name: '我已阅读并同意' }).tap();
  await page.getByRole('button', { name: '登录', exact: true }).tap();
}

journey('two tabs of a browser hold two accounts', async ({ page, open, signIn }) => {
  await signIn('demo');
  await open('/MainTab/me');
  await page.getByText('周海', { exact: true }).waitFor();

  const other = await page.context().newPage();
  await other.goto('/Login');
  await signInAs(other, 'agent');
  await other.getByRole('tab', { name: '首页' }).waitFor();
  await page.reload();
  await page.getByText('周海', { exact: true }).waitFor();
});

journey('a long list keeps its place through a failure, and is pulled down for news', async t => {
  const { page, standin, open, signIn } = t;
  const { world } = standin;
  const moved = world.movements.find(({ customerId }) => customerId === 501);
  assert.ok(moved);
  // More than comes before anybody scrolls.
  for (let more = 0; more < 50; more++) world.movements.unshift({ ...moved, id: world.nextId() });
  await signIn();
  await open('/InventoryLog');
  const rows = page.getByTestId('rows').last();
  const times = rows.getByText(/^20\d\d-\d\d-\d\d /);
  await times.first().waitFor();
  standin.faults.add({ on: 'findAllInventoryLog', refuse: '网络繁忙', times: 1 });
  const scroll = (top: number) =>
    rows.evaluate((list, to) => {
      list.scrollTop = to;
    }, top);
  const refused = page.getByText('网络繁忙');
  // A slow machine may still be drawing the rows, and the end lies further down then.
  for (let tries = 0; tries < 100 && !(await refused.isVisible()); tries++)
    await Promise.all([scroll(10_000), page.waitForTimeout(100)]);
  await refused.tap();
  await times.nth(10).waitFor();
  assert.ok(await rows.evaluate(list => list.scrollTop > 300));

  await scroll(0);
  const hand = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', y?: number) =>
    hand.send('Input.dispatchTouchEvent', { type, touchPoints: y ? [{ x: 180, y }] : [] });
  await touch('touchStart', 200);
  for (let y = 220; y <= 400; y += 20) await touch('touchMove', y);
  await Promise.all([page.waitForResponse(/findAllInventoryLog/), touch('touchEnd')]);

  // A window that its first rows don't fill asks for more without any scrolling.
  await page.setViewportSize({ width: 800, height: 3200 });
  await page.reload();
  await times.nth(10).waitFor();
});
