import { screen } from '@testing-library/react-native';
import { toApprove } from '../../../server/standin/world/sales';
import { backend } from '../../../test/backend';
import { press } from '../../../test/hands';
import { openScreen } from '../../../test/openScreen';
import NewChannelPurchaseDetail from './NewChannelPurchaseDetail';

test('an order with an agent is called off on its own page', async () => {
  const [waiting] = toApprove(backend().world, 502);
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
