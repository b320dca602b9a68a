import assert from 'node:assert/strict';
import type { Locator } from 'playwright-core';
import { journey } from './journey';

/** The last of three colours of one model. Each colour is a product. */
const greyColour = 30_006;

journey('catalogue: the cart gets what was chosen on the product page', async tools => {
  const { page, standin, open, signIn, shot } = tools;
  await signIn();
  await open('/Search');
  await page.getByPlaceholder('请输入产品型号').fill('kfr-26');
  await page.getByRole('button', { name: 'kfr-26GW/LY1', exact: true }).tap();
  await page.getByText('¥2103.93').waitFor();

  // The answer for another colour arrives after the quantity was entered.
  standin.faults.add({ on: 'showProductInfo', delay: 1000 });
  await page.getByText('加入购物车').tap();
  await page.getByRole('radio', { name: '星空灰' }).tap();
  await page.getByRole('textbox', { name: '数量' }).fill('3');
  await page.getByRole('button', { name: '关闭' }).tap();
  await page.getByText('星空灰，3件').waitFor();

  await page.getByText('选择政策').tap();
  await page.getByRole('radio', { name: /老品清库直扣/ }).tap();
  await page.getByText('¥2069.00').first().waitFor();
  assert.equal(standin.sent('changePolicy')[0]?.fields.productId, `${greyColour}`);
  await shot('catalogue: a product as chosen');

  await page.getByText('加入购物车').tap();
  await page.getByRole('button', { name: '确定' }).tap();
  await page.getByText('添加成功').waitFor();
  assert.equal(standin.sent('addToCartNew').length, 1);

  await page.getByRole('button', { name: /^购物车/ }).tap();
  const quantity = page.getByRole('textbox', { name: '数量' });
  const line = page
    .locator('div')
    .filter({ hasText: /星空灰/ })
    .filter({ has: quantity })
    .last();
  assert.equal(await line.getByRole('textbox', { name: '数量' }).inputValue(), '3');
  assert.match(await line.innerText(), /KFR-26GW\/LY1/);
  await line.scrollIntoViewIfNeeded();
  await shot('catalogue: the cart');
});

journey('catalogue: a cart line opens its own colour after another one was chosen', async tools => {
  const { page, open, signIn } = tools;
  await signIn();
  await open('/cart');
  const goldenModel = page.getByText('KFR-26GW/LY1').last();
  await goldenModel.tap();
  // After a reload the cart is opened on top of this page, not below it.
  await page.reload();
  await page.getByText(/^流沙金，/).tap();
  await page.getByRole('radio', { name: '星空灰' }).tap();
  await page.getByRole('button', { name: '关闭' }).tap();
  await page.getByText(/^星空灰，/).waitFor();
  await page.getByRole('button', { name: /^购物车/ }).tap();
  await page.getByText('全选').waitFor();
  await goldenModel.tap();
  await page
    .getByText(/^流沙金，/)
    .last()
    .waitFor();
});

/** The distance of each element from the top of the window. */
const tops = (elements: Locator) =>
  elements.evaluateAll(nodes => nodes.map(node => Math.round(node.getBoundingClientRect().top)));

journey('catalogue: the layout stays still when prices and stocks arrive late', async tools => {
  const { page, standin, open, signIn, shot } = tools;
  await signIn();
  const slowCalls = [
    'getPrices',
    'fxPrice',
    'batchAndCache',
    'getStocks',
    'hasProductInventory',
    'pwxApi',
  ];
  standin.faults.add(...slowCalls.map(call => ({ on: call, delay: 1500 })));
  await open('/ProductMall');
  const buyButtons = page.getByText('购买', { exact: true });
  await buyButtons.nth(2).waitFor();
  const buttonTops = await tops(buyButtons);
  await page.getByText('返利').first().waitFor();
  await page
    .getByText(/澜岳\d+/)
    .first()
    .waitFor();
  assert.deepEqual((await tops(buyButtons)).slice(0, buttonTops.length), buttonTops);

  await page.getByText('BD-145LY2').tap();
  const selection = page.getByText('已选');
  await selection.waitFor();
  const selectionTop = await tops(selection);
  await shot('catalogue: a product whose suppliers have not answered');
  await page.getByText(/最高可享台返/).waitFor();
  await page
    .getByText(/我的库存 *\d/)
    .last()
    .waitFor();
  assert.deepEqual(await tops(selection), selectionTop);

  // The rebate has pushed the section down since the page was rendered.
  await page.setViewportSize({ width: 375, height: 500 });
  await page.getByText('上市时间').scrollIntoViewIfNeeded();
  await page.getByRole('tab', { name: '参数' }).tap();
  await page.waitForTimeout(800);
  const [top = 0] = await tops(page.getByText('参数', { exact: true }).first());
  assert.ok(top > 100 && top < 125, `the section is at ${top}`);
});

journey('catalogue: videos start automatically, and the sheet can be saved', async tools => {
  const { page, open, signIn, shot } = tools;
  const button = (name: string) => page.getByRole('button', { name, exact: true });
  await signIn();
  await open('/GoodsDetail?productId=30001&orgId=1102');
  await button('商品详解').tap();
  await button('打开声音').tap();
  // At its end the video returns to its first frame.
  await button('播放').waitFor();
  await button('播放').getByText('00:03').waitFor();
  await shot('catalogue: a film that has ended');
  await page.getByText(/安装要点$/).tap();
  // The next video starts with sound.
  await button('静音').waitFor();
  await page.getByRole('tab', { name: '一页纸' }).tap();
  const download = page.waitForEvent('download');
  await button('下载图片').tap();
  await download;
  await page.getByText('保存成功!').waitFor();
});
