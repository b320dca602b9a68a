import assert from 'node:assert/strict';
import { productOf } from '../server/standin/world/products';
import { toReceive } from '../server/standin/world/purchases';
import { type Journey, journey } from './journey';
import { readFirst } from './readFirst';
import { sealStatement } from './sealStatement';
import { searchAnswer } from './searchAnswer';

type Page = Journey['page'];

const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).last();

/** Fills in a transfer of one piece. Returns its model. */
async function fillTransfer({ page, open }: Journey) {
  await open('/TransfersEntry');
  await button(page, '销售组织').tap();
  await page.getByText('澜岳冰箱销售公司').last().tap();
  await button(page, '+ 添加商品').tap();
  const model = page.getByText(/^B(CD|D)-\d+/).first();
  const name = (await model.textContent()) ?? '';
  await model.tap();
  await page.getByText('商品1').waitFor();
  return name;
}

async function submit(page: Page) {
  await button(page, '提交').tap();
  await page.getByText(/确认提交调拨？$/).waitFor();
  await button(page, '确定').tap();
}

journey('inventory: a transfer moves the goods once when its answer is lost', async tools => {
  const { page, standin, signIn, shot } = tools;
  const { world } = standin;
  const transferCount = world.transfers.length;
  await signIn();
  const model = await fillTransfer(tools);
  await button(page, '+ 添加商品').tap();
  await page.getByText(model, { exact: true }).last().tap();
  await page.locator('input[aria-label="调拨数量"][value="2"]').waitFor();
  await page.getByRole('textbox', { name: '销售价格(元)' }).fill('12.5');
  await page.getByLabel('返回').last().tap();
  await button(page, '继续填写').tap();
  await shot('transfer');

  standin.faults.add({ on: 'wmrStockTransSave', times: 1, lost: 'answer', instead: 502 });
  await submit(page);
  await page.getByText('提交结果未知，请先到“调拨查询”确认').waitFor();
  await button(page, '知道了').tap();
  await submit(page);
  await button(page, '查看调拨查询').waitFor();
  await readFirst(page);
  await button(page, '查看调拨查询').tap();
  await page.getByText('调拨查询', { exact: true }).waitFor();
  assert.equal(world.transfers.length, transferCount + 1);
  assert.equal(world.transfers[0]?.items[0]?.quantity, 2);
  assert.equal(world.transfers[0]?.items[0]?.price, 12.5);
});

journey('inventory: transfers need the due stock statements to be sealed', async tools => {
  const { page, standin, signIn, shot } = tools;
  const { transfers, statements } = standin.world;
  const transferCount = transfers.length;
  await signIn('store');
  await fillTransfer(tools);
  await submit(page);
  await page.getByText(/天\]$/).waitFor();
  await shot('statements');
  await button(page, '去对账').tap();
  assert.equal(transfers.length, transferCount);

  await page.getByRole('button', { name: '查看详情' }).first().tap();
  await page.getByText('确认后期末结余').first().waitFor();
  // Meanwhile users can't leave: the sealing page would replace the form.
  standin.faults.add({ on: 'signKcSheetSsq', delay: 1000, times: 1 });
  await button(page, '签章').tap();
  await page.getByLabel('请稍候').waitFor();
  await sealStatement(page);
  assert(
    statements.every(
      statement =>
        statement.customerId !== 505 || statement.kind !== 'stock' || statement.statusFlag === 'A',
    ),
  );
  await page.getByLabel('返回').last().tap();
  await page.getByText('待客户确认').waitFor({ state: 'detached' });
  await page.getByText('对账完成').first().waitFor();
  await page.getByLabel('返回').last().tap();
  await submit(page);
  await page.getByText(/^操作成功,订单编号:YK/).waitFor();
  assert.equal(transfers.length, transferCount + 1);
});

