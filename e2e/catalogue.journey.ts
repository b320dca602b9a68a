import assert from 'node:assert/strict';
import type { Locator } from 'playwright-core';
import { journey } from './journey';

/** The last of three colours of one model, each a product of its own. */
const grey = 30_006;

journey('what is chosen on the page of a product is what comes into the cart', async tools => {
  const { page, standin, open, signIn, shot } = tools;
  await signIn();
  await open('/Search');
  await page.getByPlaceholder('请输入产品型号').fill('kfr-26');
  await page.getByRole('button', { name: 'kfr-26GW/LY1', exact: true }).tap();
  await page.getByText('¥2103.93').waitFor();

  // Another colour, whose answer takes its time while the quantity is typed.
  standin.faults.add({ on: 'showProductInfo', delay: 1000 });
  await page.getByText('加入购物车').tap();
  await page.getByRole('radio', { name: '星空灰' }).tap();
  await page.getByRole('textbox', { name: '数量' }).fill('3');
  await page.getByRole('button', { name: '关闭' }).tap();
  await page.getByText('星空灰，3件').waitFor();

  await page.getByText('选择政策').tap();
  await page.getByRole('radio', { name: /老品清库直扣/ }).tap();
  await page.getByText('¥2069.00').first().waitFor();
  assert.equal(standin.sent('changePolicy')[0]?.fields.productId, `${grey}`);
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

journey('a cart line opens its own colour, whatever was chosen on its page before', async tools => {
  const { page, open, signIn } = tools;
  await signIn();
  await open('/cart');
  const golden = page.getByText('KFR-26GW/LY1').last();
  await golden.tap();
  // After a reload the cart opens above the page, not below it.
  await page.reload();
  await page.getByText(/^流沙金，/).tap();
  await page.getByRole('radio', { name: '星空灰' }).tap();
  await page.getByRole('button', { name: '关闭' }).tap();
  await page.getByText(/^星空灰，/).waitFor();
  await page.getByRole('button', { name: /^购物车/ }).tap();
  await page.getByText('全选').waitFor();
  await golden.tap();
  await page
    .getByText(/^流沙金，/)
    .last()
    .waitFor();
});

/** The distance of each of these from the top of the window. */
const tops = (all: Locator) =>
  all.evaluateAll(found => found.map(one => Math.round(one.getBoundingClientRect().top)));

journey('nothing moves when suppliers answer, and sections are found', async tools => {
  const { page, standin, open, signIn, shot } = tools;
  await signIn();
  const slow = [
    'getPrices',
    'fxPrice',
    'batchAndCache',
    'getStocks',
    'hasProductInventory',
    'pwxApi',
  ];
  standin.faults.add(...slow.map(on => ({ on, delay: 1500 })));
  await open('/ProductMall');
  const buy = page.getByText('购买', { exact: true });
  await buy.nth(2).waitFor();
  const before = await tops(buy);
  await page.getByText('返利').first().waitFor();
  await page
    .getByText(/澜岳\d+/)
    .first()
    .waitFor();
  assert.deepEqual((await tops(buy)).slice(0, before.length), before);

  await page.getByText('BD-145LY2').tap();
  const chosen = page.getByText('已选');
  await chosen.waitFor();
  const place = await tops(chosen);
  await shot('catalogue: a product whose suppliers have not answered');
  await page.getByText(/最高可享台返/).waitFor();
  await page
    .getByText(/我的库存 *\d/)
    .last()
    .waitFor();
  assert.deepEqual(await tops(chosen), place);

  // The rebate has come above the section after that was laid out.
  await page.setViewportSize({ width: 375, height: 500 });
  await page.getByText('上市时间').scrollIntoViewIfNeeded();
  await page.getByRole('tab', { name: '参数' }).tap();
  await page.waitForTimeout(800);
  const [top = 0] = await tops(page.getByText('参数', { exact: true }).first());
  assert.ok(top > 100 && top < 125, `the section stands at ${top}`);
});

journey('films that explain a product play by themselves, and its sheet is kept', async tools => {
  const { page, open, signIn, shot } = tools;
  const button = (name: string) => page.getByRole('button', { name, exact: true });
  await signIn();
  await open('/GoodsDetail?productId=30001&orgId=1102');
  await button('商品详解').tap();
  await button('打开声音').tap();
  // It ends, and waits with its first picture.
  await button('播放').waitFor();
  await button('播放').getByText('00:03').waitFor();
  await shot('catalogue: a film that has ended');
  await page.getByText(/安装要点$/).tap();
  // The sound stays on.
  await button('静音').waitFor();
  await page.getByRole('tab', { name: '一页纸' }).tap();
  const saving = page.waitForEvent('download');
  await button('下载图片').tap();
  await saving;
  await page.getByText('保存成功!').waitFor();
});
