import type { Page } from 'playwright-core';
import { deliverToUser } from './deliverToUser';
import type { User } from './slowConnection';

/** On the page `Search`, where the purchase begins. */
export const searchBox = (page: Page) => page.getByPlaceholder('请输入产品型号');

async function pay(page: Page, { tap, see }: User) {
  const entry = page.getByLabel('请输入密码');
  await see(entry);
  await entry.fill('Pay@2024');
  await tap(page.getByRole('button', { name: '立即支付' }).last());
}

/** Searches, orders and pays a product. Calls `onStage` when each stage is reached. */
export async function buyProduct(page: Page, user: User, onStage: (stage: string) => unknown) {
  const { see, tap } = user;
  const button = (name: string | RegExp) => page.getByRole('button', { name }).last();
  const quantity = page.getByRole('textbox', { name: '数量' });

  await searchBox(page).fill('kfr-26');
  await tap(page.getByRole('button', { name: 'kfr-26GW/LY1', exact: true }));
  await see(page.getByText('加入购物车'));
  await onStage('product');

  await tap(page.getByText('加入购物车'));
  await tap(page.getByRole('radio', { name: '星空灰' }));
  await quantity.fill('3');
  await tap(button('确定'));
  await see(page.getByText('添加成功'));
  await onStage('in the cart');

  await tap(button(/^购物车/));
  // The cart also contains another colour of this model.
  const line = page
    .locator('div')
    .filter({ hasText: /星空灰/ })
    .filter({ has: page.getByRole('checkbox') })
    .filter({ has: page.getByText('政策选择') })
    .last();
  await tap(line.getByText('政策选择'));
  await tap(page.getByRole('radio', { name: /老品清库直扣/ }));
  await line.getByRole('textbox', { name: '数量' }).fill('5');
  await tap(line.getByRole('checkbox'));
  await see(page.getByText('¥10345.00'));
  await onStage('cart');

  await tap(button('立即下单'));
  await see(button('提交订单'));
  await onStage('form');

  await deliverToUser(page, user);
  await tap(page.getByRole('radio', { name: '是', exact: true }));
  await onStage('address');
  await tap(button('提交订单'));
  await pay(page, user);
  await see(page.getByText('应付服务费金额'));
  await onStage('ordered');

  await tap(page.getByRole('radio', { name: '余额支付' }));
  await tap(page.getByRole('checkbox', { name: '我已阅读并同意' }));
  await tap(button('去支付'));
  await pay(page, user);
  await see(page.getByRole('heading', { name: '提交成功' }));
  await onStage('paid');
}
