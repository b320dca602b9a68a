import assert from 'node:assert/strict';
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
  // Opened anew, the page has the cart above it, not below.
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
