import assert from 'node:assert/strict';
import { journey } from './journey';

const picture = {
  name: 'plan.svg',
  mimeType: 'image/svg+xml',
  buffer: Buffer.from('<svg xmlns="http://www.w3.org/2000/svg" width="9" height="9"/>'),
};

journey('a store plans an activity under a poster of its own words', async tools => {
  const { page, standin, signIn, open, shot } = tools;
  await signIn();
  await open('/SpecialtyMarketActivity');
  const button = (name: string) => page.getByRole('button', { name, exact: true }).last();
  await button('创建活动').tap();

  await button('活动模板').tap();
  await page.getByText('请先选择活动类型').waitFor();
  await button('活动类型').tap();
  await page.getByText('节日促销', { exact: true }).last().tap();
  await page.getByRole('textbox', { name: '活动主题' }).fill('开春换新');
  await button('活动时间').tap();
  await button('下个月').tap();
  await page.getByRole('button', { name: /15日/ }).last().tap();
  const choosing = page.waitForEvent('filechooser');
  await button('上传图片').tap();
  await (await choosing).setFiles(picture);
  const fridges = page.getByRole('textbox', { name: '销售任务(万元)' }).first();
  await fridges.fill('12.34');

  await button('活动模板').tap();
  await page.getByRole('radio', { name: '换新季' }).tap();
  await button('预览海报').tap();
  await button('编辑门店信息').tap();
  await page.getByRole('textbox', { name: '门店名称' }).fill('海岚旗舰店');
  await button('确认提交').tap();
  await shot('poster');
  await button('确认使用').tap();
  await button('活动模板').getByText('换新季').waitFor();
  assert.equal(await fridges.inputValue(), '12.3');

  standin.faults.add({ on: 'createOrEdit', times: 1, refuse: '该时段已有活动' });
  await button('确认提交').tap();
  await page.getByText('该时段已有活动').waitFor();
  await button('确认提交').tap();
  await page.getByText('[节日促销]开春换新').waitFor();
  await shot('store activities');

  const { sent = {} } = standin.world.storeActivities[0] ?? {};
  assert.equal(sent.posterDTO.exclusiveShopName, '海岚旗舰店');
  assert.equal(sent.exclusiveActivitySalesDTOList[0].activityPlanAmount, '12.3');
  assert.match(sent.activityAttachmentIdStr, /^\d+$/);
});
