import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { resultsOf } from '../server/standin/world/communities';
import { journey } from './journey';
import { openRoute } from './openRoute';
import { readFirst } from './readFirst';
import { tapTwice } from './tapTwice';

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).last();

journey(
  'customers: a person from a residential community is followed up until the sale',
  async ({ page, standin, open, signIn, shot }) => {
    const { world } = standin;
    const guestCount = resultsOf(world, 8201).guests;
    await signIn();
    await open();
    await openRoute(page, 'UserEntry', {
      id: 8101,
      shopCode: '700101',
      shopName: '海岚电器崂山旗舰店',
      taskId: 8201,
      sourceName: '小区拓展',
    });
    await page.getByLabel('用户姓名').fill('秦朗');
    await page.getByLabel('手机号').fill('13900002222');
    await page.getByRole('radio', { name: '男' }).tap();
    await page.getByRole('checkbox', { name: '新居' }).tap();
    await button(page, '意向品类').tap();
    // The form's button is below the last option. An impatient second tap doesn't press it.
    await tapTwice(page.getByRole('dialog').getByText('生态商品'), 600);
    await page.waitForTimeout(600);
    assert.equal(standin.sent('saveShopPotentialUser').length, 0);
    await button(page, '确认提交').tap();
    await page.getByText('新增成功').waitFor();
    assert.equal(resultsOf(world, 8201).guests, guestCount + 1);

    await page.goto('/SalesOpportunityList');
    await button(page, '计划跟进时间').tap();
    await page.getByRole('radio', { name: '更新时间' }).tap();
    await page.getByText('秦朗 13900002222').tap();
    await page.getByText('产品信息').waitFor();
    await button(page, '写跟进').tap();
    await page.getByLabel('跟进方式', { exact: true }).tap();
    await button(page, '上门').tap();
    await page.getByLabel('更改意向状态').tap();
    await page.getByRole('dialog').getByText('成交').tap();
    await readFirst(page);
    await button(page, '确认提交').tap();
    await page.getByText('已成交', { exact: true }).waitFor();
    await page.getByRole('tab', { name: '跟进记录' }).tap();
    await page.getByText('已上门跟进').waitFor();
    await shot('customers: won');

    await page.getByRole('link', { name: '秦朗' }).tap();
    await page.getByText('139****2222').waitFor();

    await page.goBack();
    await page.goBack();
    await page.getByText('已成交', { exact: true }).waitFor();
  },
);
