import assert from 'node:assert/strict';
import { journey } from './journey';
import { openRoute } from './openRoute';
import { waitUntil } from './waitUntil';

const photo = {
  name: 'front.svg',
  mimeType: 'image/svg+xml',
  buffer: Buffer.from('<svg xmlns="http://www.w3.org/2000/svg" width="9" height="9"/>'),
};

journey(
  'stores: a new store is requested, withdrawn, requested again and approved',
  async tools => {
    const { page, standin, signIn, open, shot } = tools;
    await page.context().setGeolocation({ longitude: 120.46, latitude: 36.1 });
    await page.context().grantPermissions(['geolocation']);
    await signIn();
    await open('/AddStore');
    // The locator is resolved at each use, so it takes whichever matching button is last in the
    // document at that moment.
    const button = (name: string) => page.getByRole('button', { name, exact: true }).last();
    const fill = (name: string, text: string) =>
      page.getByRole('textbox', { name, exact: true }).fill(text);

    await fill('门店名称', '海岚电器麦岛店');
    await fill('门店简称', '麦岛店');
    await button('所在地区').tap();
    for (const region of ['山东省', '青岛市', '崂山区', '中韩街道'])
      await page.getByText(region, { exact: true }).last().tap();
    await button('在地图上选择').tap();
    await page.getByText(/海岸路18号$/).waitFor();
    await button('地址确认').tap();
    await fill('姓名', '周玲');
    await fill('电话', '13805320199');
    await page.getByPlaceholder('请输入备注').fill('新开商圈');
    const tiles = page.getByRole('button', { name: '上传图片' });
    // Locators are looked up when tapped, so the last tile is searched for only after the first
    // upload has gone through.
    for (const tile of [tiles.first(), tiles.last()]) {
      await tile.tap();
      // Waiting has to start before the tap that opens the chooser, otherwise the event could pass
      // unseen. The promise is therefore awaited only after the tap.
      const fileChooser = page.waitForEvent('filechooser');
      await page.getByText('从相册选择').tap();
      await (await fileChooser).setFiles(photo);
      await page.getByRole('button', { name: '查看图片' }).last().waitFor();
    }
    // The answer to one addShop request gets lost, yet the new store is listed afterwards. Saving
    // the same form again must therefore ask before it submits a second time, and the journey
    // declines.
    standin.faults.add({ on: 'addShop', lost: 'answer', times: 1 });
    await button('保存').tap();
    await button('查看我新增的门店').tap();
    await page.getByText('海岚电器麦岛店').waitFor();
    await page.goBack();
    await button('保存').tap();
    await page.getByText(/仍要重新提交吗/).waitFor();
    await button('取消').tap();

    const [request] = standin.world.storeRequests;
    const params = { state: 2, id: request?.process };
    await openRoute(page, 'AddStore', params);
    await button('撤销').tap();
    await button('确定').tap();
    await page.getByText('撤销成功！').waitFor();
    assert.equal(request?.state, '作废');
    // The withdrawn request opens under the same params, and saving it now reports a change rather
    // than a new store.
    await openRoute(page, 'AddStore', params);
    await button('保存').tap();
    await page.getByText('修改成功').waitFor();

    standin.world.ahead += 24 * 4;
    await open('/Mystore');
    await page.getByText('海岚电器麦岛店').waitFor();
    await page.getByRole('button', { name: '青岛市' }).tap();
    await page.getByText('北京市', { exact: true }).tap();
    await shot('stores: another city');
    await page.getByRole('button', { name: '关闭' }).last().tap();
    await page.getByText('暂无门店数据哦~').waitFor();
    // The list is loaded again for the chosen city, so the newest request counts: 北京市 has to
    // arrive as 110100000000.
    const [lastRequest] = standin.sent('queryShopListByCust').slice(-1);
    assert.equal(lastRequest?.fields.cityId, '110100000000');
  },
);

journey('stores: sales are compared with other stores by product group', async tools => {
  const { page, standin, signIn, open, shot } = tools;
  await page.context().setGeolocation({ longitude: 120.46, latitude: 36.1 });
  await page.context().grantPermissions(['geolocation']);
  await signIn();
  await open('/Mystore');
  await page.getByRole('button', { name: '详情' }).first().tap();
  await page.getByText('巡店记录').waitFor();
  await page.getByRole('radio', { name: '冰箱' }).tap();
  await page.getByText('竞争力排名').waitFor();
  await page.getByRole('radio', { name: '年' }).tap();
  await page.getByText('全部', { exact: true }).last().tap();
  await page.getByRole('radio', { name: '洗衣机' }).last().tap();
  await page.getByText('确定').last().tap();
  await page.getByText('竞争力排名').waitFor();
  await shot('stores: comparison');
  // Gives an empty object as long as nothing was sent, so polling compares undefined instead of
  // throwing.
  const lastSent = (name: string) => standin.sent(name).at(-1)?.fields ?? {};
  // 竞争力排名 was on the page before the filters changed, so seeing it doesn't prove that the new
  // request went out. This polls until the newest one carries both choices, 洗衣机 as XYJ and 年 as
  // year.
  await waitUntil(() => {
    const { matklCode, type } = lastSent('custModelShopInfoRank');
    return matklCode === 'XYJ' && type === 'year';
  });
  // This request goes by the group chosen first on the page, 冰箱 or BX, and not by the later choice
  // of 洗衣机 for the ranking.
  await waitUntil(() => lastSent('queryAllStoreSalesQvz').materialGroupCode === 'BX');
});

journey('stores: a price tag gets the entered price and size', async tools => {
  const { page, standin, signIn, open, shot } = tools;
  await signIn();
  await open('/PriceTagManage');
  const button = (name: string) => page.getByRole('button', { name, exact: true });
  await page.getByText('生成价签(2)').waitFor();

  await button('设置价格').first().tap();
  // A price outside the allowed range is refused with a message, and the field stays open for
  // another try.
  await page.getByPlaceholder('请输入', { exact: true }).fill('9999');
  await button('确定').tap();
  await page.getByText(/^价格应在/).waitFor();
  // Extra decimals are cut off, not rounded: 2999.999 becomes 2999.99 and not 3000.00.
  await page.getByPlaceholder('请输入', { exact: true }).fill('2999.999');
  await button('确定').tap();
  await page.getByText('已修改的价签价¥2999.99').waitFor();
  await button('添加价签').first().tap();
  await button('生成价签(3)').tap();

  // Templates whose button is disabled are skipped, so the first one that can be chosen is tapped.
  await page.getByRole('button', { name: '选择模板', disabled: false }).first().tap();
  // Confirming without a size must be refused, which the next line waits for.
  await button('确定').tap();
  await page.getByText('请选择规格').waitFor();
  await page.getByRole('radio', { name: '大', exact: true }).tap();
  await page.getByText('“大规格”对应模板样式').waitFor();
  await button('确定').tap();
  await page.getByText('模板规格 大A3 长42cm 宽29.7cm').waitFor();
  await page.getByRole('checkbox').first().tap();
  await shot('a price tag to be made');
  await button('生成价签').last().tap();
  await page.getByText('规格：').first().waitFor();
  assert.equal(standin.world.priceTags.made[0]?.price, '2999.99');
});
