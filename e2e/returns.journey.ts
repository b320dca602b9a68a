import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import type { Standin } from '../server/standin';
import { journey } from './journey';
import { openRoute } from './openRoute';
import { readFirst } from './readFirst';

const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).last();

journey(
  "returns: a distributor's return is received once by its agent",
  async ({ page, standin, phone, open, signIn, shot }) => {
    const { world } = standin;
    const pieces = (dealer: number, grade?: string) =>
      world.stock
        .filter(line => line.customerId === dealer && (!grade || line.invStatusId === grade))
        .reduce((sum, { totalBig }) => sum + totalBig, 0);
    const oldStock = { fx: pieces(503), agent: pieces(502), damaged: pieces(502, '30') };

    await signIn('fx');
    await open('/PurchaseReturn');
    await button(page, '退货发起').tap();
    await button(page, '确认出库').tap();
    await page.getByText('请至少选择一个商品退货').waitFor();
    const quantity = page.getByRole('textbox', { name: '数量' }).last();
    await quantity.fill('2');
    await quantity.blur();
    await page.getByPlaceholder('请填写退货原因').fill('外观磕碰');
    await button(page, '确认出库').tap();
    await page.getByText('提交成功').waitFor();
    assert.equal(pieces(503), oldStock.fx - 2);
    const [returnOrder] = world.returns;
    assert.equal(returnOrder?.message, '外观磕碰');

    const agent = await (await phone('agent')).newPage();
    await agent.goto('/NewChannelProReturn?type=home');
    await agent.getByText(`退货单号：${returnOrder?.documentNum}`).waitFor();
    await agent.getByRole('button', { name: '退货入库', exact: true }).first().tap();
    await agent.getByText('正品退货数量').waitFor();
    for (const index of [0, 1]) await agent.getByRole('button', { name: '增加' }).nth(index).tap();
    await shot('return', agent);
    standin.faults.add({ on: 'agentReturnOrderInbound', times: 1, lost: 'answer', instead: 502 });
    await button(agent, '确认入库').tap();
    await agent.getByText('提交结果未知，请先到“退货入库”确认').waitFor();
    await button(agent, '知道了').tap();
    await button(agent, '确认入库').tap();
    await button(agent, '知道了').tap();
    await button(agent, '返回').tap();
    await agent.getByText('正品退货明细').tap();
    await agent.getByText('已完成').first().waitFor();
    assert.equal(pieces(502), oldStock.agent + 2);
    assert.equal(pieces(502, '30'), oldStock.damaged + 1);
    assert.equal(standin.sent('agentReturnOrderInbound').length, 1);
  },
);

