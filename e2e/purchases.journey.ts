import assert from 'node:assert/strict';
import { journey } from './journey';
import { openRoute } from './openRoute';
import { readFirst } from './readFirst';

journey(
  "purchases: an order's page shows that a line was cancelled",
  async ({ page, standin, signIn, open }) => {
    const order = standin.world.orders.find(({ type }) => type === 'sample');
    if (!order) throw new Error('There is no order of samples');
    // Only orders of samples can't be cancelled line by line.
    order.type = undefined;
    await signIn();
    await open(`/NewOrderDetail?id=${order.id}`);
    const button = (name: string) => page.getByRole('button', { name, exact: true }).last();

    await page.getByText('已取消(0)').waitFor();
    await button('取消').tap();
    await button('取消原因').tap();
    await page.getByText('下错单').tap();
    await button('提交').tap();
    await button('确定').tap();
    await page.getByText('已取消(1)').waitFor();
    assert.equal(await button('取消订单').isVisible(), false);
    assert.ok(standin.world.orders.find(({ id }) => id === order.id)?.done.cancelled);

    await button('发货进度').tap();
    await page.getByText('暂无发货单物流状态~').waitFor();
    await button('返回').tap();
    await page.getByText('已取消(1)').waitFor();
  },
);

journey('purchases: an order is partly cancelled, and the rest received once', async tools => {
  const { page, standin, signIn, open, shot } = tools;
  const { world } = standin;
  const goods = world.products.filter(({ group, unpriced }) => group.id === 203 && !unpriced);
  const [first, second] = goods.map(({ id }) => id);
  world.cart = [first, second].map((productId = 0, index) => ({
    id: index + 1,
    customerId: 501,
    productId,
    quantity: index + 2,
  }));
  const stockOf = (wantedId?: number) =>
    world.stock
      .filter(({ customerId, productId }) => customerId === 501 && productId === wantedId)
      .reduce((sum, { totalBig }) => sum + totalBig, 0);
  const oldStock = [stockOf(first), stockOf(second)];
  const button = (name: string) => page.getByRole('button', { name, exact: true }).last();

  await signIn();
  await open('/cart');
  await page.getByRole('checkbox', { name: '全选' }).tap();
  await button('立即下单').tap();
  await button('提交订单').tap();
  await page.getByLabel('请输入密码').fill('Pay@2024');
  await button('立即支付').tap();
  await page.getByRole('heading', { name: '提交成功' }).waitFor();
  const [order] = world.orders;
  assert.equal(order?.lines.length, 2);

  await open('/OrderList');
  await page.getByText(order?.code ?? '').waitFor();
  await page.getByRole('button', { name: '查看详情' }).first().tap();
  await page.getByText('已审核(0)').first().waitFor();
  await page.getByRole('button', { name: '取消', exact: true }).first().tap();
  await button('取消原因').tap();
  await page.getByText('下错单').tap();
  await button('提交').tap();
  await button('确定').tap();
  await page.getByText(/会判定为商家违约/).waitFor();
  await readFirst(page);
  await button('确定').tap();
  await page.getByText('已取消(2)').waitFor();

  world.ahead = 30;
  await button('发货进度').tap();
  await page.getByText('[发运出库]').first().waitFor();
  await shot('purchases: on its way');

  standin.faults.add({ on: 'purchaseOrderIn', times: 1, lost: 'answer', instead: 502 });
  const receipt = { id: order?.id, b2bOrderNumber: order?.code };
  await openRoute(page, 'PurchaseShopDetail', receipt);
  await button('确认入库').tap();
  await button('知道了').tap();
  await page.getByText('采购数量(3)  已入库数量(3)').waitFor();
  assert.equal(await button('确认入库').count(), 0);
  assert.deepEqual([stockOf(first), stockOf(second)], [oldStock[0], (oldStock[1] ?? 0) + 3]);
});
