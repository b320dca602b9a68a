import { screen } from '@testing-library/react-native';
import { createWorld } from '../../../server/standin/world';
import { ordersToApprove } from '../../../server/standin/world/sales';
import { press } from '../../../test/gestures';
import { openScreen } from '../../../test/openScreen';
import DistributionOrderEntry from './DistributionOrderEntry';

const agentId = 502;
/** Every new world contains the same orders. */
const [savedOrder] = ordersToApprove(createWorld(), agentId);

test('DistributionOrderEntry: submits a saved order without changes', async () => {
  const { standin } = await openScreen(DistributionOrderEntry, {
    account: 'agent',
    params: { type: 'Channelorder', id: savedOrder?.id },
  });
  await screen.findByText('商品1');
  await press('提交');
  await press('确定');
  await screen.findByText(/^操作成功/);
  const [order] = standin.world.orders;
  expect(order).toMatchObject({ sellerId: agentId, total: savedOrder?.total });
  expect(ordersToApprove(standin.world, agentId).map(({ id }) => id)).not.toContain(savedOrder?.id);
});
