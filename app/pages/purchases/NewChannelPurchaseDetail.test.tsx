import { screen } from '@testing-library/react-native';
import type { FeeDocument, Order } from '../../../server/standin/world/orders';
import { ordersToApprove } from '../../../server/standin/world/sales';
import { backend } from '../../../test/backend';
import { press } from '../../../test/gestures';
import { openScreen } from '../../../test/openScreen';
import NewChannelPurchaseDetail from './NewChannelPurchaseDetail';

test('NewChannelPurchaseDetail: cancels an order', async () => {
  const [unreviewedOrder] = ordersToApprove(backend().world, 502);
  const { standin } = await openScreen(NewChannelPurchaseDetail, {
    account: 'fx',
    params: { id: unreviewedOrder?.id },
  });
  await screen.findByText('取消订单');
  await press('取消订单');
  await press('确定');
  await screen.findByText('取消成功');
  const order = standin.world.orders.find(({ id }) => id === unreviewedOrder?.id);
  expect(order?.done.cancelled).toBeTruthy();
});

test.each([
  ['shows a delivery fee that is already paid', 30, '￥30.00'],
  ['shows no delivery fee if there is none', 0, undefined],
])('NewChannelPurchaseDetail: %s', async (_, fee, shownFee) => {
  const [unreviewedOrder] = ordersToApprove(backend().world, 502);
  await openScreen(NewChannelPurchaseDetail, {
    account: 'fx',
    params: { id: unreviewedOrder?.id },
    before({ world }) {
      const order = world.orders.find(({ id }) => id === unreviewedOrder?.id) as Order;
      order.deliveryCode = '04';
      if (!fee) return;
      order.feeCode = 'F1';
      const items = order.lines.map(({ productId }) => ({ productId, quantity: 1, fee }));
      const paid = { at: order.created, how: '余额支付', invoiceType: '' } as const;
      world.fees.push({ ...(world.fees[0] as FeeDocument), code: 'F1', items, paid });
    },
  });
  await screen.findByText('收货信息');
  if (shownFee) screen.getByText(shownFee);
  else expect(screen.queryByText('服务费合计')).not.toBeOnTheScreen();
});
