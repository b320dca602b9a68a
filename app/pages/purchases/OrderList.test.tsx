import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import dayjs from 'dayjs';
import { press, scrollDown } from '../../../test/gestures';
import { openScreen } from '../../../test/openScreen';
import OrderList from './OrderList';

test('OrderList: restores the filters after the user has left the signing mode', async () => {
  const { standin } = await openScreen(OrderList);
  const lastRequest = () => standin.sent('order/list.nd').at(-1)?.fields;
  await screen.findAllByText('自提');
  const lastMonth = {
    beginDate: dayjs().subtract(1, 'month').format('YYYY-MM-DD'),
    endDate: dayjs().format('YYYY-MM-DD'),
  };
  expect(lastRequest()).toMatchObject({
    ...lastMonth,
    orderTypeCode: '',
    status: '',
    timeFrame: '',
  });
  expect(lastRequest()).not.toHaveProperty('weekName');

  await press('订单类型');
  fireEvent.press(screen.getByRole('radio', { name: '应急订单' }));
  await waitFor(() =>
    expect(lastRequest()).toMatchObject({ ...lastMonth, orderTypeCode: 'common' }),
  );
  await screen.findAllByText('自提');

  scrollDown();
  await press('去签署自提委托书');
  expect(lastRequest()).toEqual({
    trans: '502001',
    packFlag: '已分拣',
    ladingStatus: '1',
    pageNo: '1',
    loginType: 'CS',
    _loading: 'true',
  });
  await press('取消');
  expect(lastRequest()).toMatchObject({ ...lastMonth, orderTypeCode: 'common' });
});

test('OrderList: also offers signing if there are too few orders to scroll', async () => {
  await openScreen(OrderList, {
    before({ world }) {
      world.orders = world.orders.filter(({ deliveryCode }) => deliveryCode === '01');
    },
  });
  await press('去签署自提委托书');
  await screen.findByText('批量签署');
});
