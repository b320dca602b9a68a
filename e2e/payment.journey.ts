import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { type Journey, journey } from './journey';

/** Opens the payment of a fee through a picture on the home page that links to it. */
async function openPayment({ page, standin, open, signIn }: Journey, params: object = {}) {
  const [fee] = standin.world.fees;
  assert.ok(fee && !fee.paid);
  const query = new URLSearchParams({ feeCode: fee.code, ...params });
  standin.world.topPictures = [{ imgName: 'service.svg', url: `MultiplePay?${query}` }];
  await signIn();
  await open();
  await page.getByLabel('活动海报').first().tap();
  await page.getByText(`¥${fee.amount.toFixed(2)}`).waitFor();
  return fee;
}

/** Checks that the browser's "back" has skipped the payment page. */
async function expectHome(page: Page) {
  await page.getByLabel('活动海报').first().waitFor();
  assert.equal(await page.getByText('去支付').count(), 0);
}

journey('payment: the fee of an order is paid once from the balance', async tools => {
  const { page, standin, shot } = tools;
  const orderCode = standin.world.fees[0]?.orderCode;
  const fee = await openPayment(tools, {
    orderCode,
    orderList: 'OrderList',
    navigateTitle: '继续购物',
    navigateRoute: 'cart',
  });
  await page.getByRole('radio', { name: '余额支付' }).tap();
  await page.getByRole('checkbox', { name: '我已阅读并同意' }).tap();
  await page.getByRole('button', { name: '去支付' }).tap();
  await page.getByLabel('请输入密码').fill('Pay@2024');
  await shot('payment: the pay password');
  await page.getByRole('button', { name: '立即支付' }).tap();
  await page.getByRole('heading', { name: '提交成功' }).waitFor();
  await page.getByText(fee.orderCode).waitFor();
  await shot('payment: order result');

  await page.goBack();
  await expectHome(page);
  assert.equal(standin.sent('sapPay').length, 1);
  assert.equal(fee.paid?.how, '余额支付');
});

journey("payment: the result is shown after returning from the bank's page", async tools => {
  const { page, standin, shot } = tools;
  const fee = await openPayment(tools, { flag: 1 });
  await page.getByRole('radio', { name: '在线支付' }).tap();
  await page.getByRole('checkbox', { name: '我已阅读并同意' }).tap();
  // Meanwhile users can't leave: the bank's page would open over another one.
  standin.faults.add({ on: 'payInfo', delay: 1000, times: 1 });
  await page.getByRole('button', { name: '去支付' }).tap();
  await page.getByLabel('请稍候').waitFor();
  const bank = page.frameLocator('iframe');
  await bank.getByText('确认支付').click();
  await bank.getByText('请返回应用查看结果').waitFor();
  assert.equal(fee.paid?.how, '在线支付');

  await page.getByRole('button', { name: '返回' }).last().tap();
  await page.getByRole('heading', { name: '支付成功' }).waitFor();
  await shot('payment: paid online');
  await page.goBack();
  await expectHome(page);
  assert.equal(standin.sent('sapPay').length, 0);
});
