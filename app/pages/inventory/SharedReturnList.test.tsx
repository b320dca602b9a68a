import { fireEvent, screen, waitFor, within } from '@testing-library/react-native';
import { openScreen } from '../../../test/openScreen';
import SharedReturnList from './SharedReturnList';

const list = 'unifyWarehouseReturnList';

test('the bar and the drawer show one choice, and the list is asked for what they say', async () => {
  const { standin } = await openScreen(SharedReturnList);
  const asked = () => standin.sent(list).at(-1)?.fields;
  await screen.findByText('TH20261000');
  expect(asked()).toEqual({ loginType: 'CS', pageNo: '1' });

  fireEvent.press(screen.getByText('状态'));
  fireEvent.press(await screen.findByRole('radio', { name: '已入库' }));
  await waitFor(() => expect(asked()).toMatchObject({ pageNo: '1', status: '30' }));

  fireEvent.press(screen.getByText('筛选'));
  const chosen = await screen.findByRole('radio', { name: '已入库', checked: true });
  fireEvent.press(chosen);
  fireEvent.changeText(screen.getByPlaceholderText('请输入退货单号'), 'TH20261004');
  fireEvent.press(screen.getByText('确定'));
  await waitFor(() => expect(asked()).toMatchObject({ status: '', returnOrderCode: 'TH20261004' }));
  expect(within(screen.getByTestId('rows')).getAllByText(/^TH/)).toHaveLength(1);
  expect(standin.sent(list)).toHaveLength(3);
});
