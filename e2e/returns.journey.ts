import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { journey } from './journey';

const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).last();

journey(
  'what a distributor sends back is taken in by its agent, once',
  async ({ page, standin, phone, open, signIn, shot }) => {
    const { world } = standin;
    const pieces = (dealer: number, grade?: string) =>
      world.stock
        .filter(line => line.customerId === dealer && (!grade || line.invStatusId === grade))
        .reduce((sum, { totalBig }) => sum + totalBig, 0);
    const before = { fx: pieces(503), agent: pieces(502), damaged: pieces(502, '30') };

    await signIn('fx');
    await open('/PurchaseReturn');
    await button(page, '退货发起').tap();
    await button(page, '确认出库').tap();
    await page.getByText('请至少选择一个商品退货').waitFor();
    const quantity = page.getByLabel('数量', { exact: true }).last();
    await quantity.fill('2');
    await quantity.blur();
    await page.getByPlaceholder('请填写退货原因').fill('外观磕碰');
    await button(page, '确认出库').tap();
    await page.getByText('提交成功').waitFor();
    assert.equal(pieces(503), before.fx - 2);
    const [back] = world.returns;
    assert.equal(back?.message, '外观磕碰');

    const agent = await (await phone('agent')).newPage();
    await agent.goto('/NewChannelProReturn?type=home');
    await agent.getByText(`退货单号：${back?.documentNum}`).waitFor();
    await agent.getByRole('button', { name: '退货入库', exact: true }).first().tap();
    await agent.getByText('正品退货数量').waitFor();
    for (const at of [0, 1]) await agent.getByRole('button', { name: '增加' }).nth(at).tap();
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
    assert.equal(pieces(502), before.agent + 2);
    assert.equal(pieces(502, '30'), before.damaged + 1);
    assert.equal(standin.sent('agentReturnOrderInbound').length, 1);
  },
);
