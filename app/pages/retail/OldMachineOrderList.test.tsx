import { screen, waitFor } from '@testing-library/react-native';
import { press } from '../../../test/gestures';
import { openScreen } from '../../../test/openScreen';
import OldMachineOrderList from './OldMachineOrderList';

test('OldMachineOrderList: disposes of several machines at once', async () => {
  const { standin } = await openScreen(OldMachineOrderList);
  const status = () => standin.world.oldMachines.find(({ source }) => source === 2)?.status;
  await screen.findByText('批量通知收旧商');
  await press('批量通知收旧商');
  await press('全选');
  await press('批量通知收旧商');
  await screen.findByText('请选择需要批量处理的订单');
  await press('取消');

  standin.faults.add({ on: 'OldMachineOrderStatus', times: 1, refuse: '系统繁忙' });
  await press('批量自行处理');
  await press('全选');
  await press('批量自行处理');
  await press('确定');
  // The ticks are kept for another try.
  await screen.findByText('系统繁忙');
  await press('批量自行处理');
  await press('确定');
  await waitFor(() => expect(status()).toBe('DONE'));
  expect(standin.sent('updateTamselOldMachineOrderStatus')[0]?.fields).toMatchObject({
    status: 'DONE',
    dealMethod: '1',
    idList: [expect.any(Number)],
  });
  await screen.findByText('批量通知收旧商');
});
