import { screen, waitFor } from '@testing-library/react-native';
import { saleNum } from '../../../server/standin/world/orders';
import { ordersToShip } from '../../../server/standin/world/sales';
import { press } from '../../../test/gestures';
import { openScreen } from '../../../test/openScreen';
import { NavigationService } from '../../core/NavigationService';
import SalesDelivery from './SalesDelivery';

test('SalesDelivery: ships all sales that need no review at once', async () => {
  const { standin } = await openScreen(SalesDelivery, { account: 'agent' });
  const { world } = standin;
  const reviewedOrders = ordersToShip(world, 502).filter(({ dataSource }) => !dataSource);
  await screen.findAllByText('出库');
  await press('批量出库');
  await screen.findByText('请选择出库货物');
  await press('全选');
  const loadCount = standin.sent('findSalesOrderOutList').length;
  standin.faults.add({ on: 'salesOrderBatchOut', times: 1, refuse: '部分订单出库失败' });
  await press('批量出库');
  await screen.findByText('部分订单出库失败');
  await press('知道了');
  await waitFor(() => expect(standin.sent('findSalesOrderOutList')).toHaveLength(loadCount + 1));
  await press('批量出库');
  await screen.findByText('出库成功');
  expect(standin.sent('salesOrderBatchOut').at(-1)?.fields).toMatchObject({
    salesOrderIds: reviewedOrders.map(({ id }) => id),
  });
  expect(ordersToShip(world, 502).every(({ dataSource }) => dataSource)).toBe(true);
});

test.each([
  ['user', 'RetailordersNewTamsel'],
  ['job', 'RetailordersNewPeldrin'],
  ['O2O', 'RetailordersNewO2O'],
])('SalesDelivery: opens the review page for sales from "%s"', async (source, route) => {
  const navigate = jest.spyOn(NavigationService, 'navigate').mockImplementation(() => {});
  const { standin } = await openScreen(SalesDelivery, {
    before({ world }) {
      world.orders = ordersToShip(world, 501).filter(({ dataSource }) => dataSource === source);
    },
  });
  const [order] = standin.world.orders;
  await screen.findByText('出库');
  await press('出库');
  if (source === 'O2O') {
    await screen.findByText(/请及时补充快递单号/);
    await press('确定');
  }
  expect(navigate).toHaveBeenCalledWith(route, {
    id: order?.id,
    documentNum: order && saleNum(order),
  });
  expect(standin.sent('salesOrderBatchOut')).toEqual([]);
});
