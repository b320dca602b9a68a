import assert from 'node:assert/strict';
import { deliverToUser } from './deliverToUser';
import { type Journey, journey } from './journey';
import { openRoute } from './openRoute';

type Page = Journey['page'];

const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).last();

/** Selects a product group, a supplier and a building site. */
async function chooseSite({ page, open }: Journey) {
  await open();
  await openRoute(page, 'EngineeringChannelOrder');
  await button(page, '工程项目').tap();
  await page.getByText('请先选择物料组').waitFor();
  await button(page, '物料组').tap();
  await button(page, '空调').tap();
  await button(page, '供应商').tap();
  await button(page, '山东宏远家电代理有限公司').tap();
  await button(page, '工程项目').tap();
  await button(page, '确认').tap();
  await page.getByText('请选择一条工程').waitFor();
  await page.getByText('实验学校教学楼').tap();
  await button(page, '确认').tap();
  await page.getByText('可下单数量20台').waitFor();
}

journey('sites: goods for a building site are ordered once at the agreed price', async tools => {
  const { page, standin, signIn, shot } = tools;
  const { world } = standin;
  const orderCount = world.orders.length;
  await signIn('fx');
  // These requests may fail, because the goods don't go to the dealer's warehouses.
  for (const path of ['changeDistributionAddressByCode', 'findBaseData'])
    standin.faults.add({ on: path, refuse: '系统繁忙', times: 1 });
  await chooseSite(tools);
  await page.getByRole('textbox', { name: '数量' }).first().fill('2');
  await deliverToUser(page);
  await shot('site');
  standin.faults.add({ on: 'submitBatchPurchaseOrder', times: 1, lost: 'answer', instead: 502 });
  await button(page, '提交订单').tap();
  await page.getByText(/^共2件，合计/).waitFor();
  await button(page, '确定').tap();
  await button(page, '查看渠道订单').waitFor();

  const site = world.projects.find(({ id }) => id === world.orders[0]?.projectId);
  assert.equal(world.orders.length, orderCount + 1);
  assert.equal(world.orders[0]?.lines[0]?.price, site?.lines[0]?.price);
  assert.equal(world.orders[0]?.contact, '王芳');
});
