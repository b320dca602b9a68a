import assert from 'node:assert/strict';
import { companies } from '../server/standin/world/applications';
import type { Journey } from './journey';
import { journey } from './journey';
import { readFirst } from './readFirst';
import { tapTwice } from './tapTwice';

const photo = {
  name: 'licence.svg',
  mimeType: 'image/svg+xml',
  buffer: Buffer.from('<svg xmlns="http://www.w3.org/2000/svg" width="9" height="9"/>'),
};

const actions = ({ page }: Journey) => {
  const button = (name: string) => page.getByRole('button', { name, exact: true }).last();
  const field = (name: string) => page.getByRole('textbox', { name, exact: true }).last();
  return {
    button,
    field,
    shows: (text: string | RegExp) => page.getByText(text).last().waitFor(),
    async fill(fields: Record<string, string>) {
      for (const [name, text] of Object.entries(fields)) await field(name).fill(text);
    },
    async choose(name: string, ...options: string[]) {
      await button(name).tap();
      for (const option of options) await page.getByText(option, { exact: true }).last().tap();
    },
  };
};

/** Opens the application forms, which need no sign-in, from the sign-in page. */
async function beginAsGuest(tools: Journey) {
  const { page, open } = tools;
  const { button, shows } = actions(tools);
  await open();
  await shows('欢迎登录');
  await button('返回').tap();
  await page.getByRole('tab', { name: '我的' }).tap();
  await button('申请入驻').tap();
  await shows('线下商家入驻');
}

journey(
  'onboarding: an online application is created only once when its answer is lost',
  async tools => {
    const { page, standin, shot } = tools;
    const { button, field, shows, fill, choose } = actions(tools);
    const applications = () =>
      standin.world.applications.online.filter(({ sent }) => sent.contactName === '何蓝');
    const [firstCompany, secondCompany] = companies;
    /** The company register fills in the other fields. */
    const fillCompany = async (company?: (typeof companies)[0]) => {
      await fill({ 社会统一信用码: `${company?.creditCode}` });
      await page.waitForFunction(
        name => [...document.querySelectorAll('input')].some(({ value }) => value === name),
        company?.fullName,
      );
    };
    await beginAsGuest(tools);
    await page.getByRole('tab', { name: '线上店铺入驻' }).tap();

    await fill({ 联系人姓名: '何蓝', 联系人手机号: '12905320001' });
    await button('获取验证码').tap();
    await shows('联系人手机号格式错误，请重新填写');
    await fill({ 联系人手机号: '139 0532 0001' });
    await button('获取验证码').tap();
    await shows(/^\d+s 重新获取$/);
    await fill({ 短信验证码: '000000', 注册电话: '0532-88886666' });
    await fillCompany(firstCompany);
    await choose('申请合作品类', '冰箱');
    const fileChooser = page.waitForEvent('filechooser');
    await button('上传图片').tap();
    await page.getByText('从相册选择').tap();
    await (await fileChooser).setFiles(photo);
    await page.getByLabel('删除').last().waitFor();
    await page.getByRole('radio', { name: '无' }).tap();
    await choose('电商平台', '云淘集市');
    await choose('店铺类型', '旗舰店');
    await choose('所在省市区县', '山东省', '青岛市', '崂山区', '中韩街道');
    await fill({ 详细地址: '海尔路18号', 银行名称: '崂山' });
    await page.getByText('青岛银行崂山支行').tap();
    await fill({ 银行账户: '6200370212000099', 请输入申请说明: '主营冰箱' });
    await shot('onboarding: online form');
    await button('提交').tap();
    await shows('验证码错误');
    assert.equal(applications().length, 0);

    standin.faults.add({ on: 'flowStartV2', lost: 'answer', times: 1 });
    await field('短信验证码').fill('123456');
    await button('提交').tap();
    await shows('提交结果未知，请先到“进度查询”确认');
    await button('知道了').tap();
    await page.getByRole('link', { name: '进度查询' }).tap();
    await fill({ 手机号: '13905320001', 短信验证码: '123456' });
    await shot('onboarding: query');
    await button('查询').tap();
    await shows('我的申请进度');
    await shows('青岛蓝湾电子商务有限公司');
    assert.equal(applications().length, 1);
    assert.equal(applications()[0]?.sent.thirdLabelId, '311');

    // Two days later the letter of authorisation is ready.
    standin.world.ahead += 48;
    await page.goBack();
    await page.getByRole('link', { name: '进度查询' }).tap();
    await button('查询').tap();
    await page.getByRole('link', { name: '下载授权书' }).waitFor();
    await page.getByRole('link', { name: '申请建店' }).waitFor();
    await shot('onboarding: progress');

    // The form still contains what a second company needs.
    await page.goBack();
    await fillCompany(secondCompany);
    await button('提交').tap();
    await shows(/仍要重新提交吗/);
    await button('确定').tap();
    await shows('入驻申请已提交');
    await shot('onboarding: sent');
    await button('查看进度').tap();
    await shows('91370203MA3CYUN02Y');
    assert.equal(applications().length, 2);
    await button('返回').tap();
    await shows('欢迎登录');
    await button('返回').tap();
    await shows('入驻申请已提交');
  },
);

journey('onboarding: a merchant registers two companies, each of them once', async tools => {
  const { page, standin, shot } = tools;
  const { button, shows, fill, choose } = actions(tools);
  await beginAsGuest(tools);
  const fillCompany = async (text: string, name: string) => {
    await fill({ 公司名称: text });
    await page.getByText(name, { exact: true }).last().tap();
  };
  await page.getByRole('checkbox', { name: '我已阅读并同意' }).tap();
  await fillCompany('蓝湾', '青岛蓝湾电子商务有限公司');
  await choose('公司类型', '有限责任公司');
  await fill({ 纳税人识别码: '91370212MA3CLAN01X', 员工人数: '12' });
  await fill({ 联系人姓名: '何蓝', 联系人手机号: '13905320001' });
  await button('获取验证码').tap();
  await shows(/^\d+s 重新获取$/);
  await fill({ 短信验证码: '123456' });
  await button('下一步').tap();
  await button('提交').waitFor();
  await page.goBack();
  await button('下一步').tap();
  await button('提交').waitFor();
  await readFirst(page);
  await button('提交').tap();
  await shows('请选择合作产品');
  await button('冰箱').tap();
  await page.getByRole('radio', { name: '代理' }).tap();
  await fill({ 预计年度销售规模: '500' });
  await shot('onboarding: product line');
  await button('确定').tap();
  await shows('代理 500万元/年');
  await shot('onboarding: product lines');
  standin.faults.add({ on: 'saveIntentionCustApply', lost: 'answer', times: 1 });
  await button('提交').tap();
  await shows('提交结果未知，请重新提交');
  await button('知道了').tap();
  await button('提交').tap();
  await shows('申请已提交，无需再次提交');

  await page.getByRole('link', { name: '修改' }).tap();
  await fillCompany('云帆', '青岛云帆家电销售有限公司');
  // "提交" is in the same place. An impatient second tap doesn't press it.
  await tapTwice(button('下一步'), 600);
  await shows('电话重复');
  await readFirst(page);
  await button('提交').tap();
  await button('保存到相册').waitFor();
  await shot('onboarding: sheet');
  assert.deepEqual(
    standin.world.applications.offline.map(({ sent }) => [
      sent.r_companyFullName,
      sent.r_custinfoDetails,
    ]),
    [
      ['青岛云帆家电销售有限公司', '冰箱-201-17451-500'],
      ['青岛蓝湾电子商务有限公司', '冰箱-201-17451-500'],
    ],
  );
});
