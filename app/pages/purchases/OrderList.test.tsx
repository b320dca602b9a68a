import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import dayjs from 'dayjs';
import { press, scrollDown } from '../../../test/gestures';
import { openScreen } from '../../../test/openScreen';
import OrderList from './OrderList';

test('the list begins with the last month; signing asks for what can be signed alone, and gives the list back as it was', async () => {
  const { standin } = await openScreen(OrderList);
  const asked = () => standin.sent('order/list.nd').at(-1)?.fields;
  await screen.findAllByText('自提');
  const month = {
    beginDate: dayjs().subtract(1, 'month').format('YYYY-MM-DD'),
    endDate: dayjs().format('YYYY-MM-DD'),
  };
  expect(asked()).toMatchObject({ ...month, orderTypeCode: '', status: '', timeFrame: '' });
  expect(asked()).not.toHaveProperty('weekName');

  await press('订单类型');
  fireEvent.press(screen.getByRole('radio', { name: '应急订单' }));
  await waitFor(() => expect(asked()).toMatchObject({ ...month, orderTypeCode: 'common' }));
  await screen.findAllByText('自提');

  scrollDown();
  await press('去签署自提委托书');
  expect(asked()).toEqual({
    trans: '502001',
    packFlag: '已分拣',
    ladingStatus: '1',
    pageNo: '1',
    loginType: 'CS',
    _loading: 'true',
  });
  await press('取消');
  expect(asked()).toMatchObject({ ...month, orderTypeCode: 'common' });
});
