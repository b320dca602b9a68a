import assert from 'node:assert/strict';
import { journey } from './journey';

journey(
  'a line of an order is called off, and its page knows',
  async ({ page, standin, signIn, open }) => {
    const order = standin.world.orders.find(({ type }) => type === 'sample');
    if (!order) throw new Error('No such order');
    // Lines of other orders than those for samples are called off one by one.
    order.type = undefined;
    await signIn();
    await open(`/NewOrderDetail?id=${order.id}`);
    const button = (name: string) => page.getByRole('button', { name, exact: true }).last();

    await page.getByText('已取消(0)').waitFor();
    await button('取消').tap();
    await button('取消原因').tap();
    await page.getByText('下错单').tap();
    await button('提交').tap();
    await button('确定').tap();
    await page.getByText('已取消(1)').waitFor();
    assert.equal(await button('取消订单').isVisible(), false);
    assert.ok(standin.world.orders.find(({ id }) => id === order.id)?.done.cancelled);

    await button('发货进度').tap();
    await page.getByText('暂无发货单物流状态~').waitFor();
    await button('返回').tap();
    await page.getByText('已取消(1)').waitFor();
  },
);
