import { screen } from '@testing-library/react-native';
import { createWorld } from '../../../server/standin/world';
import { press, type } from '../../../test/gestures';
import { openScreen } from '../../../test/openScreen';
import Ordercancel from './Ordercancel';

/** Every new world contains the same orders. */
const order = createWorld().orders.find(candidate => candidate.type === 'combined');
const [line] = order?.lines ?? [];

test('Ordercancel: warns before it cancels a line of a routine order', async () => {
  const { standin } = await openScreen(Ordercancel, {
    params: { id: order?.id, itemid: line?.id },
    before({ world, faults }) {
      const routine = world.orders.find(({ id }) => id === order?.id);
      if (routine) routine.type = 'routine';
      faults.add({ on: 'cancelLine', times: 1, refuse: '订单已锁定' });
    },
  });
  const requests = () => standin.sent('cancelLine').map(({ fields }) => fields);
  const submit = async () => {
    await press('提交');
    await press('确定');
    screen.getByText(/会判定为商家违约/);
    await press('确定');
  };

  await screen.findByText('取消商品');
  expect(screen.getAllByText(/^x\d/)).toHaveLength(1);
  await press('提交');
  await screen.findByText('请选择原因', { exact: true });
  expect(screen.queryByText('您确定取消订单?')).not.toBeOnTheScreen();

  await press('取消原因');
  await press('其他原因');
  await type('请在此处填写您取消订单的原因', '顾客改变主意');
  await submit();
  await screen.findByText('订单已锁定');
  await submit();
  await screen.findByText('取消成功!');
  expect(requests()).toEqual(
    Array(2).fill({ id: `${line?.id}`, cancelReason: '顾客改变主意', loginType: 'CS' }),
  );
});
