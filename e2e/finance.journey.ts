import assert from 'node:assert/strict';
import { balanceOf } from '../server/standin/world/money';
import { type Journey, journey } from './journey';
import { readFirst } from './readFirst';
import { sealStatement } from './sealStatement';

type Page = Journey['page'];

const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).last();

/** Selects an option of a form field. */
async function pick(page: Page, field: string, option: string) {
  await button(page, field).tap();
  await page.getByText(option, { exact: true }).last().tap();
}

journey('finance: claimed money is added to the balance once', async tools => {
  const { page, standin, open, signIn, shot } = tools;
  const balance = () => balanceOf(standin.world, 501, '1101-201').account;
  const oldBalance = balance();
  await signIn();
  await open('/capitalClaimList');
  await page.getByRole('button', { name: '认领', exact: true }).first().tap();
  await button(page, '提交').tap();
  await page.getByText('请输入正确的金额，最多支持两位小数').waitFor();
  await pick(page, '办事处', '青岛办事处');
  await pick(page, '物料组', '冰箱');
  await pick(page, '信贷范围', '正常机');
  await page.getByRole('textbox', { name: '认领金额' }).fill('20000.25');
  await button(page, '业务员').tap();
  await page.getByText('马晓东').or(page.getByText('徐志远')).last().tap();
  await shot('claim');

  standin.faults.add({ on: 'commonApi', times: 1, lost: 'answer', instead: 502 });
  await button(page, '提交').tap();
  await page.getByText('提交结果未知，请先到“资金认领明细”确认').waitFor();
  await button(page, '查看资金认领明细').tap();
  await page.getByText('已认领', { exact: true }).first().waitFor();
  assert.equal(balance(), oldBalance + 20_000.25);

  await open('/AccountBalance');
  const [whole] = balance().toFixed(2).split('.');
  await page.getByText(`¥${whole}`).first().waitFor();
  await open('/FundFlow');
  await page.getByText('+20000.25').waitFor();
  await page.getByText(`¥${balance().toFixed(2)}`).waitFor();
});

journey('finance: a statement is confirmed once it is sealed', async tools => {
  const { page, standin, open, signIn } = tools;
  const { statements } = standin.world;
  const statement = statements.find(
    item => item.customerId === 501 && item.kind === 'fund' && item.statusFlag === '2',
  );
  await signIn();
  await open('/EStatementList?type=0');
  await page.getByText(statement?.sheetNo ?? '').tap();
  await page.getByText('应收账款期末余额').waitFor();
  await page.getByRole('tab', { name: '回款' }).tap();
  await button(page, '查看').tap();

  // Meanwhile users can't leave: the sealing page would open over another one.
  const busy = { on: 'doAppRsFtCreateAndSign', delay: 1000, refuse: '签章服务繁忙' };
  standin.faults.add({ ...busy, times: 1 });
  await button(page, '签章').waitFor();
  await readFirst(page);
  await button(page, '签章').tap();
  await page.getByLabel('请稍候').waitFor();
  await page.getByText('签章服务繁忙').waitFor();
  await button(page, '签章').tap();
  await page.getByText('资金电子签章').waitFor();
  await sealStatement(page);
  assert.equal(statement?.statusFlag, 'A');

  await page.getByLabel('返回').last().tap();
  await button(page, '查看').waitFor();
  assert.equal(await page.getByText('签章', { exact: true }).count(), 0);
  await page.getByLabel('返回').last().tap();
  await page.getByLabel('返回').last().tap();
  await page.getByText('待确认').waitFor({ state: 'detached' });
});
