import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { type Journey, journey } from './journey';
import { password, signInAs } from './signInAs';
import { waitUntil } from './waitUntil';

const newPassword = 'Haifeng#2025';

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });

async function fill(page: Page, fields: Record<string, string>) {
  for (const [name, text] of Object.entries(fields))
    await page.getByPlaceholder(name, { exact: true }).fill(text);
}

/** A signed-in user's name is on the tab "我的". */
async function waitForUser(page: Page, name: string) {
  await page.getByRole('tab', { name: '我的' }).tap();
  await page.getByText(name, { exact: true }).waitFor();
}

const logins = ({ standin }: Journey) => standin.sent('POST /appLogin.nd');

journey('accounts: the sign-in requires a picture code after three failures', async tools => {
  const { page, standin, open, shot } = tools;
  await open('/Login');
  await shot('accounts: sign in');
  for (const attempts of [1, 2, 3]) {
    await signInAs(page, 'demo', 'wrong');
    await page.waitForFunction(() => !document.querySelector('[aria-busy=true]'));
    assert.equal(logins(tools).length, attempts);
  }
  await page.getByRole('button', { name: '换一张验证码' }).locator('img').waitFor();
  await shot('accounts: picture code');
  const [code = ''] = standin.world.pictureCodes.values();
  await fill(page, { 请输入图中的验证码: code });
  await signInAs(page, 'demo');
  await waitForUser(page, '周海');
  await shot('accounts: mine');

  await page.reload();
  await page.getByText('周海', { exact: true }).waitFor();
  assert.equal(logins(tools).length, 4);
});

journey('accounts: the sign-in can require a text message code or a new number', async tools => {
  const { page, open, shot } = tools;
  await open('/Login');
  await signInAs(page, 'factor');
  await page.getByText('138****0021').waitFor();
  await shot('accounts: second factor');
  await fill(page, { 请输入短信验证码: '123456' });
  await button(page, '确定').tap();
  await waitForUser(page, '郑凯');

  await page.getByRole('button', { name: '设置' }).tap();
  await page.getByText('退出登录').tap();
  await button(page, '确定').tap();
  await signInAs(page, 'shared');
  await page.getByText('当前手机号：138****0001').waitFor();
  await page.getByLabel('手机号', { exact: true }).fill('13900000077');
  await button(page, '获取验证码').tap();
  await page.getByText('60s重新发送').waitFor();
  await page.getByLabel('验证码', { exact: true }).fill('123456');
  await shot('accounts: binding');
  await button(page, '立即绑定').tap();
  await page.getByText('绑定成功，请重新登录').waitFor();
  await signInAs(page, 'shared');
  await waitForUser(page, '周小海');
});

journey('accounts: a new account is completed at its first sign-in', async tools => {
  const { page, open, shot } = tools;
  await open('/Login');
  await signInAs(page, 'first');
  await button(page, '同意并接受').tap();
  await button(page, '发送验证码').tap();
  await page.getByText('60s 重新获取').waitFor();
  await fill(page, {
    用户名: '吴小芳',
    短信验证码: '123456',
    请输入新密码: newPassword,
    请确认新密码: newPassword,
  });
  await shot('accounts: first login');
  await button(page, '登录').tap();
  await page.getByText('信息保存成功，请重新登录').waitFor();
  await signInAs(page, 'first', newPassword);
  await waitForUser(page, '吴小芳');
});

journey('accounts: a forgotten password can be reset in two ways', async tools => {
  const { page, open, shot } = tools;
  await open('/Login');
  await page.getByText('忘记密码？').tap();
  await fill(page, { 请输入登录账号: 'demo01', 请输入手机号: '13800000002' });
  await button(page, '发送验证码').tap();
  await page.getByText('(60)重新获取').waitFor();
  await fill(page, { 短信验证码: '123456' });
  await shot('accounts: recovery');
  await button(page, '下一步').tap();
  await fill(page, { 请输入新密码: newPassword, 请输入确认密码: newPassword });
  await button(page, '提交').tap();
  await page.getByText('密码重置成功').waitFor();

  await page.getByText('忘记密码？').tap();
  await page.getByRole('tab', { name: '原手机不可用' }).tap();
  await fill(page, { 请输入商家登录账号: 'demo01', 请输入商家全称: '青岛海岚' });
  await button(page, '下一步').tap();
  await page.getByText('商家信息不可用').waitFor();
  await fill(page, { 请输入商家全称: '青岛海岚电器有限公司', 请输入商家法人姓名: '周海' });
  await button(page, '下一步').tap();
  await fill(page, { 请输入新密码: password, 请输入确认密码: password });
  await button(page, '提交').tap();
  await page.getByText('密码重置成功').waitFor();
  await signInAs(page, 'demo01');
  await waitForUser(page, '刘洋');
});

