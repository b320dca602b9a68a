import assert from 'node:assert/strict';
import { type Journey, journey } from './journey';
import { signInAs } from './signInAs';

type Page = Journey['page'];

const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).last();

/** Browsers of today, and those that can't name the entries of their history. */
for (const browser of ['today', 'older']) {
  journey(`back and forward do what they say, all day: a browser of ${browser}`, async tools => {
    const { page, standin, open, signIn } = tools;
    if (browser === 'older') await page.addInitScript('delete window.navigation');
    await signIn();
    const product = standin.world.products.find(({ id }) => id === 30_006);

    // A product's page has frames, which may have steps of their own.
    await open(`/GoodsDetail?productId=${product?.id}&orgId=${product?.org.id}`);
    await button(page, '加入购物车').waitFor();
    await page.getByLabel('返回').last().tap();
    await button(page, '零售录入').tap();

    // A choice made on another page comes back to the form, without its question about leaving.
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

    // Back asks; once more, and the question is gone, but not the form.
    const question = page.getByText('离开后已填写的内容将丢失');
    for (const _ of [1, 2]) {
      await page.goBack();
      await question.waitFor();
      await page.goBack();
      await question.waitFor({ state: 'detached' });
    }
    await page.getByText('商品1').waitFor();

    // Forward doesn't open the page that picks goods again: no form waits for its choice.
    await button(page, '+ 添加商品').tap();
    await page.getByPlaceholder('请输入产品型号').waitFor();
    await page.goBack();
    await page.getByPlaceholder('请输入产品型号').waitFor({ state: 'detached' });
    await page.goForward();
    await page.waitForTimeout(300);
    assert.equal(await page.getByPlaceholder('请输入产品型号').count(), 0);
    await page.getByText('商品1').waitFor();

    // After a reload the form asks, too.
    await page.reload();
    await pick();
    await page.goBack();
    await question.waitFor();

    // A framed page that was led on is left by the app's own button: back goes on from there.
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

    // Forward reopens pages that back has closed, and after a reload back still finds the pages below.
    const setting = page.getByText('退出登录');
    const list = page.getByText('个人信息清单', { exact: true });
    await open('/Setting');
    await setting.waitFor();
    await list.tap();
    await setting.waitFor({ state: 'hidden' });
    await page.goBack();
    await setting.waitFor();
    await page.goForward();
    await setting.waitFor({ state: 'hidden' });
    await page.reload();
    await list.waitFor();
    await page.goBack();
    await setting.waitFor();
    await list.tap();
    await setting.waitFor({ state: 'hidden' });

    // So it does with what was opened since.
    await open('/MainTab/me');
    const account = page.getByRole('tab', { name: '我的', selected: true });
    await page.getByLabel('设置').tap();
    await setting.waitFor();
    await page.reload();
    await list.tap();
    await setting.waitFor({ state: 'hidden' });
    await page.goBack();
    await setting.waitFor();
    await page.goBack();
    await account.waitFor();

    // Twice in a row.
    await open('/Setting');
    await list.tap();
    await setting.waitFor({ state: 'hidden' });
    await page.evaluate(() => {
      history.back();
      history.back();
    });
    await home.waitFor();
  });
}

journey(
  'back leads home from there, and the address follows whoever signs in next',
  async tools => {
    const { page, open, signIn } = tools;
    const home = page.getByRole('tab', { name: '首页', selected: true });
    await signIn();
    await open('/Setting');
    await page.getByText('个人信息清单', { exact: true }).tap();
    await page.getByText('退出登录').waitFor({ state: 'hidden' });

    // Going home also leaves the pages from before a reload.
    await page.reload();
    await page.getByLabel('返回').last().tap();
    await home.waitFor();
    await button(page, '当前库存').tap();
    await page.waitForURL('**/Inventory');
    await page.goBack();
    await home.waitFor();

    await open('/Setting');
    await page.getByText('退出登录').tap();
    await button(page, '确定').tap();
    await signInAs(page, 'fx');
    await home.waitFor();
    await page.waitForURL('**/MainTab/home');
    await button(page, '当前库存').tap();
    await page.waitForURL('**/Inventory');
  },
);
