import assert from 'node:assert/strict';
import type { Locator, Page, Request } from 'playwright-core';
import type { Fault } from '../server/standin/faults';
import { journey } from './journey';

const failures: Record<string, Omit<Fault, 'on'>> = {
  'is refused': { refuse: '系统繁忙，请稍后再试' },
  'gets an answer in which nothing stands': { lost: 'request', instead: '{}' },
  'gets a page in place of an answer': { lost: 'request', instead: 200 },
  'is lost on a broken line': { lost: 'request' },
  'is done, but its answer is lost': { lost: 'answer', instead: 502 },
};

/** Keeps every message that is shown, however short. */
const listen = () => {
  const told: string[] = [];
  Object.assign(window, { told });
  new MutationObserver(changes => {
    for (const node of changes.flatMap(({ addedNodes }) => [...addedNodes]))
      for (const alert of (node as Element).querySelectorAll?.('[role=alert]') ?? [])
        told.push(alert.textContent ?? '');
  }).observe(document, { childList: true, subtree: true });
};

/** What a dealer does about something on the screen, or on the page with this path. */
type Habit = [seen: Locator | string, act: () => Promise<unknown>];

const quick = { timeout: 2000 };

/** Gives what waits until no answer is on its way to the page any more. */
function watch(page: Page) {
  const asked = new Set<Request>();
  page.on('request', request => {
    if (/xhr|fetch/.test(request.resourceType())) asked.add(request);
  });
  page.on('requestfinished', request => asked.delete(request));
  page.on('requestfailed', request => asked.delete(request));
  return async function settled() {
    do await page.waitForTimeout(200);
    while (asked.size);
  };
}

/**
 * Does what the first visible sight asks for, until the goal is reached. Each step must change
 * something or be answered by a message, and no page may be empty.
 */
async function proceed(
  page: Page,
  reached: () => unknown,
  habits: Habit[],
  hear: (told: string) => void,
) {
  const look = () => page.locator('body').innerText();
  const told = () => page.evaluate(() => (window as unknown as { told: string[] }).told.splice(0));
  const settled = watch(page);
  const failed = page.getByText('点击重试').filter({ visible: true });
  let idle = 0;
  const road: string[] = [];
  const story = async () => [...road, page.url(), await look()].join('\n');
  for (let tries = 0; tries < 80; tries++) {
    await settled();
    if (reached()) return;
    const before = await look();
    const seen = await Promise.all(
      habits.map(([sight]) =>
        typeof sight === 'string' ? page.url().includes(sight) : sight.isVisible(),
      ),
    );
    const habit = habits[seen.indexOf(true)];
    if (!habit && idle++ < 10) continue;
    assert.ok(habit, `Nothing can be done any more:\n${await story()}`);
    idle = 0;
    await habit[1]().catch(() => {});
    const messages: string[] = [];
    for (let waits = 0; waits < 20; waits++) {
      await settled();
      messages.push(...(await told()));
      if (messages.length || (await failed.count()) || (await look()) !== before) break;
    }
    road.push(`${page.url()} ${habit[0]}: ${messages}`);
    for (const message of messages) {
      assert.doesNotMatch(message, /[a-z]{4}|\[object/i);
      hear(message);
    }
    const same = !messages.length && !(await failed.count()) && (await look()) === before;
    assert.ok(!same, `Nothing came of the last step:\n${await story()}`);
  }
  throw new Error(`The goal was never reached:\n${await story()}`);
}

const model = 'XQG120-LY6';
const home = '山东省青岛市崂山区中韩街道云岭路18号';

for (const [how, failure] of Object.entries(failures)) {
  journey(`from the catalogue to the paid order, though every request once ${how}`, async tools => {
    const { page, standin, open, signIn } = tools;
    const { orders, fees } = standin.world;
    const before = orders.length;
    const placed = () => orders.slice(0, orders.length - before);
    const fee = () => fees.find(({ orderCode }) => orderCode === placed()[0]?.code);
    const button = (name: string | RegExp) => page.getByRole('button', { name }).last();
    const tap = (name: string | RegExp): Habit => [button(name), () => button(name).tap(quick)];
    const password = page.getByLabel('请输入密码');
    const named = page.getByText(model).filter({ visible: true });
    const line = page
      .locator('div')
      .filter({ has: named })
      .filter({ has: page.getByRole('textbox', { name: '数量' }) })
      .filter({ has: page.getByRole('checkbox') })
      .last();
    let added = false;

    async function pay() {
      await password.fill('Pay@2024', quick);
      await button('立即支付').tap(quick);
    }
    async function order() {
      if (!(await line.isVisible())) {
        added = false;
        return page.goBack();
      }
      const tick = line.getByRole('checkbox');
      if (!(await tick.isChecked())) await tick.tap(quick);
      await button('立即下单').tap(quick);
    }
    async function confirm() {
      const toUser = page.getByRole('radio', { name: '直配到用户' });
      if (!(await toUser.isChecked())) await toUser.tap(quick);
      if (!(await page.getByText('山东省 青岛市 崂山区 中韩街道').isVisible())) {
        await page.getByLabel('智能地址识别').fill(`王芳 13900000000 ${home}`, quick);
        return button('识别').tap(quick);
      }
      await page.getByRole('radio', { name: '是', exact: true }).tap(quick);
      await button('提交订单').tap(quick);
    }
    async function payFee() {
      await page.getByRole('radio', { name: '余额支付' }).tap(quick);
      const agreed = page.getByRole('checkbox', { name: '我已阅读并同意' });
      if (!(await agreed.isChecked())) await agreed.tap(quick);
      await button('去支付').tap(quick);
    }
    /** The newest is first in every list. */
    const toFee = () => page.getByRole('button', { name: '去支付' }).first().tap(quick);

    const habits: Habit[] = [
      tap(/^知道了$/),
      tap(/点击重试$/),
      tap(/^查看(采购订单|服务费单据)$/),
      [password, pay],
      tap('确定'),
      ['/ProductMall', () => named.first().tap(quick)],
      ['/GoodsDetail', () => button(added ? /^购物车/ : '加入购物车').tap(quick)],
      ['/cart', order],
      ['/Orderconfirmation', confirm],
      ['/MultiplePay', payFee],
      ['/SinglePay', payFee],
      // Without an order in the list, the user orders again from the cart.
      ['/OrderList', () => (placed().length ? toFee() : page.goBack())],
      ['/ServiceChargeList', toFee],
    ];

    await page.addInitScript(listen);
    await signIn();
    standin.faults.add({ on: '', each: true, times: 1, ...failure });
    await open('/ProductMall');
    await proceed(
      page,
      () => fee()?.paid,
      habits,
      told => {
        if (/添加成功|购物车确认/.test(told)) added = true;
      },
    );
    assert.deepEqual(
      placed().map(({ lines }) => lines.map(({ quantity }) => quantity)),
      [[1]],
    );
  });
}
