import assert from 'node:assert/strict';
import type { Order } from '../server/standin/world/orders';
import { buyProduct, searchBox } from './buyProduct';
import { type Journey, journey } from './journey';
import { retryUntil } from './retryUntil';
import { slowConnection } from './slowConnection';

type Page = Journey['page'];

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name }).last();

/** `approve`: the steps after the submit button. */
const orderKinds = {
  'an order from the maker': {
    group: '洗衣机',
    list: '采购订单',
    request: /saveOrder/,
    expected: { sellerId: undefined, total: 6340.89, deliveryCode: '02' },
    async approve(page: Page, options = {}) {
      await page.getByLabel('请输入密码').fill('Pay@2024', options);
      await button(page, '立即支付').tap(options);
    },
  },
  "a distributor's order": {
    group: '电视',
    list: '渠道订单',
    request: /submitBatchPurchaseOrder/,
    expected: { sellerId: 502, total: 6904, deliveryCode: '02' },
    async approve(page: Page, options = {}) {
      await page.getByText('确认提交订单？').waitFor(options);
      await button(page, '确定').tap(options);
    },
  },
} satisfies Record<string, { expected: Partial<Order>; [more: string]: unknown }>;

/** Counts requests in the browser: the back end doesn't see those that the browser repeats by itself. */
function countRequests(page: Page, pattern: RegExp) {
  let times = 0;
  page.on('request', request => {
    if (pattern.test(request.url())) times += 1;
  });
  return () => times;
}

const successHeading = (page: Page) => page.getByRole('heading', { name: '提交成功' });

/** Opens the cart. Returns a function for the orders placed since. */
async function openCart({ standin, signIn, open }: Journey) {
  const orderCount = standin.world.orders.length;
  await signIn();
  await open('/cart');
  return () => standin.world.orders.slice(0, standin.world.orders.length - orderCount);
}

async function toConfirmation(page: Page, group: string) {
  await page.getByRole('checkbox', { name: `选择${group}` }).tap();
  await button(page, '立即下单').tap();
  await button(page, '提交订单').waitFor();
}

journey('buying: an order from search to payment takes few requests in a row', async tools => {
  const { page, standin, open, signIn, shot } = tools;
  const orderCount = standin.world.orders.length;
  await signIn();
  await open('/Search');
  const connection = await slowConnection(page, searchBox(page));
  await buyProduct(page, connection, stage => shot(`buying: ${stage}`));
  // 42 s, if each takes 3 s.
  assert.ok(connection.roundTrips() <= 14, `It takes ${connection.roundTrips()} requests in a row`);

  const newOrders = standin.world.orders.slice(0, standin.world.orders.length - orderCount);
  const [order] = newOrders;
  assert.equal(newOrders.length, 1);
  assert.deepEqual(
    order?.lines.map(({ productId, quantity, price, policyId }) => [
      productId,
      quantity,
      price,
      policyId,
    ]),
    [[30_006, 5, 2069, '300062']],
  );
  assert.deepEqual(
    [order?.contact, order?.phone, order?.address],
    ['王芳', '13900000000', '云岭路18号'],
  );
  assert.equal(
    standin.world.fees.find(({ code }) => code === order?.feeCode)?.paid?.how,
    '余额支付',
  );
  await page.getByText(order?.code ?? '').waitFor();
});

journey("buying: the result shows the order's number after a cancelled payment", async tools => {
  const { page, standin } = tools;
  const partnerProduct = standin.world.products.find(({ org }) => org.code === '118A');
  standin.world.cart = [
    { id: 1, customerId: 501, productId: partnerProduct?.id ?? 0, quantity: 1 },
  ];
  const placed = await openCart(tools);
  await page.getByRole('checkbox', { name: '全选' }).tap();
  await button(page, '立即下单').tap();
  await page.getByRole('switch', { name: '在线支付' }).tap();
  await button(page, '提交订单').tap();
  await page.getByText('订单支付').first().waitFor();
  await page.goBack();
  await successHeading(page).waitFor();
  await page.getByText(`${placed()[0]?.code}`).waitFor();
});

for (const [name, { group, list, request, expected, approve }] of Object.entries(orderKinds)) {
  journey(`buying: ${name} is placed once when the dealer goes back`, async tools => {
    const { page } = tools;
    const requestCount = countRequests(page, request);
    const placed = await openCart(tools);
    await toConfirmation(page, group);
    await button(page, '提交订单').tap();
    await approve(page);
    await successHeading(page).waitFor();
    for (const go of ['goBack', 'goForward', 'goBack'] as const) {
      await page[go]();
      await page.waitForTimeout(300);
      assert.equal(await page.getByText('提交订单').filter({ visible: true }).count(), 0);
    }
    assert.equal(requestCount(), 1);
    const { sellerId, total, deliveryCode } = placed()[0] as Order;
    assert.deepEqual([placed().length, { sellerId, total, deliveryCode }], [1, expected]);
  });

  journey(`buying: ${name} is placed once when each request fails once`, async tools => {
    const { page, standin } = tools;
    const quick = { timeout: 500 };
    const placed = await openCart(tools);
    standin.faults.add({ on: '', each: true, times: 1, refuse: '系统繁忙，请稍后再试' });
    await page.reload();
    const checkbox = page.getByRole('checkbox', { name: `选择${group}` });
    await retryUntil(page, checkbox);
    const submit = button(page, '提交订单');
    await retryUntil(
      page,
      submit,
      async () => (await checkbox.isChecked(quick)) || checkbox.tap(quick),
      () => button(page, '立即下单').tap(quick),
    );
    // The request for the contacts has failed.
    await page.getByLabel('联系人').fill('李惠');
    await page.getByLabel('联系方式').fill('13800000011');
    await retryUntil(
      page,
      successHeading(page),
      () => submit.tap(quick),
      () => approve(page, { timeout: 2000 }),
    );
    assert.equal(placed().length, 1);
    assert.equal(placed()[0]?.total, expected.total);
  });

  journey(`buying: ${name} isn't sent again when its answer is lost`, async tools => {
    const { page, standin, shot } = tools;
    const requestCount = countRequests(page, request);
    const placed = await openCart(tools);
    await toConfirmation(page, group);
    standin.faults.add({ on: request.source, lost: 'answer' });
    await button(page, '提交订单').tap();
    await approve(page);
    await page
      .getByText(/^提交结果未知/)
      .last()
      .waitFor();
    await shot(`buying: ${name} without an answer`);
    await button(page, `查看${list}`).tap();
    await page.getByText(list).first().waitFor();
    await page.goBack();
    await page.waitForTimeout(300);
    assert.equal(await page.getByText('提交订单').filter({ visible: true }).count(), 0);
    assert.deepEqual([requestCount(), placed().length], [1, 1]);
  });
}
