import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { placeSamples } from '../server/standin/world/samples';
import { freeOf } from '../server/standin/world/stock';
import { journey } from './journey';

const button = (page: Page, name: string) =>
  page.getByRole('button', { name, exact: true }).first();

journey(
  'sales: a partly approved order takes only approved goods from the stock',
  async ({ page, standin, phone, open, signIn, shot }) => {
    const { world } = standin;
    const stockLine = world.stock.find(
      line => line.customerId === 502 && line.wmrWarehouse === 'TC3702' && freeOf(world, line) > 3,
    );
    if (!stockLine) throw new Error('The agent has no stock');
    const oldStock = stockLine.totalBig;
    world.cart = [{ id: 1, customerId: 503, productId: stockLine.productId, quantity: 3 }];

    await signIn('fx');
    await open('/cart');
    await page.getByRole('checkbox', { name: '全选' }).tap();
    await button(page, '立即下单').tap();
    await button(page, '提交订单').tap();
    await button(page, '确定').tap();
    await page.getByRole('heading', { name: '提交成功' }).waitFor();
    const [order] = world.orders;

    const agent = await (await phone('agent')).newPage();
    await agent.goto('/Orderreview');
    await button(agent, '查看详情').tap();
    await agent.getByText('已审核(3)').waitFor();
    await button(agent, '共享仓快速满足').tap();
    const quantity = agent.getByRole('textbox', { name: '数量' });
    await quantity.fill('2');
    await quantity.blur();
    await button(agent, '审核通过').tap();
    await agent.getByText(/未满足的部分将作废/).waitFor();
    await shot('sales: approved in part', agent);
    await button(agent, '确定').tap();
    await agent.getByText('待发货', { exact: true }).waitFor();
    assert.equal(stockLine.totalBig, oldStock);

    // The answer is lost, but the list shows that the goods were delivered.
    standin.faults.add({ on: 'salesOrderBatchOut', times: 1, lost: 'answer', instead: 502 });
    await agent.goto('/SalesDelivery');
    const number = agent.getByText(`${order?.code.replace(/^[A-Z]+/, 'XSDD')}`);
    await number.waitFor();
    await button(agent, '出库').tap();
    await agent.getByText(/^操作结果未知/).waitFor();
    await button(agent, '知道了').tap();
    await number.waitFor({ state: 'detached' });
    assert.equal(stockLine.totalBig, oldStock - 2);
    assert.deepEqual(
      order?.lines.map(({ quantity, cancelled }) => [quantity, cancelled]),
      [[3, 1]],
    );

    await page.goto('/ChannelPurchaseOrder');
    await page
      .getByText(/^待收货/)
      .first()
      .waitFor();
  },
);

journey(
  'sales: an agent buys the samples that a distributor has ordered',
  async ({ page, standin, open, signIn, shot }) => {
    const { world } = standin;
    const distributor = world.customers.find(({ id }) => id === 503);
    const [product] = world.products.filter(
      ({ unpriced, org }) => !unpriced && org.code !== '118A',
    );
    if (!distributor || !product) throw new Error('There is no distributor or product');
    const sampleOrder = placeSamples(world, distributor, [product.id], {
      customerId: 503,
      sellerId: 502,
      storeId: 700301,
      deliveryCode: '02',
      contact: '李惠',
      phone: '13800000011',
      address: '郑州东路10号',
      remark: '',
      orgAndGroup: `${product.org.id}`,
    });
    await signIn('agent');
    await open('/Orderreview');
    await page.getByText('样机订单').waitFor();
    await page.getByText('送货到仓').first().waitFor();
    await button(page, '查看详情').tap();
    await page.getByText('惠民电器胶州店').waitFor();
    await shot('sales: samples');
    await button(page, '去采购').tap();
    await button(page, '提交订单').tap();
    await page.getByLabel('请输入密码').fill('Pay@2024');
    await button(page, '立即支付').tap();
    await page.getByRole('heading', { name: '提交成功' }).waitFor();
    assert.equal(world.orders[0]?.customerId, 502);
    assert.ok(sampleOrder.done.approved);
    await page.goBack();
    await page.getByText('样机订单审核').waitFor();
    await button(page, '去采购').waitFor({ state: 'detached' });
  },
);
