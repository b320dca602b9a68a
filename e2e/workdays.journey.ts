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

/**
 * Several buttons may have the same name. `last` takes the final one in the document, where
 * Playwright would otherwise refuse to tap an ambiguous match.
 */
const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).last();

const back = (page: Page) => button(page, '返回').tap();

/** Opens a page from the menu, as users do. */
async function openFromMenu(page: Page, name: string) {
  // The menu is on this tab, so the journey must be on a screen that shows the tab bar.
  await page.getByRole('tab', { name: '我的' }).tap();
  await page.getByText(name, { exact: true }).tap();
}

/** Waits until the message about an earlier form has disappeared, because the next one has the same text. */
const withoutMessage = (page: Page, text: string) =>
  page.getByText(text).waitFor({ state: 'detached' });

/** The values of the open form, by label. */
const formValues = (page: Page): Promise<Record<string, string>> =>
  page.evaluate(() => {
    // Besides text fields, this finds elements whose label also holds their value, separated by a
    // full-width comma, and the chosen option of each radio group.
    const elements = document.querySelectorAll<HTMLElement>(
      '#root :is(input, textarea, [aria-label*="，"], [role=radio][aria-checked=true])',
    );
    // Hidden elements would add values of other screens. The option also leaves out elements with
    // `visibility: hidden`, which `checkVisibility` ignores by default.
    const visible = [...elements].filter(element =>
      element.checkVisibility({ visibilityProperty: true }),
    );
    // If two visible fields have the same label, the later one wins.
    return Object.fromEntries(
      visible.map(element => {
        // For example, '物料组，冰箱' gives the label '物料组' and the value '冰箱'. A label without a comma
        // leaves `chosen` empty.
        const [label = '', ...chosen] = `${element.ariaLabel}`.split('，');
        if (element instanceof HTMLInputElement || element instanceof HTMLTextAreaElement)
          return [label, element.value];
        // Joins with the same comma again, so that a value which contains one stays whole.
        if (element.role !== 'radio') return [label, chosen.join('，')];
        // A radio button's own text is the value. The label belongs to the group around it.
        return [`${element.closest('[role=radiogroup]')?.ariaLabel}`, `${element.textContent}`];
      }),
    );
  });

/** Checks that the request contains the form's values. */
const assertSent = (values: Record<string, string>, sent: Record<string, unknown>) =>
  assert.deepEqual(
    sent,
    Object.fromEntries(Object.keys(sent).map(label => [label, values[label]])),
  );

/** The fields of the last request with this name. */
const lastSent = ({ standin }: Journey, name: string) => standin.sent(name).at(-1)?.fields ?? {};

/** A town's regions, written as in forms. */
function regionsOf(town: string) {
  // Joined with spaces, from province to town, because the result is compared with the form's text
  // character by character.
  const { provinceName, cityName, districtName, townName } = regionOf(town);
  return [provinceName, cityName, districtName, townName].join(' ');
}

/** Checks how often each request was sent. */
function assertCounts({ standin }: Journey, times: Record<string, number>) {
  // Only the listed requests are counted. Others may be sent any number of times.
  const names = Object.keys(times);
  assert.deepEqual(Object.fromEntries(names.map(name => [name, standin.sent(name).length])), times);
}

/** Checks that values of an earlier form don't appear in a later one. */
function assertNoneIn(earlier: (string | undefined)[], later: object) {
  // Searches the whole request as text, so a leftover value is found in nested fields too.
  const text = JSON.stringify(later);
  // An empty or undefined value fails as well. It would mean that the earlier form had nothing to
  // compare, and the check would prove nothing.
  for (const value of earlier) assert.ok(value && !text.includes(value), `${value} is in ${text}`);
}

