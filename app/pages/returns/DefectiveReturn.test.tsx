import { fireEvent, screen } from '@testing-library/react-native';
import { press, type } from '../../../test/gestures';
import { openScreen } from '../../../test/openScreen';
import { askPage } from '../../core/popups/askPage';
import DefectiveReturn from './DefectiveReturn';

jest.mock('../../core/popups/askPage');

test('DefectiveReturn: opens without offices and addresses, and loads them again on demand', async () => {
  const params = { id: 0, method: 'orderReturnDetail' };
  await openScreen(DefectiveReturn, {
    params,
    before({ world, faults }) {
      params.id = world.orders.find(({ sellerId }) => sellerId === 501)?.id ?? 0;
      faults.add({ on: 'getBscList', refuse: '系统繁忙', times: 1 });
      faults.add({ on: 'getReturnAdd', refuse: '系统繁忙', times: 1 });
    },
  });
  await screen.findByText('残次退只能退T批次单机');
  for (const [label, option] of [
    ['所属办事处', '济南办事处'],
    ['退货地址', /^山东省/],
  ] as const) {
    fireEvent.press(screen.getByLabelText(label));
    await press(option);
    expect(screen.getByText(option)).toBeOnTheScreen();
  }
});

test('DefectiveReturn: keeps a machine while another quantity is typed, but not for another way of entry', async () => {
  const params = { id: 0, method: 'orderReturnDetail' };
  await openScreen(DefectiveReturn, {
    params,
    before({ world }) {
      const order = world.orders.find(({ sellerId, done }) => sellerId === 501 && done.shipped);
      for (const line of order?.lines ?? []) Object.assign(line, { quantity: 2, returned: 0 });
      params.id = order?.id ?? 0;
    },
  });
  const machineCode = 'M3005100000000000000088';
  jest
    .mocked(askPage)
    .mockImplementation(async (_, line) => [
      { ...(line?.selectObj as object), MachineList: [{ machineCode }] },
    ]);
  await press('增加');
  await press('查看/添加退机申请');
  await type('退货数量', '');
  await type('退货数量', '2');
  expect(screen.getByText(machineCode)).toBeOnTheScreen();
  await press('无');
  await press('取消');
  expect(screen.getByText(machineCode)).toBeOnTheScreen();
  await type('退货数量', '');
  await press('无');
  await press('增加');
  expect(screen.queryByText(machineCode)).not.toBeOnTheScreen();
});
