import { screen, waitFor } from '@testing-library/react-native';
import { saleNum, salesOf } from '../../../server/standin/world/orders';
import { stageOf } from '../../../server/standin/world/progress';
import { press } from '../../../test/gestures';
import { openScreen } from '../../../test/openScreen';
import { NavigationService } from '../../core/NavigationService';
import Salesorder from './Salesorder';

test('Salesorder: filters by the task that it was opened for, until the user resets the filter', async () => {
  const { standin } = await openScreen(Salesorder, {
    account: 'agent',
    params: { title: '任务销量', taskName: '开门红', start: '2024-05-01', end: '2024-05-31' },
  });
  const lastRequest = () => standin.sent('findSalesOrderList').at(-1)?.fields;
  await screen.findByText('任务销量');
  await waitFor(() => expect(lastRequest()).toBeTruthy());
  expect(lastRequest()).toMatchObject({
    account: 'V8002001',
    terms: {
      taskName: '开门红',
      startDate: '2024-05-01',
      start: '2024-05-01',
      endDate: '2024-05-31',
      end: '2024-05-31',
      status: '',
      purchaseNum: '',
    },
  });
  await press('筛选');
  await press('重置');
  await waitFor(() =>
    expect(Object.values(lastRequest()?.terms).filter(term => term !== '')).toEqual([]),
  );
});

test('Salesorder: revokes the approval of an order', async () => {
  const { standin } = await openScreen(Salesorder, {
    account: 'agent',
    before({ world, faults }) {
      const [approvedOrder] = salesOf(world, 502).filter(
        order => stageOf(world, order) === 'approved',
      );
      world.orders = approvedOrder ? [approvedOrder] : [];
      faults.add({ on: 'deleteReserver', times: 1, refuse: '订单已出库' });
    },
  });
  const [order] = standin.world.orders;
  const revokeApproval = async () => {
    await press('更多');
    await press('取消审核');
    await press('确认');
  };
  await screen.findByText('查看详情');
  await revokeApproval();
  await screen.findByText('订单已出库');
  expect(order?.done.approved).toBeTruthy();
  await revokeApproval();
  await screen.findByText('取消审核成功');
  expect(order?.done.approved).toBeFalsy();
  const reservedFor = standin.world.reservations.map(({ documentNum }) => documentNum);
  expect(reservedFor).not.toContain(order && saleNum(order));
});

test('Salesorder: requests service for all lines with the selected product', async () => {
  const navigate = jest.spyOn(NavigationService, 'navigate').mockImplementation(() => {});
  const { standin } = await openScreen(Salesorder, {
    account: 'agent',
    before({ world }) {
      const shippedOrder = salesOf(world, 502).find(
        order => !order.customerId && order.done.shipped,
      );
      const [line] = shippedOrder?.lines ?? [];
      if (!shippedOrder || !line) throw new Error('Nothing was sold');
      const otherProduct = world.products.find(({ id }) => id !== line.productId)?.id ?? 0;
      shippedOrder.lines.push({ ...line, productId: otherProduct }, { ...line });
      world.orders = [shippedOrder];
    },
  });
  const { products, orders } = standin.world;
  const { model = '' } = products.find(({ id }) => id === orders[0]?.lines[0]?.productId) ?? {};
  await press('报装报修');
  await press('确定');
  expect(navigate).not.toHaveBeenCalled();
  await press(model);
  await press('确定(1)');
  const product = expect.objectContaining({ model, installRepairType: 1, num: 1 });
  expect(navigate).toHaveBeenCalledWith(
    'ReportingAndRepairingAdd2',
    expect.objectContaining({ type: '2', productArr: [product, product] }),
  );
});
