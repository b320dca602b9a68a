import assert from 'node:assert/strict';
import { type Journey, journey } from './journey';
import { openRoute } from './openRoute';

const drawing = Buffer.from('<svg xmlns="http://www.w3.org/2000/svg" width="9" height="9"/>');
const photo = { name: 'store.svg', mimeType: 'image/svg+xml', buffer: drawing };

/** The nth place for a photo gets one, and says that there is room for more. */
async function photograph(page: Journey['page'], stored: number) {
  const choosing = page.waitForEvent('filechooser');
  await page.getByText('上传图片').first().tap();
  await (await choosing).setFiles(photo);
  await page.getByText('可再添加2张').nth(stored).waitFor();
}

journey('a visit whose end got lost is recorded once, and what failed is mended', async tools => {
  const { page, standin, signIn, open, shot } = tools;
  const { world } = standin;
  const before = world.visits.length;
  await page.context().setGeolocation({ longitude: 120.455, latitude: 36.098 });
  await page.context().grantPermissions(['geolocation']);
  await signIn();
  await open('/Clockin');
  const button = (name: string) => page.getByRole('button', { name, exact: true }).last();

  await page.getByText('海岚电器崂山旗舰店').waitFor();
  await page.getByRole('button', { name: '巡店', exact: true }).first().tap();
  await page.getByText(/^[\d.]+k?m$/).waitFor();
  await button('签到').tap();
  await page.getByText('门头状态').waitFor();
  await button('签退').tap();
  await page.getByText('未上传门头状态图片').waitFor();
  for (const stored of [0, 1, 2]) await photograph(page, stored);
  await page.getByText('1、门头灯箱完好').tap();

  await button('签退').tap();
  const pad = page.getByLabel('签名区');
  await button('确认签字').tap();
  await page.getByText('请签名').waitFor();
  await pad.tap();
  standin.faults.add(
    { on: 'addInspectionRecord2', lost: 'answer', instead: 502, times: 1 },
    { on: 'saveStoreCheckResult', lost: 'request', instead: 502, times: 1 },
  );
  await button('确认签字').tap();
  await page.getByText('提交结果未知').waitFor();
  await shot('visit unknown');
  await button('知道了').tap();
  await button('签退').tap();

  await page.getByText('不合格项').waitFor();
  assert.equal(standin.sent('addInspectionRecord2').length, 1);
  await page.getByText('4.导购统一着装').waitFor();
  await button('责任人').tap();
  await page.getByText('刘洋').tap();
  await button('提交').tap();
  await page.getByText('本月完成情况').waitFor();
  await page.getByText('66.7').waitFor();
  assert.equal(world.visits.length, before + 1);

  const [visit] = world.visits;
  const [inspection] = world.inspections;
  const todo = world.messages.todos.find(({ sourceId }) => sourceId === `${inspection?.id}`);
  assert.equal(todo?.to, 'demo01');
  await openRoute(page, 'Rectification', { sourceId: todo?.sourceId });
  await photograph(page, 0);
  await button('提交').tap();
  await page.getByText('提交成功').waitFor();
  assert(todo?.done);
  await openRoute(page, 'ClockinDetail', { id: visit?.id });
  await page.getByText('解决方案').waitFor();
  await shot('visit');
});
