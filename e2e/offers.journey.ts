import assert from 'node:assert/strict';
import { deliverToUser } from './deliverToUser';
import { type Journey, journey } from './journey';
import { openRoute } from './openRoute';
import { retryUntil } from './retryUntil';

type Page = Journey['page'];

const quick = { timeout: 500 };

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).last();

async function approve(page: Page, timeout?: number) {
  await page.getByLabel('请输入密码').fill('Pay@2024', { timeout });
  await button(page, '立即支付').tap({ timeout });
}

/** Selects two sets of the first package. Returns a function for the orders placed since. */
async function openPackage({ page, standin, signIn, open }: Journey) {
  const earlierOrders = new Set(standin.world.orders);
  await signIn();
  await open();
  await openRoute(page, 'ArbitrageList');
  await retryUntil(
    page,
    button(page, '提交订单'),
    () => page.getByLabel('数量').first().fill('2', quick),
    () => page.getByRole('button', { name: '立即下单' }).first().tap(quick),
  );
  return () => standin.world.orders.filter(order => !earlierOrders.has(order));
}

journey(
  'offers: a package is ordered and paid once after a refusal and a lost answer',
  async tools => {
    const { page, standin, shot } = tools;
    const newOrders = await openPackage(tools);
    await deliverToUser(page);
    await page.getByRole('radio', { name: '否', exact: true }).tap();

    standin.faults.add({ on: 'packageActivity/saveOrder', refuse: '库存不足', times: 1 });
    await button(page, '提交订单').tap();
    await approve(page);
    await page.getByText('库存不足').waitFor();
    assert.equal(newOrders().length, 0);

    standin.faults.add({ on: 'packageActivity/saveOrder', lost: 'answer', instead: 502, times: 1 });
    const orders = button(page, '查看采购订单');
    await retryUntil(page, orders, () => button(page, '立即支付').tap(quick));
    await orders.tap();

    // The order exists, and its delivery fee is due.
    const [order] = newOrders();
    await page.getByText(`${order?.code}`).waitFor();
    await page.getByRole('button', { name: '去支付', exact: true }).first().tap();
    await page.getByText('费用明细').waitFor();
    await shot('offers: the delivery fee');
    await page.getByRole('radio', { name: '余额支付' }).tap();
    await page.getByRole('checkbox', { name: '我已阅读并同意' }).tap();
    await button(page, '去支付').tap();
    await approve(page);
    await page.getByText('支付成功').waitFor();
    const fee = standin.world.fees.find(({ code }) => code === order?.feeCode);
    assert.deepEqual([newOrders().length, fee?.paid?.how], [1, '余额支付']);
    assert.deepEqual(
      order?.lines.map(({ quantity }) => quantity),
      [2, 4, 2],
    );
  },
);

journey('offers: a package is ordered once when each request fails once', async tools => {
  const { page, standin } = tools;
  standin.faults.add({ on: '', each: true, times: 1, refuse: '系统繁忙，请稍后再试' });
  const newOrders = await openPackage(tools);
  const submit = button(page, '提交订单');
  await retryUntil(page, submit);
  // The request for the delivery methods has failed.
  await retryUntil(page, page.getByRole('radio', { name: '送货到仓' }));
  await retryUntil(
    page,
    page.getByRole('heading', { name: '提交成功' }),
    () => submit.tap(quick),
    () => approve(page, quick.timeout),
  );
  assert.equal(newOrders().length, 1);
});

journey('offers: special offers are ordered with the last quantities entered', async tools => {
  const { page, standin, signIn, open } = tools;
  const { world, faults } = standin;
  const orderCount = world.orders.length;
  await signIn();
  await open();
  await openRoute(page, 'procurement', { type: 'tehui' });
  const quantities = page.getByRole('textbox', { name: '数量' }).filter({ visible: true });
  await quantities.first().fill('2');
  await button(page, '去结算').tap();
  await button(page, '修改数量').tap();
  await quantities.first().fill('3');
  await button(page, '去结算').tap();

  // The order is placed, but its answer is empty.
  faults.add({ on: 'preferential/saveProduct', lost: 'answer', instead: '{}' });
  await button(page, '提交订单').tap();
  await approve(page);
  await button(page, '查看采购订单').tap();
  await page.getByText(`${world.orders[0]?.code}`).waitFor();
  await page.goBack();
  await page.getByText('已下单（3）').waitFor();
  assert.deepEqual([world.orders.length, world.orders[0]?.lines[0]?.quantity], [orderCount + 1, 3]);
});
