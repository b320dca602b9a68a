import { screen } from '@testing-library/react-native';
import { ordersToShip } from '../../../server/standin/world/sales';
import { press } from '../../../test/gestures';
import { openScreen } from '../../../test/openScreen';
import SalesOrderOutbound from './SalesOrderOutbound';

test('SalesOrderOutbound: takes goods only from the selected warehouse', async () => {
  const params: { obj: { id?: number } } = { obj: {} };
  const { standin } = await openScreen(SalesOrderOutbound, {
    account: 'agent',
    params,
    before({ world }) {
      const approvedOrder = ordersToShip(world, 502).find(
        ({ done, customerId }) => done.approved && !customerId,
      );
      params.obj.id = approvedOrder?.id;
      for (const line of world.stock)
        if (line.customerId === 502 && line.wmrWarehouse !== 'TC3702') line.totalBig = 0;
    },
  });
  const { world } = standin;
  const order = world.orders.find(({ id }) => id === params.obj.id);
  const sharedStock = world.stock.find(
    ({ customerId, wmrWarehouse, productId }) =>
      customerId === 502 && wmrWarehouse === 'TC3702' && productId === order?.lines[0]?.productId,
  );
  const quantityBefore = sharedStock?.totalBig ?? 0;
  await screen.findByText('可用库存');
  await press('青岛统仓');
  await press('宏远家电青岛展厅仓库');
  await press('出库');
  await screen.findByText(/可出库数量为0$/);
  await press('宏远家电青岛展厅仓库');
  await press('青岛统仓');
  await press('出库');
  await press('确认');
  await screen.findByText('出库成功');
  expect(sharedStock?.totalBig).toBe(quantityBefore - (order?.lines[0]?.quantity ?? 0));
  expect(standin.sent('salesOrderOut')).toHaveLength(1);
});
