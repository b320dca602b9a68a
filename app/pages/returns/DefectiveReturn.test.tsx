import { fireEvent, screen } from '@testing-library/react-native';
import { press } from '../../../test/gestures';
import { openScreen } from '../../../test/openScreen';
import DefectiveReturn from './DefectiveReturn';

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
