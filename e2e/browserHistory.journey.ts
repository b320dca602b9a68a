import assert from 'node:assert/strict';
import { type Journey, journey } from './journey';
import { signInAs } from './signInAs';

type Page = Journey['page'];

const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).last();

/** Older browsers lack the Navigation API. */
for (const version of ['current', 'older']) {
  journey(`browserHistory: back and forward work in ${version} browsers`, async tools => {
    const { page, standin, open, signIn } = tools;
    if (version === 'older') await page.addInitScript('delete window.navigation');
    await signIn();
    const product = standin.world.products.find(({ id }) => id === 30_006);

    // The product page has frames, which may add entries to the browser's history.
    await open(`/GoodsDetail?productId=${product?.id}&orgId=${product?.org.id}`);
    await button(page, '加入购物车').waitFor();
    await page.getByLabel('返回').last().tap();
    await button(page, '零售录入').tap();

    // The page that picks goods closes without asking whether to leave the form.
    const pick = async () => {
      await button(page, '+ 添加商品').tap();
      await page
        .getByText(/^可用\([1-9]/)
        .first()
        .tap();
      await page.getByText('商品1').waitFor();
    };
    await pick();
    assert.equal(await page.getByRole('dialog').count(), 0);

    // The first "back" opens a question, the second one closes it. The form stays.
    const question = page.getByText('离开后已填写的内容将丢失');
    for (const _ of [1, 2]) {
      await page.goBack();
      await question.waitFor();
      await page.goBack();
      await question.waitFor({ state: 'detached' });
    }
    await page.getByText('商品1').waitFor();

    // "Forward" doesn't reopen the page that picks goods, because no form waits for its result.
    await button(page, '+ 添加商品').tap();
    await page.getByPlaceholder('请输入产品型号').waitFor();
    await page.goBack();
    await page.getByPlaceholder('请输入产品型号').waitFor({ state: 'detached' });
    await page.goForward();
    await page.waitForTimeout(300);
    assert.equal(await page.getByPlaceholder('请输入产品型号').count(), 0);
    await page.getByText('商品1').waitFor();

    // The form also asks after a reload.
    await page.reload();
    await pick();
    await page.goBack();
    await question.waitFor();

    // The app's back button leaves a framed page, even if the user has opened other pages inside the frame.
    await open('/Survey');
    const survey = page.getByText('春季新品满意度调研');
    await survey.tap();
    await page.frameLocator('iframe').getByText('提交答卷').click();
    await page.frameLocator('iframe').getByText('提交答卷').waitFor({ state: 'detached' });
    await page.getByLabel('返回').last().tap();
    await page.locator('iframe').waitFor({ state: 'detached' });
    const home = page.getByRole('tab', { name: '首页', selected: true });
    await page.goBack();
    await home.waitFor();

    // "Forward" reopens a page that "back" has closed. After a reload, "back" still leads to the earlier pages.
    const settingsPage = page.getByText('退出登录');
    const personalData = page.getByText('个人信息清单', { exact: true });
    await open('/Setting');
    await settingsPage.waitFor();
    await personalData.tap();
    await settingsPage.waitFor({ state: 'hidden' });
    await page.goBack();
    await settingsPage.waitFor();
    await page.goForward();
    await settingsPage.waitFor({ state: 'hidden' });
    await page.reload();
    await personalData.waitFor();
    await page.goBack();
    await settingsPage.waitFor();
    await personalData.tap();
    await settingsPage.waitFor({ state: 'hidden' });

    // The same for a page that was opened after the reload.
    await open('/MainTab/me');
    const accountTab = page.getByRole('tab', { name: '我的', selected: true });
    await page.getByLabel('设置').tap();
    await settingsPage.waitFor();
    await page.reload();
    await personalData.tap();
    await settingsPage.waitFor({ state: 'hidden' });
    await page.goBack();
    await settingsPage.waitFor();
    await page.goBack();
    await accountTab.waitFor();

    // "Back" twice, without a pause.
    await open('/Setting');
    await personalData.tap();
    await settingsPage.waitFor({ state: 'hidden' });
    await page.evaluate(() => {
      history.back();
      history.back();
    });
    await home.waitFor();
  });
}

journey('browserHistory: the address matches the page after a new sign-in', async tools => {
  const { page, open, signIn } = tools;
  const home = page.getByRole('tab', { name: '首页', selected: true });
  // The menu. The same entry may also be on a hidden page of the recently used ones.
  const stockEntry = page.getByRole('button', { name: '当前库存', exact: true }).first();
  await signIn();
  await open('/Setting');
  await page.getByText('个人信息清单', { exact: true }).tap();
  await page.getByText('退出登录').waitFor({ state: 'hidden' });

  // Going home also closes pages that were opened before the reload.
  await page.reload();
  await page.getByLabel('返回').last().tap();
  await home.waitFor();
  await stockEntry.tap();
  await page.waitForURL('**/Inventory');
  await page.goBack();
  await home.waitFor();

  await open('/Setting');
  await page.getByText('退出登录').tap();
  await button(page, '确定').tap();
  await signInAs(page, 'fx');
  await home.waitFor();
  await page.waitForURL('**/MainTab/home');
  await stockEntry.tap();
  await page.waitForURL('**/Inventory');
});