journey('inventory: the adjustment form changes the grade of goods', async tools => {
  const { page, standin, open, signIn, shot } = tools;
  const damagedStock = () =>
    standin.world.stock
      .filter(({ customerId, invStatusId }) => customerId === 501 && invStatusId === '30')
      .reduce((sum, { totalBig }) => sum + totalBig, 0);
  const oldStock = damagedStock();
  await signIn();
  await open('/InventoryStatusAdjust');
  await button(page, '+ 添加产品信息').tap();
  await button(page, '产品信息').tap();
  await page.getByText('请选择仓库').waitFor();
  await button(page, '仓库').tap();
  await page.getByText('海岚电器崂山旗舰店仓库').tap();
  await button(page, '+ 添加产品信息').tap();
  await button(page, '产品信息').tap();
  const found = searchAnswer(page, 'BCD');
  await page.getByPlaceholder('请输入产品型号').fill('BCD');
  await found;
  await page
    .getByText(/^可用\([1-9]/)
    .first()
    .tap();
  await button(page, '调整后库存状态').tap();
  await page.getByText('残次品').tap();
  await button(page, '确认提交').tap();
  await page.getByText(/^请输入第1件商品【BCD.*的销售价格$/).waitFor();
  await page.getByRole('textbox', { name: '单价(元)' }).fill('5');
  await shot('adjustment');
  standin.faults.add({ on: 'saveOtherStockTrans', times: 1, refuse: '系统繁忙' });
  await button(page, '确认提交').tap();
  await page.getByText('系统繁忙').waitFor();
  await button(page, '确认提交').tap();
  await page.getByText(/^库存调整单TZ\d+已提交$/).waitFor();
  await page.getByText('商品1').waitFor({ state: 'detached' });
  assert.equal(damagedStock(), oldStock + 1);
});

journey('inventory: received, counted and moved goods appear in all lists', async tools => {
  const { page, standin, open, signIn, shot } = tools;
  const { world } = standin;
  const [purchase] = toReceive(world, 501).filter(({ deliveryCode }) => deliveryCode === '02');
  const [line] = purchase?.lines ?? [];
  if (!purchase || !line) throw new Error('No delivery is on its way');
  const { model, colour } = productOf(world, line.productId);
  await signIn();
  await open('/PurchaseShop');
  await page.getByText(purchase.code).waitFor();
  await page.getByLabel('选择第1项').tap();
  await button(page, '批量入库').tap();
  standin.faults.add({ on: 'purchaseOrderBatchIn', times: 1, lost: 'answer', instead: 502 });
  await page.getByText('青岛统仓', { exact: true }).tap();
  await page.getByText(/^操作结果未知/).waitFor();
  await shot('receipt without an answer');
  await button(page, '知道了').tap();
  await page.getByText(purchase.code).waitFor({ state: 'detached' });
  assert.equal(line.received, line.quantity);

  await open('/InventoryLog');
  await page.getByText(`${model} ${colour}-采购入库`).first().waitFor();
  await page.getByText(`+${line.quantity}`, { exact: true }).first().waitFor();

  const stockLine = world.stock
    .filter(item => item.customerId === 501 && item.productId === line.productId)
    .find(({ wmrWarehouse }) => wmrWarehouse === 'TC3702');
  await open('/Inventory');
  await button(page, '仓库').tap();
  await page.getByRole('radio', { name: '青岛统仓' }).tap();
  await page.getByText(`${model}/${colour}`).first().waitFor();
  await page.getByText(`实际(${stockLine?.totalBig})`).first().waitFor();

  const count = world.counts.findLast(({ customerId }) => customerId === 501);
  const countedLine = world.stock.find(({ id }) => id === count?.stockId);
  await page.getByText('库存盘点', { exact: true }).tap();
  await button(page, '手动录入').tap();
  await page.getByPlaceholder('请输入').fill(`${countedLine?.productId}8888`);
  await button(page, '确定').tap();
  await page.getByText('，已盘1件待提交').waitFor();
  await shot('count');
  await page.reload();
  await page.getByText('库存盘点', { exact: true }).tap();
  await page.getByText('，已盘1件待提交').waitFor();
  await button(page, '提交解冻').tap();
  await page.getByText('所有已盘点型号库存解冻成功').waitFor();
  assert.equal(countedLine?.frozen, 1);

  await fillTransfer(tools);
  await page.getByRole('textbox', { name: '销售价格(元)' }).fill('5');
  await submit(page);
  await page.getByText(/^操作成功,订单编号:YK/).waitFor();
  const [transfer] = world.transfers;
  await open('/TransfersList');
  await page.getByText(transfer?.documentNum ?? '').waitFor();
  await open('/InventoryLog');
  for (const count of ['+1', '-1']) await page.getByText(count, { exact: true }).first().waitFor();
  await shot('ledger');
});
