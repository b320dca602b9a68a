import { fireEvent, screen } from '@testing-library/react-native';
import { press } from '../../../test/gestures';
import { openScreen } from '../../../test/openScreen';
import DefectiveReturn from './DefectiveReturn';

test('offices and addresses that were refused hold nobody up, and can be asked for again', async () => {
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
  for (const [label, offered] of [
    ['所属办事处', '济南办事处'],
    ['退货地址', /^山东省/],
  ] as const) {
    fireEvent.press(screen.getByLabelText(label));
    await press(offered);
    expect(screen.getByText(offered)).toBeOnTheScreen();
  }
});
