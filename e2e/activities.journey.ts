import assert from 'node:assert/strict';
import { type Journey, journey } from './journey';
import { openRoute } from './openRoute';
import { retryUntil } from './retryUntil';

type Page = Journey['page'];

const quick = { timeout: 500 };

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });

/** Opens an activity that sells packages of washers. Returns a function for the claims made since. */
async function openActivity({ page, standin, signIn, open }: Journey) {
  const earlierClaims = new Set(standin.world.participations);
  await signIn();
  await open();
  await openRoute(page, 'Activity', { activityName: '洗衣机套购认购' });
  return () => standin.world.participations.filter(claim => !earlierClaims.has(claim));
}

/** Pays on the bank's page, which the app opens in a frame. */
async function payAtBank(page: Page) {
  const bank = page.frameLocator('iframe');
  await bank.getByText('确认支付').click();
  await bank.getByText('支付成功').waitFor();
}

async function order(page: Page) {
  await button(page, '提交订单').tap();
  await page.getByLabel('请输入密码').fill('Pay@2024');
  await button(page, '立即支付').tap();
  await page.getByRole('heading', { name: '提交成功' }).waitFor();
}

journey('activities: a package is claimed with a deposit, then ordered', async tools => {
  const { page, standin, shot } = tools;
  const newClaims = await openActivity(tools);
  const tick = page.getByRole('checkbox', { name: '选择XQG100-LY1' });
  await tick.tap();
  await button(page, '马上抢').first().tap();
  await button(page, '确认认购').waitFor();
  await page.getByLabel('购买套数').fill('2');
  standin.faults.add({ on: 'marketActivity/saveMany', refuse: '活动太火爆，请稍后再试', times: 1 });
  await button(page, '确认认购').tap();
  await page.getByText('活动太火爆，请稍后再试').waitFor();
  assert.equal(newClaims().length, 0);
  await retryUntil(page, page.locator('iframe'), () => button(page, '确认认购').tap(quick));
  await payAtBank(page);
  assert.deepEqual(
    newClaims().map(({ quantity, paid }) => [quantity, !!paid]),
    [
      [2, true],
      [2, true],
    ],
  );

  // It isn't claimed again with others.
  await button(page, '返回').last().tap();
  await tick.waitFor();
  assert.equal(await tick.isChecked(), false);

  await openRoute(page, 'MyRushPurchase');
  await shot('activities: claims');
  await button(page, '去下单').first().tap();
  await order(page);
  assert.deepEqual(
    newClaims().map(({ ordered }) => ordered),
    [2, 2],
  );
});

journey('activities: a package is paid once when each request fails once', async tools => {
  const { page, standin } = tools;
  // The names of all requests, except those of the bank's page, contain ".nd".
  standin.faults.add({ on: '.nd', each: true, times: 1, refuse: '系统繁忙，请稍后再试' });
  const claimed = await openActivity(tools);
  const confirm = button(page, '确认认购');
  await retryUntil(page, confirm, () => button(page, '马上抢').first().tap(quick));
  await retryUntil(page, page.locator('iframe'), () => confirm.tap(quick));
  await payAtBank(page);
  assert.deepEqual([claimed().length, claimed().every(({ paid }) => paid)], [2, true]);
});

journey('activities: a product page can be reloaded', async ({ page, signIn, open }) => {
  await signIn();
  await open();
  await openRoute(page, 'Activity', { activityName: '开门红提货季' });
  await page.getByText('BCD-330WLY1').first().tap();
  await button(page, '去下单').last().waitFor();
  await page.reload();
  await button(page, '去下单').last().tap();
  await button(page, '确定').tap();
  await page.getByRole('heading', { name: '确认订单' }).waitFor();
});

journey("activities: a claim isn't repeated when its answer is lost", async tools => {
  const { page, standin } = tools;
  const claimed = await openActivity(tools);
  await button(page, '马上抢').first().tap();
  standin.faults.add({ on: 'marketActivity/saveMany', lost: 'answer', instead: 502, times: 1 });
  await button(page, '确认认购').tap();
  await page.getByText('提交结果未知，请先到“认购结果”确认').waitFor();
  // The user finds the claim in the list and pays it there.
  await button(page, '查看认购结果').tap();
  await button(page, '去支付').first().tap();
  await button(page, '确认认购').tap();
  await payAtBank(page);
  // After the payment the list shows the claim as paid.
  await button(page, '返回').last().tap();
  await page.getByText('已付款').first().waitFor();
  assert.equal(claimed().length, 2);
});

journey('activities: a partly ordered combination can be ordered completely', async tools => {
  const { page, standin, signIn, open } = tools;
  const { world } = standin;
  const claims = world.participations.filter(({ paid, ordered }) => paid && ordered === 1);
  for (const claim of claims) claim.ordered = 0;
  world.participations = claims;
  await signIn();
  await open();
  await openRoute(page, 'MyRushPurchase');
  await button(page, '去下单').tap();
  await page.getByRole('textbox', { name: '数量' }).last().fill('1');
  await order(page);
  await openRoute(page, 'MyRushPurchase');
  await button(page, '去下单').tap();
  await order(page);
  assert.deepEqual(
    world.orders.slice(0, 2).map(({ lines }) => lines.map(({ quantity }) => quantity)),
    [[1], [2, 1, 2, 1]],
  );
});
