import assert from 'node:assert/strict';
import type { Locator } from 'playwright-core';
import type { RouteName } from '../app/core/NavigationService';
import { saleNum } from '../server/standin/world/orders';
import { type Journey, journey } from './journey';
import { openRoute } from './openRoute';

type Page = Journey['page'];

const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).last();

/** The first goods in the picker of which there are any. */
const inStock = (page: Page) => page.getByText(/^可用\([1-9]/).first();

/** Counts what a shop assistant has to do while the customer waits. */
function hand() {
  const counted = { taps: 0, texts: 0 };
  return {
    counted,
    async tap(where: Locator) {
      counted.taps += 1;
      await where.tap();
    },
    async type(where: Locator, text: string) {
      counted.texts += 1;
      await where.fill(text);
    },
  };
}

journey('a customer whom the store knows buys one thing before the kettle boils', async tools => {
  const { page, standin, open, signIn, shot } = tools;
  const { world } = standin;
  const before = world.orders.length;
  await signIn();
  await open();
  const { counted, tap, type } = hand();

  await tap(button(page, '零售录入'));
  await tap(button(page, '+ 添加商品'));
  await tap(page.getByPlaceholder('请输入产品型号'));
  await type(page.getByPlaceholder('请输入产品型号'), 'XQG');
  await tap(inStock(page));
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
  assert(sold && world.orders.length === before + 1);
  assert.equal(sold.contact, '林晓');
  assert(counted.taps <= 12 && counted.texts <= 2, JSON.stringify(counted));

  const pieces = () =>
    world.stock
      .filter(shelf => shelf.customerId === 501 && shelf.productId === sold.lines[0]?.productId)
      .reduce((sum, { totalBig }) => sum + totalBig, 0);
  const had = pieces();
  await open('/SalesDelivery');
  await page.getByText(saleNum(sold)).waitFor();
  await page.getByRole('button', { name: '出库', exact: true }).first().tap();
  await page.getByText(saleNum(sold)).waitFor({ state: 'detached' });
  assert.equal(pieces(), had - 1);
});

journey('a sale whose answer is lost is there once, and its delivery is paid', async tools => {
  const { page, standin, open, signIn, shot } = tools;
  const { world } = standin;
  const before = world.orders.length;
  await signIn();
  await open('/RetailordersNew2');
  await button(page, '+ 添加商品').tap();
  await page.getByPlaceholder('请输入产品型号').fill('XQG');
  await inStock(page).tap();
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
  assert(sold && world.orders.length === before + 1);
  await page.getByText(saleNum(sold)).waitFor();
  await shot('retail found');
  await button(page, '返回').tap();
  await button(page, '提交').tap();
  await button(page, '确定').tap();
  await page.getByText(/。仍要重新提交吗/).waitFor();
  await button(page, '取消').tap();
  assert.equal(world.orders.length, before + 1);
});

journey('a sale that was kept for later goes to where it was to go, once', async tools => {
  const { page, standin, open, signIn, shot } = tools;
  const { world } = standin;
  const before = world.orders.length;
  await signIn();
  await open('/RetailordersNew2');
  await button(page, '+ 添加商品').tap();
  await inStock(page).tap();
  const street = page.getByRole('textbox', { name: '详细地址' });
  // The store knows the customer, but this time it goes elsewhere.
  await page
    .getByRole('textbox', { name: '智能地址识别' })
    .fill('林晓 13900001111 山东省青岛市市南区香港中路街道福州南路88号');
  await button(page, '识别').tap();
  await page.getByRole('radio', { name: '女士', checked: true }).waitFor();
  assert.equal(await street.inputValue(), '福州南路88号');
  await page.getByRole('radio', { name: '小区推广' }).tap();
  await page.getByRole('radio', { name: '自提' }).tap();
  await page.getByRole('radio', { name: '蓝笺卡' }).tap();
  await button(page, '填码').tap();
  await page.getByRole('textbox', { name: '填写券码' }).fill('6900000000001');
  await button(page, '确定').tap();
  await page.getByText('券码 6900000000001').waitFor();
  await button(page, '暂存').tap();
  await page.getByText('暂存成功').waitFor();
  assert.equal(world.orders.length, before);

  await open('/Salesorder');
  await page.getByText('草稿').waitFor();
  await page.getByRole('button', { name: '查看详情' }).first().tap();
  await button(page, '继续编辑').tap();
  await page.getByRole('radio', { name: '自提', checked: true }).waitFor();
  assert.equal(await street.inputValue(), '福州南路88号');
  await page.getByRole('radio', { name: '小区推广', checked: true }).waitFor();
  await page.getByText('券码 6900000000001').waitFor();
  await shot('retail kept');
  await button(page, '提交').tap();
  await button(page, '确定').tap();
  await page.getByText('提交成功').waitFor();
  await page.getByText('草稿').waitFor({ state: 'detached' });
  assert.equal(world.orders.length, before + 1);
  assert.equal(world.orders[0]?.address, '福州南路88号');
  assert.equal(world.coupons[0]?.usedFor, world.orders[0]?.id);
});

journey(
  'an agent enters what a distributor orders by phone, and goes on with the next',
  async tools => {
    const { page, standin, open, signIn, shot } = tools;
    const { world } = standin;
    await signIn('agent');
    await open('/DistributionOrderEntry');
    await button(page, '+ 添加商品').tap();
    await page.getByText('请先选择客户信息').waitFor();
    await button(page, '客户').tap();
    await page.getByText('胶州惠民电器商行').tap();
    await button(page, '+ 添加商品').tap();
    await inStock(page).tap();
    await page.getByRole('textbox', { name: '销售价格' }).fill('2000');
    await shot('distribution');
    await button(page, '提交').tap();
    await button(page, '确定').tap();
    await page.getByText(/^操作成功,订单编号:XSDD/).waitFor();
    await page.getByText('商品1').waitFor({ state: 'detached' });
    await page.getByText('胶州惠民电器商行').waitFor();
    const [order] = world.orders;
    assert.deepEqual([order?.customerId, order?.total], [503, 2000]);
    assert(
      world.reservations.some(({ documentNum }) => order?.code.endsWith(documentNum.slice(4))),
    );
  },
);

/** Opens the review of what reached the dealer from elsewhere. */
async function openReview(
  { page, standin, open, signIn }: Journey,
  source: string,
  route: RouteName,
  pieces?: number,
) {
  const ordered = standin.world.orders.find(
    ({ dataSource, sellerId }) => dataSource === source && sellerId === 501,
  );
  assert(ordered?.lines[0]);
  if (pieces) ordered.lines[0].quantity = pieces;
  await signIn();
  await open();
  await openRoute(page, route, { id: ordered.id, documentNum: saleNum(ordered) });
  return ordered;
}

journey('what a consumer ordered waits for stock, and leaves the dealer once', async tools => {
  const { page, standin, shot } = tools;
  const { world } = standin;
  const ordered = await openReview(tools, 'user', 'RetailordersNewTamsel', 2);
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
  assert.equal(sold?.contact, ordered.contact);
  assert.equal(sold?.lines[0]?.quantity, 2);
  assert(sold?.done.approved && !world.orders.includes(ordered));
  assert.equal(world.oldMachines[0]?.contacts, ordered.contact);
});

journey(
  'what was bought in the mall leaves from two places, and not one piece more',
  async tools => {
    const { page, standin, shot } = tools;
    const { world } = standin;
    const ordered = await openReview(tools, 'O2O', 'RetailordersNewO2O');
    const { productId, quantity = 0 } = ordered.lines[0] ?? {};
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
    assert(sold && !world.orders.includes(ordered));
    const kept = world.reservations.filter(({ documentNum }) => documentNum === saleNum(sold));
    assert.deepEqual(
      kept.map(one => [one.productId, one.bigQtyLock]),
      [
        [productId, 1],
        [productId, quantity - 1],
      ],
    );
  },
);
