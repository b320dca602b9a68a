import assert from 'node:assert/strict';
import { day } from '../server/standin/dates';
import type { World } from '../server/standin/world';
import { addPhoto, photo } from './addPhoto';
import { type Journey, journey } from './journey';
import { openRoute } from './openRoute';
import { readFirst } from './readFirst';
import { waitUntil } from './waitUntil';

/** Passes every item of the inspection, and signs the result. */
async function passAndSign(page: Journey['page']) {
  for (const checkbox of await page.getByRole('checkbox', { name: '合格' }).all())
    await checkbox.tap();
  await page.getByRole('button', { name: '签退', exact: true }).last().tap();
  await page.getByLabel('签名区').tap();
  await page.getByRole('button', { name: '确认签字' }).tap();
}

/** Signs in near the dealer's stores. */
async function openAtTown({ page, signIn }: Journey) {
  await page.context().setGeolocation({ longitude: 120.455, latitude: 36.098 });
  await page.context().grantPermissions(['geolocation']);
  await signIn();
}

/** Percentage of the demo dealer's stores that were visited this month. */
function visitedThisMonth({ stores, visits }: World) {
  const ownStores = stores.filter(({ customerId }) => customerId === 501);
  const thisMonth = day().slice(0, 7);
  const visitedStores = ownStores.filter(({ id }) =>
    visits.some(({ storeId, ended }) => storeId === id && ended?.startsWith(thisMonth)),
  );
  return ((100 * visitedStores.length) / ownStores.length).toFixed(1);
}

journey(
  'fieldwork: a visit is recorded only once when the answer to its check-out is lost',
  async tools => {
    const { page, standin, open, shot } = tools;
    const { world } = standin;
    const visitCount = world.visits.length;
    await openAtTown(tools);
    await open('/Clockin');
    const button = (name: string) => page.getByRole('button', { name, exact: true }).last();

    await page.getByText('海岚电器崂山旗舰店').waitFor();
    const visitButtons = page.getByRole('button', { name: '巡店', exact: true });
    const lastVisitButton = visitButtons.nth((await visitButtons.count()) - 1);
    await visitButtons.first().tap();
    await page.getByText(/^[\d.]+k?m$/).waitFor();
    await button('签到').tap();
    await page.getByText('门头状态').waitFor();
    await readFirst(page);
    await button('签退').tap();
    await page.getByText('未上传门头状态图片').waitFor();
    for (const index of [0, 1, 2]) await addPhoto(page, index);
    await page.getByText('1、门头灯箱完好').tap();

    await button('签退').tap();
    const signatureField = page.getByLabel('签名区');
    await button('确认签字').tap();
    await page.getByText('请签名').waitFor();
    await signatureField.tap();
    standin.faults.add(
      { on: 'addInspectionRecord2', lost: 'answer', instead: 502, times: 1 },
      { on: 'saveStoreCheckResult', lost: 'request', instead: 502, times: 1 },
    );
    await button('确认签字').tap();
    await page.getByText('提交结果未知').waitFor();
    await shot('visit unknown');
    await button('知道了').tap();
    await button('签退').tap();
    await button('确定').tap();

    await page.getByText('不合格项').waitFor();
    assert.equal(standin.sent('addInspectionRecord2').length, 1);
    await page.getByText('4.导购统一着装').waitFor();
    await button('责任人').tap();
    await page.getByText('刘洋').tap();
    await button('提交').tap();
    await page.getByText('本月完成情况').waitFor();
    await page.getByText(visitedThisMonth(world)).waitFor();
    await lastVisitButton.waitFor({ state: 'detached' });
    assert.equal(world.visits.length, visitCount + 1);

    const [visit] = world.visits;
    const [inspection] = world.inspections;
    const todo = world.messages.todos.find(({ sourceId }) => sourceId === `${inspection?.id}`);
    assert.equal(todo?.to, 'demo01');
    await openRoute(page, 'Rectification', { sourceId: todo?.sourceId });
    await addPhoto(page, 0);
    standin.faults.add({ on: 'saveStoreProPlan', lost: 'answer', times: 1 });
    await button('提交').tap();
    await button('知道了').tap();
    await button('提交').tap();
    await button('确定').tap();
    // The result is saved, but its to-do is still open.
    await page.getByText(/^整改结果已提交/).waitFor();
    await readFirst(page);
    await button('确定').tap();
    await waitUntil(() => todo?.done);
    await openRoute(page, 'ClockinDetail', { id: visit?.id });
    await page.getByText('解决方案').waitFor();
    await shot('visit');
  },
);

journey('fieldwork: a training is held in the store that the user selects', async tools => {
  const { page, standin, open, shot } = tools;
  const { trainings, visits } = standin.world;
  const { held: heldTrainings } = trainings;
  const trainingCount = heldTrainings.length;
  const [lastVisit] = visits;
  // The last visit to another store has no end.
  if (lastVisit) Object.assign(lastVisit, { ended: undefined, photos: {} });
  await openAtTown(tools);
  await open('/TrainTask');
  const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true }).last();

  await page.getByText('冰箱陈列标准').tap();
  await page.getByText('海岸路18号').waitFor();
  await button('签到').tap();
  await page.getByText('请选择打卡门店').last().waitFor();
  await page.getByText('选择门店').tap();
  await page.getByText('海岚电器香港中路店').tap();
  await page.getByText('香港中路66号').waitFor();
  // Meanwhile users can't leave: the other visit would open over another page.
  standin.faults.add({ on: 'getShopListByCust', delay: 1000, times: 1 });
  await page.getByText('去签退').tap();
  await page.getByLabel('请稍候').waitFor();
  for (const index of [0, 1, 2]) await addPhoto(page, index);
  await passAndSign(page);
  await page.getByText('香港中路66号').waitFor();
  assert.equal(heldTrainings.length, trainingCount);

  await button('签到').tap();
  for (const index of [0, 1, 2]) await addPhoto(page, index);
  await button('签退').tap();
  await page.getByText('未上传培训状态图片').waitFor();
  await page.getByText('上传图片').last().scrollIntoViewIfNeeded();
  const fileChooser = page.waitForEvent('filechooser');
  await page.getByText('上传图片').last().tap();
  await (await fileChooser).setFiles(photo);
  await page.getByRole('textbox', { name: '培训人数' }).fill('12');
  await passAndSign(page);
  await page.getByText('通过微信扫描进行培训评价').waitFor();
  await shot('training');
  await button('关闭').tap();

  await page.getByText('培训任务').waitFor();
  assert.equal(heldTrainings.length, trainingCount + 1);
  assert.equal(heldTrainings[0]?.people, 12);
});