journey(
  'returns: goods that an agent wants back are sent and received once',
  async ({ page, standin, phone, open, signIn }) => {
    const { world } = standin;
    const returnOrder = world.returns.find(({ claimed }) => claimed);
    const product = returnOrder?.lines[0]?.productId;
    const pieces = (dealer: number) =>
      world.stock
        .filter(({ customerId, productId }) => customerId === dealer && productId === product)
        .reduce((sum, { totalBig }) => sum + totalBig, 0);
    const oldStock = [pieces(503), pieces(502)] as const;

    await signIn('fx');
    await open();
    await openRoute(page, 'ChannelReturnList', { type: 'findPurchaseReturnOrderLike' });
    await button(page, '退货出库').tap();
    await button(page, '+ 添加出库信息').tap();
    await page.getByText(/^可用\([1-9]/).tap();
    await button(page, '提交并出库').tap();
    await page.getByText('出库数量需大于0！').waitFor();
    await button(page, '增加').tap();
    standin.faults.add({ on: 'ReturnOrderOutbound', times: 1, lost: 'answer', instead: 502 });
    await button(page, '提交并出库').tap();
    await button(page, '知道了').tap();
    await button(page, '返回').tap();
    await page.getByText(`${returnOrder?.documentNum}  待入库`).waitFor();
    assert.equal(await button(page, '退货出库').isVisible(), false);

    const agent = await (await phone('agent')).newPage();
    await agent.goto('/');
    await openRoute(agent, 'ChannelReturnList', { type: 'findReturnOrderLike' });
    await agent.getByRole('button', { name: '退货入库', exact: true }).first().tap();
    await agent.getByText('代理发起').waitFor();
    await agent.getByRole('button', { name: '增加' }).first().tap();
    await button(agent, '确认入库').tap();
    await agent.getByText(`${returnOrder?.documentNum}  已完成`).waitFor();
    assert.deepEqual([pieces(503), pieces(502)], [oldStock[0] - 1, oldStock[1] + 1]);
  },
);

const countDamaged = ({ stock }: Standin['world'], dealer: number) =>
  stock
    .filter(({ customerId, invStatusId }) => customerId === dealer && invStatusId === '30')
    .reduce((sum, { totalBig }) => sum + totalBig, 0);

/** Enters the number of a machine's appraisal, and goes back to the application. */
async function appraise(page: Page, code: string) {
  await page.getByLabel('CRM鉴定单号', { exact: true }).fill(code);
  await page.getByText('鉴定日期').waitFor();
  await button(page, '确认').tap();
  await readFirst(page);
}

journey(
  'returns: damaged goods are back in stock when the agent rejects their return',
  async ({ page, standin, phone, open, signIn, shot }) => {
    const { world } = standin;
    await signIn('fx');
    await open('/DefectReturnIndex');
    await button(page, '+ 添加商品').tap();
    await page.getByText('请选择销售组织').waitFor();
    await button(page, '销售组织').tap();
    await page.getByText('澜岳洗衣机销售公司').last().tap();
    await page.getByRole('radio', { name: '澜岳上门' }).tap();
    await button(page, '+ 添加商品').tap();
    await page.getByPlaceholder('请输入产品信息').fill('XQG');
    await page.getByText(/^可用\([1-9]/).tap();
    await appraise(page, 'JD00000000000077');
    await page.getByText('数量：1').waitFor();
    await shot('defect');
    const oldStock = countDamaged(world, 503);
    await button(page, '提交').tap();
    await page.getByText('提交成功').waitFor();
    await page.getByText(world.defects[0]?.serialCode ?? '').waitFor();
    assert.equal(countDamaged(world, 503), oldStock - 1);

    const agent = await (await phone('agent')).newPage();
    await agent.goto(`/DefectReturnDetail?id=${world.defects[0]?.id}`);
    await button(agent, '驳回').tap();
    await agent.getByPlaceholder('请输入驳回原因').fill('可维修');
    await button(agent, '确定').tap();
    await agent.getByText('审核成功').waitFor();
    await agent.getByText('已驳回').waitFor();
    await agent.frameLocator('iframe').getByText('已驳回').waitFor();
    assert.equal(countDamaged(world, 503), oldStock);
  },
);

journey(
  "returns: a customer's damaged goods are received once when a later step fails",
  async ({ page, standin, open, signIn }) => {
    const { world } = standin;
    const oldStock = countDamaged(world, 501);
    await signIn();
    await open('/NewChannelProReturn');
    await button(page, '退货发起').tap();
    await page.getByText('残次', { exact: true }).tap();
    await page.getByRole('button', { name: '增加' }).first().tap();
    await page.getByRole('radio', { name: '澜岳上门' }).tap();
    await button(page, '开票户头').tap();
    await page.getByText('青岛海岚电器有限公司').last().tap();
    await readFirst(page);
    await button(page, '提交').tap();
    await page.getByText('请填写产品信息').waitFor();
    await button(page, '查看/添加退机申请').tap();
    await appraise(page, 'JD00000000000088');

    standin.faults.add({ on: 'defective/submit', times: 1, refuse: '系统繁忙' });
    await button(page, '提交').tap();
    await page.getByText('系统繁忙').waitFor();
    assert.equal(countDamaged(world, 501), oldStock + 1);
    standin.faults.add({ on: 'addImperfectReturnOrder', times: 1, refuse: '登记失败' });
    await button(page, '提交').tap();
    await page.getByText('退货申请已提交，请勿重复提交。').waitFor();
    await button(page, '知道了').tap();
    await page.getByText('提交成功').waitFor();
    await page.getByText('零售退货').waitFor();
    assert.equal(countDamaged(world, 501), oldStock);
    assert.equal(standin.sent('createReturnOrderInbound').length, 1);
    assert.equal(standin.sent('defective/submit').length, 2);
  },
);
