import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { stamp } from '../server/standin/dates';
import { stockAt } from '../server/standin/world/figures';
import { type Journey, journey } from './journey';

const shows = (page: Page, text: string) =>
  page.getByText(text, { exact: true }).first().waitFor({ state: 'visible' });
/** The tabs of the app itself; those of panels are named by their text alone. */
const tabs = async (page: Page) => {
  const labels = await page.getByRole('tab').evaluateAll(all => all.map(tab => tab.ariaLabel));
  return labels.filter(Boolean);
};
const isOn = async (page: Page, text: string) =>
  (await page.getByText(text, { exact: true }).count()) > 0;

/** What the page asked the back ends, each question with everything that it says. */
const questions = ({ standin }: Journey) =>
  standin.calls
    .filter(({ name }) => !/\.(svg|png|api)/.test(name))
    .map(({ name, fields }) => `${name} ${JSON.stringify(fields)}`);

journey('everybody has their own home, and no question is asked twice for it', async tools => {
  const { page, open, signIn, shot } = tools;
  await signIn('demo');
  tools.standin.calls.length = 0;
  await open();
  await shows(page, '销售总额(万元)');
  await shows(page, '关于冰箱新品上市的通知');
  await shows(page, '待审核');
  await page.waitForLoadState('networkidle');
  await shot('home: main account');
  const asked = questions(tools);
  assert.deepEqual(
    asked.filter((question, place) => asked.indexOf(question) !== place),
    [],
  );
  assert.equal(tools.standin.sent('/menu/list.nd').length, 1);
  assert.deepEqual(await tabs(page), ['首页', '采购', '会场', '栖屿', '我的']);
});

journey('a sub-account sees the work that its menu leads to, and no figures', async tools => {
  const { page, open, signIn, shot } = tools;
  await signIn('demo01');
  await open();
  await shows(page, '待出库');
  await shows(page, '电视');
  assert.equal(await isOn(page, '待审核'), false);
  assert.equal(await isOn(page, '经营概览'), false);
  await shot('home: sub-account');
});

journey('a grid manager sees the region’s tasks and opens one', async tools => {
  const { page, open, signIn, shot } = tools;
  await signIn('grid');
  await open();
  const tasks = page.frameLocator('iframe');
  await tasks.getByText('门店巡检').waitFor();
  await page.getByRole('tab', { name: '首页' }).tap();
  await shot('home: grid manager');
  assert.deepEqual(await tabs(page), ['首页', '任务', '采购', '我的']);
  assert.equal(await isOn(page, '消息中心'), false);

  await page.getByRole('tab', { name: '任务' }).tap();
  await page.frameLocator('iframe').getByText('陈列整改').click();
  await page.waitForURL('**/GridTasksWebView*');
});

journey(
  'a specialty store’s clerk sees how the store does, and the way to its dashboard',
  async tools => {
    const { page, standin, open, signIn, shot } = tools;
    await signIn('store');
    await open();
    await shows(page, '本月经营');
    await page.getByText('崂山澜岳专卖店', { exact: true }).scrollIntoViewIfNeeded();
    await shows(page, `${stockAt(standin.world, 505, stamp())}`);
    assert.equal(await isOn(page, '销售总额(万元)'), false);
    await shot('home: store clerk');
    await page.getByRole('button', { name: '崂山澜岳专卖店详情' }).tap();
    await page.waitForURL('**/StoreDetailWebView*');
  },
);

journey('slow and refused panels leave the page and its menus in reach', async tools => {
  const { page, standin, open, signIn, shot } = tools;
  await signIn('demo');
  // The second start has the menus of the first.
  await open();
  await shows(page, '采购订单');
  await page.waitForLoadState('networkidle');
  standin.faults.add(
    { on: '', delay: 3000 },
    { on: 'findComprehensiveEvaluation', refuse: '评价系统维护中' },
  );
  await page.reload();
  await shows(page, '采购订单');
  await shot('home: before any answer');
  await page.mouse.move(180, 500);
  await page.mouse.wheel(0, 400);
  await page.getByRole('button', { name: '顶部' }).tap();
  await page.getByText('当前库存', { exact: true }).first().tap();
  await page.waitForURL('**/Inventory*');

  await page.goBack();
  await page.getByText('评价系统维护中').waitFor();
  await shows(page, '待审核');
  await shows(page, '关于冰箱新品上市的通知');
});

journey('behind another page the home page keeps its place', async ({ page, open, signIn }) => {
  await signIn('demo');
  await open();
  const sales = page.getByText('查看更多').nth(1);
  const height = async () => (await sales.boundingBox())?.y;
  await shows(page, '待审核');
  await page.mouse.move(180, 500);
  await page.mouse.wheel(0, 600);
  await page.getByRole('button', { name: '顶部' }).waitFor();
  const before = await height();
  await sales.tap();
  await page.getByText('查看更多').first().waitFor({ state: 'hidden' });
  await page.goBack();
  await page.getByRole('tab', { name: '我的' }).tap();
  await page.getByRole('tab', { name: '首页' }).tap();
  await sales.waitFor();
  // What measures itself hears of its size a moment later.
  await page.waitForTimeout(300);
  assert.equal(await height(), before);
});

journey('the service button can be dragged away, and a tap offers its telephones', async tools => {
  const { page, open, signIn } = tools;
  await signIn('demo');
  await open();
  const service = page.getByRole('button', { name: '客服' });
  await service.hover();
  const { y = 0 } = (await service.boundingBox()) ?? {};
  await page.mouse.down();
  await page.mouse.move(330, y - 89, { steps: 5 });
  await page.mouse.up();
  await page.waitForFunction(
    top => document.querySelector('[aria-label=客服]')?.getBoundingClientRect().y === top,
    y - 120,
  );
  assert.equal(await isOn(page, '请选择服务类型'), false);

  // Closer to the end of the drag it would count as a double tap.
  await page.waitForTimeout(150);
  await service.tap();
  await shows(page, '商家投诉专线  0000-00000001');
  await page.getByRole('button', { name: '问题反馈' }).tap();
  await page.waitForURL('**/ProblemCreation*');
});

journey('designed pages lead to each other and back', async ({ page, open, signIn, shot }) => {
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
