import assert from 'node:assert/strict';
import type { Locator } from 'playwright-core';
import type { RouteName } from '../app/core/NavigationService';
import { saleNum } from '../server/standin/world/orders';
import { type Journey, journey } from './journey';
import { openRoute } from './openRoute';
import { searchAnswer } from './searchAnswer';

type Page = Journey['page'];

const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).last();

/** The first product in the picker that is in stock. */
const firstInStock = (page: Page) => page.getByText(/^可用\([1-9]/).first();

/** Counts the taps and texts that a sale takes. */
function countActions() {
  const counts = { taps: 0, texts: 0 };
  return {
    counted: counts,
    async tap(target: Locator) {
      counts.taps += 1;
      await target.tap();
    },
    async type(target: Locator, text: string) {
      counts.texts += 1;
      await target.fill(text);
    },
  };
}

journey('retail: a sale to a known customer takes few taps', async tools => {
  const { page, standin, open, signIn, shot } = tools;
  const { world } = standin;
  const orderCount = world.orders.length;
  await signIn();
  await open();
  const { counted: counts, tap, type } = countActions();

  await tap(button(page, '零售录入'));
  await tap(button(page, '+ 添加商品'));
  await tap(page.getByPlaceholder('请输入产品型号'));
  const found = searchAnswer(page, 'XQG');
  await type(page.getByPlaceholder('请输入产品型号'), 'XQG');
  await found;
  await tap(firstInStock(page));
  await page.getByText('商品1').waitFor();
  await tap(page.getByRole('textbox', { name: '联系方式' }));
  await type(page.getByRole('textbox', { name: '联系方式' }), '13900001111');
  await page.locator('input[aria-label="联系人"][value="林晓"]').waitFor();
  await shot('retail');
  await tap(button(page, '提交'));
  await page.getByText('确认提交订单？').waitFor();
  await shot('retail question');
  await tap(button(page, '确定'));
  await page.getByText('提交成功').waitFor();

  const [sold] = world.orders;
  assert(sold && world.orders.length === orderCount + 1);
  assert.equal(sold.contact, '林晓');
  assert(counts.taps <= 12 && counts.texts <= 2, JSON.stringify(counts));

  const pieces = () =>
    world.stock
      .filter(shelf => shelf.customerId === 501 && shelf.productId === sold.lines[0]?.productId)
      .reduce((sum, { totalBig }) => sum + totalBig, 0);
  const stockBefore = pieces();
  await open('/SalesDelivery');
  await page.getByText(saleNum(sold)).waitFor();
  await page.getByRole('button', { name: '出库', exact: true }).first().tap();
  await page.getByText(saleNum(sold)).waitFor({ state: 'detached' });
  assert.equal(pieces(), stockBefore - 1);
});

journey('retail: a sale is created only once when its answer is lost', async tools => {
  const { page, standin, open, signIn, shot } = tools;
  const { world } = standin;
  const orderCount = world.orders.length;
  await signIn();
  await open('/RetailordersNew2');
  await button(page, '+ 添加商品').tap();
  const found = searchAnswer(page, 'XQG');
  await page.getByPlaceholder('请输入产品型号').fill('XQG');
  await found;
  await firstInStock(page).tap();
  await page.getByRole('textbox', { name: '联系方式' }).fill('13900001111');
  await page.locator('input[aria-label="联系人"][value="林晓"]').waitFor();
  await page.getByRole('radio', { name: '直配到用户' }).tap();
  await button(page, '提交').tap();
  await page.getByText('是否国补字段必填，请选择').waitFor();
  await page.getByRole('radio', { name: '否', exact: true }).tap();
  await shot('retail direct');

  standin.faults.add({ on: 'createBatchRetailOrder', times: 1, lost: 'answer', instead: 502 });
  await button(page, '提交').tap();
  await button(page, '确定').tap();
  await page.getByText('提交结果未知，请先到“销售订单查询”确认').waitFor();
  await button(page, '查看销售订单查询').tap();
  const [sold] = world.orders;
  assert(sold && world.orders.length === orderCount + 1);
  await page.getByText(saleNum(sold)).waitFor();
  await shot('retail found');
  // Going back doesn't lead to a form that could be sent again.
  await button(page, '返回').tap();
  await page.getByRole('tab', { name: '首页', selected: true }).waitFor();
  assert.equal(world.orders.length, orderCount + 1);
});

journey('retail: a saved draft keeps its address and is sent once', async tools => {
  const { page, standin, open, signIn, shot } = tools;
  const { world } = standin;
  const orderCount = world.orders.length;
  await signIn();
  await open('/RetailordersNew2');
  await button(page, '+ 添加商品').tap();
  await firstInStock(page).tap();
  const streetField = page.getByRole('textbox', { name: '详细地址' });
  // The customer is known, but this delivery goes to another address.
  await page
    .getByRole('textbox', { name: '智能地址识别' })
    .fill('林晓 13900001111 山东省青岛市市南区香港中路街道福州南路88号');
  await button(page, '识别').tap();
  await page.getByRole('radio', { name: '女士', checked: true }).waitFor();
  assert.equal(await streetField.inputValue(), '福州南路88号');
  await page.getByRole('radio', { name: '小区推广' }).tap();
  await page.getByRole('radio', { name: '自提' }).tap();
  await page.getByRole('radio', { name: '蓝笺卡' }).tap();
  await button(page, '填码').tap();
  await page.getByRole('textbox', { name: '填写券码' }).fill('6900 0000 00001');
  await button(page, '确定').tap();
  await page.getByText('券码 6900000000001').waitFor();
  await button(page, '暂存').tap();
  await page.getByText('暂存成功').waitFor();
  assert.equal(world.orders.length, orderCount);

  await open('/Salesorder');
  await page.getByText('草稿').waitFor();
  await page.getByRole('button', { name: '查看详情' }).first().tap();
  await button(page, '继续编辑').tap();
  await page.getByRole('radio', { name: '自提', checked: true }).waitFor();
  assert.equal(await streetField.inputValue(), '福州南路88号');
  await page.getByRole('radio', { name: '小区推广', checked: true }).waitFor();
  await page.getByText('券码 6900000000001').waitFor();
  await shot('retail kept');
  await button(page, '提交').tap();
  await button(page, '确定').tap();
  await page.getByText('提交成功').waitFor();
  await page.getByText('草稿').waitFor({ state: 'detached' });
  assert.equal(world.orders.length, orderCount + 1);
  assert.equal(world.orders[0]?.address, '福州南路88号');
  assert.equal(world.coupons[0]?.usedFor, world.orders[0]?.id);
});

journey('retail: an agent enters an order for a distributor', async tools => {
  const { page, standin, open, signIn, shot } = tools;
  const { world } = standin;
  await signIn('agent');
  await open('/DistributionOrderEntry');
  await button(page, '+ 添加商品').tap();
  await page.getByText('请先选择客户信息').waitFor();
  await button(page, '客户').tap();
  await page.getByText('胶州惠民电器商行').tap();
  await button(page, '+ 添加商品').tap();
  await firstInStock(page).tap();
  await page.getByRole('textbox', { name: '销售价格' }).fill('2000');
  await shot('distribution');
  await button(page, '提交').tap();
  await button(page, '确定').tap();
  await page.getByText(/^操作成功,订单编号:XSDD/).waitFor();
  await page.getByText('商品1').waitFor({ state: 'detached' });
  await page.getByText('胶州惠民电器商行').waitFor();
  const [order] = world.orders;
  assert.deepEqual([order?.customerId, order?.total], [503, 2000]);
  assert(world.reservations.some(({ documentNum }) => order?.code.endsWith(documentNum.slice(4))));
});

/** Opens an order that a customer placed online. `pieces` changes its quantity. */
async function openOnlineOrder(
  { page, standin, open, signIn }: Journey,
  source: string,
  route: RouteName,
  pieces?: number,
) {
  const onlineOrder = standin.world.orders.find(
    ({ dataSource, sellerId }) => dataSource === source && sellerId === 501,
  );
  assert(onlineOrder?.lines[0]);
  if (pieces) onlineOrder.lines[0].quantity = pieces;
  await signIn();
  await open();
  await openRoute(page, route, { id: onlineOrder.id, documentNum: saleNum(onlineOrder) });
  return onlineOrder;
}

journey("retail: an end user's order needs a warehouse, and is sold only once", async tools => {
  const { page, standin, shot } = tools;
  const { world } = standin;
  const onlineOrder = await openOnlineOrder(tools, 'user', 'RetailordersNewTamsel', 2);
  await button(page, '提交').tap();
  await page.getByText(/^商品.*未选择出库仓库/).waitFor();
  await button(page, '库存选择').tap();
  await page
    .getByText(/^可用\([2-9]/)
    .first()
    .tap();
  await button(page, '旧机处理途径').tap();
  await page.getByText('门店自行处理').tap();
  await shot('consumer order');
  await button(page, '提交').tap();
  await button(page, '确定').tap();
  await page.getByText('提交成功').waitFor();
  const [sold] = world.orders;
  assert.equal(sold?.contact, onlineOrder.contact);
  assert.equal(sold?.lines[0]?.quantity, 2);
  assert(sold?.done.approved && !world.orders.includes(onlineOrder));
  assert.equal(world.oldMachines[0]?.contacts, onlineOrder.contact);
});

journey('retail: a mall order takes the ordered quantity from two warehouses', async tools => {
  const { page, standin, shot } = tools;
  const { world } = standin;
  const onlineOrder = await openOnlineOrder(tools, 'O2O', 'RetailordersNewO2O');
  const { productId, quantity = 0 } = onlineOrder.lines[0] ?? {};
  const pieces = page.getByRole('textbox', { name: '数量' });
  await button(page, '自有仓快速满足').tap();
  await pieces.first().fill('1');
  await button(page, '共享仓快速满足').tap();
  await pieces.nth(1).fill(`${quantity}`);
  await page.getByRole('radio', { name: '送货到仓' }).tap();
  await page.getByRole('radio', { name: '先生' }).tap();
  await page.getByRole('checkbox', { name: '新居' }).tap();
  await shot('mall order');
  await button(page, '提交').tap();
  await page.getByText('明细中出库数量需和下单数量一致').waitFor();
  await pieces.nth(1).fill('0');
  await button(page, '共享仓快速满足').tap();
  await button(page, '提交').tap();
  await button(page, '确定').tap();
  await page.getByText('提交成功').waitFor();
  const [sold] = world.orders;
  assert(sold && !world.orders.includes(onlineOrder));
  const reservations = world.reservations.filter(
    ({ documentNum }) => documentNum === saleNum(sold),
  );
  assert.deepEqual(
    reservations.map(reservation => [reservation.productId, reservation.bigQtyLock]),
    [
      [productId, 1],
      [productId, quantity - 1],
    ],
  );
});
