import assert from 'node:assert/strict';
import { companies } from '../server/standin/world/applications';
import { type Journey, journey } from './journey';
import { openRoute } from './openRoute';
import { waitUntil } from './waitUntil';

const picture = {
  name: 'licence.svg',
  mimeType: 'image/svg+xml',
  buffer: Buffer.from('<svg xmlns="http://www.w3.org/2000/svg" width="9" height="9"/>'),
};

const actions = ({ page }: Journey) => {
  const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true }).last();
  return {
    button,
    shows: (text: string | RegExp) => page.getByText(text).last().waitFor(),
    async fill(fields: Record<string, string>) {
      for (const [name, text] of Object.entries(fields))
        await page.getByRole('textbox', { name, exact: true }).last().fill(text);
    },
    async choose(name: string, ...options: string[]) {
      // The label of a filled field is its name and its value.
      await button(new RegExp(`^${name}(，|$)`)).tap();
      for (const option of options) await page.getByText(option, { exact: true }).last().tap();
    },
    /** Adds a picture to the first free tile. `freeTiles`: how many are left afterwards. */
    async upload(freeTiles: number) {
      const tiles = page.getByRole('button', { name: '上传图片', exact: true });
      const fileChooser = page.waitForEvent('filechooser');
      await tiles.first().tap();
      await page.getByText('从相册选择').tap();
      await (await fileChooser).setFiles(picture);
      await tiles.nth(freeTiles).waitFor({ state: 'detached' });
    },
  };
};

journey('mall: a second shop submits its payee without changing the first', async tools => {
  const { page, standin, open, signIn, shot } = tools;
  const { button, shows, fill, choose, upload } = actions(tools);
  const shop = () => standin.world.mall.shops.find(({ storeId }) => storeId === 700202);
  await signIn('agent');
  await open();
  await page.getByRole('tab', { name: '我的' }).tap();
  await page.getByText('O2O中心', { exact: true }).tap();
  await fill({ '门店名称/商城账号/手机号': '青岛展厅' });
  await page.getByText('宏远家电青岛展厅').last().tap();
  await button('立即登录').tap();
  await shows(/^[1-9][\d,]*\.\d\d$/);
  await shot('mall: centre');

  await choose('宏远家电青岛展厅', '李哥庄澜岳生活馆-S700202');
  await shows('澜岳线上专卖店商家入驻协议');
  await button('我已同意协议').tap();

  await shows(/^请您根据公司资质类型如实提交/);
  await fill({ 公司名称: '李哥庄家电有限公司', 统一社会信用代码: '91370281MA3CLIGE05' });
  await choose('营业执照成立日期', '12');
  for (const freeTiles of [4, 3, 2, 1, 0]) await upload(freeTiles);
  await fill({ 法人姓名: '李哥', 法人身份证号: '370281198002290017' });
  await choose('身份证生效日期', '12');
  await choose('身份证期限', '长期');
  await fill({ 注册地址: '沽河大街8号', 注册电话: '0532-88887777' });

  await button('开户行名称').tap();
  await fill({ 请输入开户银行全称及支行: '青岛银行' });
  const branch = page.getByRole('button', { name: '青岛银行黄岛支行' });
  await branch.waitFor();
  await shot('mall: banks');
  await branch.tap();
  await shows('青岛银行黄岛支行');
  await fill({ 银行账号: '6200370281000027', 账号持有人: '王二' });
  await choose('银行所在地', '山东省', '青岛市');
  await choose('税分类', '小规模纳税人');
  await fill({ 收件人姓名: '李哥', 收件人联系电话: '13800000077', 详细地址: '沽河大街8号' });
  await button('确认提交').tap();
  await shows('请选择所在地区');
  await choose('所在地区', '山东省', '青岛市', '胶州市');
  await shot('mall: payee');

  await button('确认提交').tap();
  await button('我再想想').tap();
  assert.equal(standin.sent('velmoraCustomerDetailConfirm').length, 0);
  // The form can still be sent after the mall has ended its session.
  const { sessions } = standin.world.mall;
  for (const [msid, storeId] of sessions) if (storeId === 700202) sessions.delete(msid);
  await button('确认提交').tap();
  await button('确定').tap();
  await shows('账号持有人应为公司或法人');
  await fill({ 账号持有人: '李哥庄家电有限公司' });
  standin.faults.add({ on: 'DetailConfirm', lost: 'answer', instead: '{}', times: 1 });
  await button('确认提交').tap();
  await button('确定').tap();
  await shows('提交成功');
  assert.equal(shop()?.state, 'reviewed');

  // Both pages have closed. The balance and the withdrawal still belong to the first shop.
  await button('余额提现').tap();
  const mall = page.frameLocator('iframe');
  await mall.getByText('宏远家电青岛展厅').waitFor();
  await mall.getByText('全部提现').click();
  await mall.getByText('提现申请已提交').waitFor();
  await button('返回岚隼').tap();
  await shows('0.00');
  assert.equal(shop()?.withdrawn, 0);

  await choose('宏远家电青岛展厅', '李哥庄澜岳生活馆-S700202');
  await shows('您提交的店铺收款与开票信息正在审核过程中，请耐心等待！');
  await shows('青岛银行黄岛支行');
  await shot('mall: payee under review');
  assert.equal(await button('确认提交').count(), 0);
  // The shop opens the next day.
  standin.world.ahead += 24;
  const requestCount = () => standin.sent('queryCustShopAccountList').length;
  const oldCount = requestCount();
  await page.getByLabel('返回').last().tap();
  await waitUntil(() => requestCount() > oldCount);
  await choose('宏远家电青岛展厅', '李哥庄澜岳生活馆-S700202');
  await button('李哥庄澜岳生活馆').waitFor();
});

journey('mall: an authorised merchant applies for a shop once', async tools => {
  const { page, standin, open, signIn, shot } = tools;
  const { button, shows, fill, upload } = actions(tools);
  const application = standin.world.applications.online.find(
    ({ sent }) => sent.customerFullName === companies[1]?.fullName,
  );
  await signIn();
  await open();
  await openRoute(page, 'OnLineDetail', { id: application?.id });
  await page.getByRole('link', { name: '申请建店' }).tap();
  await shows('平台侧店铺ID');
  await button('提交建店申请').tap();
  await shows('请输入平台侧店铺ID');
  await fill({ 平台侧店铺ID: '880033' });
  await button('提交建店申请').tap();
  await shows('请上传店铺主题图');
  await upload(0);
  await page.getByPlaceholder('请填写您的内容').fill('主'.repeat(120));
  await shows('100/100');
  standin.faults.add({ on: 'onlineDistributor/flowStart', refuse: '系统繁忙', times: 1 });
  await button('提交建店申请').tap();
  await shows('系统繁忙');
  await button('提交建店申请').tap();
  await shows('申请建店已提交成功');
  await shot('mall: a requested shop');
  await button('查看进度').tap();
  await shows('880033');
  await page.getByRole('link', { name: '申请建店' }).waitFor({ state: 'detached' });
  assert.equal(application?.shop?.sent.storeInfoScreenshotAttachs.length, 1);
});
