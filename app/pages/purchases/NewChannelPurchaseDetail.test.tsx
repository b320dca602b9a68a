import { screen } from '@testing-library/react-native';
import type { FeeDocument, Order } from '../../../server/standin/world/orders';
import { ordersToApprove } from '../../../server/standin/world/sales';
import { backend } from '../../../test/backend';
import { press } from '../../../test/gestures';
import { openScreen } from '../../../test/openScreen';
import NewChannelPurchaseDetail from './NewChannelPurchaseDetail';

test('an order with an agent is called off on its own page', async () => {
  const [waiting] = ordersToApprove(backend().world, 502);
  const { standin } = await openScreen(NewChannelPurchaseDetail, {
    account: 'fx',
    params: { id: waiting?.id },
  });
  await screen.findByText('取消订单');
  await press('取消订单');
  await press('确定');
  await screen.findByText('取消成功');
  const order = standin.world.orders.find(({ id }) => id === waiting?.id);
  expect(order?.done.cancelled).toBeTruthy();
});

test.each([
  ['is told once it is paid, too', 30, '￥30.00'],
  ['is not told where nothing is charged', 0, undefined],
])('what the delivery to a door costs %s', async (_, fee, told) => {
  const [waiting] = ordersToApprove(backend().world, 502);
  await openScreen(NewChannelPurchaseDetail, {
    account: 'fx',
    params: { id: waiting?.id },
    before({ world }) {
      const order = world.orders.find(({ id }) => id === waiting?.id) as Order;
      order.deliveryCode = '04';
      if (!fee) return;
      order.feeCode = 'F1';
      const items = order.lines.map(({ productId }) => ({ productId, quantity: 1, fee }));
      const paid = { at: order.created, how: '余额支付', invoiceType: '' } as const;
      world.fees.push({ ...(world.fees[0] as FeeDocument), code: 'F1', items, paid });
    },
  });
  await screen.findByText('收货信息');
  if (told) screen.getByText(told);
  else expect(screen.queryByText('服务费合计')).toBeNull();
});