journey('accounts: users can sign in with a text message code and sign out', async tools => {
  const { page, open, shot } = tools;
  await open('/Login');
  await page.getByText('短信验证码登录').tap();
  await page.getByPlaceholder('手机号', { exact: true }).fill('13800000001');
  await button(page, '周海（demo）').tap();
  await shot('accounts: code');
  await button(page, '周小海（shared）').tap();
  await button(page, '周小海（shared）').tap();
  await button(page, '周海（demo）').tap();
  await button(page, '发送验证码').tap();
  await page.getByText('(60)秒后重新获取').waitFor();
  await fill(page, { 短信验证码: '123456' });
  await page.getByRole('checkbox', { name: '我已阅读并同意' }).tap();
  await button(page, '登录').last().tap();
  await waitForUser(page, '周海');

  await page.getByRole('button', { name: '设置' }).tap();
  await page.getByText('澜岳商城账号').tap();
  await page.getByText('海岚电器崂山旗舰店').tap();
  await page.getByText('当前登录').waitFor();
  await button(page, '返回').tap();
  await page.getByText('退出登录').tap();
  await button(page, '确定').tap();
  await page.getByText('退出成功').waitFor();
  await signInAs(page, 'fx');
  await waitForUser(page, '李惠');
});

journey("accounts: the owner creates, changes and disables a clerk's account", async tools => {
  const { page, standin, open, signIn, shot } = tools;
  const clerk = () => standin.world.accounts.find(({ mobile }) => mobile === '13800000088');
  /** Opens the sheet of a field, selects an option and closes the sheet. */
  const tick = async (field: ReturnType<Page['locator']>, name: string) => {
    await field.tap();
    const sheet = page.getByRole('dialog');
    await sheet.getByText(name, { exact: true }).tap();
    await sheet.getByLabel('关闭').tap();
  };
  const emptyFields = page.getByText('请选择', { exact: true });

  await signIn();
  await open('/AccountManagement');
  await button(page, '新增用户账号').tap();
  await page.getByLabel('姓名').fill('孙小美');
  await page.goBack();
  await page.getByText('您尚未保存，是否要离开？').waitFor();
  await button(page, '我再想想').tap();
  await page.getByLabel('手机').fill('13800000088');
  await page.getByLabel('邮箱').fill('mei@example.com');
  await button(page, '提交').tap();
  await page.getByText('岗位不能为空').waitFor();
  await tick(page.getByLabel('岗位'), '业务员');
  for (const name of ['冰箱', '销售员', '海岚电器崂山旗舰店仓库'])
    await tick(emptyFields.first(), name);
  await button(page, '提交').tap();
  await page.getByText('待办不能为空').waitFor();
  await shot('accounts: new clerk');
  assert.equal(clerk(), undefined);
  await tick(emptyFields.first(), '订单审核');
  await tick(emptyFields.first(), '订单通知');
  await button(page, '提交').tap();

  await page.getByText('孙小美-13800000088').waitFor();
  await shot('accounts: staff');
  await button(page, '编辑').last().tap();
  await page.getByLabel('姓名').fill('孙美丽');
  await button(page, '提交').tap();
  await page.getByText('孙美丽-13800000088').waitFor();
  assert.deepEqual(clerk()?.rights.roles, ['602']);
  await button(page, '失效').last().tap();
  await page.getByText('操作成功!').waitFor();
  assert.equal(clerk()?.status, 'inActive');
});

journey('accounts: the session is renewed in the background after 20 days', async tools => {
  const { page, open } = tools;
  await open('/Login');
  await signInAs(page, 'demo');
  await waitForUser(page, '周海');
  await page.clock.setSystemTime(Date.now() + 21 * 86_400_000);
  await page.getByRole('tab', { name: '首页' }).tap();
  const renewal = await waitUntil(() => logins(tools)[1]);
  assert.equal(renewal.fields.password, logins(tools)[0]?.fields.password);
  assert.equal(await page.getByPlaceholder('账号/手机号').count(), 0);
});

journey('accounts: an expired session leads to the sign-in page and back', async tools => {
  const { page, open, signIn, expire } = tools;
  await signIn();
  await open('/Setting');
  await expire('demo');
  await open('/MyAddress');
  await signInAs(page, 'demo');
  await page.getByText('D5012011').waitFor();
});
