import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { createWorld } from '../../../server/standin/world';
import { press } from '../../../test/gestures';
import { openScreen } from '../../../test/openScreen';
import ShippingProgress from './ShippingProgress';

/** Every stand-in starts with the same orders. */
const { orders } = createWorld();
const [combined, project] = (['combined', 'project'] as const).map(type =>
  orders.find(order => order.type === type),
);

test('ShippingProgress: opens the requested delivery note, and cancels the chosen one', async () => {
  const { standin } = await openScreen(ShippingProgress, {
    params: { id: combined?.id, code: Number(combined?.id) * 10 + 2 },
    before({ world, faults }) {
      world.ahead = 3;
      faults.add({ on: 'cancelZhshSapOrder', times: 1, refuse: '申请已存在' });
    },
  });
  const [first, second] = await screen.findAllByRole('radio');
  expect(second).toBeChecked();
  expect(screen.getByText('x2')).toBeOnTheScreen();

  fireEvent.press(first as NonNullable<typeof first>);
  await press('订单取消');
  await press('确定');
  await screen.findByText('申请已存在');
  await press('订单取消');
  await press('确定');
  await screen.findByText('取消申请已提交');
  expect(standin.world.orders.find(({ id }) => id === combined?.id)?.lines).toMatchObject([
    { cancelled: 2 },
    { cancelled: 2 },
    { cancelled: 0 },
  ]);
  expect(first).toBeOnTheScreen();
});

test('ShippingProgress: a delivery can be confirmed only once', async () => {
  const { standin } = await openScreen(ShippingProgress, {
    params: { orderCode: project?.code },
  });
  await press('确认收货');
  await screen.findByText('收货成功');
  await screen.findByText('已签收');
  await screen.findByText(/客户签收/);
  await press('确认收货');
  await screen.findByText('该发货单已确认收货');
  await waitFor(() => expect(standin.sent('confirmReceipt')).toHaveLength(1));
});
