import { screen } from '@testing-library/react-native';
import { createWorld } from '../../../server/standin/world';
import { ordersToApprove } from '../../../server/standin/world/sales';
import { press } from '../../../test/gestures';
import { openScreen } from '../../../test/openScreen';
import DistributionOrderEntry from './DistributionOrderEntry';

const agent = 502;
/** Every world begins with the same orders. */
const [waiting] = ordersToApprove(createWorld(), agent);

test('an order that is opened again leaves from where it was to, with nothing picked anew', async () => {
  const { standin } = await openScreen(DistributionOrderEntry, {
    account: 'agent',
    params: { type: 'Channelorder', id: waiting?.id },
  });
  await screen.findByText('商品1');
  await press('提交');
  await press('确定');
  await screen.findByText(/^操作成功/);
  const [changed] = standin.world.orders;
  expect(changed).toMatchObject({ sellerId: agent, total: waiting?.total });
  expect(ordersToApprove(standin.world, agent).map(({ id }) => id)).not.toContain(waiting?.id);
});
