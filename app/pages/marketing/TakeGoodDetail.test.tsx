import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { press } from '../../../test/gestures';
import { openScreen } from '../../../test/openScreen';
import TakeGoodDetail from './TakeGoodDetail';

test('TakeGoodDetail: asks before submitting while any received quantity is 0', async () => {
  const { standin } = await openScreen(TakeGoodDetail, {
    params: { sourceId: 77, type: 'view' },
    before({ world }) {
      const isOurs = ({ customerId, kind }: (typeof world.materialTasks)[0]) =>
        customerId === 501 && kind === 'delivery';
      Object.assign(world.materialTasks.find(isOurs) ?? {}, { id: 77 });
    },
  });
  const submissions = () => standin.sent('ShopReceive');
  const [first, ...others] = await screen.findAllByLabelText('收货数量(单位)');
  await press('提交');
  await screen.findByText(/^有4种物料的收货数量为0/);
  await press('取消');
  for (const field of others) fireEvent.changeText(field, '1');
  await press('提交');
  await screen.findByText(/^有1种物料的收货数量为0/);
  await press('取消');
  expect(submissions()).toHaveLength(0);
  fireEvent.changeText(first as never, '2');
  await press('提交');
  await waitFor(() => expect(submissions()).toHaveLength(1));
  expect(submissions()[0]?.fields.detailList[0]).toMatchObject({ quantity: 2 });
});