journey("workdays: a shop clerk's forms don't keep values of earlier customers", async tools => {
  const { page, standin, open, signIn } = tools;
  const { world } = standin;
  // The app asks this when the user is about to leave a form that has been filled in.
  const question = page.getByText('离开后已填写的内容将丢失');
  const textbox = (name: string) => page.getByRole('textbox', { name, exact: true });
  // The contact appears some time after the phone number is entered, so the form may be read only
  // after this.
  const waitForContact = (name: string) =>
    page.locator(`input[aria-label="联系人"][value="${name}"]`).waitFor();
  await signIn('demo01');
  await open();

  // A customer asks for a washer.
  await page.getByText('请输入产品型号').tap();
  // The search and the washer's page come first, so the sales below start in an app that has
  // already been used.
  await searchBox(page).fill('XQG80');
  await button(page, 'XQG80-LY1').tap();
  await button(page, '加入购物车').waitFor();
  await page.goBack();
  await page.goBack();

  /** Sells the first machine in stock to the customer that `enterCustomer` fills in. Returns what was sent. */
  async function sell(enterCustomer: () => Promise<unknown>) {
    await button(page, '零售录入').tap();
    await button(page, '+ 添加商品').tap();
    // Skips products that are out of stock: '可用(0)' doesn't match, '可用(12)' does.
    await page
      .getByText(/^可用\([1-9]/)
      .first()
      .tap();
    await page.getByText('商品1').waitFor();
    // Choosing a product must not raise the question about lost entries. `count` doesn't wait, so
    // the line above first makes sure that the form is back.
    assert.equal(await question.count(), 0);
    await enterCustomer();
    // Read before submitting, because the form is gone afterwards.
    const values = await formValues(page);
    // In the second sale, the first one's message could still be visible, and would end the wait
    // below too early.
    await withoutMessage(page, '提交成功');
    await button(page, '提交').tap();
    await button(page, '确定').tap();
    await page.getByText('提交成功').waitFor();
    const { salesOrder } = lastSent(tools, 'createBatchRetailOrder');
    const [machine] = salesOrder.salesOrderItem;
    // The keys are the form's labels. Coded fields are translated back to what the clerk sees: the
    // store's code to its name, gender '1' to '先生', the town to its full region.
    assertSent(values, {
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
    // The caller compares the two sales with each other.
    return salesOrder;
  }

  const firstSale = await sell(async () => {
    // The number has a wrong digit, and belongs to another known customer.
    await textbox('联系方式').fill('13900001111');
    // The first number fills in 林晓, the corrected one 姜敏. Nothing of the first contact may remain
    // in the form.
    await waitForContact('林晓');
    const otherCustomer = await formValues(page);
    await textbox('联系方式').fill('13900001116');
    await waitForContact('姜敏');
    assertNoneIn([otherCustomer.联系人, otherCustomer.详细地址], await formValues(page));
    await textbox('订单备注').fill('周六上午送');
    // Choosing pick-up and then delivery again must not lose the address: `sell` compares it with
    // the request afterwards.
    await page.getByRole('radio', { name: '自提' }).tap();
    await page.getByRole('radio', { name: '送货到仓' }).tap();
    // The first step back only raises the question, and the second closes it. The form stays open
    // with its values, and `sell` goes on to submit it.
    await page.goBack();
    await question.waitFor();
    await page.goBack();
    await question.waitFor({ state: 'detached' });
  });
  // This customer is typed in by hand. No remark is entered, so a leftover from the first sale
  // would show up in the request.
  const secondSale = await sell(async () => {
    await textbox('联系方式').fill('13700002222');
    await textbox('联系人').fill('高远');
    await page.getByRole('radio', { name: '先生' }).tap();
    await textbox('详细地址').fill('崂山路5号');
  });
  // The second request is searched for the first customer's phone number, name, address and
  // remark.
  assertNoneIn(
    [firstSale.phone, firstSale.customerName, firstSale.fullAddress, firstSale.message],
    secondSale,
  );

  // Both machines leave the warehouse, and the first customer returns hers.
  await page.getByText('待出库', { exact: true }).tap();
  const sales = page.getByText(/^XSDD/);
  await sales.first().waitFor();
  // Read before the shipment, because the rows then disappear from this list.
  const saleNumbers = (await sales.allTextContents()).slice(0, 2);
  for (const position of [1, 2]) await page.getByLabel(`选择第${position}项`).tap();
  await button(page, '批量出库').tap();
  // Waiting for both rows to go makes sure that the request has been handled before it is
  // examined.
  for (const code of saleNumbers) await page.getByText(code).waitFor({ state: 'detached' });
  const { salesOrderIds } = lastSent(tools, 'salesOrderBatchOut');
  // The order counts too: the list has to show the sales in the same order as `world.orders`.
  assert.deepEqual(
    world.orders.filter(({ id }) => salesOrderIds.includes(id)).map(saleNum),
    saleNumbers,
  );
  await back(page);
  await openFromMenu(page, '退货入库');
  await page.getByText('零售退货', { exact: true }).tap();
  await page.getByPlaceholder(/客户信息$/).fill(firstSale.customerName);
  // Once the other customer's row is gone, the filter has taken effect and the first return button
  // belongs to the first sale.
  await page.getByText(secondSale.customerName).waitFor({ state: 'detached' });
  await page.getByRole('button', { name: '退货发起' }).first().tap();
  await page.getByText('正品', { exact: true }).last().tap();
  await textbox('退货原因').fill('颜色不喜欢');
  await page.getByRole('button', { name: '增加' }).first().tap();
  const returnValues = await formValues(page);
  // The number that the return form shows must be the one in the request, so it is read before the
  // form closes.
  const saleNumber = await page.getByText(/^XSDD/).last().textContent();
  await withoutMessage(page, '提交成功');
  await button(page, '确认入库').tap();
  await page.getByText('提交成功').waitFor();
  const { returnOrder } = lastSent(tools, 'createReturnOrderInbound');
  // The transfer below looks for this machine's model again.
  const [machine] = returnOrder.returnItemList;
  assert.equal(returnOrder.documentNum, saleNumber);
  assertSent(returnValues, {
    退货原因: returnOrder.message,
    正品退货数量: `${machine.ordinaryQty}`,
    残次品退货数量: `${machine.imperfectQty}`,
  });
  await back(page);

  // A delivery from the maker is received in the chosen warehouse.
  await openFromMenu(page, '采购入库');
  // The first row's code is read before its delivery is received, to compare it with the order
  // that the request names.
  const purchaseCode = await page.getByText(/^BHO/).first().textContent();
  await page.getByLabel('选择第1项').tap();
  await button(page, '批量入库').tap();
  await page.getByText('青岛统仓', { exact: true }).tap();
  await page.getByText('批量入库成功').waitFor();
  const receipt = lastSent(tools, 'purchaseOrderBatchIn');
  assert.deepEqual(
    world.orders.filter(({ id }) => receipt.purchaseOrderIds.includes(id)).map(({ code }) => code),
    [purchaseCode],
  );
  // The request carries the id of the warehouse that was chosen by name.
  assert.equal(receipt.warehouseId, 'TC3702');
  await back(page);

  // The returned washer is moved to the shared warehouse.
  await openFromMenu(page, '调拨');
  await button(page, '销售组织').tap();
  await page.getByText('澜岳洗衣机销售公司').last().tap();
  await button(page, '+ 添加商品').tap();
  // The transfer depends on the return above, which put this model back in stock.
  await page.getByText(machine.model, { exact: true }).first().tap();
  await page.getByText('商品1').waitFor();
  const transferValues = await formValues(page);
  await button(page, '提交').tap();
  await button(page, '确定').tap();
  await page.getByText(/^操作成功/).waitFor();
  const { stockTrans, staItem } = lastSent(tools, 'wmrStockTransSave');
  // `Number` drops trailing zeros of the price, so '2999.00' becomes '2999', as the form writes
  // it.
  assertSent(transferValues, {
    移出仓库: stockTrans.wmrOutWarehouseName,
    移入仓库: stockTrans.wmrInWarehouseName,
    收货联系人: stockTrans.contact,
    联系电话: stockTrans.phone,
    备注: stockTrans.message,
    调拨数量: `${staItem[0].bdemandQty}`,
    '销售价格(元)': `${Number(staItem[0].price)}`,
  });

  // Two old machines are offered to other dealers in separate applications.
  await openFromMenu(page, '超期库存共享');
  // The two rounds must send separate requests, and the second may contain only its own machine.
  for (const position of [2, 3]) {
    await button(page, '申请共享').tap();
    // The notice has to be confirmed in the first round only.
    if (position === 2) await button(page, '知道了').tap();
    await page.getByLabel(`选择第${position}项`).tap();
    await button(page, '下一步').tap();
    await textbox('本次申请共享').last().fill('1');
    // Takes the model names that are visible on the form, for example 'XQG80-LY1'.
    const models = await page.getByText(/LY\d$/).filter({ visible: true }).allTextContents();
    await button(page, '提交').tap();
    await button(page, '继续申请').tap();
    // The request packs its lines into one text, with '3ytjl' after each. '17,13ytjl' splits into
    // '17,1' and an empty piece, which is filtered out.
    const lines = `${lastSent(tools, 'submitApply').applys}`.split('3ytjl').filter(Boolean);
    assert.deepEqual(
      lines.map(line => {
        // The first two numbers are the shelf's id and the quantity: '17,1' means one piece from
        // shelf 17. The shelf then leads to the product's model.
        const [id, quantity] = line.split(',').map(Number);
        const { productId = 0 } = world.stock.find(shelf => shelf.id === id) ?? {};
        return [productOf(world, productId).model, quantity];
      }),
      models.map(model => [model, 1]),
    );
  }

  // Two sales and two applications were made, and the other forms were sent once.
  assertCounts(tools, {
    createBatchRetailOrder: 2,
    salesOrderBatchOut: 1,
    createReturnOrderInbound: 1,
    purchaseOrderBatchIn: 1,
    wmrStockTransSave: 1,
    submitApply: 2,
  });
});

// Covers orders, a fee and a claim. `approve` ties the page's total to the password dialog, and
// its result is then compared with the amount in the world.
journey("workdays: an owner's orders and payments match the confirmed forms", async tools => {
  const { page, standin, open, signIn, expire } = tools;
  const { world } = standin;
  // The sign and the digits may be on separate lines, so whitespace is removed first: '¥ 1299.00'
  // gives '1299.00'. Text without an amount gives undefined.
  const amountIn = (text = '') => /¥([\d.]+)/.exec(text.replace(/\s/g, ''))?.[1];
  const total = async () =>
    amountIn(await page.getByText('合计：').last().locator('..').innerText());
  // A locator looks up its element at each use, so this one also works for the activity's order
  // page later.
  const submit = button(page, '提交订单');
  /** Submits and pays. Checks that the password dialog shows the page's total, and returns it. */
  async function approve(name = '提交订单') {
    // The total is read before the dialog opens, so that the two amounts come from different
    // places.
    const sum = await total();
    await button(page, name).tap();
    await page.getByLabel('请输入密码').fill('Pay@2024');
    assert.equal(amountIn(await page.getByRole('dialog').last().innerText()), sum);
    await button(page, '立即支付').tap();
    return sum;
  }
  await signIn();
  await open();

  // Another user changes the cart before the order is confirmed.
  await page.getByRole('button', { name: /^购物车/ }).tap();
  await page.getByRole('checkbox', { name: '选择洗衣机' }).tap();
  await button(page, '立即下单').tap();
  // The order page must have loaded the old quantity before the other tab changes it.
  await submit.waitFor();
  // A page in the same context shares the session, so it shows the same user's cart.
  const otherTab = await page.context().newPage();
  await otherTab.goto('/');
  await otherTab.getByRole('button', { name: /^购物车/ }).tap();
  // Outer containers match both filters too. The last match in the document is the innermost one,
  // which is the washer's own row.
  const washerQuantity = otherTab
    .locator('div')
    .filter({ hasText: 'XQG80-LY1' })
    .filter({ has: otherTab.getByRole('textbox', { name: '数量' }) })
    .last()
    .getByRole('textbox', { name: '数量' });
  await washerQuantity.fill('5');
  await washerQuantity.blur();
  // The tab may close only after the server has received the new quantity.
  await waitUntil(() => standin.sent('updateQuantity').length);
  await otherTab.close();
  // The page still shows the old total here. The app must notice the change and ask for another
  // confirmation.
  const oldTotal = await approve();
  await page.getByText('商品价格或数量已更新，请核对后重新提交').waitFor();
  // The refused attempt must not have created an order.
  assert.equal(standin.sent('cart/saveOrder').length, 0);
  await button(page, '知道了').tap();
  // Read again, because the second confirmation is the one that sends the order.
  const orderValues = await formValues(page);
  const sum = await approve();
  assert.notEqual(sum, oldTotal);
  await page.getByRole('heading', { name: '提交成功' }).waitFor();
  const order = lastSent(tools, 'cart/saveOrder');
  assertSent(orderValues, {
    联系人: order.contact,
    联系方式: order.mobile,
    要求到货周: order.weekName,
  });
  // New orders are placed at the front of the list.
  const [placedOrder] = world.orders;
  // The page writes two decimals, so a total of 1299.5 has to become '1299.50' before the
  // comparison.
  assert.equal(placedOrder?.total.toFixed(2), sum);

  // The order's page shows the same total, also after going back and forward.
  await page.getByText('点击查看我的订单中心').tap();
  const rows = page.getByTestId('rows').last();
  await rows.getByText(`${placedOrder?.code}`).waitFor();
  await rows.getByRole('button', { name: '查看详情' }).first().tap();
  const details = page.getByText('商品信息');
  await details.waitFor();
  assert.equal(await total(), sum);
  await page.goBack();
  // Without this, the wait after going forward could be satisfied by the page that is just
  // closing.
  await details.waitFor({ state: 'detached' });
  await page.goForward();
  await details.waitFor();
  assert.equal(await total(), sum);
  await page.goBack();

  // The owner pays the fee of an older order.
  await rows.getByRole('button', { name: '去支付', exact: true }).nth(1).tap();
  // The code and the amount are read before the payment, to find the fee in the world afterwards.
  const feeCode = await page.getByText(/^FWF\d+$/).innerText();
  const fee = await total();
  await page.getByRole('radio', { name: '余额支付' }).tap();
  await page.getByRole('checkbox', { name: '我已阅读并同意' }).tap();
  await approve('去支付');
  await page.getByText('支付成功').waitFor();
  // Exactly this fee is paid, and no other.
  assert.deepEqual(lastSent(tools, 'sapPay').feeCodeList, [feeCode]);
  assert.equal(world.fees.find(({ code }) => code === feeCode)?.amount.toFixed(2), fee);
  await back(page);
  await button(page, '返回首页').tap();

  // The owner claims a payment.
  await openFromMenu(page, '资金认领');
  // The receipt's code is read from the first row, and the button below belongs to the first row
  // that can be claimed.
  const receipt = await rows.getByText(/^SKTZ/).first().innerText();
  await rows.getByRole('button', { name: '认领', exact: true }).first().tap();
  // The keys are the names of the buttons that open the choices, and the values are the options to
  // tap.
  const options = { 办事处: '青岛办事处', 物料组: '冰箱', 信贷范围: '正常机', 业务员: '徐志远' };
  for (const [field, option] of Object.entries(options)) {
    await button(page, field).tap();
    await page.getByText(option, { exact: true }).last().tap();
  }
  await page.getByRole('textbox', { name: '认领金额' }).fill('20000.25');
  // Includes the cents, so that a rounded amount in the request would be noticed.
  const claimValues = await formValues(page);
  await button(page, '提交').tap();
  await rows.getByText(receipt).waitFor();
  // Several functions share the 'commonApi' request, so the claim is picked out by its method
  // name.
  const [claimRequest, ...otherRequests] = standin
    .sent('commonApi')
    .filter(({ fields }) => fields.method === 'genClaimBill');
  assert.equal(otherRequests.length, 0);
  const { header, entrys } = claimRequest?.fields.params ?? {};
  // The list shows the id with a prefix, so only the end of the text is compared.
  assert.ok(receipt.endsWith(`${header.noticebillid}`));
  assertSent(claimValues, { 认领金额: entrys[0].e_receivableamt });
  await back(page);

  // An order in an activity is filled in, but not sent, in the evening.
  await page.getByRole('tab', { name: '首页' }).tap();
  await page.getByText('活动专区').first().tap();
  await page.getByText('BCD-330WLY1').first().tap();
  await button(page, '去下单').tap();
  await page.getByRole('dialog').getByRole('textbox', { name: '数量' }).fill('2');
  await button(page, '确定').tap();
  await submit.waitFor();
  await page.getByLabel('联系方式').fill('13800009999');
  // Kept until the next morning, to compare it with the form after signing in again.
  const eveningValues = await formValues(page);

  // The order is sent the next morning, after the session has expired.
  world.ahead += 14;
  await expire('demo');
  // This tap meets the expired session and leads to the sign-in form. It doesn't send the order.
  await submit.tap();
  await signInAs(page, 'demo');
  await submit.waitFor();
  // Signing in must bring the user back to the same form, with everything that was entered the
  // evening before.
  assert.deepEqual(await formValues(page), eveningValues);
  // Submits again and pays, now with a valid session.
  const price = await approve();
  await page.getByRole('heading', { name: '提交成功' }).waitFor();
  const activityOrder = lastSent(tools, 'marketActivity/saveOrder');
  assertSent(eveningValues, { 联系人: activityOrder.contact, 联系方式: activityOrder.mobile });
  // The new order is first in the list again. Its total must be the confirmed one, and its
  // quantity the 2 from the dialog.
  const [boughtOrder] = world.orders;
  assert.deepEqual(
    [boughtOrder?.total.toFixed(2), `${boughtOrder?.lines[0]?.quantity}`],
    [price, '2'],
  );

  // The attempts that met the changed cart and the expired session must not have added orders.
  // `sapPay` was sent for the fee alone.
  assertCounts(tools, { 'cart/saveOrder': 1, sapPay: 1, 'marketActivity/saveOrder': 1 });
});

/**
 * Runs in the page. Browsers return a cached position if the page accepts its age. Here the cached one
 * counts as a minute old.
 */
function cachePositions() {
  const { geolocation } = navigator;
  // Keeps the browser's own function before it is replaced. `bind` is needed because it fails when
  // called without its `geolocation` object.
  const find = geolocation.getCurrentPosition.bind(geolocation);
  let lastPosition: GeolocationPosition | undefined;
  geolocation.getCurrentPosition = (onPosition, onError, options) => {
    // An accepted age of 300000 returns the old position, while 60000 or less asks again. Without
    // options the value is NaN, which also asks again.
    if (lastPosition && Number(options?.maximumAge) > 60_000) return onPosition(lastPosition);
    const remember = (position: GeolocationPosition) => {
      lastPosition = position;
      onPosition(position);
    };
    // An age of 0 keeps the browser's own cache out, so that only the one simulated here can
    // return an old position.
    find(remember, onError, { ...options, maximumAge: 0 });
  };
}

// The position changes between opening and sending the forms. `cachePositions` makes an app that
// accepts old positions send the earlier one, which the address checks would reveal.
journey("workdays: a salesman's visits and new stores get his current position", async tools => {
  const { page, standin, open, signIn } = tools;
  const { world } = standin;
  const context = page.context();
  const moveTo = (longitude: number, latitude: number) =>
    context.setGeolocation({ longitude, latitude });
  // Permission, script and first position must be in place before the app opens: an init script
  // only affects documents that load after it was added.
  await context.grantPermissions(['geolocation']);
  await page.addInitScript(cachePositions);
  await moveTo(120.3, 36.0);
  await signIn('demo01');
  await open();

  /** Visits a store from the check-in to the check-out. Returns what was sent. */
  async function visit(store: string, door: [number, number]) {
    // Takes the innermost element that contains both the store's name and the visit button, so
    // that the tap can't hit another store's row.
    const row = page.locator('div').filter({ hasText: store }).filter({ hasText: '巡店' }).last();
    const visitButton = row.getByRole('button', { name: '巡店', exact: true });
    await visitButton.tap();
    const checkInButton = button(page, '签到');
    await checkInButton.waitFor();
    await page.goBack();
    // The button must be gone first, or the later wait could find the one of the visit that was
    // left.
    await checkInButton.waitFor({ state: 'detached' });
    // "Forward" doesn't reopen the visit: only the store's row does.
    await page.goForward();
    await visitButton.tap();
    // The page shows an address below the time at which it was found. The salesman isn't at the store yet.
    const timeText = page.getByText(/^\d\d-\d\d \d\d:\d\d:\d\d$/);
    // The parent's text has the time on its first line and the address on its second, which is
    // index 1.
    const shownAddress = async () => (await timeText.locator('..').innerText()).split('\n')[1];
    const earlierAddress = await shownAddress();
    // The salesman moves while the page is already open, so checking in has to look up the
    // position again.
    await moveTo(...door);
    await checkInButton.tap();
    await page.getByText('门头状态').waitFor();
    const arrival = lastSent(tools, 'addCheckInRecord');
    // The address in the request must be the one that the page now shows.
    assert.deepEqual([arrival.storeName, arrival.beginAddress], [store, await shownAddress()]);
    // It must also differ from the one shown before he moved, or an outdated position would pass
    // the check above.
    assert.notEqual(arrival.beginAddress, earlierAddress);
    for (const index of [0, 1, 2]) await addPhoto(page, index);
    // `all` doesn't wait for elements. It takes the checkboxes that are present, which is why the
    // photos are added first.
    for (const checkbox of await page.getByRole('checkbox', { name: '合格' }).all())
      await checkbox.tap();
    await button(page, '签退').tap();
    await page.getByLabel('签名区').tap();
    await button(page, '确认签字').tap();
    await page.getByText('本月完成情况').waitFor();
    // Combines the fields of check-in and check-out. Where both have a field, the check-out's
    // value counts.
    return { ...arrival, ...lastSent(tools, 'addInspectionRecord2') };
  }
  await openFromMenu(page, '巡店打卡记录');
  const firstVisit = await visit('海岚电器崂山旗舰店', [120.47, 36.1]);
  const secondVisit = await visit('海岚电器香港中路店', [120.39, 36.06]);
  // Store, address and longitude of the first visit must not appear anywhere in the second one's
  // requests.
  assertNoneIn(
    [firstVisit.storeCode, firstVisit.beginAddress, `${firstVisit.beginLongitude}`],
    secondVisit,
  );
  await back(page);

  // A new store gets the position at which the form is saved, not the one at which it was opened.
  const fill = (name: string, text: string) =>
    page.getByRole('textbox', { name, exact: true }).fill(text);
  await openFromMenu(page, '新增门店');
  await fill('门店名称', '海岚电器麦岛店');
  await fill('门店简称', '麦岛店');
  await button(page, '所在地区').tap();
  // Each tap opens the next level, so the regions must be chosen from province to town.
  for (const region of ['山东省', '青岛市', '崂山区', '中韩街道'])
    await page.getByText(region, { exact: true }).last().tap();
  await fill('详细地址', '麦岛路1号');
  await fill('姓名', '周玲');
  await fill('电话', '13805320199');
  await page.getByPlaceholder('请输入备注').fill('新开商圈');
  const tiles = page.getByRole('button', { name: '上传图片' });
  for (const tile of [tiles.first(), tiles.last()]) {
    await tile.tap();
    // Waiting starts before the tap, because the event could otherwise occur before anyone
    // listens.
    const choosing = page.waitForEvent('filechooser');
    await page.getByText('从相册选择').tap();
    await (await choosing).setFiles(photo);
    await page.getByRole('button', { name: '查看图片' }).last().waitFor();
  }
  // He moves after filling in the form and before saving it. The request must contain this
  // position.
  await moveTo(120.43, 36.07);
  const storeValues = await formValues(page);
  await button(page, '保存').tap();
  await page.getByText('新增成功').waitFor();
  // The region is sent as four separate names, which are joined with spaces below to match the
  // form's single text.
  const shop = lastSent(tools, 'addShop');
  assertSent(storeValues, {
    门店名称: shop.fullName,
    门店简称: shop.searchTerm,
    所在地区: [shop.provinceName, shop.cityName, shop.countyName, shop.townName].join(' '),
    详细地址: shop.shAddress,
    姓名: shop.managerName,
    电话: shop.managerTel,
  });
  // The map's coordinates differ from GPS by some hundred metres.
  assert.ok(Math.abs(shop.longitude - 120.43) < 0.01, `${shop.longitude}`);

  // He enters a customer who may buy a refrigerator.
  await openFromMenu(page, '销售机会');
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
  // Also contains the region and address, which the journey doesn't enter. The request must match
  // what the form shows for them.
  const customerValues = await formValues(page);
  // Saving the store showed the same message, which must be gone before this form is submitted.
  await withoutMessage(page, '新增成功');
  await button(page, '确认提交').tap();
  await page.getByText('新增成功').waitFor();
  const sentCustomer = lastSent(tools, 'saveShopPotentialUser');
  assertSent(customerValues, {
    所属门店: world.stores.find(({ code }) => code === sentCustomer.shopInfoId)?.name,
    用户姓名: sentCustomer.userName,
    手机号: sentCustomer.phone,
    性别: sentCustomer.gender === '1' ? '男' : '女',
    所在地区: regionsOf(sentCustomer.townCode),
    详细地址: sentCustomer.address,
    意向产品: sentCustomer.productList[0].product,
  });

  // Leaving and reopening a visit must not send another check-in: two visits make two check-ins
  // and two check-outs.
  assertCounts(tools, {
    addCheckInRecord: 2,
    addInspectionRecord2: 2,
    addShop: 1,
    saveShopPotentialUser: 1,
  });
});
