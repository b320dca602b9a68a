import assert from 'node:assert/strict';
import { journey } from './journey';

const picture = {
  name: 'plan.svg',
  mimeType: 'image/svg+xml',
  buffer: Buffer.from('<svg xmlns="http://www.w3.org/2000/svg" width="9" height="9"/>'),
};

journey('marketing: a store plans an activity with its own poster', async tools => {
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
  const fileChooser = page.waitForEvent('filechooser');
  await button('上传图片').tap();
  await (await fileChooser).setFiles(picture);
  const fridgeTarget = page.getByRole('textbox', { name: '销售任务(万元)' }).first();
  await fridgeTarget.fill('12.34');

  await button('活动模板').tap();
  await page.getByRole('radio', { name: '换新季' }).tap();
  await button('预览海报').tap();
  await button('编辑门店信息').tap();
  await page.getByRole('textbox', { name: '门店名称' }).fill('海岚旗舰店');
  await button('确认提交').tap();
  await shot('poster');
  await button('确认使用').tap();
  await button('活动模板，换新季').waitFor();
  assert.equal(await fridgeTarget.inputValue(), '12.3');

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

journey("marketing: an agent's activity can be sent again if it isn't in the list", async tools => {
  const { page, standin, signIn, open, shot } = tools;
  const button = (name: string) => page.getByRole('button', { name, exact: true }).last();
  const enter = (name: string, text: string) =>
    page.getByRole('textbox', { name, exact: true }).last().fill(text);
  const choose = async (name: string, option: string) => {
    await page.getByRole('button', { name }).last().tap();
    await page.getByText(option).last().tap();
  };
  const find = async (name: string, text: string, result: string) => {
    await enter(name, text);
    await button(result).tap();
  };
  const newActivities = () =>
    standin.world.agentActivities.filter(
      agentActivity => agentActivity.activityTheme === '春季巡展',
    );

  await signIn('agent');
  await open('/AgentMarketActivity');
  await button('新增').tap();
  await choose('申请开始时间', '12月');
  await find('承接代理（运营）商', '宏远', '山东宏远家电代理有限公司');
  await enter('活动主题', '春季巡展');
  await enter('活动地点', '人民广场');
  await choose('活动属性', '节日促销');
  await enter('活动目标(万元)', '10');
  for (const name of ['活动开始时间', '活动结束时间']) {
    await button(name).tap();
    await page.getByRole('button', { name: /15日/ }).last().tap();
  }
  await enter('待制作广告公司', '蓝天广告');
  await find('办事处经理', '高', '高敏');
  await enter('请输入活动申请原因', '开春');
  await page.getByRole('radio', { name: '媒体' }).tap();
  await button('+ 添加媒体').tap();
  await enter('数量', '3');
  await enter('单价(元)', '1.1');
  await enter('各项投入合计(元)', '3.29');
  await button('提交').tap();
  await page.getByText(/^活动目标应当大于各项投入合计/).waitFor();
  await enter('各项投入合计(元)', '3.3');

  standin.faults.add({ on: 'flowStart', lost: 'request', instead: 502, times: 1 });
  await button('提交').tap();
  await button('查看市场活动').tap();
  await page.getByText('五一焕新季').last().waitFor();
  await shot('marketing: a list without the lost activity');
  assert.equal(newActivities().length, 0);
  // The form is still open below the list.
  await button('返回').tap();
  await button('提交').tap();
  await button('确定').tap();
  await page.getByText('春季巡展').waitFor();
  assert.equal(newActivities().length, 1);
});
