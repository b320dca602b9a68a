import assert from 'node:assert/strict';
import { type Journey, journey } from './journey';
import { openRoute } from './openRoute';
import { tapTwice } from './tapTwice';

type Page = Journey['page'];

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name }).last();

/** Submits an order. The app asks for a confirmation or, if the maker delivers, for the pay password. */
async function submit({ page, signIn, open }: Journey, group: string) {
  await signIn();
  await open('/cart');
  await page.getByRole('checkbox', { name: `选择${group}` }).tap();
  await button(page, '立即下单').tap();
  await button(page, '提交订单').tap();
}

journey('popups: back closes an open popup first, then the page', async tools => {
  const { page, open } = tools;
  await submit(tools, '电视');
  const question = page.getByText('确认提交订单？');
  await question.waitFor();
  await page.goBack();
  await question.waitFor({ state: 'detached' });
  await button(page, '提交订单').tap();
  await question.waitFor();
  await page.goBack();
  await question.waitFor({ state: 'detached' });
  await page.goBack();
  await button(page, '立即下单').waitFor();

  // The same on the first page of a visit, where "back" would leave the app.
  await open('/SharedReturnList');
  await button(page, '销售组织').tap();
  const option = page.getByRole('radio', { name: '全部' });
  await option.waitFor();
  await page.goBack();
  await option.waitFor({ state: 'detached' });

  await open();
  await page.getByLabel('客服').tap();
  const sheet = page.getByRole('dialog', { name: '请选择服务类型' });
  await sheet.waitFor();
  await page.goBack();
  await sheet.waitFor({ state: 'detached' });
  await page.getByLabel('客服').waitFor();
  await page.goBack();
  await button(page, '销售组织').waitFor();
});

journey('popups: nothing interrupts an order that is being sent', async tools => {
  const { page, standin } = tools;
  const orderCount = standin.world.orders.length;
  await submit(tools, '洗衣机');
  await page.getByLabel('请输入密码').fill('Pay@2024');
  let finishSending = () => {};
  const finished = new Promise<void>(done => {
    finishSending = done;
  });
  await page.route(/saveOrder/, route => finished.then(() => route.continue()));
  const request = page.waitForRequest(/saveOrder/);
  await button(page, '立即支付').tap();
  await request;
  await page.goBack();
  await page.keyboard.press('Escape');
  await page.goBack();
  // The browser asks before it reloads the page.
  const question = page.waitForEvent('dialog');
  await page.evaluate(() => void setTimeout(() => location.reload()));
  await (await question).dismiss();
  finishSending();
  await page.getByRole('heading', { name: '提交成功' }).waitFor();
  assert.equal(standin.world.orders.length, orderCount + 1);
});

journey("popups: a double tap doesn't press anything in the new sheet", async tools => {
  const { page, standin } = tools;
  await tools.signIn();
  const product = standin.world.products.find(({ id }) => id === 30_006);
  await tools.open(`/GoodsDetail?productId=${product?.id}&orgId=${product?.org.id}`);
  await tapTwice(button(page, '加入购物车'), 150);
  await page.getByText('购买数量').waitFor();
  await page.waitForTimeout(600);
  assert.equal(standin.sent('addToCart').length, 0);
  await button(page, '确定').tap();
  await page.getByText('添加成功').waitFor();
});

journey("popups: an impatient second tap doesn't ship the next order", async tools => {
  const { page, standin } = tools;
  for (const order of standin.world.orders) order.dataSource = undefined;
  await tools.signIn('agent');
  await tools.open('/SalesDelivery');
  const shipButton = page.getByRole('button', { name: '出库', exact: true }).first();
  // The cards of the first two orders have different heights, so that only the third button takes the
  // place of the second.
  await shipButton.tap();
  await page.getByText('出库成功').waitFor({ state: 'attached' });
  await page.waitForTimeout(1500);
  await tapTwice(shipButton, 600);
  await page.waitForTimeout(600);
  assert.equal(standin.sent('salesOrderBatchOut').length, 2);
});

journey("popups: an impatient second tap on a filter doesn't ship goods", async tools => {
  const { page, standin } = tools;
  for (const order of standin.world.orders) order.dataSource = undefined;
  await tools.signIn('agent');
  await tools.open('/SalesDelivery');
  await page.getByRole('checkbox', { name: '第1项' }).tap();
  await button(page, '筛选').tap();
  // "批量出库" is below it.
  await tapTwice(button(page, '确定'), 600);
  await page.waitForTimeout(600);
  assert.equal(standin.sent('salesOrderBatchOut').length, 0);
  await button(page, '批量出库').tap();
  await page.getByText('出库成功').waitFor({ state: 'attached' });
});

journey("popups: an impatient second tap doesn't answer what the first has opened", async tools => {
  const { page, standin } = tools;
  await tools.signIn();
  await tools.open('/PurchaseShop');
  await page.getByRole('checkbox').first().tap();
  // The last warehouse of the sheet is where the button was.
  await tapTwice(button(page, '批量入库'), 600);
  await page.getByText('选择仓库').waitFor();
  assert.equal(standin.sent('purchaseOrderBatchIn').length, 0);

  await tools.open('/Beyondinventory');
  await button(page, '申请共享').tap();
  await button(page, '知道了').tap();
  await page.getByRole('checkbox').nth(1).tap();
  await tapTwice(button(page, '下一步'), 600);
  await page.waitForTimeout(600);
  assert.equal(standin.sent('submitApply').length, 0);
});

journey(`popups: an impatient second tap on "立即支付" doesn't close the result`, async tools => {
  const { page } = tools;
  await submit(tools, '洗衣机');
  await page.getByLabel('请输入密码').fill('Pay@2024');
  await tapTwice(button(page, '立即支付'), 600);
  await page.waitForTimeout(600);
  await page.getByRole('heading', { name: '提交成功' }).waitFor();
});

journey(
  'popups: a double tap presses only the first button, not the one that replaces it',
  async tools => {
    const { page, standin } = tools;
    await tools.signIn();
    await tools.open();
    await openRoute(page, 'MakeFollowPlan', {});
    await page.getByText('删除').waitFor();
    for (const count of [2, 3]) {
      await button(page, /^\+/).tap();
      await page
        .getByText('删除')
        .nth(count - 1)
        .waitFor();
    }
    await tapTwice(button(page, '删除'));
    await page.waitForTimeout(600);
    assert.equal(await page.getByText('删除').count(), 2);

    const notice = standin.world.assessments.find(({ status }) => status === 'ISSUED');
    await openRoute(page, 'AssessInfoDetail2x', { id: notice?.id });
    await tapTwice(button(page, '申诉'));
    await page.waitForTimeout(600);
    await button(page, '提交申诉').waitFor();
    assert.equal(standin.sent('appealSum').length, 0);
  },
);

journey("popups: an order isn't sent while the result page can't be loaded", async tools => {
  const { page, standin } = tools;
  await page.route(/OrderSuccess/, route => route.abort());
  const orderCount = standin.world.orders.length;
  await submit(tools, '电视');
  await button(page, '确定')
    .tap({ timeout: 3000 })
    .catch(() => {});
  await page.waitForTimeout(1000);
  assert.equal(standin.world.orders.length, orderCount);
  await page.unrouteAll();
  await button(page, '提交订单').tap();
  await button(page, '确定').tap();
  await page.getByRole('heading', { name: '提交成功' }).waitFor();
});
