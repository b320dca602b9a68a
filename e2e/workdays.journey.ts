import assert from 'node:assert/strict';
import { saleNum } from '../server/standin/world/orders';
import { productOf } from '../server/standin/world/products';
import { regionOf } from '../server/standin/world/regions';
import { addPhoto, photo } from './addPhoto';
import { searchBox } from './buyProduct';
import { type Journey, journey } from './journey';
import { signInAs } from './signInAs';
import { waitUntil } from './waitUntil';

type Page = Journey['page'];

const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).last();

const back = (page: Page) => button(page, '返回').tap();

/** Opens a page from the menu, as users do. */
async function begin(page: Page, errand: string) {
  await page.getByRole('tab', { name: '我的' }).tap();
  await page.getByText(errand, { exact: true }).tap();
}

/** The values in the open form, by their labels. */
const form = (page: Page): Promise<Record<string, string>> =>
  page.evaluate(() => {
    const parts = document.querySelectorAll<HTMLElement>(
      '#root :is(input, textarea, [aria-label*="，"], [role=radio][aria-checked=true])',
    );
    const seen = [...parts].filter(part => part.checkVisibility({ visibilityProperty: true }));
    return Object.fromEntries(
      seen.map(part => {
        const [label = '', ...chosen] = `${part.ariaLabel}`.split('，');
        if (part instanceof HTMLInputElement || part instanceof HTMLTextAreaElement)
          return [label, part.value];
        if (part.role !== 'radio') return [label, chosen.join('，')];
        return [`${part.closest('[role=radiogroup]')?.ariaLabel}`, `${part.textContent}`];
      }),
    );
  });

/** Whether the form's values were sent. */
const holds = (seen: Record<string, string>, sent: Record<string, unknown>) =>
  assert.deepEqual(sent, Object.fromEntries(Object.keys(sent).map(label => [label, seen[label]])));

/** The fields of the newest request of this name. */
const carried = ({ standin }: Journey, name: string) => standin.sent(name).at(-1)?.fields ?? {};

/** A town with its regions, as forms show it. */
function regionsOf(town: string) {
  const { provinceName, cityName, districtName, townName } = regionOf(town);
  return [provinceName, cityName, districtName, townName].join(' ');
}

/** Checks how often requests were sent in a whole day. */
function wereSent({ standin }: Journey, times: Record<string, number>) {
  const names = Object.keys(times);
  assert.deepEqual(Object.fromEntries(names.map(name => [name, standin.sent(name).length])), times);
}

/** Values of one form must not appear in the next one. */
function holdsNothingOf(former: (string | undefined)[], next: object) {
  const text = JSON.stringify(next);
  for (const part of former) assert.ok(part && !text.includes(part), `${part} stands in ${text}`);
}

