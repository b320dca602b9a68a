import assert from 'node:assert/strict';
import { type Journey, journey } from './journey';
import { openRoute } from './openRoute';
import { signInAs } from './signInAs';

/** Fills in a text. Then the session expires, so the next request leads to the sign-in page. */
async function expireWhileWriting({ page, expire }: Journey, text: string, optionIndex: number) {
  await page.getByPlaceholder('请描述您的问题').fill(text);
  await expire('demo');
  await page.getByRole('radio').nth(optionIndex).tap();
  await page.getByPlaceholder('账号/手机号', { exact: true }).waitFor();
}

journey('session: only the same user gets the open pages back after signing in', async tools => {
  const { page, open, signIn } = tools;
  await signIn();
  await open('/ProblemCreation');
  await expireWhileWriting(tools, '送货地址写错了', 0);
  await signInAs(page, 'demo');
  await page.getByText('新建问题').waitFor();
  assert.equal(await page.getByPlaceholder('请描述您的问题').inputValue(), '送货地址写错了');

  await expireWhileWriting(tools, '崂山路5号', 1);
  await signInAs(page, 'fx');
  await page.getByRole('tab', { name: '首页', selected: true }).waitFor();
  for (const move of ['back', 'forward'] as const) {
    await page.evaluate(direction => history[direction](), move);
    await page.waitForTimeout(300);
    await page.waitForLoadState();
    assert.equal(await page.getByText('崂山路5号').count(), 0, move);
  }
});

journey('session: an expired session is renewed when the app starts', async tools => {
  const { page, standin, open } = tools;
  const expire = async () => {
    await page.goto('about:blank');
    standin.expire('demo');
  };
  await open('/Login');
  await signInAs(page, 'demo');
  await page.getByRole('tab', { name: '我的' }).tap();
  await page.getByText('周海', { exact: true }).waitFor();
  await expire();
  await open('/MainTab/me');
  await page.getByText('周海', { exact: true }).waitFor();
  assert.equal(standin.sent('POST /appLogin.nd').length, 2);

  await expire();
  const account = standin.world.accounts.find(item => item.account === 'demo');
  assert.ok(account);
  account.password = 'Haifeng#2025';
  // This page sends no requests of its own.
  await open('/Setting');
  await page.getByPlaceholder('账号/手机号', { exact: true }).waitFor();
});

journey("session: pages of a back end can't read the portal's storage", async tools => {
  const { page, open, signIn } = tools;
  await signIn();
  await open();
  const readSession = () => page.evaluate(() => localStorage.getItem('userModel'));
  assert.match(`${await readSession()}`, /ssoLoginToken/);
  await page.goto('/kdvapi/cloud-shop/mb/home');
  await page.getByText('正在营业').waitFor();
  await assert.rejects(readSession, /SecurityError/);
});

journey("session: links can't open forms with values that they contain", async tools => {
  const { page, open, signIn } = tools;
  await signIn();
  const { id } = tools.standin.world.accounts.find(({ type }) => type === 'main') ?? {};
  for (const path of [
    `OperatingUser?title=x&accountType=管理账号&accountId=${id}&userPhone=13900000666`,
    'Beyondapply?data=~[{"wmrId":1}]',
  ]) {
    await open(`/${path}`);
    await page.getByRole('tab', { name: '首页', selected: true }).waitFor();
    assert.equal(await page.getByText('提交').count(), 0);
  }
});

journey('session: an open dialog closes when the session expires', async tools => {
  const { page, open, expire } = tools;
  const button = page.getByRole('button', { name: '上传凭证', exact: true }).first();
  const dialog = page.getByRole('dialog');
  await open('/Login');
  await signInAs(page, 'agent');
  await page.getByRole('tab', { name: '首页', selected: true }).waitFor();
  await openRoute(page, 'AgentMarketActivity');
  await button.tap();
  await expire('agent');
  await dialog
    .getByLabel(/添加|上传/)
    .last()
    .tap();
  const fileChooser = page.waitForEvent('filechooser');
  await page.getByText('从相册选择').tap({ timeout: 5000 });
  const buffer = Buffer.from('<svg xmlns="http://www.w3.org/2000/svg" width="9" height="9"/>');
  await (await fileChooser).setFiles({ name: 'a.svg', mimeType: 'image/svg+xml', buffer });
  await page.getByPlaceholder('账号/手机号', { exact: true }).waitFor();
  assert.equal(await dialog.count(), 0);

  await signInAs(page, 'fx');
  await page.getByRole('tab', { name: '首页', selected: true }).waitFor();
  await expire('fx');
  await openRoute(page, 'AgentMarketActivity');
  await signInAs(page, 'agent');
  await page.getByRole('tab', { name: '首页', selected: true }).waitFor();
  await openRoute(page, 'AgentMarketActivity');
  await button.tap();
  await dialog.waitFor();
});
