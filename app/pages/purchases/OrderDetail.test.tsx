import { StackActions } from '@react-navigation/native';
import { act, screen } from '@testing-library/react-native';
import { createWorld } from '../../../server/standin/world';
import { press } from '../../../test/gestures';
import { openScreen } from '../../../test/openScreen';
import { NavigationService } from '../../ComponentLibrary';
import OrderDetail from './OrderDetail';

/** Every new world contains the same orders. */
const { orders } = createWorld();
const idOf = (type: string) => orders.find(order => order.type === type)?.id;

test('OrderDetail: evaluates an order once, then shows the evaluation', async () => {
  const id = idOf('routine');
  const { standin } = await openScreen(OrderDetail, {
    params: { id },
    before: ({ faults }) =>
      faults.add({ on: 'orderEvaluation/init', times: 1, lost: 'answer', instead: '{}' }),
  });
  await screen.findByText('延期');
  await press('评价');
  await press('确定');
  await screen.findByText('提交成功');
  expect(standin.world.judgements[0]).toMatchObject({ orderId: id, productLevel: 0 });
  expect(standin.sent('saveEvaluate')[0]?.fields).toMatchObject({
    orderId: `${id}`,
    erpId: `${Number(id) * 10 + 1}`,
    evaluationContent: '',
  });
  await press('评价');
  await screen.findByText('评价信息');
  expect(standin.sent('saveEvaluate')).toHaveLength(1);
});

test("OrderDetail: doesn't cancel parts of a combination in another ratio", async () => {
  await openScreen(OrderDetail, { params: { id: idOf('combined') } });
  await screen.findByText('挂机');
  const [first] = screen.getAllByRole('checkbox');
  await press(first?.props.accessibilityLabel);
  await press('取消所选');
  await screen.findByText('不符合组合购比例,请重新选择');
});

test('OrderDetail: keeps what was selected while another page is open, until it is cancelled', async () => {
  jest.spyOn(NavigationService, 'navigate').mockReturnValue();
  const { standin, navigation } = await openScreen(OrderDetail, {
    params: { id: idOf('combined') },
  });
  await press('全选');
  await act(async () => navigation.dispatch(StackActions.push('screen')));
  for (const order of standin.world.orders) order.code = 'loaded again';
  await act(async () => navigation.goBack());
  await screen.findByText('loaded again');
  expect(screen.getByLabelText('全选')).toBeChecked();
  await press('取消所选');
  expect(screen.getByLabelText('全选')).not.toBeChecked();
});

test('OrderDetail: offers no cancellation if all pieces of a combination are cancelled', async () => {
  await openScreen(OrderDetail, {
    params: { id: idOf('combined') },
    before({ world }) {
      const combined = world.orders.find(({ type }) => type === 'combined');
      for (const line of combined?.lines ?? []) line.cancelled = line.quantity;
    },
  });
  await screen.findByText('挂机');
  expect(screen.queryByText('取消所选')).not.toBeOnTheScreen();
});
