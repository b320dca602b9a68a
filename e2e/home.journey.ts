import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { stamp } from '../server/standin/dates';
import { stockAt } from '../server/standin/world/figures';
import { type Journey, journey } from './journey';

const waitForText = (page: Page, text: string) =>
  page.getByText(text, { exact: true }).first().waitFor({ state: 'visible' });
/** Labels of the app's tabs. Tabs inside panels have no label of their own. */
const tabLabels = async (page: Page) => {
  const labels = await page.getByRole('tab').evaluateAll(tabs => tabs.map(tab => tab.ariaLabel));
  return labels.filter(Boolean);
};
const hasText = async (page: Page, text: string) =>
  (await page.getByText(text, { exact: true }).count()) > 0;

/** All requests to the back ends, with their fields. */
const requests = ({ standin }: Journey) =>
  standin.calls
    .filter(({ name }) => !/\.(svg|png|api)/.test(name))
    .map(({ name, fields }) => `${name} ${JSON.stringify(fields)}`);

journey("home: a main account's page loads without duplicate requests", async tools => {
  const { page, open, signIn, shot } = tools;
  await signIn('demo');
  tools.standin.calls.length = 0;
  await open();
  await waitForText(page, '销售总额(万元)');
  await waitForText(page, '关于冰箱新品上市的通知');
  await waitForText(page, '待审核');
  await page.waitForLoadState('networkidle');
  await shot('home: main account');
  const sentRequests = requests(tools);
  assert.deepEqual(
    sentRequests.filter((request, index) => sentRequests.indexOf(request) !== index),
    [],
  );
  assert.equal(tools.standin.sent('/menu/list.nd').length, 1);
  assert.deepEqual(await tabLabels(page), ['首页', '采购', '会场', '栖屿', '我的']);
});

journey('home: a sub-account sees the tasks of its menu, but no figures', async tools => {
  const { page, open, signIn, shot } = tools;
  await signIn('demo01');
  await open();
  await waitForText(page, '待出库');
  await waitForText(page, '电视');
  assert.equal(await hasText(page, '待审核'), false);
  assert.equal(await hasText(page, '经营概览'), false);
  await shot('home: sub-account');
});

journey('home: a regional manager opens a task', async tools => {
  const { page, open, signIn, shot } = tools;
  await signIn('grid');
  await open();
  const tasks = page.frameLocator('iframe');
  await tasks.getByText('门店巡检').waitFor();
  await page.getByRole('tab', { name: '首页' }).tap();
  await shot('home: grid manager');
  assert.deepEqual(await tabLabels(page), ['首页', '任务', '采购', '我的']);
  assert.equal(await hasText(page, '消息中心'), false);

  await page.getByRole('tab', { name: '任务' }).tap();
  await page.frameLocator('iframe').getByText('陈列整改').click();
  await page.waitForURL('**/GridTasksWebView*');
});

journey("home: a store's clerk sees its figures and opens its dashboard", async tools => {
  const { page, standin, open, signIn, shot } = tools;
  await signIn('store');
  await open();
  await waitForText(page, '本月经营');
  await page.getByText('崂山澜岳专卖店', { exact: true }).scrollIntoViewIfNeeded();
  await waitForText(page, `${stockAt(standin.world, 505, stamp())}`);
  assert.equal(await hasText(page, '销售总额(万元)'), false);
  await shot('home: store clerk');
  await page.getByRole('button', { name: '崂山澜岳专卖店详情' }).tap();
  await page.waitForURL('**/StoreDetailWebView*');
});

journey('home: menus work while panels are slow or fail', async tools => {
  const { page, standin, open, signIn, shot } = tools;
  await signIn('demo');
  // The first start stores the menus for the next one.
  await open();
  await waitForText(page, '采购订单');
  await page.waitForLoadState('networkidle');
  standin.faults.add(
    { on: '', delay: 3000 },
    { on: 'findComprehensiveEvaluation', refuse: '评价系统维护中' },
  );
  await page.reload();
  await waitForText(page, '采购订单');
  await shot('home: before any answer');
  await page.mouse.move(180, 500);
  await page.mouse.wheel(0, 400);
  await page.getByRole('button', { name: '顶部' }).tap();
  await page.getByText('当前库存', { exact: true }).first().tap();
  await page.waitForURL('**/Inventory*');

  await page.goBack();
  await page.getByText('评价系统维护中').waitFor();
  await waitForText(page, '待审核');
  await waitForText(page, '关于冰箱新品上市的通知');
});

journey('home: going back restores the scroll position', async ({ page, open, signIn }) => {
  await signIn('demo');
  await open();
  const salesLink = page.getByText('查看更多').nth(1);
  const linkTop = async () => (await salesLink.boundingBox())?.y;
  await waitForText(page, '待审核');
  await page.mouse.move(180, 500);
  await page.mouse.wheel(0, 600);
  await page.getByRole('button', { name: '顶部' }).waitFor();
  const oldTop = await linkTop();
  await salesLink.tap();
  await page.getByText('查看更多').first().waitFor({ state: 'hidden' });
  await page.goBack();
  await page.getByRole('tab', { name: '我的' }).tap();
  await page.getByRole('tab', { name: '首页' }).tap();
  await salesLink.waitFor();
  // Some panels measure themselves and change their size a moment later.
  await page.waitForTimeout(300);
  assert.equal(await linkTop(), oldTop);
});

journey('home: the service button can be dragged and tapped', async tools => {
  const { page, open, signIn } = tools;
  await signIn('demo');
  await open();
  const serviceButton = page.getByRole('button', { name: '客服' });
  await serviceButton.hover();
  const { y = 0 } = (await serviceButton.boundingBox()) ?? {};
  await page.mouse.down();
  await page.mouse.move(330, y - 89, { steps: 5 });
  await page.mouse.up();
  await page.waitForFunction(
    top => document.querySelector('[aria-label=客服]')?.getBoundingClientRect().y === top,
    y - 120,
  );
  assert.equal(await hasText(page, '请选择服务类型'), false);

  // A tap right after the drag would count as a double tap.
  await page.waitForTimeout(150);
  await serviceButton.tap();
  await waitForText(page, '商家投诉专线  0000-00000001');
  await page.getByRole('button', { name: '问题反馈' }).tap();
  await page.waitForURL('**/ProblemCreation*');
});

journey('home: designed pages link to each other', async ({ page, open, signIn, shot }) => {
  await signIn();
  await open();
  await page.getByRole('tab', { name: '会场' }).tap();
  await page.getByText('冰箱会场').tap();
  await page.getByText('回到春季提货会场').tap();
  await page.waitForURL('**/rt?id=501');
  await page.getByText('提货热榜').last().waitFor({ state: 'visible' });
  await shot('home: a designed page');
  await page.getByText('冰箱会场').last().tap();
  await page.getByText('回到春季提货会场').last().waitFor({ state: 'visible' });
});
