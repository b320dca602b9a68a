import assert from 'node:assert/strict';
import { journey } from './journey';

journey(
  'service: a draft of a repair is completed with a product that the customer owns',
  async tools => {
    const { page, standin, signIn, open, shot } = tools;
    const { repairs, messages } = standin.world;
    const draft = repairs.find(repair => repair.draft && repair.customerId === 501);
    await signIn();
    await open('/ServiceWorkOrderList');
    const button = (name: string) => page.getByRole('button', { name, exact: true }).last();
    await page.getByRole('tab', { name: '维修单' }).tap();
    await page.getByText(`服务工单号 FW${draft?.id}`).tap();

    // The field's label also contains the draft's value.
    await page.getByRole('button', { name: /^报修产品，/ }).tap();
    await page
      .getByText(/^20\d\d-\d\d-\d\d$/)
      .first()
      .waitFor();
    const boughtProduct = page
      .getByRole('button')
      .filter({ hasText: /-\d\d-\d\d$/ })
      .first();
    const model = (await boughtProduct.innerText()).split('\n')[0] ?? '';
    await boughtProduct.tap();
    await page.getByRole('button', { name: `报修产品，${model}` }).waitFor();
    await page.getByPlaceholder('请填写产品故障问题').fill('冷藏室不制冷');
    await button('预约服务时间').tap();
    await page.getByText('12:30-17:30（下午）').tap();
    await shot('repair report');
    await button('提交').tap();
    await page.getByText('工单正在生成，请耐心等待...').first().waitFor();

    const [reported] = standin.world.repairs;
    assert.deepEqual(
      [reported?.id, reported?.product, reported?.describe, reported?.draft],
      [draft?.id, model, '冷藏室不制冷', undefined],
    );
    const todo = messages.todos.find(item => item.sourceId === `${draft?.id}`);
    assert.equal(todo?.done, true);
  },
);