journey('a shop clerk: each customer, machine and warehouse gets its own', async tools => {
  const { page, standin, open, signIn } = tools;
  const { world } = standin;
  const question = page.getByText('离开后已填写的内容将丢失');
  const textbox = (name: string) => page.getByRole('textbox', { name, exact: true });
  const called = (name: string) =>
    page.locator(`input[aria-label="联系人"][value="${name}"]`).waitFor();
  await signIn('demo01');
  await open();

  // A customer asks about a washer, and buys it.
  await page.getByText('请输入产品型号').tap();
  await searchBox(page).fill('XQG80');
  await button(page, 'XQG80-LY1').tap();
  await button(page, '加入购物车').waitFor();
  await page.goBack();
  await page.goBack();

  /** Sells the first machine in stock to the customer that `meet` enters; gives the form's values. */
  async function sell(meet: () => Promise<unknown>) {
    await button(page, '零售录入').tap();
    await button(page, '+ 添加商品').tap();
    await page
      .getByText(/^可用\([1-9]/)
      .first()
      .tap();
    await page.getByText('商品1').waitFor();
    assert.equal(await question.count(), 0);
    await meet();
    const seen = await form(page);
    await button(page, '提交').tap();
    await button(page, '确定').tap();
    await page.getByText('提交成功').waitFor();
    const { salesOrder } = carried(tools, 'createBatchRetailOrder');
    const [machine] = salesOrder.salesOrderItem;
    holds(seen, {
      所属门店: world.stores.find(({ code }) => code === salesOrder.storeCode)?.name,
      联系方式: salesOrder.phone,
      联系人: salesOrder.customerName,
      性别: salesOrder.gender === '1' ? '先生' : '女士',
      收货地区: regionsOf(salesOrder.townId),
      详细地址: salesOrder.fullAddress,
      销售数量: `${machine.borderedQty}`,
      销售单价: machine.bprice,
      订单备注: salesOrder.message,
    });
    return salesOrder;
  }

  const first = await sell(async () => {
    // One digit is wrong, and the store knows that number, too.
    await textbox('联系方式').fill('13900001111');
    await called('林晓');
    const wrong = await form(page);
    await textbox('联系方式').fill('13900001116');
    await called('姜敏');
    holdsNothingOf([wrong.联系人, wrong.详细地址], await form(page));
    await textbox('订单备注').fill('周六上午送');
    await page.getByRole('radio', { name: '自提' }).tap();
    await page.getByRole('radio', { name: '送货到仓' }).tap();
    await page.goBack();
    await question.waitFor();
    await page.goBack();
    await question.waitFor({ state: 'detached' });
  });
  const second = await sell(async () => {
    await textbox('联系方式').fill('13700002222');
    await textbox('联系人').fill('高远');
    await page.getByRole('radio', { name: '先生' }).tap();
    await textbox('详细地址').fill('崂山路5号');
  });
  holdsNothingOf([first.phone, first.customerName, first.fullAddress, first.message], second);

  // Both take their machines along, and the first brings hers back.
  await page.getByText('待出库', { exact: true }).tap();
  const sales = page.getByText(/^XSDD/);
  await sales.first().waitFor();
  const leaving = (await sales.allTextContents()).slice(0, 2);
  for (const place of [1, 2]) await page.getByLabel(`选择第${place}项`).tap();
  await button(page, '批量出库').tap();
  for (const code of leaving) await page.getByText(code).waitFor({ state: 'detached' });
  const { salesOrderIds } = carried(tools, 'salesOrderBatchOut');
  assert.deepEqual(
    world.orders.filter(({ id }) => salesOrderIds.includes(id)).map(saleNum),
    leaving,
  );
  await back(page);
  await begin(page, '退货入库');
  await page.getByText('零售退货', { exact: true }).tap();
  await page.getByPlaceholder(/客户信息$/).fill(first.customerName);
  await page.getByText(second.customerName).waitFor({ state: 'detached' });
  await page.getByRole('button', { name: '退货发起' }).first().tap();
  await page.getByText('正品', { exact: true }).last().tap();
  await textbox('退货原因').fill('颜色不喜欢');
  await page.getByRole('button', { name: '增加' }).first().tap();
  const returned = await form(page);
  const saleNumber = await page.getByText(/^XSDD/).last().textContent();
  await button(page, '确认入库').tap();
  await page.getByText('提交成功').waitFor();
  const { returnOrder } = carried(tools, 'createReturnOrderInbound');
  const [machine] = returnOrder.returnItemList;
  assert.equal(returnOrder.documentNum, saleNumber);
  holds(returned, {
    退货原因: returnOrder.message,
    正品退货数量: `${machine.ordinaryQty}`,
    残次品退货数量: `${machine.imperfectQty}`,
  });
  await back(page);

  // Deliveries from the maker go into the chosen warehouse.
  await begin(page, '采购入库');
  const purchase = await page.getByText(/^BHO/).first().textContent();
  await page.getByLabel('选择第1项').tap();
  await button(page, '批量入库').tap();
  await page.getByText('青岛统仓', { exact: true }).tap();
  await page.getByText('批量入库成功').waitFor();
  const receipt = carried(tools, 'purchaseOrderBatchIn');
  assert.deepEqual(
    world.orders.filter(({ id }) => receipt.purchaseOrderIds.includes(id)).map(({ code }) => code),
    [purchase],
  );
  assert.equal(receipt.warehouseId, 'TC3702');
  await back(page);

  // The returned washer goes to the warehouse that all stores use.
  await begin(page, '调拨');
  await button(page, '销售组织').tap();
  await page.getByText('澜岳洗衣机销售公司').last().tap();
  await button(page, '+ 添加商品').tap();
  await page.getByText(machine.model, { exact: true }).first().tap();
  await page.getByText('商品1').waitFor();
  const moved = await form(page);
  await button(page, '提交').tap();
  await button(page, '确定').tap();
  await page.getByText(/^操作成功/).waitFor();
  const { stockTrans, staItem } = carried(tools, 'wmrStockTransSave');
  holds(moved, {
    移出仓库: stockTrans.wmrOutWarehouseName,
    移入仓库: stockTrans.wmrInWarehouseName,
    收货联系人: stockTrans.contact,
    联系电话: stockTrans.phone,
    备注: stockTrans.message,
    调拨数量: `${staItem[0].bdemandQty}`,
    '销售价格(元)': `${Number(staItem[0].price)}`,
  });

  // Two old machines are offered to other dealers, each with an application of its own.
  await begin(page, '超期库存共享');
  for (const place of [2, 3]) {
    await button(page, '申请共享').tap();
    if (place === 2) await button(page, '知道了').tap();
    await page.getByLabel(`选择第${place}项`).tap();
    await button(page, '下一步').tap();
    await textbox('本次申请共享').last().fill('1');
    const offered = await page.getByText(/LY\d$/).filter({ visible: true }).allTextContents();
    await button(page, '提交').tap();
    await button(page, '继续申请').tap();
    const pieces = `${carried(tools, 'submitApply').applys}`.split('3ytjl').filter(Boolean);
    assert.deepEqual(
      pieces.map(piece => {
        const [id, quantity] = piece.split(',').map(Number);
        const { productId = 0 } = world.stock.find(shelf => shelf.id === id) ?? {};
        return [productOf(world, productId).model, quantity];
      }),
      offered.map(model => [model, 1]),
    );
  }

  wereSent(tools, {
    createBatchRetailOrder: 2,
    salesOrderBatchOut: 1,
    createReturnOrderInbound: 1,
    purchaseOrderBatchIn: 1,
    wmrStockTransSave: 1,
    submitApply: 2,
  });
});

journey('an owner: what was confirmed is ordered and paid, until the next morning', async tools => {
  const { page, standin, open, signIn } = tools;
  const { world } = standin;
  const money = (text = '') => /¥([\d.]+)/.exec(text.replace(/\s/g, ''))?.[1];
  const total = async () => money(await page.getByText('合计：').last().locator('..').innerText());
  const submit = button(page, '提交订单');
  /** Gives the sum on the page; the password question must show the same. */
  async function approve(name = '提交订单') {
    const sum = await total();
    await button(page, name).tap();
    await page.getByLabel('请输入密码').fill('Pay@2024');
    assert.equal(money(await page.getByRole('dialog').last().innerText()), sum);
    await button(page, '立即支付').tap();
    return sum;
  }
  await signIn();
  await open();

  // While the order waits for its password, another user changes the cart.
  await page.getByRole('button', { name: /^购物车/ }).tap();
  await page.getByRole('checkbox', { name: '选择洗衣机' }).tap();
  await button(page, '立即下单').tap();
  await submit.waitFor();
  const other = await page.context().newPage();
  await other.goto('/');
  await other.getByRole('button', { name: /^购物车/ }).tap();
  const washers = other
    .locator('div')
    .filter({ hasText: 'XQG80-LY1' })
    .filter({ has: other.getByRole('textbox', { name: '数量' }) })
    .last()
    .getByRole('textbox', { name: '数量' });
  await washers.fill('5');
  await washers.blur();
  await waitUntil(() => standin.sent('updateQuantity').length);
  await other.close();
  const confirmed = await approve();
  await page.getByText('商品价格或数量已更新，请核对后重新提交').waitFor();
  assert.equal(standin.sent('cart/saveOrder').length, 0);
  await button(page, '知道了').tap();
  const ordered = await form(page);
  const sum = await approve();
  assert.notEqual(sum, confirmed);
  await page.getByRole('heading', { name: '提交成功' }).waitFor();
  const order = carried(tools, 'cart/saveOrder');
  holds(ordered, { 联系人: order.contact, 联系方式: order.mobile, 要求到货周: order.weekName });
  const [placed] = world.orders;
  assert.equal(placed?.total.toFixed(2), sum);

  // The list and the order's own page show the same, however they are opened.
  await page.getByText('点击查看我的订单中心').tap();
  const rows = page.getByTestId('rows').last();
  await rows.getByText(`${placed?.code}`).waitFor();
  await rows.getByRole('button', { name: '查看详情' }).first().tap();
  const details = page.getByText('商品信息');
  await details.waitFor();
  assert.equal(await total(), sum);
  await page.goBack();
  await details.waitFor({ state: 'detached' });
  await page.goForward();
  await details.waitFor();
  assert.equal(await total(), sum);
  await page.goBack();

  // The fee of an older one is due.
  await rows.getByRole('button', { name: '去支付', exact: true }).nth(1).tap();
  const feeCode = await page.getByText(/^FWF\d+$/).innerText();
  const fee = await total();
  await page.getByRole('radio', { name: '余额支付' }).tap();
  await page.getByRole('checkbox', { name: '我已阅读并同意' }).tap();
  await approve('去支付');
  await page.getByText('支付成功').waitFor();
  assert.deepEqual(carried(tools, 'sapPay').feeCodeList, [feeCode]);
  assert.equal(world.fees.find(({ code }) => code === feeCode)?.amount.toFixed(2), fee);
  await back(page);
  await button(page, '返回首页').tap();

  // The dealer claims a payment.
  await begin(page, '资金认领');
  const receipt = await rows.getByText(/^SKTZ/).first().innerText();
  await rows.getByRole('button', { name: '认领', exact: true }).first().tap();
  const options = { 办事处: '青岛办事处', 物料组: '冰箱', 信贷范围: '正常机', 业务员: '徐志远' };
  for (const [field, option] of Object.entries(options)) {
    await button(page, field).tap();
    await page.getByText(option, { exact: true }).last().tap();
  }
  await page.getByRole('textbox', { name: '认领金额' }).fill('20000.25');
  const claim = await form(page);
  await button(page, '提交').tap();
  await rows.getByText(receipt).waitFor();
  const [claimed, ...more] = standin
    .sent('commonApi')
    .filter(({ fields }) => fields.method === 'genClaimBill');
  assert.equal(more.length, 0);
  const { header, entrys } = claimed?.fields.params ?? {};
  assert.ok(receipt.endsWith(`${header.noticebillid}`));
  holds(claim, { 认领金额: entrys[0].e_receivableamt });
  await back(page);

  // What an activity offers is read about in the evening…
  await page.getByRole('tab', { name: '首页' }).tap();
  await page.getByText('活动专区').first().tap();
  await page.getByText('BCD-330WLY1').first().tap();
  await button(page, '去下单').tap();
  await page.getByRole('dialog').getByRole('textbox', { name: '数量' }).fill('2');
  await button(page, '确定').tap();
  await submit.waitFor();
  await page.getByLabel('联系方式').fill('13800009999');
  const evening = await form(page);

  // …and ordered in the morning, after a login that has ended.
  world.ahead += 14;
  standin.expire('demo');
  await submit.tap();
  await signInAs(page, 'demo');
  await submit.waitFor();
  assert.deepEqual(await form(page), evening);
  const price = await approve();
  await page.getByRole('heading', { name: '提交成功' }).waitFor();
  const bargain = carried(tools, 'marketActivity/saveOrder');
  holds(evening, { 联系人: bargain.contact, 联系方式: bargain.mobile });
  const [bought] = world.orders;
  assert.deepEqual([bought?.total.toFixed(2), `${bought?.lines[0]?.quantity}`], [price, '2']);

  wereSent(tools, { 'cart/saveOrder': 1, sapPay: 1, 'marketActivity/saveOrder': 1 });
});

/**
 * Runs in the page. Browsers give a place as old as the page takes it; on the way between two stores
 * none stays fresh.
 */
function agePlaces() {
  const { geolocation } = navigator;
  const find = geolocation.getCurrentPosition.bind(geolocation);
  let former: GeolocationPosition | undefined;
  geolocation.getCurrentPosition = (give, fail, options) => {
    if (former && Number(options?.maximumAge) > 60_000) return give(former);
    const keep = (place: GeolocationPosition) => {
      former = place;
      give(place);
    };
    find(keep, fail, { ...options, maximumAge: 0 });
  };
}

journey('a salesman: each store is visited where it stands, and keeps its own', async tools => {
  const { page, standin, open, signIn } = tools;
  const { world } = standin;
  const context = page.context();
  const stand = (longitude: number, latitude: number) =>
    context.setGeolocation({ longitude, latitude });
  await context.grantPermissions(['geolocation']);
  await page.addInitScript(agePlaces);
  await stand(120.3, 36.0);
  await signIn('demo01');
  await open();

  /** Signs in, looks around and signs out. */
  async function visit(store: string, door: [number, number]) {
    const row = page.locator('div').filter({ hasText: store }).filter({ hasText: '巡店' }).last();
    const begins = row.getByRole('button', { name: '巡店', exact: true });
    await begins.tap();
    const arrive = button(page, '签到');
    await arrive.waitFor();
    await page.goBack();
    await arrive.waitFor({ state: 'detached' });
    // Forward doesn't begin a visit again: only the store's row does.
    await page.goForward();
    await begins.tap();
    // The place is shown below the time at which it was found: still a street away from the store.
    const since = page.getByText(/^\d\d-\d\d \d\d:\d\d:\d\d$/);
    const place = async () => (await since.locator('..').innerText()).split('\n')[1];
    const street = await place();
    await stand(...door);
    await arrive.tap();
    await page.getByText('门头状态').waitFor();
    const arrival = carried(tools, 'addCheckInRecord');
    assert.deepEqual([arrival.storeName, arrival.beginAddress], [store, await place()]);
    assert.notEqual(arrival.beginAddress, street);
    for (const stored of [0, 1, 2]) await addPhoto(page, stored);
    for (const tick of await page.getByRole('checkbox', { name: '合格' }).all()) await tick.tap();
    await button(page, '签退').tap();
    await page.getByLabel('签名区').tap();
    await button(page, '确认签字').tap();
    await page.getByText('本月完成情况').waitFor();
    return { ...arrival, ...carried(tools, 'addInspectionRecord2') };
  }
  await begin(page, '巡店打卡记录');
  const first = await visit('海岚电器崂山旗舰店', [120.47, 36.1]);
  const second = await visit('海岚电器香港中路店', [120.39, 36.06]);
  holdsNothingOf([first.storeCode, first.beginAddress, `${first.beginLongitude}`], second);
  await back(page);

  // A new store gets the user's place when he saves it, not when he opened the form.
  const fill = (name: string, text: string) =>
    page.getByRole('textbox', { name, exact: true }).fill(text);
  await begin(page, '新增门店');
  await fill('门店名称', '海岚电器麦岛店');
  await fill('门店简称', '麦岛店');
  await button(page, '所在地区').tap();
  for (const region of ['山东省', '青岛市', '崂山区', '中韩街道'])
    await page.getByText(region, { exact: true }).last().tap();
  await fill('详细地址', '麦岛路1号');
  await fill('姓名', '周玲');
  await fill('电话', '13805320199');
  await page.getByPlaceholder('请输入备注').fill('新开商圈');
  const tiles = page.getByRole('button', { name: '上传图片' });
  for (const tile of [tiles.first(), tiles.last()]) {
    await tile.tap();
    const choosing = page.waitForEvent('filechooser');
    await page.getByText('从相册选择').tap();
    await (await choosing).setFiles(photo);
    await page.getByRole('button', { name: '查看图片' }).last().waitFor();
  }
  await stand(120.43, 36.07);
  const wanted = await form(page);
  await button(page, '保存').tap();
  await page.getByText('新增成功').waitFor();
  const shop = carried(tools, 'addShop');
  holds(wanted, {
    门店名称: shop.fullName,
    门店简称: shop.searchTerm,
    所在地区: [shop.provinceName, shop.cityName, shop.countyName, shop.townName].join(' '),
    详细地址: shop.shAddress,
    姓名: shop.managerName,
    电话: shop.managerTel,
  });
  // The map's coordinates differ from the satellites' by some hundred metres.
  assert.ok(Math.abs(shop.longitude - 120.43) < 0.01, `${shop.longitude}`);

  // A person whom he has met there may buy a refrigerator.
  await begin(page, '销售机会');
  await button(page, '新增销售机会').tap();
  await button(page, '所属门店').tap();
  await page.getByText('海岚电器黄岛店').last().tap();
  await fill('用户姓名', '秦朗');
  await fill('手机号', '13900002222');
  await page.getByRole('radio', { name: '男', exact: true }).tap();
  await page.getByRole('radio', { name: '自然到访' }).tap();
  await page.getByRole('checkbox', { name: '新居' }).tap();
  await button(page, '意向品类').tap();
  await page.getByRole('dialog').getByText('冰箱').tap();
  await fill('意向产品', 'BCD-330WLY1');
  const chance = await form(page);
  await button(page, '确认提交').tap();
  await page.getByText('新增成功').waitFor();
  const met = carried(tools, 'saveShopPotentialUser');
  holds(chance, {
    所属门店: world.stores.find(({ code }) => code === met.shopInfoId)?.name,
    用户姓名: met.userName,
    手机号: met.phone,
    性别: met.gender === '1' ? '男' : '女',
    所在地区: regionsOf(met.townCode),
    详细地址: met.address,
    意向产品: met.productList[0].product,
  });

  wereSent(tools, {
    addCheckInRecord: 2,
    addInspectionRecord2: 2,
    addShop: 1,
    saveShopPotentialUser: 1,
  });
});
