import assert from 'node:assert/strict';
import type { Locator, Page, Request } from 'playwright-core';
import type { Fault } from '../server/standin/faults';
import { journey } from './journey';

const failures: Record<string, Omit<Fault, 'on'>> = {
  'is refused': { refuse: '系统繁忙，请稍后再试' },
  'gets an empty answer': { lost: 'request', instead: '{}' },
  'gets a web page as its answer': { lost: 'request', instead: 200 },
  'is lost': { lost: 'request' },
  'succeeds, but its answer is lost': { lost: 'answer', instead: 502 },
};

/** Runs in the page. Records all messages, also those that disappear quickly. */
const recordMessages = () => {
  const messages: string[] = [];
  Object.assign(window, { shownMessages: messages });
  new MutationObserver(changes => {
    for (const node of changes.flatMap(({ addedNodes }) => [...addedNodes]))
      for (const alert of (node as Element).querySelectorAll?.('[role=alert]') ?? [])
        messages.push(alert.textContent ?? '');
  }).observe(document, { childList: true, subtree: true });
};

/** What the dealer does when an element is visible, or on the page with this path. */
type Reaction = [trigger: Locator | string, act: () => Promise<unknown>];

const quick = { timeout: 2000 };

/** Returns a function that waits until the page has no open requests. */
function watchRequests(page: Page) {
  const pending = new Set<Request>();
  page.on('request', request => {
    if (/xhr|fetch/.test(request.resourceType())) pending.add(request);
  });
  page.on('requestfinished', request => pending.delete(request));
  page.on('requestfailed', request => pending.delete(request));
  return async function untilIdle() {
    do await page.waitForTimeout(200);
    while (pending.size);
  };
}

/**
 * Repeats the first reaction whose trigger is visible until `isDone` is true. Fails if a step changes
 * nothing and shows no message, or if no reaction fits.
 */
async function proceed(
  page: Page,
  isDone: () => unknown,
  reactions: Reaction[],
  onMessage: (message: string) => void,
) {
  const readPage = () => page.locator('body').innerText();
  const takeMessages = () =>
    page.evaluate(() => (window as unknown as { shownMessages: string[] }).shownMessages.splice(0));
  const untilIdle = watchRequests(page);
  const retryButtons = page.getByText('点击重试').filter({ visible: true });
  let idleRounds = 0;
  const steps: string[] = [];
  const describeSteps = async () => [...steps, page.url(), await readPage()].join('\n');
  for (let attempt = 0; attempt < 80; attempt++) {
    await untilIdle();
    if (isDone()) return;
    const textBefore = await readPage();
    const matches = await Promise.all(
      reactions.map(([trigger]) =>
        typeof trigger === 'string' ? page.url().includes(trigger) : trigger.isVisible(),
      ),
    );
    const reaction = reactions[matches.indexOf(true)];
    if (!reaction && idleRounds++ < 10) continue;
    assert.ok(reaction, `No reaction fits:\n${await describeSteps()}`);
    idleRounds = 0;
    await reaction[1]().catch(() => {});
    const messages: string[] = [];
    for (let checks = 0; checks < 20; checks++) {
      await untilIdle();
      messages.push(...(await takeMessages()));
      if (messages.length || (await retryButtons.count()) || (await readPage()) !== textBefore)
        break;
    }
    steps.push(`${page.url()} ${reaction[0]}: ${messages}`);
    for (const message of messages) {
      assert.doesNotMatch(message, /[a-z]{4}|\[object/i);
      onMessage(message);
    }
    const isUnchanged =
      !messages.length && !(await retryButtons.count()) && (await readPage()) === textBefore;
    assert.ok(!isUnchanged, `The last step had no effect:\n${await describeSteps()}`);
  }
  throw new Error(`The goal was never reached:\n${await describeSteps()}`);
}

const productName = 'XQG120-LY6';
const address = '山东省青岛市崂山区中韩街道云岭路18号';

for (const [outcome, failure] of Object.entries(failures)) {
  journey(`faults: an order is placed and paid when each request first ${outcome}`, async tools => {
    const { page, standin, open, signIn } = tools;
    const { orders, fees } = standin.world;
    const orderCount = orders.length;
    const newOrders = () => orders.slice(0, orders.length - orderCount);
    const fee = () => fees.find(({ orderCode }) => orderCode === newOrders()[0]?.code);
    const button = (name: string | RegExp) => page.getByRole('button', { name }).last();
    const tap = (name: string | RegExp): Reaction => [button(name), () => button(name).tap(quick)];
    const password = page.getByLabel('请输入密码');
    const productLink = page.getByText(productName).filter({ visible: true });
    const cartLine = page
      .locator('div')
      .filter({ has: productLink })
      .filter({ has: page.getByRole('textbox', { name: '数量' }) })
      .filter({ has: page.getByRole('checkbox') })
      .last();
    let isInCart = false;

    async function pay() {
      await password.fill('Pay@2024', quick);
      await button('立即支付').tap(quick);
    }
    async function order() {
      if (!(await cartLine.isVisible())) {
        isInCart = false;
        return page.goBack();
      }
      const checkbox = cartLine.getByRole('checkbox');
      if (!(await checkbox.isChecked())) await checkbox.tap(quick);
      await button('立即下单').tap(quick);
    }
    async function confirm() {
      const toUser = page.getByRole('radio', { name: '直配到用户' });
      if (!(await toUser.isChecked())) await toUser.tap(quick);
      if (!(await page.getByText('山东省 青岛市 崂山区 中韩街道').isVisible())) {
        await page.getByLabel('智能地址识别').fill(`王芳 13900000000 ${address}`, quick);
        return button('识别').tap(quick);
      }
      await page.getByRole('radio', { name: '是', exact: true }).tap(quick);
      await button('提交订单').tap(quick);
    }
    async function payFee() {
      await page.getByRole('radio', { name: '余额支付' }).tap(quick);
      const agreement = page.getByRole('checkbox', { name: '我已阅读并同意' });
      if (!(await agreement.isChecked())) await agreement.tap(quick);
      await button('去支付').tap(quick);
    }
    /** Lists show the newest order first. */
    const toFee = () => page.getByRole('button', { name: '去支付' }).first().tap(quick);

    const reactions: Reaction[] = [
      tap(/^知道了$/),
      tap(/点击重试$/),
      tap(/^查看(采购订单|服务费单据)$/),
      [password, pay],
      tap('确定'),
      ['/ProductMall', () => productLink.first().tap(quick)],
      ['/GoodsDetail', () => button(isInCart ? /^购物车/ : '加入购物车').tap(quick)],
      ['/cart', order],
      ['/Orderconfirmation', confirm],
      ['/MultiplePay', payFee],
      ['/SinglePay', payFee],
      // If the list has no order, the dealer goes back and orders again.
      ['/OrderList', () => (newOrders().length ? toFee() : page.goBack())],
      ['/ServiceChargeList', toFee],
    ];

    await page.addInitScript(recordMessages);
    await signIn();
    standin.faults.add({ on: '', each: true, times: 1, ...failure });
    await open('/ProductMall');
    await proceed(
      page,
      () => fee()?.paid,
      reactions,
      message => {
        if (/添加成功|购物车确认/.test(message)) isInCart = true;
      },
    );
    assert.deepEqual(
      newOrders().map(({ lines }) => lines.map(({ quantity }) => quantity)),
      [[1]],
    );
  });
}
